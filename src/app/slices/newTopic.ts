import { ActionConstants } from '#app/ActionConstants.ts';
import type { ComposerElement } from '#utils/ElementUtils.ts';

/** The unsent text post or poll. */
export interface NewTopicState {
  isPoll: boolean;
  title: string;
  elements: ComposerElement[];
  anonymous: boolean;
  /** The number of poll option rows shown. */
  numberOfOptions: number;
  /** The poll options by row; a row may be missing. */
  options: (string | undefined)[];
  step: number;
  tmi: boolean;
}

const initialState: NewTopicState = {
  isPoll: false,
  title: '',
  elements: [],
  anonymous: false,
  numberOfOptions: 3,
  options: [],
  step: 0,
  tmi: false,
};

export const editNewTopic = (data: Partial<NewTopicState>) => ({ type: ActionConstants.EDIT_NEW_TOPIC, data });
export const clearEditTopic = () => ({ type: ActionConstants.CLEAR_EDIT_TOPIC });

export function newTopicReducer(
  state = initialState,
  action: ReturnType<typeof editNewTopic | typeof clearEditTopic>,
): NewTopicState {
  switch (action.type) {
    case ActionConstants.EDIT_NEW_TOPIC:
      return { ...state, ...action.data };
    case ActionConstants.CLEAR_EDIT_TOPIC:
      return initialState;
    default:
      return state;
  }
}
