/*
 * Shows a goods card, optionally below a line with the status of the gift. GiftStatus looks the
 * gift up by purchaseUuid, and statusText turns the record into words. If the gift belongs to a
 * forwarding chain, a press on the line opens the timeline sheet of that chain.
 */
import { useContext } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { PageContext } from '#app/contexts.ts';
import { BR_APIClient } from '#baby-registry/data/BR_APIClient.ts';
import type { BRPurchase, BRPurchaseOrder } from '#baby-registry/data/records.ts';
import { GoodsElementContainerCard } from '#community/cards/GoodsElementContainerCard.tsx';
import { useLookUp } from '#community/cards/useLookUp.ts';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { Text } from '#components/j6/Text.tsx';
import { Modal } from '#components/modal/Modal.tsx';
import { GIFT_FORWARD_TIMELINE_SHEET } from '#components/modal/ModalRegister.tsx';
import { getOrderStatusName } from '#utils/OrderStatusUtil.ts';

type Gift = BRPurchaseOrder | BRPurchase | null | undefined;

/**
 * The fields of the record decide: one with order_status gets the name of that status, and one
 * with only confirm_status is described by whether it has an order number. No record, or neither
 * field, leaves nothing after the label.
 */
function statusText(gift: Gift): string {
  if (!gift) return '';
  if ('order_status' in gift) return getOrderStatusName(gift.order_status) ?? '';
  if (!('confirm_status' in gift)) return '';
  return gift.has_order_no ? 'Order number added by gifter' : 'Missing order number';
}

interface StatusProps {
  purchaseUuid?: string;
  /** Identifies the chain of a forwarded gift. */
  flowUuid?: string;
  /**
   * The step that the timeline is asked to highlight.
   */
  flowNodeUuid?: string;
}

function GiftStatus({ purchaseUuid, flowUuid, flowNodeUuid }: StatusProps) {
  const page = useContext(PageContext);
  const gift = useLookUp(BR_APIClient.batchRequestGiftOrderStatus, purchaseUuid);
  const showFlow = () => {
    const params = { flowUuid, highlightNodeUuid: flowNodeUuid };
    Modal.showModal(page, GIFT_FORWARD_TIMELINE_SHEET, params, { enableBottomSheetDrag: false });
  };
  // Without flowUuid the line has neither a press handler nor an underline.
  return (
    <Text style={styles.status} onPress={flowUuid ? showFlow : undefined}>
      {'Gift status: '}
      <Text style={[styles.status, flowUuid ? styles.underlined : null]}>{statusText(gift)}</Text>
    </Text>
  );
}

interface Props extends StatusProps {
  goodsUuid: string;
  dynamicPrice?: number;
  showStatus?: boolean;
  showLowerSection: boolean;
  style?: StyleProp<ViewStyle>;
}

/** A product that was sent as a gift. */
export function PurchaseCard({ showStatus, purchaseUuid, flowUuid, flowNodeUuid, ...card }: Props) {
  // The rest object holds the remaining props, so the status fields are not passed on to
  // GoodsElementContainerCard.
  return (
    <>
      {showStatus && <GiftStatus purchaseUuid={purchaseUuid} flowUuid={flowUuid} flowNodeUuid={flowNodeUuid} />}
      <GoodsElementContainerCard {...card} />
    </>
  );
}

const styles = StyleSheet.create({
  status: { marginBottom: 6, fontSize: 14, lineHeight: 20, color: J6Colors.lightText },
  underlined: { textDecorationLine: 'underline' },
});
