/*
 * Remembers the ids of hidden topics, each once, in the order of hiding.
 */
import type { Id } from '#api/records.ts';
import { ActionConstants } from '#app/ActionConstants.ts';
import { withIds, withoutIds } from './idLists.ts';

export const hideTopic = (topicId: Id) => ({ type: ActionConstants.HIDE_TOPIC, topicId });
export const unhideTopic = (topicId: Id) => ({ type: ActionConstants.UNHIDE_TOPIC, topicId });

export function hiddenTopicsReducer(state: Id[] = [], action: ReturnType<typeof hideTopic | typeof unhideTopic>): Id[] {
  switch (action.type) {
    case ActionConstants.HIDE_TOPIC:
      return withIds(state, [action.topicId]);
    case ActionConstants.UNHIDE_TOPIC:
      // Unhiding a topic that isn't in the list returns the same array; otherwise a shorter copy
      // replaces it.
      return withoutIds(state, [action.topicId]);
    default:
      return state;
  }
}
