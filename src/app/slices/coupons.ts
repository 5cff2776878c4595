/*
 * Keeps the user's coupons together with lucky spin data, banner and onboarding flags, and the
 * times at which she last opened certain pages. Each action creator carries one new value, and the
 * reducer writes it over one field while copying the others. The selector compares the coupons'
 * creation times with the last check to tell whether something new has arrived. Units differ
 * between fields, so times must be converted before they are compared.
 */
import type { CouponRecord } from '#api/DorxAPIClient.ts';
import { ActionConstants } from '#app/ActionConstants.ts';
import { listOf } from '#utils/collections.ts';

/** The user's coupons, and the times of her last checks. Saved with the store. */
export interface CouponsState {
  coupons: CouponRecord[];
  /** Milliseconds since 1970, like the other times here except `nextSpinTime`. */
  couponsLastCheckTime: number;
  /** Lucky spins left. */
  remainingChances: number;
  /** Seconds since 1970. */
  nextSpinTime: number;
  haveClosedBanner: boolean;
  haveShowedOnboarding: boolean;
  userLastAccessNewListTime: number;
  /** Keyed by the store's channel type. */
  hasRegistry: Record<string, boolean>;
  userLastClickChecklistTime: number;
  userLastClickWeeklyReportTime: number;
}

/**
 * A check time of 0 means that no check was recorded: any coupon with a positive creation time
 * then counts as new.
 */
const initialState: CouponsState = {
  coupons: [],
  couponsLastCheckTime: 0,
  remainingChances: 0,
  nextSpinTime: 0,
  haveClosedBanner: false,
  haveShowedOnboarding: false,
  userLastAccessNewListTime: 0,
  hasRegistry: {},
  userLastClickChecklistTime: 0,
  userLastClickWeeklyReportTime: 0,
};

export const getCouponsSuccess = (coupons: CouponRecord[]) => ({ type: ActionConstants.GET_COUPONS, coupons });
/**
 * Carries one coupon to append; to replace the list, use `getCouponsSuccess`.
 */
export const updateCoupons = (newCoupon: CouponRecord) => ({ type: ActionConstants.UPDATE_COUPONS, newCoupon });
export const updateCouponsLastCheckTime = (couponsLastCheckTime: number) => ({
  type: ActionConstants.UPDATE_COUPONS_LAST_CHECKED_TIME,
  couponsLastCheckTime,
});
export const updateRemainingChances = (remainingChances: number) => ({
  type: ActionConstants.UPDATE_REMAINING_CHANCES,
  remainingChances,
});
export const updateNextSpinTime = (nextSpinTime: number) => ({
  type: ActionConstants.UPDATE_NEXT_SPIN_TIME,
  nextSpinTime,
});
/**
 * Called without an argument it records the closing; pass false to undo that.
 */
export const userClosedEssentialBanner = (val = true) => ({
  type: ActionConstants.UPDATE_CLOSED_ESSENTIAL_BANNER,
  val,
});
export const showOnboarding = (val = true) => ({ type: ActionConstants.SHOW_ONBOARDING, val });
export const updateUserLastAccessNewListTime = (time: number) => ({
  type: ActionConstants.UPDATE_USER_LAST_ACCESS_NEW_LIST_TIME,
  time,
});
/**
 * Takes the complete map, since the reducer doesn't merge it with the former one.
 */
export const updateUserConfirmedHasRegistry = (val: Record<string, boolean>) => ({
  type: ActionConstants.UPDATE_USER_CONFIRMED_HAS_REGISTRY,
  val,
});
export const updateUserLastClickChecklistTime = (time: number) => ({
  type: ActionConstants.USER_LAST_CLICK_CHECKLIST_TIME,
  time,
});
export const updateUserLastClickWeeklyReportTime = (time: number) => ({
  type: ActionConstants.USER_LAST_CLICK_WEEKLY_REPORT_TIME,
  time,
});

/**
 * `time_created` is compared in seconds, so the check time is divided by 1000: after a check at
 * 1700000000000, a coupon created at 1700000001 is new and one at 1700000000 is not. A coupon
 * without a creation time gets -1, which is below even the initial 0, so it doesn't count as new.
 */
export const selectHasNewCoupons = ({ coupons: { coupons, couponsLastCheckTime } }: { coupons: CouponsState }) =>
  coupons.some(({ time_created = -1 }) => time_created > couponsLastCheckTime / 1000);

/**
 * A new action creator must join this union, or the switch below can't read its payload with the
 * right type.
 */
type Action = ReturnType<
  | typeof getCouponsSuccess
  | typeof updateCoupons
  | typeof updateCouponsLastCheckTime
  | typeof updateRemainingChances
  | typeof updateNextSpinTime
  | typeof userClosedEssentialBanner
  | typeof showOnboarding
  | typeof updateUserLastAccessNewListTime
  | typeof updateUserConfirmedHasRegistry
  | typeof updateUserLastClickChecklistTime
  | typeof updateUserLastClickWeeklyReportTime
>;

export function couponsReducer(state = initialState, action: Action): CouponsState {
  switch (action.type) {
    case ActionConstants.GET_COUPONS:
      return { ...state, coupons: listOf(action.coupons) };
    case ActionConstants.UPDATE_COUPONS:
      // Appends without looking for an entry of the same coupon, and builds a new array because
      // the old one may still be in use by components.
      return { ...state, coupons: [...state.coupons, action.newCoupon] };
    case ActionConstants.UPDATE_COUPONS_LAST_CHECKED_TIME:
      return { ...state, couponsLastCheckTime: action.couponsLastCheckTime };
    case ActionConstants.UPDATE_REMAINING_CHANCES:
      return { ...state, remainingChances: action.remainingChances };
    case ActionConstants.UPDATE_NEXT_SPIN_TIME:
      return { ...state, nextSpinTime: action.nextSpinTime };
    case ActionConstants.UPDATE_CLOSED_ESSENTIAL_BANNER:
      return { ...state, haveClosedBanner: action.val };
    case ActionConstants.SHOW_ONBOARDING:
      return { ...state, haveShowedOnboarding: action.val };
    case ActionConstants.UPDATE_USER_LAST_ACCESS_NEW_LIST_TIME:
      return { ...state, userLastAccessNewListTime: action.time };
    case ActionConstants.UPDATE_USER_CONFIRMED_HAS_REGISTRY:
      // Stores left out of `val` lose their entry: { a: true } followed by { b: true } leaves just
      // { b: true }.
      return { ...state, hasRegistry: action.val };
    case ActionConstants.USER_LAST_CLICK_CHECKLIST_TIME:
      return { ...state, userLastClickChecklistTime: action.time };
    case ActionConstants.USER_LAST_CLICK_WEEKLY_REPORT_TIME:
      return { ...state, userLastClickWeeklyReportTime: action.time };
    default:
      // Returning the same object for foreign actions keeps subscribers from rendering again.
      return state;
  }
}
