import { AppInfo } from '#native-modules/AppInfo.ts';

interface AppSwitches {
  addressesMothers: boolean;
  introDesign: 'a' | 'b';
  /** Whether the due date decides on the intro's first slide, and on when the car-seat quiz is offered. */
  followsPregnancy: boolean;
  offersCarSeatQuiz: boolean;
  /** The app's word for its lists, regardless of the type of the user's own list. */
  listWord: 'registry' | 'wishlist';
}

const DEFAULTS: AppSwitches = {
  addressesMothers: false,
  introDesign: 'b',
  followsPregnancy: false,
  offersCarSeatQuiz: true,
  listWord: 'wishlist',
};

const APPS: Partial<Record<string, Partial<AppSwitches>>> = {
  brinet: { addressesMothers: true, introDesign: 'a', followsPregnancy: true, listWord: 'registry' },
  osma: { introDesign: 'a', offersCarSeatQuiz: false },
  pelk: { addressesMothers: true },
  tarvo: { offersCarSeatQuiz: false },
};

/** How the registry behaves in the running app. */
export const appSwitches = (): AppSwitches => ({ ...DEFAULTS, ...APPS[AppInfo.codeName] });
