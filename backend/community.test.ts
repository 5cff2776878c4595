/*
 * Checks the sample backend mostly through the product's own API client, so that requests,
 * responses and the client's handling of both are tested together. Each test but the one for an
 * unbuilt endpoint begins with signIn, which yields the backend and the client. The tests then
 * change something and read it back through another endpoint. Where the client would get in the
 * way, as with foreign accounts or redirects, they call backend.fetch directly. Many expected
 * values rest on the sample records, such as the users 101 and 102.
 */
import { expect, test, vi } from 'vitest';
import type { UserRecord } from '#api/records.ts';
import type { AccountName } from '../host/modules/accounts.ts';
import { startPhone } from '../host/testing.tsx';
import { Backend } from './index.ts';

/** The product's own clients, with somebody signed in. */
async function signIn(account: AccountName = 'member') {
  const { backend, host } = await startPhone({ account });
  // A static import would run the client's modules before any test had called startPhone; this one
  // waits until the phone is set up.
  return { backend, host, ...(await import('#api/index.ts')) };
}

/**
 * The data after the comma is the text "jpeg", so an upload of this photo is 4 bytes long, the
 * size expected in `kept`.
 */
const photo = { uri: 'data:image/jpeg,jpeg', width: 10, height: 10 };
const stored = /^https:\/\/pictures\.nivo\.example\/uploads\/\d+\.jpg$/;

test('a post with an image keeps its edits, votes and comments', async () => {
  const { APIClient, backend } = await signIn();
  const kept: string[] = [];
  // Stands in for the real storage and notes the name and size of each upload.
  backend.keepFile = async (name, { size }) => void kept.push(`${name} ${size}`);
  const content = `<p>Hi</p><div><img src="${photo.uri}" /></div>`;
  const { topic } = await APIClient.createTopic(14, 'Look at this', content, false, true, { photo });
  const id = topic?.id ?? 0;
  expect(topic).toMatchObject({ title: 'Look at this', user_id: 101, flags: 16, group: { name: 'Bumps of Spring' } });
  expect(topic?.content).toMatch(
    /^<p>Hi<\/p><div><img src="https:\/\/pictures\.nivo\.example\/uploads\/\d+\.jpg" \/><\/div>$/,
  );
  expect(kept).toEqual([expect.stringMatching(/^uploads\/\d+\.jpg 4$/)]);

  const { topics, group } = await APIClient.getGroupTopics(14);
  expect(topics?.[0]).toMatchObject({ id, content: topic?.content });
  expect(group).toMatchObject({ subscribed: true });

  await APIClient.updateTopic(id, 'Look again');
  await APIClient.likeTopic(id, true);
  await APIClient.createBookmark(id, true);
  const { result: comment } = await APIClient.createReplyToTopic(id, '<p>First!</p>');
  await APIClient.createReplyToReply(comment?.id ?? 0, id, 'Second', 102);
  await APIClient.likeReply(id, comment?.id ?? 0, true);
  const page = await APIClient.fetchRepliesForTopicV2(id, 0, 1, comment?.id);
  // The edit named only a title, so the content must be the old one. Both comments count as
  // replies, and the one written to the other is also the single sub-reply.
  expect(page.topic).toMatchObject({
    title: 'Look again',
    content: topic?.content,
    flags: 16,
    liked: true,
    bookmarked: true,
    count_likes: 1,
    count_replies: 2,
    count_subreplies: 1,
  });
  // An array must match in length too, so this also proves that the second comment appears under
  // the first and not beside it.
  expect(page.replies).toMatchObject([
    { content: '<p>First!</p>', liked: true, count_likes: 1, replies: [{ mention_user_info: { first_name: 'Ines' } }] },
  ]);
  expect(page.highlighted_comment).toMatchObject([{ id: comment?.id }]);

  await APIClient.deleteTopic(id);
  expect(await APIClient.fetchRepliesForTopicV2(id)).toEqual({});
  backend.reset();
  expect((await APIClient.getBookmarkedTopics(0)).topics).not.toContainEqual(expect.objectContaining({ id }));
});

test('changes to people, groups and the own profile persist', async () => {
  const { APIClient } = await signIn();
  const relation = async () => (await APIClient.fetchProfileWithFeedsV2(120)).user;
  await APIClient.followUser(120);
  expect(await relation()).toMatchObject({ followed_by_viewer: true, is_following: true, first_name: 'Dana' });
  expect((await APIClient.getFollowers(120)).users).toContainEqual(expect.objectContaining({ id: 101 }));
  await APIClient.blockUser(120);
  expect((await APIClient.fetchBlockedUser()).result?.map(({ id }) => id)).toContain(120);
  // If the response had no list, this would be undefined and fail; the empty array shows that a
  // list came without the blocked user's topics.
  expect((await APIClient.fetchNewTopics()).topics?.filter(({ user_id }) => user_id === 120)).toEqual([]);

  const { groups } = await APIClient.joinGroup(20);
  // seeGroup adds the viewer's own join mark to the stored number, here 12,345 + 1.
  expect(groups?.[0]).toMatchObject({ id: 20, subscribed: true, members: 12_346 });

  const pictures = [{ profile_image: photo }];
  const { user } = await APIClient.post<{ user: UserRecord }>('/forum/user/update', { bio: 'New bio' }, {}, pictures);
  expect(user).toMatchObject({ bio: 'New bio', profile_image: expect.stringMatching(stored) });
});

test('a vote counts once', async () => {
  const { APIClient } = await signIn();
  // Reads the poll afresh through the search. The sample community starts with a vote by Ines for
  // its first option.
  const poll = async () => {
    const { topics = [], map } = await APIClient.searchTopic('light or sturdy');
    const [topic] = topics;
    return { id: topic?.id ?? 0, votes: topic?.rich_options?.map(({ votes }) => votes), topic, map };
  };
  const before = await poll();
  expect(before.map?.product_poll?.[before.id]).toEqual(
    Object.fromEntries((before.topic?.rich_options ?? []).map(({ id, goods }) => [id, goods?.goods_uuid])),
  );
  expect(await APIClient.votePoll(before.id, 2)).toEqual({ rc: 0 });
  // The second vote names another option, so it would show in the counts below if it were taken.
  expect(await APIClient.votePoll(before.id, 1)).toMatchObject({ rc: 1, msg: 'You have already voted.' });
  const after = await poll();
  expect(after.topic).toMatchObject({ voted: true, vote_index: 2 });
  expect(after.votes).toEqual([before.votes?.[0], (before.votes?.[1] ?? 0) + 1]);
});

test('refuses actions that the caller has no right to', async () => {
  const { backend } = await signIn();
  const ask = async (account: string, endpoint: string, fields?: object) => {
    const [method = '', path] = endpoint.split(' ');
    const response = await backend.fetch(`https://osma.nivo.example/api${path}`, {
      method,
      headers: { Authorization: account && `token-of-${account}`, 'Content-Type': 'application/json' },
      body: fields && JSON.stringify(fields),
    });
    const { rc, data } = await response.json();
    // Some endpoints put the code at the top and others inside data. A top-level 0 falls through
    // to the inner code.
    return rc || data?.rc;
  };
  const post = { title: 'Title', content: 'Text', anonymous: 0, warning: 0 };
  expect(await ask('101', 'POST /forum/topic/149741/remove', {})).toBe(1);
  expect(await ask('101', 'POST /core/topic/edit', { ...post, topic_id: 149741 })).toBe(1);
  expect(await ask('101', 'POST /forum/reply/1497410000/remove', {})).toBe(1);
  expect(await ask('900', 'POST /core/topic/create', { ...post, group_id: 14 })).toBe(7000);
  // Creating a comment calls membersOnly before it looks at the topic or the text, so this code
  // comes first.
  expect(await ask('900', 'POST /core/comment/create', { topic_id: 149741, content: 'Hi' })).toBe(7000);
  expect(await ask('101', 'GET /forum/user/notifications?user_id=102&end_ntf_ts=0')).toBe(403);
  expect(await ask('', 'GET /forum/topic/hot')).toBe(403);
});

test('an endpoint that is not built responds with 501', async () => {
  // The request carries no token, yet the answer is 501 and not the 403 that a built endpoint
  // gives above: the route is looked up before the caller.
  expect((await new Backend().fetch('https://osma.nivo.example/api/forum/no/such/endpoint')).status).toBe(501);
});

test('a photo is the content of its topic, until another one replaces it', async () => {
  const { APIClient } = await signIn();
  const { topic } = await APIClient.createPhotoTopic(14, photo, 'Ducks', '', false, false);
  const shown = `<img src="${topic?.image}" />`;
  expect(topic).toMatchObject({ content: shown, image: expect.stringMatching(stored) });
  // Without a new photo, an edit must leave the image and the content made from it as they are.
  const { topic: renamed } = await APIClient.updateTopic(topic?.id ?? 0, 'Geese');
  expect(renamed).toMatchObject({ title: 'Geese', content: shown });
  const { topic: changed } = await APIClient.updateTopic(topic?.id ?? 0, 'Geese', null, false, false, null, { photo });
  expect(changed?.content).not.toBe(shown);
  expect(changed?.content).toBe(`<img src="${changed?.image}" />`);
});

test('the link of an offer leads to its page in the store', async () => {
  const { backend } = await signIn();
  const [offer] =
    backend.community.goods.find(({ goods_uuid }) => goods_uuid === 'goods-trail-stroller')?.goods_items ?? [];
  // The request must not follow the redirect, or the status would be the store's and not 302.
  const response = await backend.fetch(`${offer?.trackable_affiliate_link}&platform=ios`);
  expect([response.status, response.headers.get('Location')]).toEqual([302, offer?.link]);
});

test('any endpoint can be made to misbehave', async () => {
  const { APIClient, backend } = await signIn();
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  // A rejected call yields the error's name and a resolved one its body, so both kinds of outcome
  // fit in one list. Only the inner code reaches the caller as a normal result.
  const vote = () => APIClient.votePoll(149741, 1).catch(({ name }) => name);
  const endpoint = 'POST /forum/topic/:id/vote';
  const outcomes = [];
  for (const fault of ['offline', { status: 500 }, { rc: 3 }, { innerRc: 3, message: 'No' }] as const) {
    backend.fault(endpoint, fault);
    outcomes.push(await vote());
  }
  expect(outcomes).toEqual(['FetchError', 'HttpError', 'ServerError', { rc: 3, msg: 'No' }]);

  backend.fault(endpoint, null);
  const answered: string[] = [];
  const ask = (keyword: string) => APIClient.searchTopic(keyword).then(() => answered.push(keyword));
  const releaseFirst = backend.hold('GET /forum/topic/search');
  const first = ask('old');
  // The old search must be waiting before the hold is changed, or it could slip through and be
  // answered first.
  await vi.waitFor(() => expect(backend.requests.at(-1)).toMatchObject({ status: 'waiting' }));
  // Holds the endpoint again and releases it at once, so that the new search passes while the old
  // one still waits for its own release.
  backend.hold('GET /forum/topic/search')();
  await ask('new');
  releaseFirst();
  await first;
  expect(answered).toEqual(['new', 'old']);
});

test('lists are long enough to page, and end', async () => {
  const { APIClient } = await signIn();
  const longest = (await APIClient.searchTopic('ask the midwife')).topics?.[0]?.id ?? 0;
  // Each entry pairs the fewest pages that a list must have with the call that loads the page at
  // an offset.
  const lists: [least: number, (offset: number) => Promise<{ next_offset?: number }>][] = [
    [3, APIClient.fetchHotTopics],
    [3, (offset) => APIClient.getFollowingFeeds(offset)],
    [3, (offset) => APIClient.getRecommendedGroups(0, offset)],
    [3, (offset) => APIClient.getTagHotGoods('', offset)],
    [50, (offset) => APIClient.fetchRepliesForTopicV2(longest, offset)],
  ];
  for (const [least, load] of lists) {
    let pages = 0;
    // The first page loads at offset 0 because no page has been counted yet. After that only a
    // positive offset goes on: -1 ends the loop, and so does a missing one, as NaN > 0 is false. A
    // list of 45 entries in pages of 20 loads at 0, 20 and 40, which makes three pages.
    for (let offset = 0; offset > 0 || pages === 0; pages += 1) offset = (await load(offset)).next_offset ?? Number.NaN;
    expect(pages).toBeGreaterThanOrEqual(least);
  }
});

test.each([
  [14, ' ', '<p>Hi</p>', 'Please give your post a title.'],
  [14, 'Hello', '', 'Please write something first.'],
  [404, 'Hello', '<p>Hi</p>', 'This group is gone.'],
])('a post in group %i with the title "%s" and the body "%s" is refused', async (groupId, title, content, msg) => {
  // The client hands a refusal back as a value here and does not throw, so the whole response can
  // be compared.
  const { APIClient } = await signIn();
  expect(await APIClient.createTopicV2(groupId, title, content, false, false)).toEqual({ rc: 1, msg });
});

test('questions, reviews, answers and interests are found where they belong', async () => {
  const { APIClient } = await signIn('other');
  const { result: question } = await APIClient.createProductQuestionProduct('Which?', '', false, {}, '["Bath"]');
  expect((await APIClient.getTagNewProductQuestionTopics('bath', 0)).topics?.[0]?.id).toBe(question?.id);

  const { goods_uuid, review_topic_id = 0 } = await APIClient.getGoodsByUuidV2('goods-linden-convertible-cot');
  const { result: review } = await APIClient.createReplyToTopic(review_topic_id, `<img src="${photo.uri}" />`, {
    photo,
  });
  // This answer names the product but belongs to the question's topic, which makes it a
  // recommendation and not a review.
  const { result: answer } = await APIClient.createReplyToTopic(question?.id ?? 0, 'Hi', {}, 0, '', '', '', goods_uuid);
  // The answer's id is passed as the comment to highlight. It is no review, so highlighted_comment
  // stays undefined, which toEqual treats as absent. The one review is the whole list, hence the
  // next offset of -1.
  expect(await APIClient.getGoodsReviewReplies(goods_uuid, 0, 30, 1, answer?.id)).toEqual({
    replies: [expect.objectContaining({ id: review?.id })],
    review_photos: [{ reply_id: review?.id, image_url: expect.stringMatching(stored) }],
    next_offset: -1,
  });
  // The question is found through its answer, the only link between it and the product.
  expect(await APIClient.getGoodsRelatedQuestionTopics(goods_uuid)).toMatchObject([{ replies: [{ id: answer?.id }] }]);

  const interests = async () => (await APIClient.getUserInterestProdRecommTags()).result?.tag_uuids;
  expect(await interests()).toEqual([]);
  await APIClient.updateUserInterestProdRecommTags(['bath']);
  expect(await interests()).toEqual(['bath']);
});
