/*
 * Draws one purchase as a cell: the guest's message if asked for, the date, the product and what
 * is known of the order. The records come in as props, and the cell itself decides whether they
 * suffice to draw anything. Only the gift-back button acts: it turns the guest into a user id
 * through the API, then starts the gift flow from the current page.
 */
import dayjs from 'dayjs';
import { useContext } from 'react';
import { StyleSheet, View } from 'react-native';
import { PageContext } from '#app/contexts.ts';
import { MustHaveBand } from '#baby-registry/components/MustHaveBand.tsx';
import { BR_APIClient } from '#baby-registry/data/BR_APIClient.ts';
import type { BRGuest, BRItem, BRPurchase, BRPurchaseOrder, Goods } from '#baby-registry/data/records.ts';
import { ConfirmStatus } from '#baby-registry/data/registryConstants.ts';
import { sendGift } from '#baby-registry/data/sendGift.ts';
import { GoodsImage } from '#common/GoodsImage.tsx';
import { Icon } from '#components/Icon.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { SemiboldText, Text } from '#components/j6/Text.tsx';
import { QXIcons } from '#components/QXIcons.ts';
import { Toast } from '#native-modules/Toast.ts';
import { ButtonV2 } from '#nivo-ui/ButtonV2.tsx';
import { HighlightText } from '#nivo-ui/HighlightText.tsx';
import { useAction } from '#utils/hooks/useAction.ts';
import { stripHtmlTags } from '#utils/html.ts';
import { getOrderStatusName, isOrderCanceled } from '#utils/OrderStatusUtil.ts';
import { Confetti } from './img/confetti.tsx';

/**
 * The records are optional because each is the result of a store lookup that may miss. The two
 * flags are the list's choice, as a cell cannot know whether it comes first for its guest or is
 * the highlighted one.
 */
interface Props {
  purchase: BRPurchase;
  item?: BRItem;
  order?: BRPurchaseOrder;
  goods?: Goods;
  guest?: BRGuest;
  showGiftMsg: boolean;
  showGiftBack: boolean;
}

export function GiftPurchaseCell({ purchase, item, order, goods, guest, showGiftMsg, showGiftBack }: Props) {
  // Without item and goods there is nothing to draw. Without an order, the purchase must itself be
  // confirmed with STATE_CONFIRM_YES; one with STATE_CONFIRM_NO appears only once its order is
  // there.
  if (!item || !goods || !(order || purchase.confirm_status === ConfirmStatus.STATE_CONFIRM_YES)) return null;
  // An existing order decides the store even when its own is blank, and then the line is left out;
  // the purchase's store counts only when there is no order.
  const store = order ? order.actual_store : purchase.store;
  // The purchase time is in seconds, and a zero or missing one hides the date instead of showing
  // 1970. Values that may be an empty string or zero are tested with a ternary, because React
  // Native fails on bare text outside a Text; showGiftBack is a boolean and can use &&. A blank
  // order number on the order falls back to the purchase's.
  return (
    <View style={styles.cell}>
      {showGiftMsg && guest?.gift_msg ? (
        <View style={styles.message}>
          <Confetti />
          <SemiboldText style={styles.messageText}>Gift Message</SemiboldText>
          <Text style={styles.messageText}>{`"${guest.gift_msg}"`}</Text>
          <Text style={styles.messageText}>{`-${guest.name ?? ''}`}</Text>
        </View>
      ) : null}
      {purchase.purchase_time ? (
        <Text style={styles.light}>{dayjs.unix(purchase.purchase_time).format('MMM D, YYYY')}</Text>
      ) : null}
      <View style={styles.row}>
        <GoodsImage brItem={item} goods={goods}>
          {item.must_have ? <MustHaveBand /> : null}
        </GoodsImage>
        <View style={styles.details}>
          {goods.brand ? <Text style={styles.light}>{goods.brand}</Text> : null}
          <SemiboldText numberOfLines={1} style={styles.title}>
            {stripHtmlTags(item.goods_title)}
          </SemiboldText>
          <Text numberOfLines={1}>
            {'Want '}
            <SemiboldText>{item.quantity ?? 1}</SemiboldText>
            {' | Purchased '}
            <SemiboldText>{purchase.quantity}</SemiboldText>
          </Text>
          <SemiboldText>Purchase detail:</SemiboldText>
          {store ? (
            <Text>
              {'bought on '}
              <SemiboldText>{store}</SemiboldText>
            </Text>
          ) : null}
          {order ? (
            <OrderLine order={order} number={order.order_no || purchase.order_no} />
          ) : (
            <Text>Missing order number</Text>
          )}
          {item.time_removed ? (
            <View style={styles.removed}>
              <Icon name="check-circle" size={14} color={J6Colors.nivoGreen} />
              <Text style={styles.fill}>
                Marked as Purchased
                <Text style={styles.light}>{' but the item was removed from your registry.'}</Text>
              </Text>
            </View>
          ) : null}
          {showGiftBack && <GiftBackButton guest={guest} />}
        </View>
      </View>
    </View>
  );
}

function OrderLine({ order: { order_status }, number }: { order: BRPurchaseOrder; number?: string }) {
  // The number gets a line of its own only if there is one: T-4210 gives "Store order: #T-4210", a
  // line break, then "Gift status: ". The status name follows as a separate piece so that it alone
  // takes the highlight colour, red for a cancelled order.
  const lead = `${number ? `Store order: #${number}\n` : ''}Gift status: `;
  return (
    <HighlightText
      text={[lead, getOrderStatusName(order_status) ?? 'Unknown']}
      highlightColor={isOrderCanceled(order_status) ? J6Colors.highlightRed : J6Colors.darkText}
    />
  );
}

function GiftBackButton({ guest }: { guest?: BRGuest }) {
  const page = useContext(PageContext);
  const [giftBack, inGiftBackIng] = useAction(async () => {
    // One uuid is asked for, so the first id is the answer. The fallback to an empty list keeps
    // the destructuring from throwing on a null reply; a null reply, an empty one and a guest
    // without an account all end in the same error toast.
    const [userId] = (await BR_APIClient.getUserIdsByGuestUuids([guest?.uuid ?? ''])) ?? [];
    if (userId) await sendGift(userId, page, 'gift-back', guest?.name);
    else Toast.showErrorMessage('guest user not find !');
  });
  // The loading text repeats the label, so the words stay put in the fixed width while the request
  // runs.
  return (
    <ButtonV2
      text="Gift back!"
      loadingText="Gift back!"
      upperCase={false}
      loading={inGiftBackIng}
      startIcon={inGiftBackIng ? undefined : QXIcons.Gift2}
      iconStyle={styles.giftIcon}
      style={styles.giftBack}
      textStyle={styles.giftBackText}
      onPress={giftBack}
    />
  );
}

/**
 * The message box hides its overflow so that the confetti, which fills it edge to edge, is cut to
 * the rounded corners.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  cell: { margin: 16, gap: 10 },
  message: { gap: 6, paddingVertical: 16, borderRadius: 10, overflow: 'hidden', backgroundColor: '#fffafc' },
  messageText: { marginHorizontal: 16, fontSize: 15, textAlign: 'center' },
  light: { color: J6Colors.grey },
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: 12 },
  details: { flex: 1, gap: 4 },
  title: { fontSize: 16 },
  removed: { flexDirection: 'row', gap: 4 },
  giftBack: {
    width: 120,
    height: 40,
    marginTop: 6,
    paddingHorizontal: 0,
    backgroundColor: J6Colors.nivoPurple3,
  },
  giftIcon: { width: 16, height: 16 },
  giftBackText: { fontSize: 14, color: J6Colors.nivoPurple },
});
