import { useEffect, useRef } from 'react';
import type { Id } from '../../api/records';
import { useAnalyticsComponent } from '../../app/UnilogInfoManager';
import { Modal } from '../../components/modal/Modal';
import type { ModalProps } from '../../components/modal/ModalStack';
import { GiftForwardPicture } from '../../img/gift_forward';
import { Unilog } from '../../logging/Unilog';
import { AppInfo } from '../../native-modules/AppInfo';
import { HighlightText } from '../../nivo-ui/HighlightText';
import { PromoDialog } from './PromoDialog';

interface Props extends ModalProps {
  topicId: Id;
}

/** The rule of a topic in which every gift goes on to the next. */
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
        Unilog.logButtonClickGiftItForwardTrain(component, { ...facts.current, button_text: 'Acknowledge' });
        Modal.close(modal);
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
