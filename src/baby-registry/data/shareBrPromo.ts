import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { ActionConstants } from '../../app/ActionConstants';

/** How often the user may be invited to share the registry. Saved with the store. */
export interface ShareBrPromoState {
  /** The user has written a community post since the last reset. */
  hasSharedBrStory: boolean;
  countAddBrItemAction: number;
  /** Milliseconds since 1970. */
  lastShownTs: number;
}

const initialState: ShareBrPromoState = { hasSharedBrStory: false, countAddBrItemAction: 0, lastShownTs: 0 };

const slice = createSlice({
  name: ActionConstants.UPDATE_SHARE_BR_PROMO_STATE,
  initialState,
  reducers: {
    updateCountAddBrItem(state, { payload }: PayloadAction<Pick<ShareBrPromoState, 'countAddBrItemAction'>>) {
      state.countAddBrItemAction = payload.countAddBrItemAction;
    },
    updateHasSharedBrStory(state, { payload }: PayloadAction<Pick<ShareBrPromoState, 'hasSharedBrStory'>>) {
      state.hasSharedBrStory = payload.hasSharedBrStory;
    },
    updateLastShowTs(state, { payload }: PayloadAction<Pick<ShareBrPromoState, 'lastShownTs'>>) {
      state.lastShownTs = payload.lastShownTs;
    },
    resetShareBrPromoStates: () => initialState,
  },
});

export const shareBrPromoReducer = slice.reducer;
export const {
  updateCountAddBrItem: updateShareBrPromoCount,
  updateHasSharedBrStory: updateShareBrPromoHas,
  updateLastShowTs: updateShareBrPromoTs,
  resetShareBrPromoStates,
} = slice.actions;
