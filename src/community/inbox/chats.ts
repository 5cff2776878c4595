/*
 * Folds relation events into a snapshot of the chats and derives from it the unread total and the
 * message to preview. Both derived values look only at unread relations that pass `isOpenChat`.
 * Nothing here changes its input, so a snapshot can serve as React state.
 */
import type { ChatRelation, ChatRelationEvent, ChatUser } from '#native-modules/host.ts';
import { ChatRelationStatus } from '#utils/recordValues.ts';

export interface Chats {
  relations: ChatRelation[];
  /** The users by `firebaseId`. */
  users: Record<string, ChatUser>;
}

export function changeRelations(relations: ChatRelation[], { added, changed, moved, removed }: ChatRelationEvent) {
  const relation = added ?? changed ?? moved ?? removed;
  if (!relation) return relations;
  const isSame = ({ firebaseID }: ChatRelation) => firebaseID === relation.firebaseID;
  if (relation === removed) return relations.filter((existing) => !isSame(existing));
  // An unknown relation is appended when added or moved but ignored when changed: with a and b
  // listed, a moved c gives a b c, a changed c leaves a b. A known one is replaced in its place,
  // so a repeated add makes no duplicate.
  if (relation !== changed && !relations.some(isSame)) return [...relations, relation];
  return relations.map((existing) => (isSame(existing) ? relation : existing));
}

export const withRelationEvent = ({ relations, users }: Chats, event: ChatRelationEvent): Chats => ({
  relations: changeRelations(relations, event),
  users: event.user ? { ...users, [event.user.firebaseId]: event.user } : users,
});

/** Whether a relation's messages count as unread. */
export const isOpenChat = ({ hidden, status }: ChatRelation): boolean =>
  !hidden && (status === ChatRelationStatus.NORMAL || status === ChatRelationStatus.REQ_RCV);

const unreadRelations = ({ relations }: Chats) =>
  relations.filter((relation) => relation.unread && isOpenChat(relation));

/** The most recently changed relation that has a message; of equal times, the first. */
export function latestWithMessage(relations: ChatRelation[]): ChatRelation | undefined {
  let latest: ChatRelation | undefined;
  for (const relation of relations) {
    // A missing time counts as 0.
    if (relation.lastMessage && (!latest || (relation.timeModified ?? 0) > (latest.timeModified ?? 0)))
      latest = relation;
  }
  return latest;
}

export const unreadCount = (chats: Chats): number =>
  unreadRelations(chats).reduce((sum, { unread = 0 }) => sum + unread, 0);

export function getUnreadLatestMessage(chats: Chats) {
  const latest = latestWithMessage(unreadRelations(chats));
  if (!latest?.lastMessage) return undefined;
  const { textPreview, body, timeCreated } = latest.lastMessage;
  // `sender` is undefined until the user's own record has arrived.
  return { preview: textPreview ?? body, timeCreated, sender: chats.users[latest.firebaseID] };
}
