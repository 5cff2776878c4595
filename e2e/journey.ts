import { type Browser, chromium, type Page } from 'playwright-core';
import { afterAll, beforeAll, expect, inject, onTestFinished } from 'vitest';
import { type Choices, defaults, writeChoices } from '../host/browser/choices.ts';
import type { ScreenApi } from '../host/browser/phone.tsx';

/** The machine may be offline, so the browser must not use the network by itself. */
const QUIET = ['--disable-background-networking', '--disable-component-update', '--disable-sync', '--no-first-run'];

let browser: Browser;

beforeAll(async () => {
  const executablePath = inject('chromium');
  if (!executablePath) throw new Error('The journeys need Chromium: install it, or name its program in CHROMIUM.');
  browser = await chromium.launch({ executablePath, args: [...QUIET, '--disable-gpu'] });
});
afterAll(() => browser?.close());

/** The requests of the running phone that no endpoint has served. */
async function unservedRequests(page: Page): Promise<string[]> {
  const requests = await page.evaluate(() => {
    const { standIn } = (window[0] ?? window) as unknown as { standIn?: ScreenApi };
    return standIn?.backend.requests.filter(({ status }) => status === 501) ?? [];
  });
  return requests.map(({ method, path }) => `No such endpoint (501): ${method} ${path}`);
}

/**
 * Opens the page that `npm start` shows: the host's controls around it, and the phone itself. The test fails on an
 * exception, an error in the console, a request to an outside host, and a request that ends in 501.
 */
export async function openStandIn(choices: Partial<Choices>) {
  const address = inject('address');
  const page = await browser.newPage({ viewport: { width: 1280, height: 952 } });
  page.setDefaultTimeout(120_000);
  const errors: string[] = [];
  page.on('pageerror', (error) => errors.push(String(error)));
  page.on('console', (message) => message.type() === 'error' && errors.push(message.text()));
  page.on('request', (request) => {
    const url = request.url();
    if (url.startsWith('http') && !url.startsWith(address)) errors.push(`Request to an outside host: ${url}`);
  });
  onTestFinished(async ({ task }) => {
    if (task.result?.state === 'fail') {
      await page.screenshot({ path: `.cache/journeys/${task.name.replace(/\W+/g, '-')}.png` });
    }
    errors.push(...(await unservedRequests(page)));
    await page.close();
    expect(errors).toEqual([]);
  });
  await page.goto(address + writeChoices({ ...defaults, ...choices }));
  return { page, phone: page.frameLocator('iframe[title="Phone"]') };
}
