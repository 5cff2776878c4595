import { useEffect } from 'react';
import { ActivityIndicator } from 'react-native';
import { useAnalyticsComponent } from '#app/UnilogInfoManager.ts';
import { BR_APIClient } from '#baby-registry/data/BR_APIClient.ts';
import { Modal } from '#components/modal/Modal.tsx';
import type { ModalProps } from '#components/modal/ModalStack.ts';
import { Unilog } from '#logging/Unilog.ts';
import { NativeStoragePrefs } from '#native-modules/NativeStoragePrefs.ts';
import { PageNav } from '#native-modules/PageNav.ts';
import { Toast } from '#native-modules/Toast.ts';
import { errorText } from '#utils/errorText.ts';
import { useLatest } from '#utils/hooks/useLatest.ts';
import { useLoad } from '#utils/hooks/useLoad.ts';
import { useOnMount } from '#utils/hooks/useOnMount.ts';
import { PromoDialog } from './PromoDialog.tsx';

async function loadGiveaway() {
  const info = await BR_APIClient.fetchGiftAwayInfo();
  return Object.keys(info ?? {}).length > 0 ? info : undefined;
}

/** Advertises the community's giveaway topic. */
export function GiftAwayDialog({ pageSource: page_source = '', ...modal }: ModalProps) {
  const component = useAnalyticsComponent();
  useOnMount(() => void Unilog.logPageImpressionBabyRegisrtyGiveawayTopic(component, { page_source }));
  const load = useLoad(loadGiveaway);
  const { status, data: info } = load;

  const onSettled = useLatest(() => {
    if (load.status === 'failed') Toast.showErrorMessage(errorText(load.error));
    if (info) new NativeStoragePrefs().setGiftAwayDialogDisplayed(true).catch(() => {});
    else Modal.close(modal);
  });
  useEffect(() => {
    if (status !== 'loading') onSettled.current();
  }, [status, onSettled]);

  if (!info) return <ActivityIndicator color="white" accessibilityLabel="Loading" />;

  const openTopic = () => {
    if (!Modal.close(modal)) return;
    PageNav.openTopicWithProps(info.topic_id, modal.pageName);
    Unilog.logButtonClickBabyRegistryGiveawayTopic(component, { page_source, button_text: info.btn_text });
  };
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
