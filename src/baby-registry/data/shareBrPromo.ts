/** How often the user may be invited to share the registry. Saved with the store. */
export interface ShareBrPromoState {
  /** The user has written a community post since the last reset. */
  hasSharedBrStory: boolean;
  /**
   * Stored as given: the reducer does not add, so the caller passes the new total.
   */
  countAddBrItemAction: number;
  /** Milliseconds since 1970. */
  lastShownTs: number;
}

/**
 * Also the state after a reset. The reducer returns this very object, so it must not be changed in
 * place.
 */
const initialState: ShareBrPromoState = { hasSharedBrStory: false, countAddBrItemAction: 0, lastShownTs: 0 };

/**
 * `as const` keeps `type` a literal, which lets the reducer's `switch` narrow the action.
 */
export const updateShareBrPromoCount = (payload: Pick<ShareBrPromoState, 'countAddBrItemAction'>) =>
  ({ type: 'update_share_br_promo_state/updateCountAddBrItem', payload }) as const;
export const updateShareBrPromoHas = (payload: Pick<ShareBrPromoState, 'hasSharedBrStory'>) =>
  ({ type: 'update_share_br_promo_state/updateHasSharedBrStory', payload }) as const;
/**
 * The type string says `updateLastShowTs`, unlike the field `lastShownTs`; it must match the
 * reducer's case to the letter.
 */
export const updateShareBrPromoTs = (payload: Pick<ShareBrPromoState, 'lastShownTs'>) =>
  ({ type: 'update_share_br_promo_state/updateLastShowTs', payload }) as const;
export const resetShareBrPromoStates = () => ({ type: 'update_share_br_promo_state/resetShareBrPromoStates' }) as const;

type Action = ReturnType<
  | typeof updateShareBrPromoCount
  | typeof updateShareBrPromoHas
  | typeof updateShareBrPromoTs
  | typeof resetShareBrPromoStates
>;

export function shareBrPromoReducer(state = initialState, action: Action): ShareBrPromoState {
  switch (action.type) {
    case 'update_share_br_promo_state/updateCountAddBrItem':
    case 'update_share_br_promo_state/updateHasSharedBrStory':
    case 'update_share_br_promo_state/updateLastShowTs':
      // Each payload holds just its own field, so one merge serves all three: a count of 3 leaves
      // the flag and the time alone.
      return { ...state, ...action.payload };
    case 'update_share_br_promo_state/resetShareBrPromoStates':
      return initialState;
    default:
      // Other actions get the same object back, so subscribers that compare references see no
      // change.
      return state;
  }
}
