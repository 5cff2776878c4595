/*
 * Drives the controls around the phone together with the phone's own pages, in one browser page
 * per test. The steps wait on visible results rather than on time, since a change of sample or app
 * can load the phone's frame anew.
 */
import { expect, test } from 'vitest';
import { openStandIn } from './journey.ts';

test('on a laptop a sample opens with its props by one click, is dragged by the mouse, and survives a reload', async () => {
  const { page, phone } = await openStandIn({ url: '/community/topic/5003' });
  await page.setViewportSize({ width: 1280, height: 700 });
  await phone.locator('.container').waitFor();
  const sample = page.getByRole('button', { name: 'Photo viewer', exact: true });
  await sample.click();
  const pager = phone.locator('[class*="r-scrollSnapType"]');
  // The position is read inside the frame, where the screen keeps its width of 414 however far the
  // desk scales the phone down.
  const offset = () => pager.evaluate((element) => element.scrollLeft);
  await expect.poll(offset, { timeout: 20_000 }).toBe(414);

  const { x = 0, y = 0, height = 0 } = (await page.getByTitle('Phone', { exact: true }).boundingBox()) ?? {};
  // A window of 700 leaves 668 for the frame of 920, a scale of about 0.73, so the whole phone
  // must end above the lower edge.
  expect(y + height).toBeLessThan(700);
  await page.mouse.move(x + 200, y + 300);
  await page.mouse.down();
  await page.mouse.move(x + 100, y + 300, { steps: 5 });
  await page.mouse.up();
  // A drag of 100 pixels to the left turns one page: from 414 to 828.
  await expect.poll(offset, { timeout: 20_000 }).toBe(2 * 414);

  await page.reload();
  // The address restores the sample with its props, but not the drag, so the pager is back at 414.
  await expect.poll(offset, { timeout: 20_000 }).toBe(414);
  expect(await sample.getAttribute('aria-current')).toBe('true');
});

test('a fault stays when the app and the sample change, and the desk names the line that warns of it', async () => {
  const { page, phone } = await openStandIn({ url: '/community' });
  await phone.locator('.container').waitFor();
  const endpoint = 'GET /forum/group/:group_id/hot_topics';
  await page.getByLabel('Endpoint', { exact: true }).fill(endpoint);
  await page.getByLabel(endpoint).selectOption('is offline');
  await page.getByLabel('ilo').check();
  await phone.locator('.container').waitFor();
  await page.getByPlaceholder('Find a sample').fill('image joined');
  // Enter opens a sample only when the filter leaves exactly one.
  await page.keyboard.press('Enter');
  // The pattern needs the app to stand before the fault in the address.
  await page.waitForURL(/app=tarvo.*offline/);
  await page.getByText(/^src\/api\/client\.ts:\d+ · FetchError/).waitFor();
});

test('with the keyboard up, a covered field is filled with the mouse and the keys', async () => {
  const { phone } = await openStandIn({ url: '/baby-registry/setup/shipping', keyboard: 'on' });
  const field = phone.getByPlaceholder('Phone Number');
  await field.focus();
  await field.pressSequentially('2025550147');
  expect(await field.inputValue()).toBe('(202) 555-0147');
});

test('the gallery shows the one section that its address names', async () => {
  const { page } = await openStandIn({});
  await page.getByRole('link', { name: 'Gallery of controls' }).click();
  await page.getByLabel('section', { exact: true }).selectOption('Polls');
  await page.waitForURL(/section=Polls/);
  await page.getByRole('heading', { name: 'Polls' }).waitFor();
  expect(await page.locator('.gallery > section').count()).toBe(1);
});
