/*
 * Looks up the target user's registry and then either opens the gift page or shows a dialog that
 * offers a reminder. The result is an empty string on every path, so it tells the caller nothing
 * about the outcome. Errors end in a toast.
 */
import type { Id } from '#api/records.ts';
import type { PageContextValue } from '#app/contexts.ts';
import { PageStack } from '#app/PageStack.ts';
import { Modal } from '#components/modal/Modal.tsx';
import { LoggingData } from '#logging/LoggingData.ts';
import { AppInfo } from '#native-modules/AppInfo.ts';
import { PageNav } from '#native-modules/PageNav.ts';
import { toastError } from '#utils/errorText.ts';
import { BR_APIClient } from './BR_APIClient.ts';

/** Starts a gift for another user, or offers to remind her when she has no registry yet. Never rejects. */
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
    // Logged before the page check, so the tap counts even if the page has closed meanwhile.
    AppInfo.log(LoggingData.BTN_CLK_BR_USER_PROFILE_BUY_GIFT_FOR, { br_uuid, page_source: pageSource });
    // The page may have closed during the request; then neither navigation nor a dialog should
    // follow.
    if (PageStack.isClosed(page)) return '';
    if (br_uuid) {
      PageNav.buyGift({ br_uuid, page_source: pageSource, reply_id: replyId, topic_id: topicId });
    } else {
      Modal.showAlertDialog(page, {
        message: `${userName} haven't finished setting up their registry/wishlist. Send them a reminder?`,
        leftAction: {
          name: 'Send',
          // Runs after `sendGift` has returned, out of reach of its `catch`, so it needs its own.
          // A failed reminder stays silent.
          action: () => void BR_APIClient.remindUserGifterWantToSentGift(targetUserId).catch(() => {}),
        },
        rightAction: { name: 'Cancel' },
      });
    }
  } catch (error) {
    toastError(error);
  }
  return '';
}
