/*
 * Remembers the ids of hidden replies, each once, until they are unhidden.
 */
import type { Id } from '#api/records.ts';
import { ActionConstants } from '#app/ActionConstants.ts';
import { withIds, withoutIds } from './idLists.ts';

export const hideReply = (replyId: Id) => ({ type: ActionConstants.HIDE_REPLY, replyId });
export const unhideReply = (replyId: Id) => ({ type: ActionConstants.UNHIDE_REPLY, replyId });

export function hiddenRepliesReducer(
  state: Id[] = [],
  action: ReturnType<typeof hideReply | typeof unhideReply>,
): Id[] {
  switch (action.type) {
    case ActionConstants.HIDE_REPLY:
      // Hiding a reply again returns the same array, so nothing renders for it. Ids compare as
      // strings: 12 and '12' are one reply.
      return withIds(state, [action.replyId]);
    case ActionConstants.UNHIDE_REPLY:
      return withoutIds(state, [action.replyId]);
    default:
      return state;
  }
}
