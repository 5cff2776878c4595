/*
 * Shows a question box in the middle of a sheet, logs the answer and follows one of the offer's
 * two links. "No" closes the sheet and goes straight to the link for creating a registry. "Yes"
 * first records, in the Redux store and then on the server, that the user has a registry there,
 * and follows the link for adding the item once that has been saved.
 */
import { useEffect } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useStore } from 'react-redux';
import { saveUserCreatedBabyRegistryStatus } from '#api/discover.ts';
import type { GoodsItemRecord } from '#api/records.ts';
import { succeeded } from '#api/succeeded.ts';
import type { StoreState } from '#app/store.ts';
import { updateUserCreatedBabyRegistryStatus } from '#baby-registry/data/partnerStoreStatus.ts';
import { RegistryStr } from '#baby-registry/data/RegistryStr.ts';
import { ChannelIcon } from '#common/ChannelIcon.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { SemiboldText } from '#components/j6/Text.tsx';
import { VariantButton } from '#components/j6/VariantButton.tsx';
import { type CloseSheet, SlideUpSheet } from '#components/overlay/SlideUpSheet.tsx';
import { LoggingEvent } from '#logging/LoggingEvent.ts';
import { followLinkOutside } from '#utils/contentLinks.ts';
import { useAction } from '#utils/hooks/useAction.ts';

interface Props {
  goodsItem: GoodsItemRecord;
  pageSource: string;
  onPressClose: () => void;
}

/** Asks whether the user has a registry at an offer's store, and opens the matching page of that store. */
export function BabyRegistryConfirmPopup({ goodsItem, pageSource, onPressClose }: Props) {
  // `type` serves as the key of the stored status, as an argument of the request and as a field of
  // the log events.
  const { channel_type: type, buy_action_styles } = goodsItem;
  // The state is needed just when "Yes" is pressed, so the store is read then; a selector would
  // re-render the popup on changes it does not show.
  const store = useStore<StoreState>();
  // Logs the popup when it appears, and again if the source or the type changes, but not on other
  // renders.
  useEffect(() => {
    LoggingEvent.PAGE_IMP_PRODUCT_RECOM_BABY_REGISTRY_CONFIRM_POPUP({ page_source: pageSource, type });
  }, [pageSource, type]);

  const logAnswer = (target_type: 'yes' | 'no') =>
    LoggingEvent.BTN_CLCK_PRODUCT_RECOM_BABY_REGISTRY_CONFIRM({
      page_source: pageSource,
      target_type,
      type,
    });
  const onNo = (close: CloseSheet) => {
    logAnswer('no');
    close();
    followLinkOutside(goodsItem.create_baby_registry_link);
  };
  const [onYes] = useAction(async (close: CloseSheet) => {
    logAnswer('yes');
    // Read at the moment of the press, so the spread below keeps the current answers for other
    // stores: `{ a: true }` becomes `{ a: true, b: true }` for type `b`.
    const { userCreatedBabyRegistryStatus: status } = store.getState().productRecommendation;
    // Comes before the request, so the rest of the app knows the answer without waiting for the
    // server.
    store.dispatch(updateUserCreatedBabyRegistryStatus({ ...status, [type]: true }));
    const saved = await succeeded(
      saveUserCreatedBabyRegistryStatus(type, true),
      'Failed to save, please try again later.',
    );
    // After a failed save `close` is not called, so the sheet stays open for another try. Its
    // result counts too: if it returns false, no link is followed.
    if (saved && close()) followLinkOutside(goodsItem.add_to_baby_registry_link);
  });
  return (
    <SlideUpSheet closesOnMask duration={600} onClosed={onPressClose} style={styles.place}>
      {(close) => (
        <Pressable accessible={false} style={styles.box} onPress={() => close()}>
          <ChannelIcon goodsItem={goodsItem} style={styles.icon} />
          <SemiboldText style={styles.question}>
            {`Have you already created a ${RegistryStr.baby_registry} on ${buy_action_styles?.channel_title ?? ''}? `}
          </SemiboldText>
          <View style={styles.buttons}>
            <VariantButton type="text" text="No" style={styles.button} onPress={() => onNo(close)} />
            <View style={styles.divider} />
            <VariantButton type="text" text="Yes" style={styles.button} onPress={() => onYes(close)} />
          </View>
        </Pressable>
      )}
    </SlideUpSheet>
  );
}

/**
 * `overflow` clips the buttons to the rounded corners of the box. The divider needs no height,
 * because the row stretches it to its own.
 */
const styles = StyleSheet.create({
  place: { alignItems: 'center', justifyContent: 'center' },
  box: { width: 291, alignItems: 'center', borderRadius: 14, backgroundColor: 'white', overflow: 'hidden' },
  icon: { marginTop: 24 },
  question: { marginVertical: 16, marginHorizontal: 24, fontSize: 18, lineHeight: 24, textAlign: 'center' },
  buttons: {
    flexDirection: 'row',
    alignSelf: 'stretch',
    height: 48,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: J6Colors.border,
  },
  button: { flex: 1, height: '100%' },
  divider: { width: StyleSheet.hairlineWidth, backgroundColor: J6Colors.border },
});
