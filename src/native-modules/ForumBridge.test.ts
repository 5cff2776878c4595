import { describe, expect, test, vi } from 'vitest';
import { SingleClickUtil } from '#utils/SingleClickUtil.ts';
import type { HostSettings } from '../../host/modules/StandInHost.ts';
import { recordNavigation, runOnPhone } from '../../host/testing.tsx';
import { ForumBridge } from './ForumBridge.ts';
import type { ForumBridgeModule } from './host.ts';

const user = { id: 5, first_name: 'Ann' };
let now = Date.now();

/**
 * Installs the chat mocks first and `members` over them, so a test can replace any of them. The
 * mocks are returned as well, but a replaced one is then no longer what the host calls.
 */
function hostWith(members: Partial<ForumBridgeModule>, settings?: Partial<HostSettings>) {
  const host = runOnPhone(settings);
  // Otherwise the same step on the next host counts as the second tap of a double tap.
  now += 1000;
  vi.setSystemTime(now);
  const chat = { openChat: vi.fn(), chatWithUser: vi.fn(), getUnreadMessagesCount: vi.fn(async () => 4) };
  Object.assign(host.modules.ForumBridge, chat, members);
  return { host, ...chat };
}

describe('the host’s chat', () => {
  // The leading whole number counts, so " 2.5 beta" is 2. Missing, unreadable and zero versions
  // are raised to 1, which is below the first supported version.
  test.each([
    ['2', 2],
    [' 2.5 beta', 2],
    [3, 3],
    ['1', 1],
    [0, 1],
    [undefined, 1],
    ['abc', 1],
  ])('version %j counts as %i; below 2 the host is not called', async (chatVersion, version) => {
    const { host, openChat, getUnreadMessagesCount } = hostWith({ chatVersion });
    const supported = version >= 2;
    expect(ForumBridge.getChatVersion()).toBe(version);
    ForumBridge.openChat();
    expect(openChat).toHaveBeenCalledTimes(supported ? 1 : 0);
    // An old version brings up the upgrade prompt in place of the chat, while the unread count
    // quietly becomes 0.
    expect(host.prompts.map(({ title }) => title)).toEqual(supported ? [] : ['Chat’s had a makeover!']);
    await expect(ForumBridge.getUnreadMessagesCount()).resolves.toBe(supported ? 4 : 0);
    expect(getUnreadMessagesCount).toHaveBeenCalledTimes(supported ? 1 : 0);
  });

  test('a user is handed over as each phone wants it', async () => {
    const ios = hostWith({}, { phone: 'ios' });
    await ForumBridge.chatWithUser(user);
    // No user means no call, so the list below still holds only the id from the call before. iOS
    // receives the bare id and Android the whole record.
    await ForumBridge.chatWithUser(null);
    expect(ios.chatWithUser.mock.calls).toEqual([[5]]);
    const android = hostWith({}, { phone: 'android' });
    await ForumBridge.chatWithUser(user);
    // The clock has not moved since the previous call, so this one is dropped.
    await ForumBridge.chatWithUser(user);
    expect(android.chatWithUser.mock.calls, 'a double tap').toEqual([[user]]);
  });

  test('guests sign up first, whatever the version', async () => {
    const showSignup = vi.fn();
    // Version 1 would normally bring up the upgrade prompt. A guest never gets that far, since the
    // account is checked before the version.
    const { chatWithUser } = hostWith({ chatVersion: 1, showSignup }, { phone: 'ios', account: 'guest' });
    await ForumBridge.chatWithUser(user);
    expect(showSignup).toHaveBeenCalled();
    const { host } = hostWith({ chatVersion: 1, showSignup }, { phone: 'android', account: 'guest' });
    await ForumBridge.chatWithUser(user);
    expect(host.opened).toEqual(['https://www.nivo.example/signup']);
    // Still the single call from the iOS part: Android opens the sign-up page on the web and
    // leaves the host's own form alone.
    expect(showSignup).toHaveBeenCalledTimes(1);
    expect(chatWithUser).not.toHaveBeenCalled();
  });

  test('nothing happens while the host cannot tell who is signed in', async () => {
    const { host, chatWithUser } = hostWith({});
    // The failed lookup is treated like no user at all, so there is neither a chat nor a sign-up
    // nor a prompt, and the promise does not reject.
    host.modules.AppInfo.getCurrentUser = () => Promise.reject(new Error('offline'));
    await ForumBridge.chatWithUser(user);
    expect([chatWithUser.mock.calls, host.prompts]).toEqual([[], []]);
  });
});

// The account is part of each row because the same press leads a member to the chat and a guest to
// the sign-up.
test.each<[keyof ForumBridgeModule, HostSettings['account'], () => unknown]>([
  ['chatWithUser', 'member', () => ForumBridge.chatWithUser(user)],
  ['showSignup', 'guest', () => ForumBridge.chatWithUser(user)],
  ['openChat', 'member', ForumBridge.openChat],
  ['createGroup', 'member', ForumBridge.createGroup],
])('a double tap on a button calls %s once for a %s', async (member, account, press) => {
  const open = vi.fn();
  hostWith({ [member]: open }, { account });
  for (const _tap of [1, 2]) {
    // The guard that all buttons share remembers only the latest click.
    SingleClickUtil.singleClick('button', () => {})();
    // `chatWithUser` reaches the guard only after the current user has been loaded, so each tap
    // has to finish before the next.
    await press();
  }
  expect(open).toHaveBeenCalledOnce();
});

test('a topic is shared by the host, or by the system with the message alone', () => {
  const share = vi.fn(() => 'shared');
  hostWith({ share });
  expect(ForumBridge.shareTopic('Share', '', 'Read this')).toBe('shared');
  expect(share).toHaveBeenCalledWith('Share', '', 'Read this');
  // Without the host's member the system sheet opens. It gets only the message, so the empty
  // `text` has no place there.
  const { host } = hostWith({ share: undefined });
  ForumBridge.shareTopic('Share', '', 'Read this');
  expect(host.opened).toEqual(['Share: Read this']);
});

describe('video contests', () => {
  const contest = { id: 1 };
  const openVideoWithTag = vi.fn();
  // The last column lists the recorded navigation, and an empty list means that the host's own
  // screen is expected. An older Android host goes to the topic even though it has
  // `openVideoWithTag`, because only iOS uses that member.
  test.each<[string, HostSettings['phone'], Partial<ForumBridgeModule>, unknown[][]]>([
    ['iOS', 'ios', { openVideoWithTag }, []],
    ['an older iOS host', 'ios', {}, [['presentURL', '/community/topic/9', {}, {}]]],
    [
      'Android',
      'android',
      { videoVersion: '1', openVideoWithTag },
      [['openURL', 'https://www.nivo.example/community/video/tag/mom%20life', {}]],
    ],
    ['an older Android host', 'android', { openVideoWithTag }, [['showURL', '/community/topic/9', {}, {}]]],
  ])('%s', (_, phone, members, calls) => {
    // One mock serves every row, so calls from the row before must be cleared.
    openVideoWithTag.mockClear();
    const recorded = recordNavigation(hostWith(members, { phone }).host);
    ForumBridge.openVideoContest('mom life', contest, 9, 'home');
    expect(recorded).toEqual(calls);
    expect(openVideoWithTag.mock.calls).toEqual(calls.length ? [] : [['mom life', contest, 'home']]);
  });
});

test('what an older host lacks is empty', async () => {
  // A missing member must give an empty list or false, so that callers can loop or branch without
  // checking the host's version.
  hostWith({ shareTo: undefined, getChatV2Relations: undefined });
  await expect(ForumBridge.loadVideoContests()).resolves.toEqual([]);
  await expect(ForumBridge.getChatV2Relations()).resolves.toEqual([]);
  expect([ForumBridge.supportNativeSharing(), ForumBridge.canShareTo('more', '', '', '')]).toEqual([false, false]);
});
