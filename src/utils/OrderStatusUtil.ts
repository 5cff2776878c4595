/** The state of a gift order. */
export const OrderStatus = {
  STATUS_GIVER_PAYED: 1,
  STATUS_ADMIN_PLACED: 2,
  STATUS_OWNER_RECEIVED: 3,
  STATUS_ADMIN_CANCELED: 4,
  STATUS_GIFTER_CANCELED: 5,
  STATUS_3RD_STORE_CANCELED: 6,
  STATUS_WAIT_FORWARD_GIFT: 7,
  STATUS_FORWARDED_GIFT: 8,
  STATUS_FORWARD_GIFT_TIMEOUT: 9,
  STATUS_FORWARD_GIFT_ALL_FAILED: 10,
} as const;

/**
 * `isOrderCanceled` compares against this text, so the names of canceled orders must use the
 * constant.
 */
const CANCELED = 'Canceled';

const NAMES: Record<number, string> = {
  [OrderStatus.STATUS_GIVER_PAYED]: 'Pending Order',
  [OrderStatus.STATUS_ADMIN_PLACED]: 'Order Placed',
  [OrderStatus.STATUS_OWNER_RECEIVED]: 'Received',
  [OrderStatus.STATUS_ADMIN_CANCELED]: CANCELED,
  [OrderStatus.STATUS_GIFTER_CANCELED]: CANCELED,
  [OrderStatus.STATUS_3RD_STORE_CANCELED]: CANCELED,
  [OrderStatus.STATUS_WAIT_FORWARD_GIFT]: 'Gift Forward Pending',
  [OrderStatus.STATUS_FORWARDED_GIFT]: 'Gift Forward Received',
  [OrderStatus.STATUS_FORWARD_GIFT_TIMEOUT]: 'Gift Forward Canceled',
};

/**
 * A status without a name, such as 10, gives undefined.
 */
export const getOrderStatusName = (status: number): string | undefined => NAMES[status];

/**
 * True for 4, 5 and 6, which share the one name. Status 9 is named 'Gift Forward Canceled', a
 * different text, and so does not count.
 */
export const isOrderCanceled = (status: number): boolean => NAMES[status] === CANCELED;
