import type { CouponRecord } from '#api/DorxAPIClient.ts';

/** How analytics events name a coupon: their `coupon_id` is not the record's. */
export const couponEventParams = ({ id, coupon_id, end_time }: CouponRecord) => ({
  coupon_id: id,
  reference_id: coupon_id,
  end_time,
});
