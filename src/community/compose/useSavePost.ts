/*
 * Sends a checked post or poll, as an update or as a new topic. The presence of `answers` makes it
 * a poll and selects the request. A new topic needs a group, which is looked up if the post has
 * none; `sendTopic` then handles the outcome, and the registry promo and the share tutorial are
 * marked only after a success.
 */
import { Keyboard } from 'react-native';
import { getDefaultRegistryGroup } from '#api/groups.ts';
import { createPoll, createTopicV2, updateTopic, updateTopicV2 } from '#api/posting.ts';
import type { GroupRecord, TopicRecord } from '#api/records.ts';
import type { PickedImages } from '#api/uploadImages.ts';
import { useAppDispatch } from '#app/store.ts';
import { updateShareBrPromoHas } from '#baby-registry/data/shareBrPromo.ts';
import { savedRecord } from '#community/components/composer/savedRecord.ts';
import { type CloseComposer, useSave } from '#community/components/composer/useSave.ts';
import { J6Share } from '#components/j6/J6Share.ts';
import { LoggingEvent } from '#logging/LoggingEvent.ts';
import { POST_FAILED, sendTopic, sendUpdate } from './sendTopic.ts';
import { markShareTutorialDisplayed } from './useRegistryShare.ts';

/** A post or poll that has passed its checks. */
export interface CheckedPost {
  title: string;
  content: string;
  anonymous: boolean;
  warning: boolean;
  images: PickedImages;
  /** The options of a poll. */
  answers?: string[];
  /**
   * Undefined when no registry is shared; the opened topic is then offered to `J6Share`.
   */
  brUuid?: string;
}

/**
 * Any array selects the poll request, even an empty one. `brUuid` goes along only with a post.
 */
function updatePost({ id }: TopicRecord, post: CheckedPost) {
  const { title, content, anonymous, warning, images, answers, brUuid } = post;
  return answers
    ? updateTopic(id, title, content, anonymous, warning, answers, images)
    : updateTopicV2(id, title, content, anonymous, warning, images, brUuid);
}

function createPost({ id }: GroupRecord, post: CheckedPost) {
  const { title, content, anonymous, warning, images, answers, brUuid } = post;
  return answers
    ? createPoll(id, title, answers, content, anonymous, warning, images)
    : createTopicV2(id, title, content, anonymous, warning, images, brUuid);
}

/**
 * The record has an id but no `subscribed`. Under the rule `only-known-non-members` such a group
 * counts as unknown, so posting a story in it does not join the user to it.
 */
async function findRegistryGroup(): Promise<GroupRecord | undefined> {
  const id = await savedRecord(getDefaultRegistryGroup(), 'group_id', POST_FAILED);
  return id ? { id } : undefined;
}

/**
 * Updates `edited`, or creates the topic in `group`. Without a group it goes to the default group for registry stories.
 */
export function useSavePost(edited: TopicRecord | undefined, onSaved: () => void) {
  const dispatch = useAppDispatch();

  async function create(post: CheckedPost, group: GroupRecord, close: CloseComposer) {
    const request = createPost(group, post);
    // The request is already under way here, so failed attempts are logged too.
    LoggingEvent.BTN_CLK_FORUM_CREATE_DONE({ type: post.answers ? 'poll' : 'post', br_uuid: post.brUuid });
    const isSent = await sendTopic(request, {
      group,
      join: 'only-known-non-members',
      pageSource: 'create-topic',
      close,
      onOpened: post.brUuid ? undefined : J6Share.shareTopic,
    });
    // `sendTopic` has dealt with the failure and left the composer open, so the user can try
    // again.
    if (!isSent) return;
    dispatch(updateShareBrPromoHas({ hasSharedBrStory: true }));
    markShareTutorialDisplayed();
  }

  return useSave<CheckedPost & { group?: GroupRecord }>(
    async (post, close) => {
      Keyboard.dismiss();
      // An edit stays in its own group: `post.group` is ignored.
      if (edited) return sendUpdate(updatePost(edited, post), close);
      // Only a missing group starts the lookup. If that yields no id, nothing is created and
      // `close` is not called, which keeps the composer open.
      const group = post.group ?? (await findRegistryGroup());
      if (group) await create(post, group, close);
    },
    { onSaved },
  );
}
