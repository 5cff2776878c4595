/*
 * Shares a community topic by its link through one of three calls, chosen first by what the host
 * supports and then by platform.
 */
import { Platform, Share } from 'react-native';
import type { TopicRecord } from '#api/records.ts';
import { imagifyURLForTopic, topicURLForTopic } from '#api/topics.ts';
import { ForumBridge } from '#native-modules/ForumBridge.ts';

export const J6Share = {
  /** Uses the host's share sheet where there is one, else the system's. */
  shareTopic({ id, title }: TopicRecord): void {
    const url = topicURLForTopic(id);
    const message = `See the rest of this post here: ${url}`;
    if (ForumBridge.supportNativeSharing()) {
      ForumBridge.shareTo('more', imagifyURLForTopic(id), message, url);
    } else if (Platform.OS === 'ios') {
      // The rejection is swallowed, so a failed share ends silently instead of as an unhandled
      // rejection.
      Share.share({ title: message, url }).catch(() => {});
    } else {
      ForumBridge.shareTopic('Share with', '', `${message}: ${title} ${url}`);
    }
  },
};
