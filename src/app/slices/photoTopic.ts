/*
 * Keeps the draft of a photo or video topic as it passes through the composer's steps, until it is
 * cleared.
 */
import { ActionConstants } from '#app/ActionConstants.ts';

/** The unsent photo or video topic. */
export interface PhotoTopicState {
  title: string;
  anonymous: boolean;
  tmi: boolean;
  step: number;
}

const initialState: PhotoTopicState = { title: '', anonymous: false, tmi: false, step: 0 };

export const editPhotoTopic = (data: Partial<PhotoTopicState>) => ({ type: ActionConstants.EDIT_PHOTO_TOPIC, data });
export const clearPhotoTopic = () => ({ type: ActionConstants.CLEAR_PHOTO_TOPIC });

export function photoTopicReducer(
  state = initialState,
  action: ReturnType<typeof editPhotoTopic | typeof clearPhotoTopic>,
): PhotoTopicState {
  switch (action.type) {
    case ActionConstants.EDIT_PHOTO_TOPIC:
      // Just the given fields change: editing the title at step 1 leaves the step and both flags
      // alone.
      return { ...state, ...action.data };
    case ActionConstants.CLEAR_PHOTO_TOPIC:
      return initialState;
    default:
      return state;
  }
}
