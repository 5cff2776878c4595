import type { Id } from '../../api/records';
import type { PageContextValue } from '../../app/contexts';
import { PageStack } from '../../app/PageStack';
import { Modal } from '../../components/modal/Modal';
import { LoggingData } from '../../logging/LoggingData';
import { AppInfo } from '../../native-modules/AppInfo';
import { PageNav } from '../../native-modules/PageNav';
import { Toast } from '../../native-modules/Toast';
import { BR_APIClient } from './BR_APIClient';

/** Begins a gift for another user, or offers to remind her when she has no registry yet. Never fails. */
export async function sendGift(
  targetUserId: Id,
  page: PageContextValue,
  pageSource: string,
  userName = 'This user',
  replyId?: Id,
  topicId?: Id,
): Promise<string> {
  try {
    const br_uuid = (await BR_APIClient.getBrInfo(targetUserId))?.uuid;
    AppInfo.log(LoggingData.BTN_CLK_BR_USER_PROFILE_BUY_GIFT_FOR, { br_uuid, page_source: pageSource });
    if (PageStack.isClosed(page)) return '';
    if (br_uuid) {
      PageNav.buyGift({ br_uuid, page_source: pageSource, reply_id: replyId, topic_id: topicId });
    } else {
      Modal.showAlertDialog(page, {
        message: `${userName} haven't finished setting up their registry/wishlist. Send them a reminder?`,
        leftAction: {
          name: 'Send',
          action: () => void BR_APIClient.remindUserGifterWantToSentGift(targetUserId).catch(() => {}),
        },
        rightAction: { name: 'Cancel' },
      });
    }
  } catch (error) {
    Toast.showErrorMessage((error as Error).message);
  }
  return '';
}
