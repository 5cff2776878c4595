import { act, fireEvent, waitFor } from '@testing-library/react';
import { createRef } from 'react';
import { expect, test, vi } from 'vitest';
import { advance, openCell } from '../../../../host/testing.tsx';
import type { ProductLinkBrowserHandle } from './ProductLinkBrowser.tsx';
import { isScraperMessage } from './scraperMessages.ts';

const AMAZON = 'https://www.amazon.example';
const STATIC = 'https://static.nivo.example';
const ADD = 'Add to my wishlist';

async function openBrowser(props: object, respond?: (url: string) => Response | Promise<Response> | undefined) {
  const callbacks = { onChoosedProduct: vi.fn(), onPressClose: vi.fn() };
  const ref = createRef<ProductLinkBrowserHandle>();
  const phone = await openCell(async ({ backend }) => {
    const { fetch } = backend;
    backend.fetch = async (input, init) => respond?.(String(input)) ?? fetch(input, init);
    const { ProductLinkBrowser } = await import('./ProductLinkBrowser.tsx');
    return <ProductLinkBrowser ref={ref} initAddress={`${AMAZON}/s?k=hat`} {...callbacks} {...props} />;
  });
  const pageWindow = async () =>
    (await phone.webPage()).defaultView as unknown as {
      scheduleScrapy?: unknown;
      ReactNativeWebView: { postMessage(text: string): void };
    };
  const reported = () =>
    phone.backend.requests.filter(({ path }) => path.endsWith('failed_url')).map(({ sent }) => JSON.parse(sent).url);
  const click = (text: string) => fireEvent.click(phone.top().getByText(text));
  return { ...phone, ...callbacks, ref, pageWindow, reported, click };
}

test('an incomplete product is handed back once for two presses, and reported', async () => {
  const link = `${AMAZON}/limited-moon-mobile`;
  const browser = await openBrowser({ initAddress: link });
  await browser.webPage();
  browser.top().getByText('amazon.example');
  vi.useFakeTimers();
  browser.click(ADD);
  await advance(100);
  browser.click(ADD);
  await advance(12_000);
  expect(browser.onChoosedProduct.mock.calls).toMatchObject([[{ link, price: 0 }]]);
  expect(browser.reported()).toEqual([link]);
  expect(browser.eventsNamed('button_click_product_recom_add_link')[0]).toMatchObject({ type: 'amazon' });
  expect(browser.onPressClose).not.toHaveBeenCalled();
});

test('"Add" gives up after ten seconds, and closing ends its wait', async () => {
  const browser = await openBrowser({});
  const { ReactNativeWebView } = await browser.pageWindow();
  const postProduct = () => ReactNativeWebView.postMessage('{"type":"PRODUCT_INFO","payLoad":{}}');
  vi.useFakeTimers();
  browser.click(ADD);
  await advance(10_100);
  postProduct();
  await advance(1000);
  browser.click(ADD);
  fireEvent.click(browser.top().getByLabelText('Close'));
  postProduct();
  await advance(2000);
  expect(browser.onChoosedProduct).not.toHaveBeenCalled();
});

test('the browser can be closed while the scraper loads, when no page is open yet', async () => {
  const browser = await openBrowser({}, (url) => (url.endsWith('index.json') ? new Promise(() => {}) : undefined));
  expect(browser.top().queryByText(ADD)).toBeNull();
  vi.useFakeTimers();
  fireEvent.click(browser.top().getByLabelText('Close'));
  await advance(1000);
  expect(browser.onPressClose).toHaveBeenCalledOnce();
});

test('failed addresses are debounced, sent after 18 seconds at the latest, and once each', async () => {
  const browser = await openBrowser({});
  const { ReactNativeWebView } = await browser.pageWindow();
  const fail = async (name: string, thenMs: number) => {
    ReactNativeWebView.postMessage(JSON.stringify({ type: 'SCRAPY_FAILED', payLoad: { link: `${AMAZON}/${name}` } }));
    await advance(thenMs);
  };
  vi.useFakeTimers();
  await fail('a', 1000);
  await fail('b', 2200);
  expect(browser.reported()).toEqual([]);
  await advance(200);
  await fail('b', 3000);
  for (let count = 0; count < 9; count++) await fail('c', 2010);
  expect(browser.reported()).toEqual([`${AMAZON}/b`, `${AMAZON}/c`]);
});

test('messages of a page that the browser has left are ignored, and other schemes go nowhere', async () => {
  const browser = await openBrowser({ initAddress: `${AMAZON}/meadow-sun-hat` });
  const openOutside = vi.spyOn(browser.host, 'openOutside');
  await browser.pressOnWebPage('Open in our app');
  expect(openOutside).not.toHaveBeenCalled();
  browser.top().getByText('amazon.example');

  browser.backend.hold('GET /s');
  act(() => browser.ref.current?.onReload('https://www.target.example/s'));
  expect(browser.top().queryByText(/\.example$/)).toBeNull();
  vi.useFakeTimers();
  browser.click(ADD);
  await advance(11_000);
  expect(browser.onChoosedProduct).not.toHaveBeenCalled();
});

const redirected = (url: string) =>
  Object.defineProperty(new Response('window.scheduleScrapy = 1'), 'url', { value: url });
test.each([
  ['another host', 'https://static.nivo.example.evil.example/s.js', undefined],
  ['a user name that looks like the host', 'https://static.nivo.example:443@evil.example/s.js', undefined],
  ['plain http', 'http://static.nivo.example/s.js', undefined],
  ['a redirect to another host', `${STATIC}/s.js`, 'https://evil.example/s.js'],
])('a script from %s is not run, and the browser works without one', async (_case, ScrapyCode, finalUrl) => {
  const browser = await openBrowser({}, (url) => {
    if (url.endsWith('index.json')) return Response.json({ ScrapyCode });
    return url.endsWith('s.js') ? redirected(finalUrl ?? url) : undefined;
  });
  await browser.findOnWebPage('Meadow sun hat');
  expect((await browser.pageWindow()).scheduleScrapy).toBeUndefined();
});

test('"Transfer Items" needs an address that matches a rule, both the shown and the reported one', async () => {
  const browser = await openBrowser({
    type: 'transfer-items',
    initAddress: `${AMAZON}/baby-reg/mobile-search-results`,
    validUrlRules: ['(', 'baby-reg/list/'],
  });
  const isDisabled = () => Boolean(browser.top().getByText('Transfer Items').closest('[aria-disabled="true"]'));
  await browser.webPage();
  expect(isDisabled()).toBe(true);
  await browser.pressOnWebPage('Maya’s baby registry');
  await browser.findOnWebPage('Maya’s wishes');
  await waitFor(() => expect(isDisabled()).toBe(false));
  const arrows = ['Back', 'Forward'].map((label) => browser.top().getByLabelText(label));
  expect(arrows.map((arrow) => arrow.ariaDisabled)).toEqual([null, 'true']);

  const { ReactNativeWebView } = await browser.pageWindow();
  vi.useFakeTimers();
  browser.click('Transfer Items');
  ReactNativeWebView.postMessage(JSON.stringify({ type: 'URL_INFO', payLoad: { url: 'https://evil.example' } }));
  await advance(600);
  browser.click('Transfer Items');
  await advance(600);
  expect(browser.onChoosedProduct.mock.calls).toEqual([[{ link: `${AMAZON}/baby-reg/list/Maya` }]]);
});

test.each([
  [true, 'PRODUCT_INFO', { link: null, images: null, colour: 5 }],
  [true, 'PRODUCT_INFO', { link: AMAZON, channel_type: 2, main_image: {}, price: '9' }],
  [false, 'PRODUCT_INFO', undefined],
  [false, 'PRODUCT_INFO', []],
  [false, 'PRODUCT_INFO', { link: 'javascript:alert(1)' }],
  [false, 'PRODUCT_INFO', { channel_type: '2' }],
  [false, 'PRODUCT_INFO', { images: 'many' }],
  [false, 'PRODUCT_INFO', { main_image: { url: 1 } }],
  [false, 'URL_INFO', { url: 'file:///etc/hosts' }],
  [false, 'SCRAPY_FAILED', { link: '' }],
  [false, 'OTHER', {}],
])('counts is %s for %s with %j', (counts, type, payLoad) => {
  expect(isScraperMessage({ type, payLoad })).toBe(counts);
});
