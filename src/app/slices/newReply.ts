/*
 * Keeps the comment being written, with its topic, until it is cleared.
 */
import type { TopicRecord } from '#api/records.ts';
import { ActionConstants } from '#app/ActionConstants.ts';
import { type ComposerElement, TextElement } from '#utils/ElementUtils.ts';

/** The unsent comment. */
export interface NewReplyState {
  elements: ComposerElement[];
  /** The topic being commented on. */
  topic?: TopicRecord;
}

/**
 * A function rather than a constant, so that each empty reply gets its own array and text element.
 */
const emptyReply = (): NewReplyState => ({ elements: [TextElement('')] });

export const editNewReply = (data: Partial<NewReplyState>) => ({ type: ActionConstants.EDIT_NEW_REPLY, data });
export const clearNewReply = () => ({ type: ActionConstants.CLEAR_NEW_REPLY });

export function newReplyReducer(
  state = emptyReply(),
  action: ReturnType<typeof editNewReply | typeof clearNewReply>,
): NewReplyState {
  switch (action.type) {
    case ActionConstants.EDIT_NEW_REPLY:
      // The merge is shallow: `elements` must hold the complete new list, while a topic left out
      // stays.
      return { ...state, ...action.data };
    case ActionConstants.CLEAR_NEW_REPLY:
      return emptyReply();
    default:
      return state;
  }
}
