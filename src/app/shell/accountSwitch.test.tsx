import { act, fireEvent, waitFor } from '@testing-library/react';
import { useContext, useEffect } from 'react';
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
  await phone.press('Bookmark');
  expect(phone.top().queryByText('Flag')).toBeNull();
  await waitFor(() => expect(phone.backend.requests.map(({ sent }) => sent)).toContain('{"bookmarked":1}'));
  expect(phone.host.published.filter(({ name }) => /^(push|pop)_page$/.test(name))).toHaveLength(1);
});

test.each<{ accounts: [AccountName, ...AccountName[]]; remounts: boolean }>([
  { accounts: ['member', 'other'], remounts: true },
  { accounts: ['member', 'guest'], remounts: true },
  { accounts: ['member', 'member'], remounts: false },
  { accounts: ['guest', 'member'], remounts: false },
  { accounts: ['guest', 'member', 'other'], remounts: true },
])('$accounts: mounts the page anew without its records: $remounts', async ({ accounts, remounts }) => {
  const [account, ...later] = accounts;
  const phone = await startPhone({ account });
  const { registerRouters } = await import('#app/routes.ts');
  const { pageRoute } = await import('#app/pageRoute.ts');
  const { AfterAccountSwitchContext } = await import('#app/contexts.ts');
  const mounts: object[] = [];
  function Page({ pageId, title, topic }: { pageId?: number; title?: string; topic?: object }) {
    const afterSwitch = useContext(AfterAccountSwitchContext);
    useEffect(() => void mounts.push({ pageId, title, topic, afterSwitch }), [pageId, title, topic, afterSwitch]);
    return null;
  }
  registerRouters([pageRoute({ path: '/sample', page: () => Page, launchOnly: ['topic'] })]);
  await phone.open('/sample', { title: 'A', topic: { id: 1 } });
  for (const next of later) await signIn(phone, next);
  const first = { pageId: 1, title: 'A', topic: { id: 1 }, afterSwitch: false };
  expect(mounts).toEqual(remounts ? [first, { pageId: 1, title: 'A', afterSwitch: true }] : [first]);
});

test('a page that needs its records closes, a covered one when the user is back', async () => {
  const phone = await startPhone();
  const urls = () => phone.host.containers.map(({ url }) => url);
  const plain = '/debug/navigation-bar';
  for (const url of [plain, '/community/photo_viewer', plain]) await phone.open(url, { imgList: ['/a.svg'] });
  await signIn(phone, 'other');
  expect(urls()).toHaveLength(3);
  await act(async () => phone.host.close());
  await waitFor(() => expect(urls()).toEqual([plain]));
});
