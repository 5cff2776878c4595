/*
 * Shows the notice about passing a gift on, with a picture and a single button. The impression is
 * logged on mount, and the click once the modal has agreed to close. Both events carry the same
 * page source and topic id.
 */
import type { Id } from '#api/records.ts';
import { useAnalyticsComponent } from '#app/UnilogInfoManager.ts';
import { appSwitches } from '#baby-registry/data/appSwitches.ts';
import { Modal } from '#components/modal/Modal.tsx';
import type { ModalProps } from '#components/modal/ModalStack.ts';
import { GiftForwardPicture } from '#img/gift_forward.tsx';
import { Unilog } from '#logging/Unilog.ts';
import { HighlightText } from '#nivo-ui/HighlightText.tsx';
import { useOnMount } from '#utils/hooks/useOnMount.ts';
import { PromoDialog } from './PromoDialog.tsx';

const BUTTON_TEXT = 'Acknowledge';

interface Props extends ModalProps {
  topicId: Id;
}

/** Explains the rule of a gift-forward topic: whoever receives a gift sends the next one. */
export function GiftForwardReceiveDialog({ topicId, pageSource = '', ...modal }: Props) {
  const component = useAnalyticsComponent();
  // Shared by the two events so that an impression and its click can be matched. The click adds
  // the button's text.
  const params = { page_source: pageSource, topic_id: topicId };
  useOnMount(() => void Unilog.logPageImpressionGiftItForwardTrain(component, params));

  const acknowledge = () => {
    // Closing comes first: when it returns a falsy value, the press ends without a click event.
    if (!Modal.close(modal)) return;
    Unilog.logButtonClickGiftItForwardTrain(component, { ...params, button_text: BUTTON_TEXT });
  };
  // The rule is passed as children rather than as `text`, which `PromoDialog` would draw in its
  // own plain style. `onNotNow` is left out, so the dialog has no button to decline.
  return (
    <PromoDialog Picture={GiftForwardPicture} buttonText={BUTTON_TEXT} onPress={acknowledge}>
      <HighlightText
        text={`Please note that this is a Dodo-Vo-Davuzid topic. Which means you may receive gifts from others by sharing your ${appSwitches().listWord}. In order to receive your gift, **you must also send a gift to another person**. Otherwise your gift will be given to someone else. Good luck and have fun!!!`}
        textFont="semibold"
        highlightFont="semibold"
        textStyle={{ fontSize: 18, lineHeight: 22 }}
      />
    </PromoDialog>
  );
}
