import dayjs from 'dayjs';
import type { CouponRecord } from '#api/DorxAPIClient.ts';

/** "01/31/2026-02/28/2026"; empty unless the coupon has both dates. */
export const couponValidity = ({ start_time, end_time }: CouponRecord): string =>
  start_time && end_time ? [start_time, end_time].map((time) => dayjs.unix(time).format('MM/DD/YYYY')).join('-') : '';
