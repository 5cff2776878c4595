/** Small values that only need to be persisted. */
export interface SimplePersistState {
  userViewProductPollTutorialMs: number;
}

export const updateUserViewProductPollTutorialMs = (payload: number) =>
  ({ type: 'simplePersist/updateUserViewProductPollTutorialMs', payload }) as const;

export function simplePersistReducer(
  state: SimplePersistState = { userViewProductPollTutorialMs: 0 },
  action: ReturnType<typeof updateUserViewProductPollTutorialMs>,
): SimplePersistState {
  // An action of another type returns the very same object, so subscribers comparing by reference
  // see no change; a match copies the state and replaces this one field.
  return action.type === 'simplePersist/updateUserViewProductPollTutorialMs'
    ? { ...state, userViewProductPollTutorialMs: action.payload }
    : state;
}
