import type { CouponRecord } from '#api/DorxAPIClient.ts';
import { timeLeft } from '#offers/data/timeLeft.ts';

/** A coupon without an end never expires. */
export function couponStatus({ end_time, time_used = 0 }: CouponRecord, now = Date.now()) {
  const left = end_time ? timeLeft(end_time, now) : undefined;
  return { isUsed: time_used > 0, isExpired: left?.hasEnded ?? false, endsSoon: left?.endsWithinDays(1) ?? false };
}

/** Live coupons, the next to end first; then expired ones, the last to have ended first. */
export function sortCoupons(coupons: readonly CouponRecord[], now = Date.now()): CouponRecord[] {
  const endOf = ({ end_time }: CouponRecord) => end_time || Number.MAX_SAFE_INTEGER;
  const couponsWhere = (isExpired: boolean) =>
    coupons.filter((coupon) => coupon && couponStatus(coupon, now).isExpired === isExpired);
  return [
    ...couponsWhere(false).sort((a, b) => endOf(a) - endOf(b) || (a.type ?? 0) - (b.type ?? 0)),
    ...couponsWhere(true).sort((a, b) => endOf(b) - endOf(a)),
  ];
}
