/*
 * Opens a video topic by one of two routes, chosen by the version the host reports. A version such
 * as "3.2" reads as 3 and selects the web URL, while a missing one reads as 0 and selects the
 * in-app topic page.
 */
import type { Id } from '#api/records.ts';
import { webSiteBase } from '#app/settings.ts';
import { hostModule } from '#native-modules/host.ts';
import { NativeNavigator } from '#native-modules/NativeNavigator.ts';
import { versionNumber } from '#native-modules/versionNumber.ts';
import { queryStringFromParams } from '#utils/url.ts';
import { pageUrl } from './pageUrl.ts';

/** Above 0, the host shows video topics itself. */
export const getVideoVersion = (): number => versionNumber(hostModule('ForumBridge').videoVersion);

/** Hosts that show video topics themselves identify them by their URL on the web site. */
export function openVideoTopic(
  topicId: Id | null | undefined,
  tag?: string | null,
  pageSource = '',
  showComments = false,
  replyId?: Id | null,
): void {
  // A null, undefined or empty id opens nothing.
  if (!topicId) return;
  if (getVideoVersion() > 0) {
    // Spreading a falsy value adds no key, so only page_source is set unconditionally.
    const query = queryStringFromParams({
      page_source: pageSource,
      ...(tag && { tag }),
      ...(replyId && { reply_id: replyId }),
      ...(showComments && { show_comments: 1 }),
    });
    NativeNavigator.openURL(`${webSiteBase}/community/video/topic/${topicId}?${query}`);
  } else {
    // Only the topic id is passed on here; the other arguments are not used.
    NativeNavigator.safePresentURL(pageUrl`/community/topic/${topicId}`);
  }
}
