/*
 * Runs the web view on each phone against a small shop whose pages come from a replaced `fetch`.
 * `openShop()` renders the view at the first page and returns ways to follow links and wait for
 * titles. The tests then compare what the app's handlers were told: messages with their senders,
 * loads asked about, HTTP errors, progress and history.
 */
import { act, cleanup, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { createRef } from 'react';
import { Text } from 'react-native';
import type { WebViewProps } from 'react-native-webview';
import { expect, test, vi } from 'vitest';
import type { PhoneSystem } from '../../modules/StandInHost.ts';
import { runOnPhone } from '../../testing.tsx';
import type { WebSession } from './WebSession.ts';
import { WebView } from './WebView.tsx';

const SHOP = 'https://shop.example';
/**
 * Each page is a function because the body of a `Response` can be read only once.
 */
const PAGES: Record<string, () => Response> = {
  '/crib?id=1': () =>
    new Response(`<title>Crib</title><script>var price = 120</script>
      <a href="/cart">Cart</a><a href="/old">Old</a><a href="shop://app">App</a>`),
  '/cart': () => new Response('<title>Cart</title>'),
  '/old': () => Response.redirect(`${SHOP}/gone`),
  '/gone': () => new Response('<title>Gone</title>', { status: 404 }),
};

async function openShop(phone: PhoneSystem, props: WebViewProps = {}) {
  cleanup();
  const host = runOnPhone({ phone });
  // Cuts the shop's address off to find the page by its path and query. An unlisted path, such as
  // `/unreachable`, rejects as a network failure would.
  vi.stubGlobal('fetch', async (url: string) => PAGES[url.replace(SHOP, '')]?.() ?? Promise.reject(new TypeError()));
  const ref = createRef<WebSession['commands']>();
  await act(async () => render(<WebView ref={ref} source={{ uri: `${SHOP}/crib?id=1` }} {...props} />));
  // Looks the frame up at each call, so after a load it reads the document that is there now.
  const page = () => screen.getByTitle<HTMLIFrameElement>('Web page').contentDocument as Document;
  const follow = (href: string) =>
    act(async () => fireEvent.click(page().querySelector(`[href="${href}"]`) as Element));
  const shows = (title: string) => waitFor(() => expect(page().title).toBe(title));
  return { host, view: ref.current as WebSession['commands'], follow, shows };
}

test.each([
  ['ios', `${SHOP}/crib?id=1`, 'window'],
  ['android', SHOP, 'document'],
] as const)('on %s scripts run, and messages name their sender as %s', async (phone, sender, target) => {
  const messages: string[][] = [];
  const { view, shows } = await openShop(phone, {
    injectedJavaScriptBeforeContentLoaded: 'window.send = (text) => window.ReactNativeWebView.postMessage(text)',
    injectedJavaScript: `send(price); ${target}.addEventListener('message', (event) => send(event.data))`,
    onMessage: ({ nativeEvent }) => void messages.push([nativeEvent.url, nativeEvent.data]),
  });
  await shows('Crib');
  view.injectJavaScript('send(window.location.href)');
  view.postMessage('echo');
  // In order: the price that `injectedJavaScript` sends, the address asked for by
  // `injectJavaScript`, and the posted text, sent back by the page's own listener.
  await waitFor(() => expect(messages).toEqual(['120', `${SHOP}/crib?id=1`, 'echo'].map((data) => [sender, data])));
});

// iOS also asks about the first page, which the app itself opens. `/gone` is asked about on both
// phones, as the target of the redirect from `/old`.
test.each([
  ['ios', ['/crib?id=1', '/cart', '/old', '/gone']],
  ['android', ['/cart', '/old', '/gone']],
] as const)('on %s the app may stop a load, and other schemes open outside', async (phone, expected) => {
  const asked: string[] = [];
  const onHttpError = vi.fn();
  const { host, follow, shows } = await openShop(phone, {
    onHttpError,
    onShouldStartLoadWithRequest: ({ url }) => {
      asked.push(url.replace(SHOP, ''));
      return !url.endsWith('/cart');
    },
  });
  await shows('Crib');
  for (const href of ['/cart', 'shop://app', '/old']) await follow(href);
  await shows('Gone');
  expect(asked).toEqual(expected);
  expect(host.opened).toEqual(['shop://app']);
  expect(onHttpError.mock.calls).toMatchObject([[{ nativeEvent: { statusCode: 404, url: `${SHOP}/gone` } }]]);
});

test('a load reports its progress and the history, and a failed one shows the error view', async () => {
  const log: unknown[] = [];
  const { view, shows } = await openShop('ios', {
    onLoadProgress: ({ nativeEvent }) => void log.push(nativeEvent.progress),
    onNavigationStateChange: ({ loading, title, canGoBack }) => void log.push([loading, title, canGoBack]),
    renderError: () => <Text>No page</Text>,
  });
  await shows('Crib');
  view.injectJavaScript('location.href = "/cart"');
  await shows('Cart');
  // Each load gives four records: the state at its start, 0.1, 1 and the state at its end.
  // `canGoBack` turns true as soon as the second load starts, because the history moves before the
  // events.
  expect(log).toEqual([
    [true, '', false],
    0.1,
    1,
    [false, 'Crib', false],
    [true, '', true],
    0.1,
    1,
    [false, 'Cart', true],
  ]);
  // Comes after the log is compared, since this load would add records to it.
  view.injectJavaScript('window.location = "/unreachable"');
  await screen.findByText('No page');
});
