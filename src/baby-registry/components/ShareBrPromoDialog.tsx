/*
 * Looks up the user's due date group and, if there is one, offers to post about the registry
 * there. The load decides the course: a spinner shows while it runs, then either the invitation
 * appears and its time is stored, or the dialog closes without one. Accepting closes the dialog
 * first and then opens the topic composer for that group.
 */
import { ActivityIndicator } from 'react-native';
import { useAppDispatch } from '#app/store.ts';
import { useAnalyticsComponent } from '#app/UnilogInfoManager.ts';
import { BR_APIClient } from '#baby-registry/data/BR_APIClient.ts';
import { RegistryStr } from '#baby-registry/data/RegistryStr.ts';
import { updateShareBrPromoTs } from '#baby-registry/data/shareBrPromo.ts';
import { Modal } from '#components/modal/Modal.tsx';
import type { ModalProps } from '#components/modal/ModalStack.ts';
import { ShareRegistryPicture, ShareWishlistPicture } from '#img/share_registry.tsx';
import { LoggingData } from '#logging/LoggingData.ts';
import { AppInfo } from '#native-modules/AppInfo.ts';
import { PageNav } from '#native-modules/PageNav.ts';
import { useLoad } from '#utils/hooks/useLoad.ts';
import { useOnSettled } from '#utils/hooks/useOnSettled.ts';
import { PromoDialog } from './PromoDialog.tsx';

interface Props extends ModalProps {
  /** The user's action that led to the dialog. */
  reason?: string;
}

/**
 * The title needs the name and the composer gets both values, so a missing result, an id of 0 or
 * an empty name all count as no group.
 */
async function loadGroup() {
  const { group_id: id, group_name: name } = (await BR_APIClient.fetchShareBRTopicInfo()).result ?? {};
  return id && name ? { id, name } : undefined;
}

/** Invites the user to show her registry to the group of her due date. */
export function ShareBrPromoDialog({ reason, ...modal }: Props) {
  const component = useAnalyticsComponent();
  const dispatch = useAppDispatch();
  const load = useLoad(loadGroup);
  const group = load.data;
  // The time is stored here and not on opening, so a dialog that finds no group leaves lastShownTs
  // as it was.
  useOnSettled(load, () => {
    if (!group) return void Modal.close(modal);
    dispatch(updateShareBrPromoTs({ lastShownTs: Date.now() }));
    AppInfo.logV2(component, LoggingData.PAGE_IMPRESSION_SHARE_PROMO, { reason });
  });

  // Also covers the moment between a load that found no group and the closing of the dialog.
  if (!group) return <ActivityIndicator color="white" accessibilityLabel="Loading" />;
  const share = () => {
    const pageSource = AppInfo.currentPageName(component);
    // A falsy result from close ends the press here, so neither the composer nor the click event
    // follows.
    if (!Modal.close(modal)) return;
    // The composer opens after the dialog has closed.
    setTimeout(() => PageNav.createTopic(group, pageSource, false, true), 300);
    AppInfo.logV2(component, LoggingData.BUTTON_CLICK_SHARE_PROMO_SHARE, { reason, button_type: 'share-my-registry' });
  };
  return (
    <PromoDialog
      Picture={AppInfo.isWishlist ? ShareWishlistPicture : ShareRegistryPicture}
      title={`Would you like share your ${RegistryStr.registry} into ${group.name} ?`}
      text="Exchange gifts with Nivo mamas you’re close to!"
      buttonText={`Share my ${RegistryStr.registry}`}
      onPress={share}
      onNotNow={() => Modal.close(modal)}
    />
  );
}
