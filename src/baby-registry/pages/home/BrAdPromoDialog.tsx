/*
 * Asks the service once, on mount, whether a sponsored product is due, waits for a quiet moment
 * and then shows it in a modal. Showing it enters an analytics page and pushes an entry on the
 * page stack; every way out goes through leavePage, which undoes both. The id of that entry is
 * kept in a ref and marks the dialog as open. Closing by either button or by a close request also
 * tells the service it was shown, whereas unmounting does not.
 */
import { useRef, useState } from 'react';
import { Modal, StyleSheet, View } from 'react-native';
import { BRPageNames } from '#app/BRPageNames.ts';
import { PageStack } from '#app/PageStack.ts';
import { useAppDispatch } from '#app/store.ts';
import { UnilogInfoManager, useAnalyticsComponent } from '#app/UnilogInfoManager.ts';
import { PromoDialog } from '#baby-registry/components/PromoDialog.tsx';
import { toastFailure } from '#baby-registry/components/toastFailure.ts';
import { BR_APIClient } from '#baby-registry/data/BR_APIClient.ts';
import { createBrItem } from '#baby-registry/data/itemThunks.ts';
import type { BRItem } from '#baby-registry/data/records.ts';
import { BR_ITEM_TYPE_GOODS } from '#baby-registry/data/registryConstants.ts';
import { AdPromoPicture } from '#baby-registry/img/adPromo.tsx';
import { LoggingData } from '#logging/LoggingData.ts';
import { AppInfo } from '#native-modules/AppInfo.ts';
import { useOnMount } from '#utils/hooks/useOnMount.ts';
import { useQuietMoment } from './useQuietMoment.ts';

/** Suggests a sponsored product when the service sends one. While it is shown, it counts as a page of its own. */
export function BrAdPromoDialog({ pageSource }: { pageSource?: string }) {
  const component = useAnalyticsComponent();
  const dispatch = useAppDispatch();
  const quietMoment = useQuietMoment();
  const [promo, setPromo] = useState<{ goods?: Partial<BRItem> }>();
  // A ref changes at once, while the promo state changes only with the next render. A second press
  // in the same batch therefore finds undefined here and does nothing.
  const pageId = useRef<number>(undefined);

  async function showIfDue() {
    const { result } = await BR_APIClient.fetchBRAdPromoInfo();
    if (result?.show !== true) return;
    // The wait comes before the dialog is shown and logged, so a promo held back by a tooltip or
    // sheet has no impression yet.
    await quietMoment();
    setPromo(result);
    // The page is entered before the impression is logged, so the event carries the dialog's page
    // type.
    UnilogInfoManager.enterPage(component, pageSource ?? '', BRPageNames.BrAdPromoPage);
    pageId.current = PageStack.pushPage(BRPageNames.BrAdPromoPage);
    AppInfo.logV2(component, LoggingData.PAGE_IMPRESSION_BR_AD_PROMO);
  }

  function leavePage() {
    // Makes leaving repeatable: after a normal close, the cleanup on unmount finds no id and pops
    // nothing twice.
    if (pageId.current === undefined) return;
    UnilogInfoManager.leavePage(component);
    PageStack.popPage(BRPageNames.BrAdPromoPage, pageId.current);
    pageId.current = undefined;
  }

  useOnMount(() => {
    showIfDue().catch(() => {});
    return leavePage;
  });

  if (!promo) return null;

  const close = () => {
    if (pageId.current === undefined) return;
    setPromo(undefined);
    BR_APIClient.setBRAdPromoShown().catch(() => {});
    leavePage();
  };
  const add = () => {
    if (pageId.current === undefined) return;
    // Logged first, because closing leaves the dialog's analytics context.
    AppInfo.logV2(component, LoggingData.BUTTON_CLICK_BR_AD_PROMO_ADD);
    close();
    // A promo without goods can still be shown; its button then only closes the dialog.
    if (!promo.goods) return;
    const item = { ...promo.goods, item_type: BR_ITEM_TYPE_GOODS, source: 'br_ad_promo_dialog' };
    dispatch(createBrItem(item, pageSource || 'br ad promo dialog')).catch(toastFailure);
  };

  return (
    <Modal transparent onRequestClose={close}>
      <View style={styles.backdrop}>
        <PromoDialog
          Picture={AdPromoPicture}
          title={'Nivo Mom’s Baby Registry\nMUST add - Nanit Plus Smart Monitor'}
          buttonText="Add to my registry"
          onPress={add}
          onNotNow={close}
        />
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({
  backdrop: { flex: 1, justifyContent: 'center', paddingHorizontal: 24, backgroundColor: '#00000055' },
});
