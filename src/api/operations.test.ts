/*
 * Checks the exported API clients against tables in which a row names an operation, its arguments,
 * the exact request and the expected part of the response. The first test runs once per client: it
 * compares the client's exports with the table, then calls the operations one after another
 * against a stubbed fetch that records requests and replies with the same answer each time. The
 * second test reuses the request texts of those rows and sends them to the Backend, to learn which
 * routes it does not serve. A changed path, parameter order or default therefore has to be changed
 * in its row too.
 */
import { expect, test, vi } from 'vitest';
import { buildStore } from '#app/shell/ConfigureStore.ts';
import { Backend } from '../../backend/index.ts';
import { runOnPhone } from '../../host/testing.tsx';
import { APIClient, DorxAPIClient, GiphyAPI } from './index.ts';

/** A response with a value wherever an operation may read its result. */
const answer = {
  rc: 0,
  replies: [{ id: 1 }],
  result: { categories: ['c'], token: 't' },
  data: { users: [{ id: 1 }], chapter: { chapter: 1 }, articles: [{ reference_id: 1 }] },
  settings: [{ title: 's' }],
  suggestions: [{ keywords: 'k' }],
  feed_items: [{ type: 'sent' }],
};

/** An operation with its arguments, the request that goes out, and the part of the response that comes back. */
type Row = [name: string, args: unknown[], request: string, part?: (data: typeof answer) => unknown];

// biome-ignore format: one operation in a row
const community: Row[] = [
  ['getUploadURL', ['a.mp4'], 'POST /forum/video/get_upload_url {"video_name":"a.mp4","content_type":"video/mp4"}'],

  ['fetchHotTopics', [], 'GET /forum/topic/hot?offset=0&with_recommend_groups=1&with_daily_essentials=1&with_video_contests=1'],
  ['fetchNewTopics', [20], 'GET /forum/topic/new?offset=20&with_recommend_groups=1&with_daily_essentials=1'],
  ['getGroupTopics', [7], 'GET /forum/group/7/topics?offset=0'],
  ['getGroupHotTopics', [7, 20], 'GET /forum/group/7/hot_topics?offset=20'],
  ['getGroupNewTopics', [7], 'GET /forum/group/7/new_topics?offset=0'],
  ['getFollowingFeeds', [0], 'GET /forum/topic/following?offset=0'],
  ['getBookmarkedTopics', [0], 'GET /forum/topic/bookmarked?offset=0'],
  ['fetchRepliesForTopic', [5], 'GET /forum/topic/5/replies?offset=0&sortby=0&reply_id=0&is_daily_essential_v3_request=1'],
  ['fetchRepliesForTopicV2', [5], 'GET /core/topic/detail_page?topic_id=5&offset=0&sortby=0&reply_id=0&is_daily_essential_v3_request=1'],
  ['fetchSubrepliesForReply', [8], 'GET /forum/reply/8/subreplies?offset=0&user_id=0'],
  ['fetchTopicWithReplier', [5, 101], 'GET /forum/topic/5/replier/101'],
  ['fetchTopicWithHighlight', [5, 8], 'GET /forum/topic/5/reply/8'],
  ['topicsForTopic', [5], 'GET /forum/topic/5/rec_topics'],
  ['fetchBabyRegistryPromos', [5], 'GET /forum/topic/5/baby_registry_promos'],
  ['videoList', [], 'GET /forum/video/contests/v2'],
  ['getVideoHotTags', [], 'GET /forum/video/hot_tags'],
  ['getRepliesByIds', [[1]], 'POST /forum/reply/by_ids {"reply_ids":[1]}', ({ replies }) => replies],

  ['createTopic', [7, 'T', 'C', false, true], 'POST /forum/group/7/create_topic {"title":"T","content":"C","anonymous":false,"warning":true}'],
  ['createTopicV2', [7, 'T', 'C', false, true], 'POST /core/topic/create {"group_id":7,"title":"T","br_uuid":"","content":"C","anonymous":false,"warning":true}'],
  ['createPoll', [7, 'T', ['a', 'b'], 'C', 0, 0], 'POST /forum/group/7/create_poll {"title":"T","options":"[\\"a\\",\\"b\\"]","content":"C","anonymous":0,"warning":0}'],
  ['createProductPoll', ['T', [{ goods_uuid: 'g' }], 'C', 0, 0], 'POST /forum/group/create_product_poll {"title":"T","options":"[{\\"goods_uuid\\":\\"g\\"}]","content":"C","anonymous":0,"warning":0}'],
  ['createPhotoTopic', [7, null, 'T', 'C', 0, 0], 'POST /forum/group/7/create_photo {"title":"T","content":"C","anonymous":0,"warning":0}'],
  ['createPhotoTopic', [7, null, 'T', 'C', 0, 0, 'v', '["x"]'], 'POST /forum/group/7/create_photo {"title":"T","video_url":"v","tags":"[\\"x\\"]","content":"C","anonymous":0,"warning":0}'],
  ['updateTopicV2', [5, 'T', 'C', 0, 0, {}, 'br'], 'POST /core/topic/edit {"topic_id":5,"title":"T","br_uuid":"br","content":"C","anonymous":0,"warning":0}'],
  ['updateTopic', [5, 'T', 'C'], 'POST /forum/topic/5/update {"title":"T","content":"C"}'],
  ['updateTopic', [5, '', null, 0, false, ['a']], 'POST /forum/topic/5/update {"title":"","anonymous":0,"warning":false,"options":"[\\"a\\"]"}'],
  ['createProductQuestionProduct', ['T', 'C', 0, {}, ['x'], 1], 'POST /forum/topic/create_product_question {"title":"T","content":"C","anonymous":0,"tags":["x"],"have_answer":1}'],
  ['createReplyToTopic', [5, 'C'], 'POST /forum/topic/5/create_reply {"reply_to":0,"content":"C","anonymous":false,"product_link":"","product_title":"","product_platform_title":"","goods_uuid":"","goods_item_uuid":""}'],
  ['createReplyToTopicV2', [5, 'C'], 'POST /core/comment/create {"topic_id":5,"content":"C","br_uuid":""}'],
  ['createReplyToReply', [8, 5, 'C', 102], 'POST /forum/topic/5/create_reply {"reply_to":8,"content":"C","anonymous":0,"mention_user_id":102}'],
  ['deleteTopic', [5], 'POST /forum/topic/5/remove {}'],
  ['deleteReply', [8], 'POST /forum/reply/8/remove {}'],
  ['likeTopic', [5, false, 'home'], 'POST /forum/topic/5/like {"liked":0,"page_source":"home"}'],
  ['dislikeTopic', [5, true], 'POST /forum/topic/5/dislike {"disliked":1}'],
  ['likeReply', [5, 8, true], 'POST /forum/reply/8/like {"liked":1,"topic_id":5}'],
  ['dislikeReply', [5, 8, false], 'POST /forum/reply/8/dislike {"disliked":0,"topic_id":5}'],
  ['votePoll', [5, 2], 'POST /forum/topic/5/vote {"vote_index":2}'],
  ['createBookmark', [5, true], 'POST /forum/topic/5/bookmark {"bookmarked":1}'],
  ['reportTopic', [5, 'Rude'], 'POST /forum/topic/5/flag {"reason":"Rude","comment":""}'],
  ['reportReply', [8, 5], 'POST /forum/topic/5/flag {"reply_id":8,"reason":"","comment":""}'],
  ['userAddTagsToTopic', [5, ['x']], 'POST /forum/topic/user_add_tags_to_topic {"topic_id":5,"new_tag_names":["x"]}'],

  ['getSelfUser', [], 'GET /forum/user/self'],
  ['fetchProfileWithFeeds', [101], 'GET /forum/user/101/new_feeds?offset=0'],
  ['fetchProfileWithFeedsV2', [101], 'GET /forum/user/101/new_feeds_v2?offset=0'],
  ['fetchProfileImageFeeds', [101, 20], 'GET /forum/user/101/image_feeds?offset=20'],
  ['fetchProfileGiftingFeed', [101], 'GET /forum/user/101/gifting_feed', ({ feed_items }) => feed_items],
  ['updateProfile', [{ bio: 'B' }], 'POST /forum/user/update {"bio":"B"}'],
  ['getFollowers', [101], 'GET /forum/user/101/followers'],
  ['getFollowing', [101], 'GET /forum/user/101/followings'],
  ['getUserGroups', [101], 'GET /forum/user/101/groups'],
  ['followUser', [102], 'POST /forum/user/102/follow {}'],
  ['unfollowUser', [102], 'POST /forum/user/102/unfollow {}'],
  ['bulkFollowUsers', [[102, 103]], 'POST /forum/user/bulk_follow {"target_uids":[102,103]}'],
  ['getTopContributors', [30], 'GET /forum/topic/top_contributors?limit=30'],
  ['getGroupTopContributors', [7], 'GET /forum/group/top_contributors?group_id=7'],
  ['fetchBlockedUser', [], 'GET /forum/users/blocked'],
  ['blockUser', [102], 'POST /forum/user/102/block {}'],
  ['unBlockUser', [102], 'POST /forum/user/102/unblock {}'],
  ['reportUser', [102], 'POST /forum/user/report/102 {"reason":""}'],
  ['getInviteFriends', [], 'GET /forum/user/invite/friends'],
  ['inviteFriends', [[102], 7], 'POST /forum/group/invite {"users":[102],"group_id":7}'],
  ['getUsersByIds', [[1]], 'POST /forum/user/get_user_profiles_by_uids {"target_uids":[1]}', ({ data }) => data.users],
  ['fetchInstagramInfo', ['ann'], 'GET /instagram_info?username=ann'],
  ['fetchInstagramBindging', [], 'GET /forum/user/instagram_username'],
  ['bindInstagramUsername', ['ann'], 'POST /forum/user/bind_instagram_username {"username":"ann"}'],
  ['unbindInstagramUsername', [], 'POST /forum/user/unbind_instagram_username {}'],
  ['updateProfileFromIg', [undefined, 'B', 3], 'POST /forum/user/update_from_ig {"bio":"B","followers":3}'],
  ['createTopicsFromIg', [{ 7: [{ iid: 'i' }] }], 'POST /forum/user/create_topics_from_ig {"data":{"7":[{"iid":"i"}]}}'],
  ['igCampaignVerifyUsername', ['ann'], 'GET /forum/user/ig_campaign_verify_username?user_name=ann'],

  ['getMyGroups', [], 'GET /forum/group/my_groups'],
  ['getRecommendedGroups', ['hot', 0], 'GET /forum/group/recommended?recommend_type=hot&offset=0'],
  ['getDefaultGroup', [], 'GET /forum/group/default_video_group'],
  ['getDefaultRegistryGroup', [], 'POST /core/group/id/default_br_story {}'],
  ['getDiscoverPage', [], 'GET /forum/group/discover'],
  ['joinGroup', [7], 'POST /forum/group/7/subscribe {}'],
  ['leaveGroup', [7], 'POST /forum/group/7/unsubscribe {}'],
  ['setGroupBookmark', [7, true], 'POST /forum/group/7/bookmark {"bookmarked":true}'],
  ['subscribeGroups', [[7], [3]], 'POST /forum/group/bulk_subscribe {"group_ids":[7],"interests":[3]}'],
  ['subscribeDefaultGroups', [], 'POST /forum/group/subscribe_default_groups {}'],
  ['getInterests', ['f', true], 'GET /forum/user/interests?sub_filter=f&include_support=1'],
  ['getGroupsByInterest', [3], 'GET /forum/groups/3'],
  ['getGroupsByInterests', [[3, 4]], 'GET /forum/groups_by_interests?interests_ids=3%2C4'],
  ['markViewedRecommendGroups', [[7], 'hot'], 'POST /forum/recommend_group/view {"viewed_group_ids":[7],"source":"hot"}'],
  ['markClickRecommendGroup', [7, 'hot'], 'POST /forum/recommend_group/click {"clicked_group_id":7,"source":"hot"}'],
  ['dismissRecommendGroup', [7], 'POST /forum/recommend_group/dismiss {"group_id":7}'],
  ['recommendGroupsByKeyword', ['new mums/2'], 'GET /forum/groups/search/name/new%20mums%2F2'],

  ['queryExistsGoods', [3], 'POST /forum/goods/query_exist_goods {"channel_type":3,"channel_goods_id":"","product_link":null}'],
  ['createGoods', ['g', 'i', { a: 1 }], 'POST /forum/goods {"goods_uuid":"g","goods_item_uuid":"i","origin_json":{"a":1}}'],
  ['setLikedGoods', ['g', true, { page_source: 'p' }], 'POST /forum/goods/set_liked {"goods_uuid":"g","liked":true,"page_source":"p"}'],
  ['getGoodsByUuid', ['g'], 'GET /forum/goods/get_goods_by_uuid?goods_uuid=g'],
  ['getGoodsByUuidV2', ['g'], 'GET /forum/goods/get_goods_by_uuid_v2?goods_uuid=g'],
  ['batchRequestGoods', [{ id: 'g', onSuccess() {}, onError() {} }], 'POST /goods/by_guid_list {"guid_list":["g"]}', () => undefined],
  ['searchGoods', ['cot'], 'GET /forum/goods/search?keyword=cot&size=20'],
  ['getGoodsReviewTidByGoodsUuid', ['g'], 'GET /forum/goods/get_goods_review_tid_by_goods_uuid?goods_uuid=g'],
  ['getGoodsReviewReplies', ['g'], 'GET /forum/goods/review_replies?goods_uuid=g&offset=0&limit=20&sortby=0&reply_id=0'],
  ['getGoodsRelatedQuestionTopics', ['g'], 'GET /forum/goods/get_goods_related_question_topics?goods_uuid=g'],
  ['getGoodsRelatedPollTopics', ['g'], 'GET /forum/goods/get_goods_related_poll_topics?goods_uuid=g'],
  ['getGoodsRelatedGoodsList', ['g'], 'GET /forum/goods/get_goods_related_goods_list?goods_uuid=g'],
  ['userAddTagsToGoods', ['g', ['x']], 'POST /forum/goods/user_add_tags_to_goods {"goods_uuid":"g","new_tag_names":["x"]}'],
  ['getWeeklyReport', ['w', 'd'], 'GET /forum/goods/weekly_report?report_type=w&date=d'],
  ['logScrapyFailedUrl', ['u'], 'POST /forum/goods/log_scrapy_failed_url {"url":"u"}'],
  ['getTagHotGoods', [undefined, 0], 'GET /forum/goods/tag_hot?offset=0&tag_uuid='],

  ['getRecommendDailyFeed', [0], 'GET /forum/prod_recomm/prodrecomm_home_top_feeds?offset=0&today_date=2026-03-01&infinite_loop=1'],
  ['getIdeasFeedV2', [0], 'GET /forum/prod_recomm/prodrecomm_home_top_feeds_v2?offset=0', ({ result }) => result],
  ['getRecommendNewFeeds', [0], 'GET /forum/prod_recomm/br_home_new_feeds?offset=0'],
  ['getRecommendCategorySummary', [], 'GET /forum/prod_recomm/product_categories_summary'],
  ['getUserInterestProdRecommTags', [], 'GET /forum/prod_recomm/user_interest_tags'],
  ['updateUserInterestProdRecommTags', [['t']], 'POST /forum/prod_recomm/user_update_interest_tags {"tag_uuids":["t"]}'],
  ['getOnboardingQuestion', [], 'GET /forum/prod_recomm/onboarding_question'],
  ['saveOnboardingQuestion', [5], 'POST /forum/prod_recomm/save_onboarding_question {"topic_id":5}'],
  ['getAllCategoryTags', [], 'GET /forum/topic/product_question/all_category_tags', () => []],
  ['getCategoryTagsForHome', [], 'GET /forum/topic/product_question/category_tags_for_home', () => []],
  ['getRecommandProductQuestionTags', [], 'GET /forum/topic/product_question/recommand_tags'],
  ['getTagByUuid', ['t'], 'GET /forum/topic_tags/t'],
  ['getTagHotProductQuestionTopics', ['t', 0], 'GET /forum/topic/product_question/tag_hot?offset=0&tag_uuid=t&is_daily_essential_v3_request=1'],
  ['getTagNewProductQuestionTopics', [undefined, 0], 'GET /forum/topic/product_question/tag_new?offset=0&tag_uuid=&is_daily_essential_v3_request=1'],

  ['getDiscoverHome', [], 'GET /forum/discover/home', ({ result }) => result],
  ['getBrand', ['b'], 'GET /forum/brand/b', ({ result }) => result],
  ['getStoreGoods', [3, 0], 'GET /forum/store/3/goods?offset=0&num=20', ({ result }) => result],
  ['getCategoryGoods', ['c', 0], 'GET /goods/get_top_goods_by_cuid?offset=0&limit=20&cuid=c', ({ result }) => result],
  ['getBrandGoods', ['b', 0], 'GET /forum/brand/b/goods?offset=0&num=20', ({ result }) => result],
  ['getPopularBrands', [0], 'GET /forum/popular_brands?offset=0&num=20', ({ result }) => result],
  ['getPopularCategories', [], 'GET /forum/discover/popular_categories', ({ result }) => result.categories],
  ['addGoodsBrowseHistory', ['g'], 'POST /goods/browse_history {"guid":"g"}'],
  ['getBrowseHistoryGoods', [0], 'GET /goods/browse_history?offset=0&limit=20', ({ result }) => result],
  ['getUserAffilicateToken', [], 'GET /goods/affilicate_token', ({ result }) => result.token],
  ['getUserCreatedBabyRegistryStatus', [], 'GET /forum/goods/get_user_created_baby_registry_status'],
  ['saveUserCreatedBabyRegistryStatus', [3, true], 'POST /forum/goods/save_user_created_baby_registry_status {"channel_type":3,"created":true}'],
  ['shouldShowBabyRegistryEntry', [], 'GET /forum/should_show_baby_registry_entry'],
  ['setClickBabyRegistryEntryTs', [9], 'POST /forum/set_click_baby_registry_entry_ts {"ts":9}'],
  ['logSignUpBabyRegistryClick', [3], 'POST /babyreg/log_sign_up_registry_click {"channel_type":3}'],
  ['getBabyRegistryPageMetadata', [], 'GET /babyreg/metadata'],

  ['getNotifications', [0], 'GET /forum/user/notifications?user_id=101&end_ntf_ts=0', ({ data }) => data],
  ['setNotificationRead', [4], 'POST /forum/user/notifications/4/read {"user_id":101}', ({ data }) => data],
  ['getNotificationUnreadCount', [], 'GET /forum/user/notifications/unread_count?user_id=101', ({ data }) => data],
  ['getNotificationCustomize', [], 'GET /forum/user/notifications/customize?user_id=101', ({ settings }) => settings],
  ['updateNotificationCustomize', [6, true], 'POST /forum/user/notifications/customize/6 {"user_id":101,"enable":true}', ({ data }) => data],
  ['searchTopic', ['a b'], 'GET /forum/topic/search?keyword=a%20b&offset=0'],
  ['searchReply', ['a'], 'GET /forum/reply/search?keyword=a&offset=0'],
  ['searchGroup', ['a', 20], 'GET /forum/group/search?keyword=a&offset=20'],
  ['searchArticle', ['a'], 'GET /forum/global_search/search_article?keyword=a&offset=0&limit=20'],
  ['searchHome', [], 'GET /forum/search/home'],
  ['getSearchSuggestions', [], 'GET /forum/global_search/suggestions', ({ suggestions }) => suggestions],
  ['articleGetChapterById', [2], 'GET /forum/article/get_chapter_by_id?chapter_id=2', ({ data }) => data.chapter],
  ['articleGetChapterByTopicId', [5], 'GET /forum/article/get_chapter_by_topic_id?topic_id=5', ({ data }) => data.chapter],
  ['articleGetArticlesByChapterId', [2], 'GET /forum/article/get_articles_by_chapter_id?chapter_id=2', ({ data }) => data.articles],
  ['gifCategoryList', [], 'POST /forum/gif/category {}'],
  ['updateSticker', ['s'], 'GET /forum/sticker/packs/updates?signature=s'],
];

// biome-ignore format: one operation in a row
const offers: Row[] = [
  ['get', ['a', { b: 1 }], 'GET /a?b=1'],
  ['post', ['/a', { b: 1 }], 'POST /a {"b":1}'],
  ['fetchOfferList', [], 'GET /offers/list/v2'],
  ['getOfferDetail', ['2/3'], 'GET /offers/2%2F3/detail'],
  ['submitBusinessOffer', [[{ a: 1 }]], 'POST /offers/make_offer {"info":[{"a":1}]}'],
  ['fetchCouponList', [], 'GET /offers/my_coupons'],
  ['fetchLuckySpinConfig', [], 'GET /offers/lucky_spin_config'],
  ['luckySpin', [], 'POST /offers/lucky_spin {}'],
  ['offersClaim', [2], 'POST /offers/claim {"offer_id":2}'],
  ['likeOffer', [2], 'POST /offers/like {"offer_id":2}'],
  ['caFormSubmit', ['life', { a: 1 }], 'POST /offers/ca_form {"vertical":"life","lead_data":{"a":1}}'],
  ['getBetaBundleInfos', [], 'GET /rn/get_beta_bundles'],
];

/**
 * The first row leaves out offset and limit, so it pins the defaults 0 and 16. The second passes
 * 16 and 8 and shows that both arguments reach the query in that order. These requests go to the
 * same base address as the community client's.
 */
const gifs: Row[] = [
  ['search', ['cat'], 'GET /forum/giphy/search?q=cat&offset=0&limit=16'],
  ['trending', [16, 8], 'GET /forum/giphy/trending?offset=16&limit=8'],
];

/** The clients' members that send no request of their own. */
const others = [
  ...['get', 'post', 'put', 'del', 'doFetch', 'checkResponse', 'genHeaders', 'genRequestId', 'isRefused'],
  ...['makeURL', 'makeWebURL', 'getBaseURLForApp', 'imagifyURLForTopic', 'topicURLForTopic'],
  ...['autoMergeUsersData', 'processDataMapInResponse', 'mergeUser', 'mergeUsers', 'mergeUserMap'],
  ...['autoCropImage', 'cropImage', 'getImageSize', 'goodsBatchRequester'],
  ...['RC_REQUIRE_SIGN_UP', 'RC_BR_INVALID_ALIAS'],
];

/**
 * Each entry holds the label for the test's title, the client's module, its rows and the base
 * address its requests must start with. Both tests read the entries by position, so the order
 * matters, and "as const" keeps them as tuples, which gives each position its own type.
 */
const clients = [
  ['community', APIClient, community, 'https://osma.nivo.example/api'],
  ['offers', DorxAPIClient, offers, 'https://dorx.nivo.example/api'],
  ['GIFs', GiphyAPI, gifs, 'https://osma.nivo.example/api'],
] as const;

// The label fills the %s in the title, giving one test per client. The rows run in a loop inside
// that test, so the first row that differs ends it and the rows after it go unchecked until that
// one passes.
test.each(clients)(
  'each operation for %s sends its request and unwraps the response',
  async (_name, client, rows, base) => {
    // The names in others are shared by the three clients, and a name may occur twice. For the
    // offers client, get and post stand both in others and in rows, and createPhotoTopic has two
    // rows to cover its optional arguments. Duplicates do no harm, since the list is only
    // searched.
    const listed = [...others, ...rows.map(([name]) => name)];
    // A module namespace has its runtime exports as keys, while types leave no key. A new export
    // without a row or an entry in others therefore fails here, and the failure shows its name.
    // The check works in one direction: a listed name that the client does not export passes here,
    // and if it has a row, the loop below catches it because no request goes out.
    expect(Object.keys(client).filter((name) => !listed.includes(name))).toEqual([]);

    // The clock has to be fixed because getRecommendDailyFeed puts the current date into its
    // query, and its row expects 2026-03-01. Months count from 0, so 2 is March. The time is 00:30
    // local time: in a zone ahead of UTC the UTC date is still 28 February, so a date taken from
    // UTC would fail there.
    vi.useFakeTimers({ now: new Date(2026, 2, 1, 0, 30) });
    // The setup comes before the first operation. The inbox rows expect user_id=101 although their
    // arguments contain no user, so that id has to come from the surroundings and not from the
    // table.
    runOnPhone();
    // Some operations do more than send a request: getDiscoverPage, for one, dispatches its
    // response to the Redux store. The store is therefore built before the loop starts.
    buildStore();
    // Filled by the stub below and emptied after each row, so that during a row it holds what that
    // row's operation has sent.
    const requests: string[] = [];
    // Takes the place of the global fetch, so the requests stay inside the test. It reads the
    // method and body from the second argument, which the clients therefore have to pass.
    vi.stubGlobal('fetch', async (url: string, { method, body }: RequestInit) => {
      // Writes a request the way the rows do: method, path with query, and the body if there is
      // one. With the base removed, a POST without parameters reads "POST /forum/topic/5/remove
      // {}", and a GET ends after its query. A request to another base keeps its full address and
      // so fails the comparison.
      requests.push(`${method} ${url.replace(base, '')}${body ? ` ${body}` : ''}`);
      // The outer rc and data form the envelope that the client takes off, so an operation without
      // further unwrapping returns answer itself. Because answer has a data field of its own,
      // getNotifications, which reads one level deeper, returns answer.data.
      return Response.json({ rc: 0, data: answer });
    });
    // The cast allows a lookup by the name in a row. It also turns off the checking of argument
    // types, so a row whose arguments no longer fit the operation's signature still compiles, and
    // only the request it produces can reveal that.
    const operations = client as unknown as Record<string, (...args: unknown[]) => unknown>;
    // A row without a fourth element expects the whole answer back. A row with one names the part:
    // getRepliesByIds returns just the replies, while batchRequestGoods returns undefined, since
    // its look-up has callbacks for the outcome.
    for (const [name, args, request, part = (data: typeof answer): unknown => data] of rows) {
      // The result is not awaited yet, because an operation that waits for a timer could not
      // finish while the clock stands still. Promise.resolve lets operations that return a plain
      // value take the same path. A name the client lacks gives undefined and sends nothing, which
      // the comparison then reports.
      const result = Promise.resolve(operations[name]?.(...args));
      // Runs the pending timers, including those set while others run, and lets promise callbacks
      // proceed in between. After this, a request that was held back by a timer has reached the
      // stub.
      await vi.runAllTimersAsync();
      // The name stands on both sides so that a failure shows which row it belongs to. splice(0)
      // hands over the recorded requests and empties the list for the next row. Comparing with a
      // list of one request means that an operation which sends none, or sends a second one, fails
      // as well.
      expect([name, requests.splice(0), await result]).toEqual([name, [request], part(answer)]);
    }
  },
);

// Goes through the same tables but without the clients: the request text of each row is sent
// straight to the Backend, and only the status of the reply counts.
test('the stand-in serves every operation but those that no page calls', async () => {
  // The tests above leave the fake clock installed. With it still in place, a reply that waits for
  // a timer would never arrive, as nothing here advances the clock.
  vi.useRealTimers();
  const backend = new Backend();
  const unserved: string[] = [];
  for (const [, , rows, base] of clients) {
    // Leaves out the rows for get and post in the offers table. Their paths, such as /a, are made
    // up to test the functions themselves and belong to no operation.
    for (const [name, , request] of rows.filter(([name]) => !others.includes(name))) {
      // Splitting at spaces works because paths hold none: the search for "a b" is written with
      // a%20b. "POST /forum/topic/5/vote {"vote_index":2}" gives the method, the path and the
      // body, while a GET leaves body undefined. A new row has to keep to this form.
      const [method, path, body] = request.split(' ');
      // A row with a body sends an empty JSON object in its place, as only the route is of
      // interest. A GET keeps undefined, because fetch requests with that method may not have a
      // body.
      const { status } = await backend.fetch(base + path, { method, body: body && '{}' });
      // Only 501 marks a route as unserved. Another error status, for instance one caused by the
      // empty body, still counts as served.
      if (status === 501) unserved.push(name);
    }
  }
  // The comparison depends on order, so the names stand in the order of the rows. All six belong
  // to the community client, which means that the offers and GIF operations are expected to be
  // served. Once the Backend serves one of these routes, its name has to leave the list, and a new
  // operation without a route has to join it.
  expect(unserved).toEqual([
    'videoList',
    'getGoodsByUuid',
    'getGoodsReviewTidByGoodsUuid',
    'getGoodsRelatedGoodsList',
    'getRecommendCategorySummary',
    'getRecommandProductQuestionTags',
  ]);
});
