/*
 * Serves the community's feeds and the actions on its topics, such as writing, editing, marking
 * and voting. Topics live in the store of `community` and are edited in place, while likes,
 * bookmarks and votes are marks kept per user beside them. Feeds sort a copy of the topics and
 * send one page of it. Creating and editing both pass through `write`, and polls, photos and
 * product questions only hand extra fields to `create`. The checks in `write` and `create` come
 * before the topic is stored.
 */
import type { AdConfig, GraphEntry, TopicRecord, UserRecord } from '#api/records.ts';
import { Flag, GoodsChannelTypes } from '#utils/recordValues.ts';
import { type Community, newestFirst, pageOf } from './community.ts';
import { STORES, withTags } from './data/goods.ts';
import { PICTURES, picture } from './data/pictures.ts';
import { now } from './data/tools.ts';
import { type Endpoints, type Fields, membersOnly, refuse, serve } from './endpoints.ts';

const ad = (slot: string, ad_position: number, ad_frequency: number): AdConfig => ({
  ad_unit_id: `/0000/nivo/${slot}`,
  ad_sizes: ['300x250'],
  dfp_ad_sizes: ['300x250', 'fluid'],
  ad_position,
  ad_frequency,
});
export const adConfig = ad('list', 4, 10);

const VIDEO_STORAGE = 'https://storage.nivo.example';

const banner = [
  { url: picture('sea', 'banner'), link: '/community/group/14' },
  {
    text: 'Sunday circle at six: **breathing, tea, no advice**',
    textColor: '#5b62d2',
    buttonText: 'Join',
    link: '/community/group/21',
  },
];

/**
 * Puts announcements first and then sorts by likes, most first. The flags give -1, 0 or 1, and
 * only a 0 lets the likes decide: an announcement without likes still comes before a plain topic
 * with 500.
 */
const hottest = (a: TopicRecord, b: TopicRecord) =>
  Number(((b.flags ?? 0) & Flag.Announcement) > 0) - Number(((a.flags ?? 0) & Flag.Announcement) > 0) ||
  (b.count_likes ?? 0) - (a.count_likes ?? 0);

/**
 * Only `true`, 1 and '1' count as on. The string 'true' and a missing value are off.
 */
export const isOn = (value: unknown) => [true, 1, '1'].includes(value as number);

/** Feeds, topics and all actions on a topic except commenting. */
export const topics = (community: Community) => {
  const { marks } = community;

  // The store is asked with a string, so a numeric id and its text form find the same topic.
  const find = ({ topic_id }: Fields): TopicRecord =>
    community.topics.get(String(topic_id)) ?? refuse('This post has been removed.');
  const findOwn = (fields: Fields, me: UserRecord): TopicRecord => {
    const topic = find(fields);
    // Both ids are compared as text, so 7 and '7' are the same user.
    return String(topic.user_id) === String(me.id) ? topic : refuse('This is somebody else’s post.');
  };

  /** The home's feeds have strips and banners between the topics, on every page. */
  const homeFeed =
    (order: typeof hottest): Endpoints[string] =>
    ({ offset }, me) => ({
      ...community.topicPage(community.feed(me).toSorted(order), offset, me),
      banner,
      banner_ad_config: ad('banner', 0, 0),
      feed_ad_config: adConfig,
      feed_gift_forward_position: 9,
      highlight_index: 5,
      highlight_title: 'Groups for you',
      has_more: 1,
      highlight_groups: community.groups
        .all()
        .filter(({ id }) => !marks.get(me.id, 'join', id) && !marks.get(me.id, 'dismiss group', id))
        .map((group) => community.seeGroup(group, me)),
      recommended_top_contributor: { highlight_index: 13, top_contributor: community.topContributors(me) },
    });
  /** A user who follows nobody gets suggestions, each with one of that person's popular topics. */
  const topConnections = (me: UserRecord) => {
    // Anonymous topics are left out because each row names its author through `user_id`. Pending
    // topics and the reader's own are no suggestions either. Filtering comes before the cut, so up
    // to six usable rows remain.
    const rows = community
      .feed(me)
      .filter(({ flags = 0, user_id }) => !(flags & (Flag.Anonymous | Flag.Pending)) && user_id !== me.id)
      .toSorted(hottest)
      .slice(0, 6)
      .map(({ id, group_id, user_id }) => ({ topic: id, group: group_id, user: user_id, reason: 'Popular this week' }));
    // The rows are sent in one go, so `next_offset` is a fixed -1 and not worked out from a page.
    return { ...community.graph(rows, me), next_offset: -1, type: 'top_connection' };
  };
  const groupFeed =
    (order: typeof hottest): Endpoints[string] =>
    ({ group_id, offset }, me) => {
      const group = community.groups.get(group_id) ?? refuse('This group is gone.');
      // The strict comparison needs text on both sides: the route gives '14', which would never
      // equal a stored number 14.
      const own = community.topics.all().filter((topic) => String(topic.group_id) === group_id);
      // `latest_members` takes the last five people that `marks.people` lists for the group, or
      // all of them when there are fewer.
      return {
        ...community.topicPage(own.toSorted(order), offset, me),
        group: {
          ...community.seeGroup(group, me),
          latest_members: community.people.of(marks.people('join', group.id).slice(-5)),
        },
        feed_ad_config: adConfig,
      };
    };

  /** Reads the user's post, replacing its images' URIs with their stored URLs. */
  const write = async (
    { title, content, anonymous, warning, image, video_url, br_uuid }: Fields,
    me: UserRecord,
    known?: TopicRecord,
  ) => {
    membersOnly(me);
    // An edit may leave the title out, and then the known one counts. A title of nothing but
    // spaces is refused. This check stands before the loop so that a refused post stores no
    // pictures.
    if (!(title ?? known?.title)?.trim()) refuse('Please give your post a title.');
    const pictures: Partial<TopicRecord> = {};
    let text: string | undefined = content;
    // `image` may be missing, a single file or a list of files. Wrapping and flattening turns each
    // of these into a list.
    for (const file of [image ?? []].flat() as File[]) {
      const address = await community.store(file);
      // A file whose name occurs in the text is an inline picture: each occurrence is replaced by
      // the stored address, and the file does not become the topic's own image.
      if (text?.includes(file.name)) {
        text = text.replaceAll(file.name, address);
        continue;
      }
      // A file that the text does not mention becomes the topic's image and thumbnail. If there
      // are several, the last one wins.
      Object.assign(pictures, { image: address, thumbnail: address });
      // In a post without a video, such a picture makes up the whole content.
      if (!video_url && !known?.video_url) text = `<img src="${address}" />`;
    }
    // A field that was not sent keeps the known bit, and a field that was sent sets or clears it.
    // If the topic has the Warning bit, `warning` '0' removes it, while a missing `warning` leaves
    // it in place.
    const flag = (bit: number, value: unknown) =>
      value === undefined ? (known?.flags ?? 0) & bit : isOn(value) ? bit : 0;
    // Carries over the bits that these two fields do not control, so an edited poll is still a
    // poll.
    const others = (known?.flags ?? 0) & ~(Flag.Anonymous | Flag.Warning);
    // `pictures` is empty when no new image came, so an edit then keeps the old one. A missing
    // `br_uuid` likewise changes nothing, but an empty one removes a known registry: the explicit
    // `undefined` values overwrite the old ones when `edit` assigns this result to the topic.
    return {
      ...pictures,
      title: title ?? known?.title,
      content: text ?? known?.content ?? '',
      flags: others | flag(Flag.Anonymous, anonymous) | flag(Flag.Warning, warning),
      ...(br_uuid && { br_uuid, show_as_br_story: 'STORY' }),
      ...(br_uuid === '' && known?.br_uuid && { br_uuid: undefined, show_as_br_story: undefined }),
      time_modified: now(),
    };
  };
  // `option_index` counts from 1, and a vote names its option by that number: 'Tea' and 'Milk'
  // become 1 and 2.
  const options = (texts: string[]) =>
    texts.map((text, at) => ({
      id: community.newId(),
      option_index: at + 1,
      option: text,
      option_text: text,
      votes: 0,
    }));

  // `more` holds what a special kind of topic adds. Its fields win over the written ones, except
  // for the flags, which are merged.
  const create = async (fields: Fields, me: UserRecord, more: Partial<TopicRecord> = {}) => {
    const written = await write(fields, me);
    // A post that names no group goes to group 22. An unknown group is refused.
    const group = community.groups.get(String(fields.group_id ?? 22)) ?? refuse('This group is gone.');
    // A plain post needs content. A kind that brings its own flags may do without, since a poll,
    // for example, has its options.
    if (!more.flags && !written.content) refuse('Please write something first.');
    // `flags` has to follow both spreads, or the flags in `more` would replace the written ones.
    // This way an anonymous poll keeps both bits. The empty `options` gives way to those in
    // `more`.
    const topic = community.topics.add({
      id: community.newId(),
      user_id: me.id,
      group_id: group.id,
      time_created: now(),
      options: [],
      ...written,
      ...more,
      flags: written.flags | (more.flags ?? 0),
    });
    return { rc: 0, msg: '', topic: community.seeTopic(topic, me) };
  };
  const edit: Endpoints[string] = async (fields, me) => {
    const topic = findOwn(fields, me);
    // The arguments are worked out before `Object.assign` starts, so a refusal in `write` or
    // options that cannot be parsed leave the topic as it was. Options that are sent replace the
    // old ones, with new ids and no votes. When none are sent, nothing is assigned for them.
    Object.assign(
      topic,
      await write(fields, me, topic),
      fields.options && { options: options(JSON.parse(fields.options)) },
    );
    return { rc: 0, msg: '', topic: community.seeTopic(topic, me) };
  };

  // Makes the handler for one kind of mark. The request field called `field` carries the new
  // state, so the same route both sets and clears the mark.
  const mark =
    (
      name: 'like topic' | 'dislike topic' | 'bookmark topic',
      field: string,
      opposite?: 'like topic' | 'dislike topic',
    ) =>
    (fields: Fields, me: UserRecord) => {
      const { id } = find(fields);
      marks.set(me.id, name, id, fields[field]);
      // A like and a dislike exclude each other, so setting one clears the other. Taking a mark
      // back leaves its opposite alone.
      if (opposite && isOn(fields[field])) marks.set(me.id, opposite, id, 0);
      return { rc: 0 };
    };

  return serve(community.people, {
    'GET /forum/topic/hot': homeFeed(hottest),
    'GET /forum/topic/new': homeFeed(newestFirst),
    'GET /forum/group/:group_id/topics': groupFeed(newestFirst),
    'GET /forum/group/:group_id/new_topics': groupFeed(newestFirst),
    'GET /forum/group/:group_id/hot_topics': groupFeed(hottest),
    'GET /forum/topic/bookmarked': ({ offset }, me) =>
      community.topicPage(community.topics.of(marks.targets(me.id, 'bookmark topic')), offset, me),
    'GET /forum/topic/following': ({ offset }, me) => {
      // Anonymous topics are left out even if the reader follows the author, because the row's
      // reason would give the name away.
      const followed = community
        .feed(me)
        .filter(({ flags = 0, user_id = 0 }) => !(flags & Flag.Anonymous) && marks.get(me.id, 'follow', user_id));
      // This also covers a reader who follows people without any openly signed topic in the feed.
      if (followed.length === 0) return topConnections(me);
      const [shown, next] = pageOf(followed.toSorted(newestFirst), offset, 5);
      const rows = shown.map(({ id, group_id, user_id }, at): GraphEntry => {
        // The third row of a page shows the topic's first reply instead of the post. `at` is 0 to
        // 4 here, so only index 2 matches. A topic without replies falls back to the ordinary post
        // row.
        const comment = at % 3 === 2 && community.repliesTo(id)[0];
        // Takes the comment's author if there is a comment, and otherwise the author of the topic.
        // Both `false` and `undefined` lead to the second case.
        const name = community.people.get(String((comment || { user_id }).user_id))?.first_name;
        return comment
          ? {
              topic: id,
              group: group_id,
              user: comment.user_id,
              reply: comment.id,
              action: 'comment',
              reason: `${name} commented`,
            }
          : { topic: id, group: group_id, user: user_id, action: 'post', reason: `You follow ${name}` };
      });
      return { ...community.graph(rows, me), ...next, type: 'activity' };
    },
    'GET /forum/topic/:topic_id/rec_topics': (fields, me) => {
      const { id, group_id } = find(fields);
      // Up to five other topics of the same group, in the order of the feed, are sent as one page
      // from offset 0.
      return community.topicPage(
        community
          .feed(me)
          .filter((topic) => topic.group_id === group_id && topic.id !== id)
          .slice(0, 5),
        0,
        me,
      );
    },
    // Only the topics of some groups have offers.
    'GET /forum/topic/:topic_id/baby_registry_promos': (fields) =>
      find(fields).group_id === 14
        ? {
            note: 'Start a registry at a store that you like',
            promos: [GoodsChannelTypes.TYPE_TARGET, GoodsChannelTypes.TYPE_AMAZON].map((channel_type) => {
              const [title = '', site] = STORES[channel_type] ?? [];
              return {
                channel_type,
                title,
                icon_url: picture('logo', title),
                description: 'A welcome box and **15 % off** what is left',
                cta_text: 'Create a registry',
                cta_link: `https://www.${site}/registry`,
              };
            }),
          }
        : undefined,
    'GET /forum/video/hot_tags': () => ({
      data: ['firsts', 'nursery tour', 'bump dance', 'one-hand tricks', 'quiet morning', 'lunch box'].map(
        (tag, at) => ({
          tag,
          topics_cnt: 900 - at * 130,
        }),
      ),
    }),

    'POST /forum/group/:group_id/create_topic': create,
    'POST /core/topic/create': create,
    'POST /forum/group/:group_id/create_poll': (fields, me) =>
      create(fields, me, { flags: Flag.Poll, options: options(JSON.parse(fields.options)) }),
    'POST /forum/group/:group_id/create_photo': (fields, me) =>
      create(fields, me, {
        flags: fields.video_url ? Flag.Video | Flag.Pending : Flag.Photo,
        video_url: fields.video_url,
        contest: fields.tags && { tag: JSON.parse(fields.tags)[0] },
      }),
    'POST /forum/group/create_product_poll': (fields, me) => {
      // The products are looked up before anything is created, so a single unknown id refuses the
      // whole poll.
      const chosen = (JSON.parse(fields.options) as { goods_uuid: string }[]).map(
        ({ goods_uuid }) =>
          community.goods.find((goods) => goods.goods_uuid === goods_uuid) ?? refuse('This product is gone.'),
      );
      const labels = options(chosen.map(({ title }) => title));
      // Each rich option repeats the id and index of its plain label, so a vote's number means the
      // same option in both lists.
      const rich_options = labels.map((option, at) => ({
        ...option,
        goods: { goods_uuid: chosen[at]?.goods_uuid ?? '' },
      }));
      return create(fields, me, { flags: Flag.ProductPoll, options: labels, rich_options });
    },
    'POST /forum/topic/create_product_question': async (fields, me) => {
      const tags_v2 = withTags([], JSON.parse(fields.tags ?? '[]'));
      // This answer carries the topic under `result`, so it is taken out here while `rc` and `msg`
      // are passed on.
      const { topic, ...outcome } = await create(fields, me, { flags: Flag.ProductQuestion, tags_v2 });
      return { ...outcome, result: topic };
    },
    'POST /core/topic/edit': edit,
    'POST /forum/topic/:topic_id/update': edit,
    'POST /forum/topic/:topic_id/remove': (fields, me) => {
      // `findOwn` runs before the deletion, so a topic by somebody else is refused and stays.
      community.topics.delete(String(findOwn(fields, me).id));
      return { rc: 0 };
    },

    'POST /forum/topic/:topic_id/like': mark('like topic', 'liked', 'dislike topic'),
    'POST /forum/topic/:topic_id/dislike': mark('dislike topic', 'disliked', 'like topic'),
    'POST /forum/topic/:topic_id/bookmark': mark('bookmark topic', 'bookmarked'),
    'POST /forum/topic/:topic_id/vote': (fields, me) => {
      const { id, options: choices = [] } = find(fields);
      // One vote per user and topic. Options made here count from 1, so a stored vote is truthy
      // and is found by this test.
      if (marks.get(me.id, 'vote', id)) refuse('You have already voted.');
      // `Number` lets a `vote_index` sent as text match the numeric index. A topic without options
      // refuses every vote.
      if (!choices.some(({ option_index }) => option_index === Number(fields.vote_index)))
        refuse('Please choose an answer.');
      marks.set(me.id, 'vote', id, fields.vote_index);
      return { rc: 0 };
    },
    'POST /forum/topic/:topic_id/flag': (fields) => ({ rc: find(fields) && 0 }),
    'POST /forum/topic/user_add_tags_to_topic': (fields) => {
      const topic = find(fields);
      topic.tags_v2 = withTags(topic.tags_v2 ?? [], fields.new_tag_names);
      return { rc: 0 };
    },

    'POST /forum/video/get_upload_url': ({ video_name }, me) => {
      membersOnly(me);
      // Both addresses end in the same file name: `url` is on the video storage host, and
      // `keypath` is under the address of the pictures.
      return { url: `${VIDEO_STORAGE}/uploads/${video_name}`, keypath: `${PICTURES}/uploads/${video_name}` };
    },
  });
};
