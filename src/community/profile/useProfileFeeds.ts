/*
 * Loads a profile's posts and images as two separately paged lists. A page of posts first merges
 * its two maps into the graph lookup and then replaces the user, so that rows and header come from
 * the same response. A change of this profile or a deleted topic refreshes both lists, while
 * record updates are applied to the images.
 */
import { useState } from 'react';
import { fetchProfileImageFeeds, fetchProfileWithFeedsV2 } from '#api/people.ts';
import type { UserRecord } from '#api/records.ts';
import { entryKey } from '#community/components/feed/graphEntries.ts';
import { useGraphLookup } from '#community/components/feed/useGraphLookup.ts';
import { useRecordUpdates } from '#community/components/recordUpdates.ts';
import { useQuietLoad } from '#components/list/useQuietLoad.ts';
import { useBusEvent } from '#native-modules/J6PubSub.ts';
import { J6PubSubEvents } from '#native-modules/J6PubSubEvents.ts';
import { ServerError } from '#utils/ApiErrors.ts';
import { isSameId, keyOfRecord } from '#utils/ids.ts';

export type ProfileFeeds = ReturnType<typeof useProfileFeeds>;

/** A profile's posts and images. Its user and her registry come with each page of the posts. */
export function useProfileFeeds(targetUserId: string) {
  const [user, setUser] = useState<UserRecord>();
  const { lookup, merge } = useGraphLookup();

  const posts = useQuietLoad(async (offset) => {
    const { user, top_three, feeds, next_offset, br_info } = await fetchProfileWithFeedsV2(targetUserId, offset);
    // Checked before anything is stored, so a response without feeds leaves the lookup and the
    // user as they were.
    if (!top_three || !feeds) throw new ServerError('No feeds in result');
    merge(top_three.map);
    merge(feeds.map);
    setUser(user);
    // A page without a graph counts as an empty page, not as a failure.
    return { items: feeds.graph ?? [], next_offset, br_info };
  }, entryKey);
  const images = useQuietLoad(async (offset) => {
    const { feeds = [], next_offset } = await fetchProfileImageFeeds(targetUserId, offset);
    return { items: feeds, next_offset };
  }, keyOfRecord);

  const reload = () => {
    posts.refresh();
    images.refresh();
  };
  useBusEvent(J6PubSubEvents.USER_PROFILE_UPDATED, (updated) => {
    // The event can name another user, whose change is no reason to reload this profile.
    if (isSameId(updated?.id, targetUserId)) reload();
  });
  useBusEvent(J6PubSubEvents.TOPIC_DELETED, reload);
  useRecordUpdates(images, (topic, updated) => updated.topic(topic));

  return {
    user,
    // Does nothing until a user has loaded, since a partial change alone would not be a complete
    // record.
    changeUser: (change: Partial<UserRecord>) => setUser((known) => known && { ...known, ...change }),
    brInfo: posts.page?.br_info,
    posts,
    images,
    lookup,
  };
}
