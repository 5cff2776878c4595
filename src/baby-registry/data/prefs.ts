import { type AppThunk, type StoreState, useAppSelector } from '#app/store.ts';
import { getBrPrefsFromQuestionIds, getBrUuid } from './brSelectors.ts';
import type { BRPref, BRPrefForm } from './records.ts';
import { PrefQuestionId } from './registryConstants.ts';
import { updateBrPrefs } from './registryThunks.ts';

export const selectPref = (state: StoreState, questionId: string): BRPref | undefined =>
  getBrPrefsFromQuestionIds(state)([questionId])[questionId];

/** The answer to one setting of the current registry; empty without one. */
export const useAnswer = (questionId: string) => useAppSelector((state) => selectPref(state, questionId)?.answer ?? '');

/** The pref's existence marks the registry as onboarded, whatever its answer. */
export const isOnboarded = (state: StoreState): boolean => Boolean(selectPref(state, PrefQuestionId.ID_ONBOARDED));

export const newPref = (br_uuid: string, question_id: string, answer = 'yes'): BRPrefForm => ({
  br_uuid,
  question_id,
  type: 'single_input',
  answer,
});

/** Saves one setting of the current registry. */
export const savePref =
  (questionId: string, answer?: string): AppThunk<Promise<unknown>> =>
  (dispatch, getState) =>
    dispatch(updateBrPrefs([newPref(getBrUuid(getState()), questionId, answer)]));

/** Records, once, that the owner has pressed a share button. A failure is ignored. */
export const markShareClicked = (): AppThunk => (dispatch, getState) => {
  if (selectPref(getState(), PrefQuestionId.ID_HAVE_CLICK_SHARE)?.answer) return;
  dispatch(savePref(PrefQuestionId.ID_HAVE_CLICK_SHARE)).catch(() => {});
};
