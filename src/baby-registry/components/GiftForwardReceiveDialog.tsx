import { useEffect, useRef } from 'react';
import type { Id } from '#api/records.ts';
import { useAnalyticsComponent } from '#app/UnilogInfoManager.ts';
import { Modal } from '#components/modal/Modal.tsx';
import type { ModalProps } from '#components/modal/ModalStack.ts';
import { GiftForwardPicture } from '#img/gift_forward.tsx';
import { Unilog } from '#logging/Unilog.ts';
import { AppInfo } from '#native-modules/AppInfo.ts';
import { HighlightText } from '#nivo-ui/HighlightText.tsx';
import { PromoDialog } from './PromoDialog.tsx';

interface Props extends ModalProps {
  topicId: Id;
}

/** Explains the rule of a gift-forward topic: whoever receives a gift sends the next one. */
export function GiftForwardReceiveDialog({ topicId, pageSource = '', ...modal }: Props) {
  const component = useAnalyticsComponent();
  const facts = useRef({ page_source: pageSource, topic_id: topicId });
  useEffect(() => {
    Unilog.logPageImpressionGiftItForwardTrain(component, { ...facts.current });
  }, [component]);
  const list = AppInfo.isBrinet ? 'registry' : 'wishlist';
  return (
    <PromoDialog
      Picture={GiftForwardPicture}
      buttonText="Acknowledge"
      onPress={() => {
        if (!Modal.close(modal)) return;
        Unilog.logButtonClickGiftItForwardTrain(component, { ...facts.current, button_text: 'Acknowledge' });
      }}
    >
      <HighlightText
        text={`Please note that this is a Dodo-Vo-Davuzid topic. Which means you may receive gifts from others by sharing your ${list}. In order to receive your gift, **you must also send a gift to another person**. Otherwise your gift will be given to someone else. Good luck and have fun!!!`}
        textFont="semibold"
        highlightFont="semibold"
        textStyle={{ fontSize: 18, lineHeight: 22 }}
      />
    </PromoDialog>
  );
}
