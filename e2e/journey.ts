import { type Browser, chromium } from 'playwright-core';
import { afterAll, afterEach, beforeAll, expect, inject, onTestFailed } from 'vitest';
import { type Choices, defaults, writeChoices } from '../host/browser/choices.ts';

/** The machine may be offline, so the browser must not use the network by itself. */
const QUIET = ['--disable-background-networking', '--disable-component-update', '--disable-sync', '--no-first-run'];

let browser: Browser;
const errors: string[] = [];

beforeAll(async () => {
  const executablePath = inject('chromium');
  if (!executablePath) throw new Error('The journeys need Chromium: install it, or name its program in CHROMIUM.');
  browser = await chromium.launch({ executablePath, args: QUIET });
});
afterEach(() => {
  expect(errors.splice(0)).toEqual([]);
});
afterAll(() => browser?.close());

/** Opens the page that `npm start` shows: the host's controls around it, and the phone itself. */
export async function openStandIn(choices: Partial<Choices>) {
  const page = await browser.newPage({ viewport: { width: 1280, height: 952 } });
  page.setDefaultTimeout(120_000);
  page.on('pageerror', (error) => errors.push(String(error)));
  await page.route(
    ({ hostname }) => hostname !== new URL(inject('address')).hostname,
    (route) => {
      errors.push(`Request to an outside host: ${route.request().url()}`);
      return route.abort();
    },
  );
  onTestFailed(async ({ task }) => {
    await page.screenshot({ path: `.cache/journeys/${task.name.replace(/\W+/g, '-')}.png` });
  });
  await page.goto(inject('address') + writeChoices({ ...defaults, ...choices }));
  return { page, phone: page.frameLocator('iframe[title="Phone"]') };
}
