/*
 * Invites the user to the car-seat quiz through `PromoDialog`. Mounting records the enter time and
 * logs an impression. Accepting logs the click, opens the quiz page, tells the caller and closes
 * the modal, in that order, with one analytics component behind the log calls and the page source.
 */
import { carSeatEntryImage } from '#app/settings.ts';
import { UnilogInfoManager, useAnalyticsComponent } from '#app/UnilogInfoManager.ts';
import { Modal } from '#components/modal/Modal.tsx';
import type { ModalProps } from '#components/modal/ModalStack.ts';
import { AppInfo } from '#native-modules/AppInfo.ts';
import { PageNav } from '#native-modules/PageNav.ts';
import { useFirstTime } from '#utils/hooks/useFirstTime.ts';
import { useOnMount } from '#utils/hooks/useOnMount.ts';
import { PromoDialog } from './PromoDialog.tsx';

const BUTTON_TEXT = 'Check it out';

interface Props extends ModalProps {
  /** Called before the modal's `onPopup`. */
  onOk?: () => void;
}

/** Invites the user to the car-seat quiz. */
export function CarSeatEntryDialog({ onOk, ...modal }: Props) {
  const component = useAnalyticsComponent();
  const isFirstTime = useFirstTime();
  useOnMount(() => {
    AppInfo.recordEnterTime(component);
    AppInfo.logV2(component, 'page_impression_car_seat_entry');
  });

  const accept = () => {
    // Ends the press when the key `accept` is not new, so a quick second tap does not log the
    // click or open the quiz again.
    if (!isFirstTime('accept')) return;
    AppInfo.logV2(component, 'button_click_car_seat_entry', { btn_text: BUTTON_TEXT });
    PageNav.carSeatQuizePage(UnilogInfoManager.genPageSource(component, 'popup_check_it_out'));
    // Has to come before `close`, because `onOk` is promised to run ahead of the modal's own
    // `onPopup`.
    onOk?.();
    Modal.close(modal);
  };

  return (
    <PromoDialog
      image={{ uri: carSeatEntryImage, height: 165 }}
      title="How to pick a most suitable car seat for you and your baby?"
      text="Still Google searching a bunch of listicles? New choice here!"
      buttonText={BUTTON_TEXT}
      onPress={accept}
    />
  );
}
