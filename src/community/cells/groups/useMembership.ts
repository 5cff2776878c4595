import { useState } from 'react';
import type { GroupRecord, Id } from '#api/records.ts';
import { useBusEvent } from '#native-modules/J6PubSub.ts';
import { J6PubSubEvents } from '#native-modules/J6PubSubEvents.ts';
import { isSameId } from '#utils/ids.ts';

/**
 * Whether the viewer is a member of the group: as its record says, then as she joins or leaves on any page. A reloaded
 * record counts if it has changed.
 */
export function useMembership(groupId: Id | undefined, subscribed: GroupRecord['subscribed']): boolean {
  const recorded = { record: `${groupId}/${Boolean(subscribed)}`, joined: Boolean(subscribed) };
  const [state, setState] = useState(recorded);
  if (state.record !== recorded.record) setState(recorded);
  useBusEvent(J6PubSubEvents.GROUP_INFO_UPDATED, ({ id, subscribed: joined }) => {
    if (isSameId(id, groupId)) setState({ ...recorded, joined });
  });
  return state.joined;
}
