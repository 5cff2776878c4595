/*
 * Lets a registry owner confirm one gift, with an optional note to the guest. Everything shown
 * comes from the store, found from the purchase uuid in the props, while a fetch on mount
 * refreshes it. Both buttons log their press and can end in the same close step. A successful
 * confirmation first stores the returned order and keeps the returned comment, and that comment
 * decides whether a topic opens once the page is gone.
 */
import { useRef, useState } from 'react';
import { type TextInput as NativeTextInput, ScrollView, StyleSheet, View } from 'react-native';
import type { Id } from '#api/records.ts';
import { BRPageNames } from '#app/BRPageNames.ts';
import { useAppDispatch, useAppSelector } from '#app/store.ts';
import { useAnalyticsComponent } from '#app/UnilogInfoManager.ts';
import { BR_APIClient } from '#baby-registry/data/BR_APIClient.ts';
import { selectOrderByPurchaseUuid } from '#baby-registry/data/brSelectors.ts';
import { updatePurchaseOrder } from '#baby-registry/data/entitiesV2Slice.ts';
import { fetchBabyRegistry } from '#baby-registry/data/registryThunks.ts';
import { GoodsImage } from '#common/GoodsImage.tsx';
import { TitledPage } from '#common/TitledPage.tsx';
import { QXKeyboardAvoidingView } from '#community/components/composer/QXKeyboardAvoidingView.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { SemiboldText, Text } from '#components/j6/Text.tsx';
import { TextInput } from '#components/j6/TextInput.tsx';
import { LoggingData } from '#logging/LoggingData.ts';
import { AppInfo } from '#native-modules/AppInfo.ts';
import { NativeNavigator } from '#native-modules/NativeNavigator.ts';
import { PageNav } from '#native-modules/PageNav.ts';
import { Toast } from '#native-modules/Toast.ts';
import { ButtonV2 } from '#nivo-ui/ButtonV2.tsx';
import { Color } from '#nivo-ui/Color.ts';
import { HighlightText } from '#nivo-ui/HighlightText.tsx';
import { useAction } from '#utils/hooks/useAction.ts';
import { useClosePage } from '#utils/hooks/useClosePage.ts';
import { useKeyboardShowing } from '#utils/hooks/useKeyboardShowing.ts';
import { useOnMount } from '#utils/hooks/useOnMount.ts';
import { OrderStatus } from '#utils/OrderStatusUtil.ts';
import { productTitle } from '#utils/productTitle.ts';
import { iosSafeBottomPadding } from '#utils/screen.ts';

/** The owner confirms that a gift has arrived, and may thank the guest. */
export function BrGiftConfirmPage({ purchaseUuid = '' }: { purchaseUuid?: string }) {
  const dispatch = useAppDispatch();
  const component = useAnalyticsComponent();
  const tables = useAppSelector((state) => state.entities_v2);
  const order = useAppSelector((state) => selectOrderByPurchaseUuid(state, purchaseUuid));
  // Each lookup takes its key from the record before it: the purchase leads to the item and the
  // guest, and the item to its goods. The optional chaining lets the page render, without
  // throwing, while the registry is not loaded yet or when the uuid matches no purchase.
  const purchase = tables.br_purchases[purchaseUuid];
  const item = tables.br_items[purchase?.br_item_uuid ?? ''];
  const goods = tables.goods_list[item?.goods_uuid ?? ''];
  const guest = tables.br_guests[purchase?.br_guest_uuid ?? ''];
  const [message, setMessage] = useState('');
  const scroller = useRef<ScrollView>(null);
  const note = useRef<NativeTextInput>(null);
  const keyboardShowing = useKeyboardShowing();
  // A ref and not state, because the confirm action sets it and then closes the page within the
  // same call, before a new render could deliver a state value.
  const comment = useRef<{ id: Id; topic_id: Id }>(undefined);

  // The page is popped before the topic is opened, so the topic does not land on top of a page
  // that is about to go. Without a comment, as after leaving unconfirmed or when the reply carries
  // none, closing is all that happens.
  const closePage = useClosePage(() => {
    NativeNavigator.popOrDismiss();
    if (!comment.current) return;
    const { id, topic_id } = comment.current;
    PageNav.openTopicById(topic_id, undefined, { reply_id: id, page_source: BRPageNames.BrGiftConfirmPage });
  });

  // Rebuilt on each render, so a press logs the ids known at that moment. The impression is logged
  // on mount and so carries just the ids that the store holds by then; the market is added for
  // presses alone.
  const gift = { tgt_uuid: order?.goods_item_uuid, entity_uuid: purchase?.br_item_uuid };
  const logPress = (event: string) => AppInfo.logV2(component, event, { ...gift, market: order?.actual_store });

  useOnMount(() => {
    // A failed refresh is swallowed, and the page goes on with whatever the store already has.
    dispatch(fetchBabyRegistry()).catch(() => {});
    AppInfo.logV2(component, LoggingData.PAGE_IMPRESSION_BR_OWNER_CONFIRM, gift);
  });

  const [confirm, submitting] = useAction(async () => {
    logPress(LoggingData.BUTTON_CLICK_BR_OWNER_CONFIRM);
    // Only an order in the admin-placed state may be confirmed. A missing order fails the same
    // comparison, so it gets the general message, as does any state other than already received.
    // The press is logged above this check, so refused attempts are counted too. Past it, both
    // purchase and order are known to exist.
    if (!purchase || order?.order_status !== OrderStatus.STATUS_ADMIN_PLACED) {
      const isReceived = order?.order_status === OrderStatus.STATUS_OWNER_RECEIVED;
      Toast.showMessage(isReceived ? 'Gift already confirm received' : 'Gift can`t confirm received!');
      return;
    }
    // Without a result the action stops here, leaving the page open and the typed note in place
    // for another try. With one, the order must reach the store and the comment must reach the ref
    // before closePage, which reads that ref. An empty note is still sent, but earns no toast.
    const { result } = await BR_APIClient.confirmReceived(purchase.br_uuid, order.uuid, message);
    if (!result) return;
    dispatch(updatePurchaseOrder(result.order));
    if (message) Toast.showSuccessMessage('Thank you note sent!');
    comment.current = result.reply;
    return closePage();
  });

  // The keyboard shrinks the scroll view, which would hide the note at its end.
  function keepNoteInSight() {
    // Runs on each layout of the scroll view, so the focus check is what keeps it from jumping to
    // the end on the first layout or while the owner reads the card. The input does not scroll by
    // itself; it grows, and this view does the scrolling.
    if (note.current?.isFocused()) scroller.current?.scrollToEnd();
  }

  // Sends nothing to the server, so the order keeps its state and can be confirmed on a later
  // visit.
  const [leaveUnconfirmed] = useAction(() => {
    logPress(LoggingData.BUTTON_CLICK_BR_OWNER_RECEIVED_YET);
    return closePage();
  });

  // The buttons need room for the safe area only while the keyboard is hidden, since the open
  // keyboard covers that strip. With an inset of 34, the bottom padding is 16 + 34 = 50, and drops
  // to 16 when the keyboard shows.
  return (
    <TitledPage title="Thank you note" style={styles.page}>
      <QXKeyboardAvoidingView style={styles.fill}>
        <ScrollView
          ref={scroller}
          onLayout={keepNoteInSight}
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={styles.content}
        >
          {item && (
            <View style={styles.card}>
              <GoodsImage brItem={item} goods={goods} containerStyle={styles.backdrop} imageStyle={styles.image} />
              <View style={styles.fill}>
                <Text style={styles.brand}>{goods?.brand}</Text>
                <SemiboldText numberOfLines={3} style={styles.text}>
                  {productTitle(goods)}
                </SemiboldText>
              </View>
            </View>
          )}
          <HighlightText
            text={[
              '↑↑↑\nLooks like this gift 🎁 has been delivered on today. Please confirm and send ',
              guest?.name || guest?.display_name || 'your friend',
              ' a graceful thank you note! ',
            ]}
            highlightFont="bold"
            highlightColor={Color.Purple}
            textStyle={styles.text}
          />
          <TextInput
            ref={note}
            multiline
            scrollEnabled={false}
            placeholder="Say something..."
            value={message}
            onChangeText={setMessage}
            style={styles.note}
          />
        </ScrollView>
        <View style={[styles.buttons, { paddingBottom: 16 + (keyboardShowing ? 0 : iosSafeBottomPadding()) }]}>
          <ButtonV2
            text="Confirm & Send"
            upperCase={false}
            loading={submitting}
            style={styles.button}
            textStyle={styles.buttonText}
            onPress={confirm}
          />
          <ButtonV2
            text="I haven’t received the gift yet."
            type="outlined"
            upperCase={false}
            style={styles.button}
            textStyle={[styles.buttonText, styles.purple]}
            onPress={leaveUnconfirmed}
          />
        </View>
      </QXKeyboardAvoidingView>
    </TitledPage>
  );
}

/**
 * The fill style serves both the keyboard view and the text column of the card, so a change to it
 * affects both. The note has a minimum height, not a fixed one, so that long text can enlarge it,
 * and textAlignVertical starts its text at the top on Android.
 */
const styles = StyleSheet.create({
  page: { backgroundColor: '#F7F7F7' },
  fill: { flex: 1 },
  content: { gap: 16, padding: 16, paddingTop: 50 },
  card: { flexDirection: 'row', gap: 12, padding: 12, borderRadius: 12, backgroundColor: 'white' },
  backdrop: { borderWidth: 0, backgroundColor: J6Colors.grayBg },
  image: { width: 80, height: 80 },
  brand: { marginBottom: 4, fontSize: 14, color: J6Colors.grey },
  text: { fontSize: 16 },
  note: {
    minHeight: 160,
    padding: 12,
    fontSize: 16,
    textAlignVertical: 'top',
    borderWidth: 1,
    borderRadius: 12,
    borderColor: J6Colors.border,
    backgroundColor: 'white',
  },
  buttons: { gap: 12, paddingHorizontal: 16, paddingTop: 8 },
  button: { height: 54, borderRadius: 8 },
  buttonText: { fontSize: 18, letterSpacing: 1 },
  purple: { color: Color.Purple },
});
