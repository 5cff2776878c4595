import { useState } from 'react';
import type { GroupRecord, Id } from '#api/records.ts';
import { useBusEvent } from '#native-modules/J6PubSub.ts';
import { J6PubSubEvents } from '#native-modules/J6PubSubEvents.ts';
import { useOnAccountSwitch } from '#utils/hooks/useOnAccountSwitch.ts';
import { isSameId } from '#utils/ids.ts';

/**
 * Whether the viewer is a member of the group: as its record says, then as she joins or leaves on any page. A reloaded
 * record counts if it has changed. When a guest signs up, what she joined or left before no longer counts.
 */
export function useMembership(groupId: Id | undefined, subscribed: GroupRecord['subscribed']): boolean {
  const recorded = { record: `${groupId}/${Boolean(subscribed)}`, joined: Boolean(subscribed) };
  const [state, setState] = useState(recorded);
  if (state.record !== recorded.record) setState(recorded);
  useOnAccountSwitch(() => setState(recorded));
  useBusEvent(J6PubSubEvents.GROUP_INFO_UPDATED, ({ id, subscribed: joined }) => {
    if (isSameId(id, groupId)) setState({ ...recorded, joined });
  });
  return state.joined;
}
