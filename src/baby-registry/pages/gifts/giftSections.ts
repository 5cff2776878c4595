import type { BRPurchase } from '#baby-registry/data/records.ts';
import { ConfirmStatus } from '#baby-registry/data/registryConstants.ts';
import { groupBy } from '#baby-registry/data/tables.ts';

export interface GiftSection {
  /** The guest's uuid. */
  key: string;
  purchases: BRPurchase[];
}

const timeOf = (purchase?: BRPurchase) => purchase?.purchase_time ?? 0;

/** The confirmed purchases by guest, newest first; of equal times, the later in the table comes first. */
export function giftSections(purchases: BRPurchase[]): GiftSection[] {
  const listed = purchases.filter(
    ({ confirm_status }) =>
      confirm_status === ConfirmStatus.STATE_CONFIRM_YES || confirm_status === ConfirmStatus.STATE_CONFIRM_NO,
  );
  return [...groupBy(listed, ({ br_guest_uuid }) => br_guest_uuid)]
    .map(([key, group]) => ({ key: String(key), purchases: group.sort((a, b) => timeOf(a) - timeOf(b)).reverse() }))
    .sort((a, b) => timeOf(a.purchases[0]) - timeOf(b.purchases[0]))
    .reverse();
}
