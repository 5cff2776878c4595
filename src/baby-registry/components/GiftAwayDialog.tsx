/*
 * Loads a giveaway topic and offers it in a `PromoDialog` that can be declined. The impression is
 * logged on mount, before the data arrives, and a spinner stands in until then. A load that
 * settles without data closes the modal, after a toast if it failed. Accepting closes the modal
 * first and then opens the topic.
 */
import { ActivityIndicator } from 'react-native';
import { useAnalyticsComponent } from '#app/UnilogInfoManager.ts';
import { BR_APIClient } from '#baby-registry/data/BR_APIClient.ts';
import { Modal } from '#components/modal/Modal.tsx';
import type { ModalProps } from '#components/modal/ModalStack.ts';
import { Unilog } from '#logging/Unilog.ts';
import { NativeStoragePrefs } from '#native-modules/NativeStoragePrefs.ts';
import { PageNav } from '#native-modules/PageNav.ts';
import { toastLoadError } from '#utils/errorText.ts';
import { useLoad } from '#utils/hooks/useLoad.ts';
import { useOnMount } from '#utils/hooks/useOnMount.ts';
import { useOnSettled } from '#utils/hooks/useOnSettled.ts';
import { PromoDialog } from './PromoDialog.tsx';

/**
 * Turns an empty answer into `undefined`: null, undefined and `{}` all have no keys, so the
 * component can simply test for data.
 */
async function loadGiveaway() {
  const info = await BR_APIClient.fetchGiftAwayInfo();
  return Object.keys(info ?? {}).length > 0 ? info : undefined;
}

/** Advertises the community's giveaway topic. */
export function GiftAwayDialog({ pageSource: page_source = '', ...modal }: ModalProps) {
  const component = useAnalyticsComponent();
  useOnMount(() => void Unilog.logPageImpressionBabyRegisrtyGiveawayTopic(component, { page_source }));
  const load = useLoad(loadGiveaway);
  useOnSettled(load, ({ data, error }) => {
    if (error) toastLoadError(error);
    // The mark is stored only when there is a giveaway to show, so an empty or failed load leaves
    // it unset. An error while storing it is ignored.
    if (data) new NativeStoragePrefs().setGiftAwayDialogDisplayed(true).catch(() => {});
    else Modal.close(modal);
  });

  const info = load.data;
  if (!info) return <ActivityIndicator color="white" accessibilityLabel="Loading" />;

  const openTopic = () => {
    // A falsy result from `close` ends the press, with no navigation and no click event.
    if (!Modal.close(modal)) return;
    PageNav.openTopicWithProps(info.topic_id, modal.pageName);
    Unilog.logButtonClickBabyRegistryGiveawayTopic(component, { page_source, button_text: info.btn_text });
  };
  // Sizes of 750 by 500 give 1.5. Missing sizes give NaN and a zero height gives Infinity or NaN;
  // these are passed on as 0, which `PromoDialog` replaces with its default ratio.
  const ratio = info.header_img_width / info.header_img_height;

  return (
    <PromoDialog
      image={info.header_img ? { uri: info.header_img, aspectRatio: Number.isFinite(ratio) ? ratio : 0 } : undefined}
      title={info.title}
      text={info.sub_title}
      buttonText={info.btn_text}
      buttonTextSize={18}
      onPress={openTopic}
      onNotNow={() => Modal.close(modal)}
    />
  );
}
