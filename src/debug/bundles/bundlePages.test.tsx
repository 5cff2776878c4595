/*
 * Runs the two bundle pages against a simulated phone, whose host and backend each test can alter.
 * Most tests press a row through `apply`, which also switches to fake timers, and then move the
 * clock with `advance` to reach the polls and the timeout of the download. The outcome is read
 * from the toasts and from what the host recorded in `opened`.
 */
import { act, fireEvent } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { advance, openPage, type Phone, pushPage, typeInto } from '../../../host/testing.tsx';

const BUNDLES = '/debug/beta-bundles';
const LIST = 'GET /rn/get_beta_bundles';

/**
 * The row is awaited on real timers. The fake ones must be in place before the click, so that the
 * download's timers are created on the clock that `advance` moves. The second click checks that a
 * press during a running action has no effect.
 */
async function apply(phone: Phone, id: string) {
  const row = await phone.top().findByText(`ID: ${id}`);
  vi.useFakeTimers();
  fireEvent.click(row);
  fireEvent.click(row);
}

// The columns are the bundle's ID, the toast, what the host recorded and the number of downloads.
// One download for two clicks shows that the second was ignored. The last row expects none,
// because `downloadBundle` turns down an address that is not https before it calls the host.
test.each([
  ['4f1c9a27', 'Operation successful! reopen app to apply it.', ['The next start runs 4f1c9a27be03'], 1],
  ['09ad7c3e', 'Operation failed! Download bundle failed, download failed', [], 1],
  ['e7730b94', 'Operation failed! Download bundle failed, download failed', [], 0],
])('applying %s says "%s"', async (id, toast, applied, downloads) => {
  const phone = await openPage(BUNDLES);
  const download = vi.spyOn(phone.host.modules.AppInfo, 'downloadBundleFromUrl');
  await apply(phone, id);
  // 1600 ms leaves room for three polls, at 500, 1000 and 1500 ms.
  await advance(1600);
  phone.top().getByText(toast);
  expect(phone.host.opened).toEqual(applied);
  expect(download).toHaveBeenCalledTimes(downloads);
});

// The download is replaced by a function that reports nothing, so the early event is the only one.
// If `downloadBundle` did not clear it, the first poll would report success. The clock stops at 59
// s, still waiting, and then at 60.1 s, just past the limit of 60 s.
test('an event from before the download does not count, and the wait ends after a minute', async () => {
  const phone = await openPage(BUNDLES);
  phone.host.modules.AppInfo.downloadBundleFromUrl = () => {};
  phone.host.publish('QXRNNotificationBundleDidUpdate');
  await apply(phone, '4f1c9a27');
  await advance(59_000);
  phone.top().getByText('Progress: 0 %');
  await advance(1100);
  phone.top().getByText('Operation failed! Download bundle failed, download timeout');
});

test('nothing is applied once the page has closed', async () => {
  const phone = await pushPage(BUNDLES);
  await apply(phone, '4f1c9a27');
  // 300 ms is less than one poll interval, so the download is still pending when the page closes.
  await advance(300);
  act(() => phone.host.close());
  await advance(5000);
  expect(phone.host.opened).toEqual([]);
});

test('the server field works on a host that cannot report its value, and saves trimmed text', async () => {
  // The function is removed before the page opens, because the page asks for the value as soon as
  // it mounts.
  const phone = await pushPage('/debug/rn-dev-server', {}, ({ host }) => {
    host.modules.AppInfo.getDevServerHost = undefined;
  });
  const save = vi.spyOn(phone.host.modules.AppInfo, 'setDevServerHost');
  await phone.top().findByText('This beta build not support getDevServerHost, please upgrade your app.');
  typeInto(phone.top().getByPlaceholderText('RN Dev Host'), ' laptop:8081 ');
  await phone.press('Save');
  expect(save.mock.calls).toEqual([['laptop:8081']]);
});

// The fault lasts until it is set to null, so the first load fails and the one after Reload
// succeeds.
test('a failed list of bundles can be reloaded', async () => {
  const phone = await pushPage(BUNDLES, {}, ({ backend }) => backend.fault(LIST, { status: 500 }));
  await phone.top().findByText('Network Error');
  phone.backend.fault(LIST, null);
  await phone.press('Reload');
  await phone.top().findByText('ID: 4f1c9a27');
});

test('a host that cannot switch bundles asks for an upgrade', async () => {
  const phone = await openPage(BUNDLES);
  // Opening the page does not need this function, only a press does, so it can be removed
  // afterwards.
  phone.host.modules.AppInfo.getAvailableBundles = undefined;
  await apply(phone, '4f1c9a27');
  await advance(100);
  phone.top().getByText('This beta build not support manual apply beta bundle, please upgrade your app.');
  expect(phone.top().queryByText(/^Progress/)).toBeNull();
});

test('bundles are listed under their tags, in the order of first mention and newest first', async () => {
  const phone = await openPage(BUNDLES);
  // One pattern matches both headers and rows, so the joined text checks the order of the sections
  // and of the bundles within them.
  const lines = await phone.top().findAllByText(/^(ID: .*|registry|community)$/);
  expect(lines.map((line) => line.textContent).join(', ')).toBe(
    'registry, ID: 09ad7c3e, ID: 4f1c9a27, community, ID: b82e55d0, ID: e7730b94',
  );
});
