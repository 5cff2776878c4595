/*
 * Remembers in AsyncStorage which coach prompts a user has seen, and decides whether one may
 * appear. A lasting mark is kept per user, while a second one, for a prompt now on screen, also
 * depends on the app session. `shouldShow` reads these marks, so a caller has to record a shown
 * prompt with `promptShown`, or it will be offered again. The same per-user keys also hold a
 * counter of forum visits.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { AppInfo } from '#native-modules/AppInfo.ts';

type PromptKey =
  | 'TopicDetailUpvote'
  | 'TopicDetailComment'
  | 'TopicCreation'
  | 'PickYourInterests'
  | 'GroupsTab'
  | 'CommentsListComment'
  | 'CommentsListUpvote'
  | 'EnterForumCount';

const userKey = async (key: PromptKey) => `${key}-${(await AppInfo.getCurrentUser()).id}`;
/**
 * For user 7 in session s, 'GroupsTab' has the user key 'GroupsTab-7' and the session key
 * 'GroupsTab-7-s'. A new session finds no mark under its own key, so a mark left at 'true' does
 * not outlive its session.
 */
const sessionKey = async (key: PromptKey) => `${await userKey(key)}-${await AppInfo.getSessionId()}`;

/**
 * Any stored value counts as shown, whatever its text.
 */
const wasShown = async (key: PromptKey) => (await AsyncStorage.getItem(await userKey(key))) !== null;

/** Coach prompts that each user sees once. */
export const PromptUtil = {
  TopicDetailUpvote: 'TopicDetailUpvote',
  TopicDetailComment: 'TopicDetailComment',
  TopicCreation: 'TopicCreation',
  PickYourInterests: 'PickYourInterests',
  GroupsTab: 'GroupsTab',
  CommentsListComment: 'CommentsListComment',
  CommentsListUpvote: 'CommentsListUpvote',
  EnterForumCount: 'EnterForumCount',

  /** Whether the prompt is on the screen in this session of the app. */
  async isPrompting(key: PromptKey): Promise<boolean> {
    return (await AsyncStorage.getItem(await sessionKey(key))) === 'true';
  },
  async setIsPrompting(key: PromptKey, on: boolean): Promise<void> {
    await AsyncStorage.setItem(await sessionKey(key), on ? 'true' : 'false');
  },

  async shouldShow(key: PromptKey): Promise<boolean> {
    const { id, is_guest } = await AppInfo.getCurrentUser();
    // The user whom the host has yet to report may have seen it.
    if (!id && !is_guest) return false;
    switch (key) {
      case 'TopicDetailUpvote':
      case 'GroupsTab':
        return !(await wasShown(key));
      // This prompt is also held back while it is marked as on screen, before `promptShown` has
      // made that permanent.
      case 'PickYourInterests':
        return !(await PromptUtil.isPrompting(key)) && !(await wasShown(key));
      // The remaining keys are never offered through this method.
      default:
        return false;
    }
  },
  async promptShown(key: PromptKey): Promise<void> {
    await AsyncStorage.setItem(await userKey(key), 'shown');
  },

  async increaseEnterForumCount(): Promise<void> {
    const key = await userKey('EnterForumCount');
    // A missing or unreadable count is taken as 0, so the first visit stores '1'.
    const count = Number.parseInt((await AsyncStorage.getItem(key)) ?? '', 10) || 0;
    await AsyncStorage.setItem(key, String(count + 1));
  },
} as const;
