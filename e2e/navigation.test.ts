/*
 * Checks that the desk can stack pages on the phone, and that the browser's URL holds enough to
 * rebuild the phone after a reload.
 */
import { expect, test } from 'vitest';
import { openStandIn } from './journey.ts';

test('an unknown address shows "Page not found", and "Go Back" closes it', async () => {
  const { page, phone } = await openStandIn({ url: '/community' });
  const containers = phone.locator('.container');
  await containers.waitFor();
  await page.getByLabel('Address').fill('/no/such/page');
  await page.getByRole('button', { name: 'Push' }).click();
  // Containers lie in the order of opening, so index 0 stays the community page and index 1 is the
  // pushed one.
  await containers.nth(1).getByText('Page not found').waitFor();
  await containers.nth(1).getByText('Go Back').click();
  await containers.nth(1).waitFor({ state: 'detached' });
  expect(await containers.count()).toBe(1);
});

test('a reload brings back the phone, the user and the page that were chosen meanwhile', async () => {
  const { page, phone } = await openStandIn({ url: '/community' });
  await phone.locator('.container').waitFor();
  await page.getByLabel('Android').check();
  await phone.locator('.screen.android .container').waitFor();
  await page.getByLabel('Another member').check();
  await page.getByLabel('Address').fill('/debug/modal-demo');
  await page.getByRole('button', { name: 'Push' }).click();
  // The pushed page must show before the reload, because the desk copies the phone's address into
  // the browser's URL only after the phone has changed.
  await phone.getByText('test-modal').waitFor();
  await page.reload();
  await phone.locator('.screen.android').getByText('test-modal').waitFor();
  expect(await page.getByLabel('Another member').isChecked()).toBe(true);
});
