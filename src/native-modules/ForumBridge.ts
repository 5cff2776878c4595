/*
 * Gives the app one interface to the host's community features across platforms and host versions.
 * Actions that open a screen pass through a guard, which drops the second of two quick taps. Chat
 * also depends on the version the host reports: below the minimum the user sees an upgrade alert,
 * and the unread count is 0 without asking the host. Where a member is missing, reads give an
 * empty or false value and actions do nothing or take another route, such as a web page or the
 * system's share sheet.
 */
import { Alert, Platform, Share } from 'react-native';
import type { Id, UserRecord } from '#api/records.ts';
import { webSiteBase } from '#app/settings.ts';
import { singleClickGuard } from '#utils/SingleClickUtil.ts';
import { AppInfo } from './AppInfo.ts';
import { hostModule } from './host.ts';
import { NativeNavigator } from './NativeNavigator.ts';
import { getVideoVersion, openVideoTopic } from './page-nav/videoTopics.ts';
import { versionNumber } from './versionNumber.ts';

const FIRST_SUPPORTED_CHAT = 2;

const host = () => hostModule('ForumBridge');

/**
 * A guard of its own, separate from the one that buttons share. A button's click comes just before
 * these calls, and in a common guard it would replace the screen remembered here.
 */
const { singleClick } = singleClickGuard();

/** A page still takes presses while the host opens a screen over it, so a double tap would open two. */
const once = (screen: unknown, open: () => void): void => singleClick(screen, open)();

/**
 * Asks the host anew on each use and reads `ForumBridge` only when called, so it can stand above
 * that object.
 */
const chatNeedsUpgrade = () => ForumBridge.getChatVersion() < FIRST_SUPPORTED_CHAT;

function alertChatUpgrade(): void {
  Alert.alert(
    'Chat’s had a makeover!',
    'You’re using an old version of chat that’s incompatible with the new and improved version. Please update to the ' +
      'latest version of our app to access Nivo Chat.',
  );
}

/** The community features that the host implements: chat, sign-up, sharing, video contests. */
export const ForumBridge = {
  createGroup: (): void => once('group', () => host().createGroup()),
  // The version is checked inside the guard, so a double tap on an old host shows one alert and
  // not two.
  openChat: (): void => once('chat', () => (chatNeedsUpgrade() ? alertChatUpgrade() : host().openChat())),
  async chatWithUser(user: UserRecord | null | undefined): Promise<void> {
    // A failed lookup becomes null and ends in the return below, so callers get no rejection.
    const currentUser = await AppInfo.getCurrentUser().catch(() => null);
    // A guest may have no id, so either mark is enough to go on. With neither, nobody is known to
    // be signed in and nothing opens.
    if (!user || !(currentUser?.id || currentUser?.is_guest)) return;
    // Comes before the version check, so guests are asked to sign up and not to upgrade a chat
    // they cannot use yet.
    if (currentUser.is_guest) return ForumBridge.showSignup();
    // The guard is entered only after the wait above. Both taps of a double tap load the user, and
    // the second is dropped here.
    once(user.id, () => {
      if (chatNeedsUpgrade()) alertChatUpgrade();
      else host().chatWithUser(Platform.OS === 'ios' ? user.id : user);
    });
  },
  shareTopic(dialogTitle: string, text: string, message: string): unknown {
    const module = host();
    if (module.share) return module.share(dialogTitle, text, message);
    // The system's sheet gets the message alone; the title and `text` are used only by the host's
    // own sharing. A rejection is ignored, and callers get undefined.
    Share.share({ message }).catch(() => {});
    return undefined;
  },
  getUnreadMessagesCount: async (): Promise<number> => (chatNeedsUpgrade() ? 0 : host().getUnreadMessagesCount()),
  showSignup(): void {
    // Android signs up on the web site, so only the iOS route needs the host's member and the
    // guard.
    if (Platform.OS === 'android') NativeNavigator.openURL(`${webSiteBase}/signup`);
    else once('sign-up', () => host().showSignup?.());
  },

  // The `support` and `can` methods let a page hide a feature, because the matching action would
  // silently do nothing on an older host.
  supportVideoContests: (): boolean => Boolean(host().loadVideoContests),
  loadVideoContests: async (): Promise<unknown[]> => (await host().loadVideoContests?.()) ?? [],
  showContest: (contest: unknown): void => host().showContest?.(contest),
  addContestVideo: (): void => host().addContestVideo?.(),

  getBaseURL: (): string => host().baseURL,
  // A missing or unreadable version counts as 1, so such a host is treated as too old: "2.5 beta"
  // gives 2, and "abc" gives 1.
  getChatVersion: (): number => Math.max(1, versionNumber(host().chatVersion)),
  getVideoVersion: (): number => getVideoVersion(),
  openVideoContest(tag: string, contest: unknown, topicId: Id, pageSource: string): void {
    const module = host();
    // The best route comes first: the host's own screen on iOS, then the tag's web page on Android
    // hosts with a video version above 0. All others get the contest's topic.
    if (Platform.OS === 'ios' && module.openVideoWithTag) {
      module.openVideoWithTag(tag, contest, pageSource);
    } else if (Platform.OS === 'android' && ForumBridge.getVideoVersion() > 0) {
      // The tag is free text and becomes part of a path, so it is encoded: "mom life" turns into
      // "mom%20life".
      NativeNavigator.openURL(`${webSiteBase}/community/video/tag/${encodeURIComponent(tag)}`);
    } else {
      openVideoTopic(topicId, undefined, pageSource);
    }
  },

  supportNativeSharing: (): boolean => Boolean(host().shareTo),
  startShare: (a: unknown, b: unknown, c: unknown): void => host().startShare?.(a, b, c),
  /** Channels are "more", the host's own share sheet, "fbmessenger" and "instagram". */
  shareTo: (channel: string, imageUrl: string, text: string, linkUrl: string): void =>
    host().shareTo?.(channel, imageUrl, text, linkUrl),
  // `Boolean` turns the undefined of a host without the member into false, so a channel is offered
  // only when the host confirms it.
  canShareTo: (channel: string, imageUrl: string, text: string, linkUrl: string): boolean =>
    Boolean(host().canShareTo?.(channel, imageUrl, text, linkUrl)),
  canSaveImage: (): boolean => Boolean(host().saveImage),
  saveImage: (imageUrl: string): void => host().saveImage?.(imageUrl),
  sendMail: (a: unknown, b: unknown): void => host().sendMail?.(a, b),

  // Returns whatever the host gives for the subscription, and undefined on iOS, where this and the
  // two methods below do nothing.
  subscribeChatRelationChangeAndroid: (): unknown =>
    Platform.OS === 'android' ? host().subscribeChatRelationChange?.() : undefined,
  unsubscribeChatRelationChangeAndroid(id: unknown): void {
    if (Platform.OS === 'android') host().unsubscribeChatRelationChange?.(id);
  },
  clearSubscribeChatRelationChangeAndroid(): void {
    if (Platform.OS === 'android') host().clearSubscribeChatRelationChange?.();
  },
  // The three readers give an empty list both when the member is missing and when the host answers
  // null, so callers can always loop over the result.
  getChatV2Relations: async () => (await host().getChatV2Relations?.()) ?? [],
  getChatV2Users: async () => (await host().getChatV2Users?.()) ?? [],
  getChatV2MessagesForRoomId: async (roomId: string): Promise<unknown[]> =>
    (await host().getChatV2MessagesForRoomId?.(roomId)) ?? [],
  chatV2SafeTriggerWatchRoomMessageForRoomId: (roomId: string): void =>
    host().chatV2SafeTriggerWatchRoomMessageForRoomId?.(roomId),
  chatV2StopWatchRoomMessageForRoomId: (roomId: string): void => host().chatV2StopWatchRoomMessageForRoomId?.(roomId),
};
