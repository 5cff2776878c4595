import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

/** Small facts that only need to be saved. */
const slice = createSlice({
  name: 'simplePersist',
  initialState: { userViewProductPollTutorialMs: 0 },
  reducers: {
    updateUserViewProductPollTutorialMs(state, { payload }: PayloadAction<number>) {
      state.userViewProductPollTutorialMs = payload;
    },
  },
});

export const simplePersistReducer = slice.reducer;
export const { updateUserViewProductPollTutorialMs } = slice.actions;
