import type { AppThunk } from '#app/store.ts';
import { toastFailure } from '#baby-registry/components/toastFailure.ts';
import { BrAppInfo } from '#baby-registry/data/BrAppInfo.ts';
import { savePref, selectPref } from '#baby-registry/data/prefs.ts';
import { PrefQuestionId } from '#baby-registry/data/registryConstants.ts';
import { LoggingData } from '#logging/LoggingData.ts';

// No control calls these actions: the back button leaves a setup page without logging or saving anything.

type Cancel = AppThunk<Promise<void>>;

/** The cancel action of the e-mail, shipping and shower pages. */
export const cancelSetup =
  (buttonEvent: string, close: () => void, beforeClosing?: AppThunk<unknown>): Cancel =>
  async (dispatch) => {
    BrAppInfo.log(buttonEvent, { type: 'cancel' });
    if (beforeClosing) await dispatch(beforeClosing);
    close();
  };

export const cancelAppearance = (close: () => void): Cancel =>
  cancelSetup(LoggingData.BUTTON_CLICK_NIVO_REGISTRY_VERIFY_BR_DETAIL, close, async (dispatch, getState) => {
    const mark = PrefQuestionId.ID_APPEARANCE_VERIFIED;
    if ((selectPref(getState(), mark)?.answer || 'no') === 'no') await dispatch(savePref(mark)).catch(toastFailure);
  });

export const cancelPasscode = (close: () => void, holdsRecord: boolean): Cancel =>
  cancelSetup(LoggingData.BUTTON_CLICK_NIVO_REGISTRY_PRIVACY, close, async (dispatch) => {
    if (!holdsRecord) await dispatch(savePref(PrefQuestionId.ID_PASSCODE, '')).catch(() => {});
  });
