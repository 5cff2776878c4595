/*
 * Sends what users write and how they react to it: topics, polls, comments, votes, bookmarks and
 * reports. Writing goes through `postAsMember`, which is given the refusal text for guests, and
 * most new topics reach it by way of `postTopic`, which lays out the fields they share. Deletions,
 * likes, dislikes, bookmarks and poll votes instead pass their request to `change` with an effect
 * on the topic or reply concerned. Reports and added tags are plain requests without such an
 * effect.
 */
import { resolveVoteProductPoll } from '#utils/productPolls.ts';
import type { UrlParams } from '#utils/url.ts';
import { change, effectOn, withVote } from './changes.ts';
import { load, post, postAsMember } from './client.ts';
import type { Id, Outcome, ReplyRecord, TopicRecord, WireFlag } from './records.ts';
import type { PickedImages, UploadImage } from './uploadImages.ts';
import { fillPath } from './urls.ts';

/** The arguments that every topic has besides its title. */
type Body = [content: string, anonymous: WireFlag, warning: WireFlag, images?: PickedImages];
/** `Body` plus the registry that the topic is about. */
type RegistryBody = [...Body, brUuid?: string];
type TopicOutcome = Outcome & { topic?: TopicRecord };

/**
 * The body's values are spread in after `fields`, so they win over entries of the same name.
 * Images travel as a separate argument, not among the fields.
 */
const postTopic = (refusal: string, path: string, fields: UrlParams, [content, anonymous, warning, images]: Body) =>
  postAsMember<TopicOutcome>(refusal, path, { ...fields, content, anonymous, warning }, images);

/**
 * Drops only null and undefined. `{ title: '', anonymous: 0, content: null }` becomes `{ title:
 * '', anonymous: 0 }`, so an edit can still blank a text or switch a flag off. A truthiness test
 * would lose both.
 */
const given = (fields: UrlParams): UrlParams =>
  Object.fromEntries(Object.entries(fields).filter(([, value]) => value != null));

export const createTopic = (groupId: Id, title: string, ...body: Body) =>
  postTopic('Guest users cannot create topic', fillPath`/forum/group/${groupId}/create_topic`, { title }, body);

/**
 * Splits the registry off the tuple, because `postTopic` takes only the four common values.
 * Without a registry, `br_uuid` is still sent, as empty text.
 */
const postRegistryTopic = (
  refusal: string,
  path: string,
  fields: UrlParams,
  [content, anonymous, warning, images, brUuid = '']: RegistryBody,
) => postTopic(refusal, path, { ...fields, br_uuid: brUuid }, [content, anonymous, warning, images]);
export const createTopicV2 = (groupId: Id, title: string, ...body: RegistryBody) =>
  postRegistryTopic('Guest users cannot create topic', '/core/topic/create', { group_id: groupId, title }, body);
/**
 * Sends the full set of fields on each edit, whereas `updateTopic` leaves out those not given. An
 * omitted `brUuid` goes out as empty text, so pass the topic's current registry if it has one.
 */
export const updateTopicV2 = (topicId: Id, title: string, ...body: RegistryBody) =>
  postRegistryTopic('Guest users cannot update topic', '/core/topic/edit', { topic_id: topicId, title }, body);

/**
 * The options travel as one JSON text: `['Yes', 'No']` is sent as `["Yes","No"]`. `updateTopic`
 * encodes its options in the same way.
 */
const createAnyPoll = (path: string, title: string, options: unknown[], body: Body) =>
  postTopic('Guest users cannot create poll', path, { title, options: JSON.stringify(options) }, body);
export const createPoll = (groupId: Id, title: string, options: string[], ...body: Body) =>
  createAnyPoll(fillPath`/forum/group/${groupId}/create_poll`, title, options, body);
/**
 * Takes no group, unlike `createPoll`, so its first argument is the title.
 */
export const createProductPoll = (title: string, options: { goods_uuid: string }[], ...body: Body) =>
  createAnyPoll('/forum/group/create_product_poll', title, options, body);

/** Posts a photo, or a video by its upload key. */
export const createPhotoTopic = (
  groupId: Id,
  image: UploadImage | null | undefined,
  title: string,
  content: string,
  anonymous: WireFlag,
  warning: WireFlag,
  videoUrl: string | null = null,
  tags: string | null = null,
) =>
  postTopic(
    'Guest users cannot create photo topic',
    fillPath`/forum/group/${groupId}/create_photo`,
    { title, ...given({ video_url: videoUrl, tags }) },
    [content, anonymous, warning, image ? { image } : {}],
  );

/** Changes only the given fields. */
export const updateTopic = (
  topicId: Id,
  title?: string | null,
  content?: string | null,
  anonymous?: WireFlag | null,
  warning?: WireFlag | null,
  options: unknown[] | null = null,
  images?: PickedImages,
) =>
  postAsMember<TopicOutcome>(
    'Guest users cannot update topic',
    fillPath`/forum/topic/${topicId}/update`,
    given({ title, content, anonymous, warning, options: options && JSON.stringify(options) }),
    images,
  );

/**
 * The new topic comes back under `result`, not under `topic` as with the other ways to create one.
 */
export const createProductQuestionProduct = (
  title: string,
  content: string,
  anonymous: WireFlag,
  images?: PickedImages,
  tags?: unknown,
  haveAnswer?: WireFlag,
) =>
  postAsMember<Outcome & { result?: TopicRecord }>(
    'Guest users cannot create product question',
    '/forum/topic/create_product_question',
    { title, content, anonymous, tags, have_answer: haveAnswer },
    images,
  );

/**
 * `reply_to: 0` marks a comment on the topic itself; `createReplyToReply` uses the same path with
 * the parent's id. The product details are positional, so pass `undefined` to skip one. Those
 * skipped are sent as empty text.
 */
export const createReplyToTopic = (
  topicId: Id,
  content: string,
  images?: PickedImages,
  anonymous: WireFlag = false,
  productLink = '',
  productTitle = '',
  productPlatformTitle = '',
  goodsUuid = '',
  goodsItemUuid = '',
) =>
  postAsMember<Outcome & { result?: ReplyRecord }>(
    'Guest users cannot create comment',
    fillPath`/forum/topic/${topicId}/create_reply`,
    {
      reply_to: 0,
      content,
      anonymous,
      product_link: productLink,
      product_title: productTitle,
      product_platform_title: productPlatformTitle,
      goods_uuid: goodsUuid,
      goods_item_uuid: goodsItemUuid,
    },
    images,
  );

/**
 * The new comment arrives under `comment`, while `createReplyToTopic` returns it under `result`,
 * so the two are not interchangeable for code that reads the response.
 */
export const createReplyToTopicV2 = (topicId: Id, content: string, images?: PickedImages, brUuid = '') =>
  postAsMember<Outcome & { comment?: ReplyRecord }>(
    'Guest users cannot create comment',
    '/core/comment/create',
    { topic_id: topicId, content, br_uuid: brUuid },
    images,
  );

/**
 * The parent comment's id comes before the topic's id. Both have the type `Id`, so the compiler
 * does not notice if they are swapped. Such replies are never anonymous and carry no images.
 */
export const createReplyToReply = (replyToId: Id, topicId: Id, content: string, mentionUserId?: Id) =>
  postAsMember<Outcome & { result?: ReplyRecord }>(
    'Guest users cannot create reply',
    fillPath`/forum/topic/${topicId}/create_reply`,
    { reply_to: replyToId, content, anonymous: 0, mention_user_id: mentionUserId },
  );

/**
 * Topics and comments have separate effect builders, so an effect must be made with the one that
 * fits the record whose id it gets.
 */
const onTopic = effectOn<TopicRecord>('title');
const onReply = effectOn<ReplyRecord>('topic_id');

/**
 * The updater returns `undefined` instead of a changed copy, because no topic is left to show.
 * `deleteReply` does the same for a comment.
 */
export const deleteTopic = (topicId: Id) =>
  change(
    post<Outcome>(fillPath`/forum/topic/${topicId}/remove`),
    onTopic(topicId, () => undefined),
  );
export const deleteReply = (replyId: Id) =>
  change(
    post<Outcome>(fillPath`/forum/reply/${replyId}/remove`),
    onReply(replyId, () => undefined),
  );

/**
 * One call both sets and withdraws a like. The request carries the flag as a number, so `true` is
 * sent as 1 and `false` as 0, while `withVote` gets the boolean.
 */
export const likeTopic = (topicId: Id, liked: boolean, pageSource?: string) =>
  change(
    post<Outcome>(fillPath`/forum/topic/${topicId}/like`, { liked: Number(liked), page_source: pageSource }),
    onTopic(topicId, withVote(liked)),
  );
/**
 * The first argument of `withVote` is the like, which is false whether the dislike is set or
 * withdrawn. `dislikeTopic(7, true)` sends `disliked: 1` and applies `withVote(false, true)`.
 */
export const dislikeTopic = (topicId: Id, disliked: boolean) =>
  change(
    post<Outcome>(fillPath`/forum/topic/${topicId}/dislike`, { disliked: Number(disliked) }),
    onTopic(topicId, withVote(false, disliked)),
  );
/**
 * The topic's id is only sent along in the request. The effect concerns the comment alone.
 */
export const likeReply = (topicId: Id, replyId: Id, liked: boolean) =>
  change(
    post<Outcome>(fillPath`/forum/reply/${replyId}/like`, { liked: Number(liked), topic_id: topicId }),
    onReply(replyId, withVote(liked)),
  );
export const dislikeReply = (topicId: Id, replyId: Id, disliked: boolean) =>
  change(
    post<Outcome>(fillPath`/forum/reply/${replyId}/dislike`, { disliked: Number(disliked), topic_id: topicId }),
    onReply(replyId, withVote(false, disliked)),
  );
export const createBookmark = (topicId: Id, bookmarked: boolean) =>
  change(
    post<Outcome>(fillPath`/forum/topic/${topicId}/bookmark`, { bookmarked: Number(bookmarked) }),
    onTopic(topicId, (topic) => ({ ...topic, bookmarked })),
  );
/**
 * The same index goes to the server and to the local recount, so it must follow the numbering that
 * both use.
 */
export const votePoll = (topicId: Id, voteIndex: number) =>
  change(
    post<Outcome>(fillPath`/forum/topic/${topicId}/vote`, { vote_index: voteIndex }),
    onTopic(topicId, (topic) => resolveVoteProductPoll(topic, voteIndex)),
  );

export const reportTopic = (topicId: Id, reason = '', comment = '') =>
  post<Outcome>(fillPath`/forum/topic/${topicId}/flag`, { reason, comment });
/**
 * Goes to the same path as `reportTopic`; the added `reply_id` is what singles out the comment.
 * Here the comment's id comes first, whereas `likeReply` and `dislikeReply` take the topic's id
 * first.
 */
export const reportReply = (replyId: Id, topicId: Id, reason = '', comment = '') =>
  post<Outcome>(fillPath`/forum/topic/${topicId}/flag`, { reply_id: replyId, reason, comment });
export const userAddTagsToTopic = (topicId: Id, tagNames: string[]) =>
  post<Outcome>('/forum/topic/user_add_tags_to_topic', { topic_id: topicId, new_tag_names: tagNames });

/** Requests the URL to which a video file can be PUT. `keypath` then serves as the topic's `video_url`. */
export const getUploadURL = (videoName: string, contentType = 'video/mp4') =>
  load<{ url?: string; keypath?: string }>('/forum/video/get_upload_url', {
    video_name: videoName,
    content_type: contentType,
  });
