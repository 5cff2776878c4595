/*
 * Checks what happens to open pages when the account changes under them. Each test opens pages on
 * a simulated phone, signs another account in through the host, and looks at what was mounted,
 * loaded, closed or reported. The cases turn on two distinctions: whether a member or a guest has
 * left, and whether the page's route keeps writing, needs certain props or marks them as
 * launch-only.
 */
import { act, fireEvent, waitFor } from '@testing-library/react';
import { useEffect } from 'react';
import { expect, test } from 'vitest';
import type { AccountName } from '../../../host/modules/accounts.ts';
import { openTopic, type Phone, responded, startPhone } from '../../../host/testing.tsx';

async function signIn(phone: Phone, account: AccountName) {
  await act(async () => phone.host.signIn(account));
  await responded(phone);
}

test('the next member sees her own state of an open page, and its modals close', async () => {
  const phone = await openTopic('Day 12 and the test');
  await phone.top().findByText('Bookmarked');
  fireEvent.click(phone.top().getAllByLabelText('More')[0] as HTMLElement);
  await phone.press('Report this post');
  await phone.press('Obscene');
  await phone.top().findByText('Flag');
  await signIn(phone, 'other');
  // The first member saw "Bookmarked". This button is there only if the page now shows the next
  // member's own state.
  await phone.press('Bookmark');
  expect(phone.top().queryByText('Flag')).toBeNull();
  await waitFor(() => expect(phone.backend.requests.map(({ sent }) => sent)).toContain('{"bookmarked":1}'));
  // One event in total: the page was pushed when it opened, and the switch neither popped it nor
  // pushed it again.
  expect(phone.host.published.filter(({ name }) => /^(push|pop)_page$/.test(name))).toHaveLength(1);
});

// "A 1" is a mount with title and topic, "A" one whose launch-only topic was dropped. From guest
// to member, /sample mounts twice and keeps its topic, while /writing stays mounted. With another
// member after that, both mount again without the topic.
test.each<{ accounts: [AccountName, ...AccountName[]]; mounts: string[]; whileWriting: string[] }>([
  { accounts: ['member', 'member'], mounts: ['A 1'], whileWriting: ['A 1'] },
  { accounts: ['member', 'other'], mounts: ['A 1', 'A'], whileWriting: ['A 1', 'A'] },
  { accounts: ['member', 'guest'], mounts: ['A 1', 'A'], whileWriting: ['A 1', 'A'] },
  { accounts: ['guest', 'member'], mounts: ['A 1', 'A 1'], whileWriting: ['A 1'] },
  { accounts: ['guest', 'member', 'other'], mounts: ['A 1', 'A 1', 'A'], whileWriting: ['A 1', 'A'] },
  { accounts: ['member', 'guest', 'member'], mounts: ['A 1', 'A', 'A'], whileWriting: ['A 1', 'A'] },
])(
  '$accounts: a page mounts with $mounts, one that is being written in with $whileWriting',
  async ({ accounts, mounts, whileWriting }) => {
    const [account, ...later] = accounts;
    const phone = await startPhone({ account });
    const { registerRouters } = await import('#app/routes.ts');
    const { pageRoute } = await import('#app/pageRoute.ts');
    const { useLoad } = await import('#utils/hooks/useLoad.ts');
    const seen = { '/sample': [] as string[], '/writing': [] as string[] };
    const loads = { '/sample': 0, '/writing': 0 };
    function Page({ url, title, topic }: { url: keyof typeof seen; title?: string; topic?: { id: number } }) {
      // Runs on each mount, and would also run if a mounted page were given another topic, so both
      // would show up in the list.
      useEffect(() => void seen[url].push([title, topic?.id].filter(Boolean).join(' ')), [url, title, topic]);
      useLoad(async () => {
        loads[url] += 1;
      });
      return null;
    }
    const route = { page: () => Page, launchOnly: ['topic'] } as const;
    registerRouters([
      pageRoute({ ...route, path: '/sample' }),
      pageRoute({ ...route, path: '/writing', keepsWriting: true }),
    ]);
    for (const url of ['/sample', '/writing']) await phone.open(url, { title: 'A', topic: { id: 1 } });
    for (const next of later) await signIn(phone, next);
    expect(seen).toEqual({ '/sample': mounts, '/writing': whileWriting });
    // Both pages load once per switch, even where /writing is not mounted again: from guest to
    // member it mounts once but loads twice.
    expect(loads).toEqual({ '/sample': mounts.length, '/writing': mounts.length });
  },
);

test('a page that needs its records closes, a covered one when the user is back', async () => {
  const phone = await startPhone();
  const urls = () => phone.host.containers.map(({ url }) => url);
  const plain = '/debug/navigation-bar';
  for (const url of [plain, '/community/photo_viewer', plain]) await phone.open(url, { imgList: ['/a.svg'] });
  await signIn(phone, 'other');
  // The photo viewer has lost its images but lies under another page, so it is still there.
  expect(urls()).toHaveLength(3);
  await act(async () => phone.host.close());
  // Closing the top page uncovers the viewer, which then closes itself and leaves the first page.
  await waitFor(() => expect(urls()).toEqual([plain]));
});

test('a guest’s page that needs its records stays open when she signs up', async () => {
  const phone = await startPhone({ account: 'guest' });
  for (const url of ['/debug/navigation-bar', '/community/photo_viewer'])
    await phone.open(url, { imgList: ['/a.svg'] });
  await signIn(phone, 'member');
  // No member has left, so the viewer keeps the images it was opened with.
  expect(phone.host.containers).toHaveLength(2);
  phone.top().getByLabelText('Close');
});

test.each([
  ['/notification', 'GET /forum/user/notifications'],
  ['/offers/my_coupons', 'GET /offers/my_coupons'],
  ['/notification/setting', 'GET /forum/user/notifications/customize'],
])('the next user of %s sees no error of a load that was under way', async (url, endpoint) => {
  const phone = await startPhone();
  const release = phone.backend.hold(endpoint, { once: true });
  await phone.open(url);
  await act(async () => phone.host.signIn('other'));
  // Released after the switch, so the first user's response arrives when the page already belongs
  // to the next one.
  release();
  await responded(phone);
  expect(phone.host.messages).toEqual([]);
  expect(phone.screen.queryByText(/^An error occurred/)).toBeNull();
});
