import type { CouponRecord } from '#api/DorxAPIClient.ts';

/** A coupon's params in analytics events. Their `coupon_id` is not the record's `coupon_id`. */
export const couponEventParams = ({ id, coupon_id, end_time }: CouponRecord) => ({
  coupon_id: id,
  reference_id: coupon_id,
  end_time,
});
