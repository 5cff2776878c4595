/*
 * Renders `J6RichView` with small pieces of markup and checks what the user sees and what reaches
 * the phone. A simulated host records navigation and log events, and a mock takes the place of
 * `fetch`. Both are renewed before each test, so tests can count events and requests from zero.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { Provider } from 'react-redux';
import { beforeEach, expect, test, vi } from 'vitest';
import type { GoodsRecord } from '#api/records.ts';
import { inAppLinkTarget, trackingPixelHost } from '#app/settings.ts';
import { buildStore } from '#app/shell/ConfigureStore.ts';
import { reduxStore } from '#app/store.ts';
import { recordNavigation, runOnPhone } from '../../../host/testing.tsx';
import { J6RichView, type J6RichViewProps } from './J6RichView.tsx';

const network = vi.fn<(url: string) => Promise<Response>>();
let host = runOnPhone();

// Requests fail as if offline unless a test gives its own answer. The mock is shared by all tests,
// so it must be reset, or the answers and calls of one test would reach the next.
beforeEach(() => {
  vi.stubGlobal('fetch', network);
  network.mockReset().mockRejectedValue(new TypeError('offline'));
  host = runOnPhone();
  buildStore();
});

/**
 * A function rather than a constant, so that `reduxStore` is read only after `buildStore` has run.
 */
const view = (props: J6RichViewProps) => (
  <Provider store={reduxStore}>
    <J6RichView {...props} />
  </Provider>
);
/**
 * Clicks the innermost element with exactly this text; the event bubbles up to the link or button
 * around it. It throws if no element matches, or more than one.
 */
const press = (text: string) => fireEvent.click(screen.getByText(text));

test('links are logged, opened and reported to the owner; unsafe links do nothing', () => {
  const calls = recordNavigation(host);
  const onClickLink = vi.fn();
  const text = `<p><a href="https://a.example/">Read <b>all</b></a> <a target="${inAppLinkTarget}" href="/community/user/2">Ann</a>
    <a href="javascript:alert(1)">Bad</a> <a>None</a></p><a data-style="pill-button" href="https://b.example/">Go</a>`;
  render(view({ text, topicId: 7, onClickLink }));
  // "all" lies in bold text within its link. Five presses lead to three opened links: "Bad" has a
  // script as its address and "None" has no address.
  for (const link of ['all', 'Ann', 'Bad', 'None', 'Go']) press(link);
  const opened = ['https://a.example/', '/community/user/2', 'https://b.example/'];
  // The `target` decides the route: the in-app link goes through `showURL`, the others through
  // `openURL`.
  expect(calls.map(([how, url]) => [how, url])).toEqual([
    ['openURL', opened[0]],
    ['showURL', opened[1]],
    ['openURL', opened[2]],
  ]);
  // The owner and the log get the same three addresses in the same order, so a dead link must not
  // reach either of them.
  expect(onClickLink.mock.calls).toEqual(opened.map((href) => [href]));
  expect(host.events.map(({ name, params }) => [name, params.topic_id, params.link])).toEqual(
    opened.map((href) => ['button_click_fourm_topic_click_link', 7, href]),
  );
});

// The linked image still counts in the viewer's list, so the third one opens at index 2, not 1.
test('an image opens among all the others, one in a link follows it', () => {
  const calls = recordNavigation(host);
  const text =
    '<img src="https://p.example/1"><a href="https://a.example/"><img src="https://p.example/2"></a><img src="https://p.example/3">';
  render(view({ text }));
  for (const picture of screen.getAllByLabelText('Picture')) fireEvent.click(picture);
  const imgList = [1, 2, 3].map((id) => `https://p.example/${id}`);
  expect(calls.map(([, url, props]) => [url, props])).toEqual([
    ['/community/photo_viewer', { imgList, index: 0, pageSource: '' }],
    ['https://a.example/', {}],
    ['/community/photo_viewer', { imgList, index: 2, pageSource: '' }],
  ]);
});

test('a tracking pixel is fetched again at every render', () => {
  const text = `<img src="https://${trackingPixelHost}/seen?post=1">`;
  const { container, rerender } = render(view({ text }));
  const address = () => container.querySelector('img')?.src;
  const first = address();
  // The random part is added with `&` because the address already has a query, which must stay
  // intact.
  expect(first).toMatch(/\/seen\?post=1&r=0\.\d+$/);
  // Another prop changes while the text stays the same, so the new address comes from rendering
  // again and not from new markup.
  rerender(view({ text, transparent: true }));
  expect(address()).not.toBe(first);
});

// The product comes with the reply. `getByText` throws when the title is missing, so it needs no
// `expect`.
test('a comment about a product shows it without a request', () => {
  const goods: GoodsRecord = { goods_uuid: 'cot', title: 'Cot' };
  render(view({ text: '<goods-card></goods-card><p>Good.</p>', reply: { id: 1, goods } }));
  screen.getByText('Cot');
  expect(network).not.toHaveBeenCalled();
});

// Orders and purchases are keyed by the reply's `br_purchase_uuid`, here `p`. An order gives its
// own status; for a purchase, `has_order_no` decides between the two texts. With neither, the
// status stays empty.
test.each([
  [{ orders: { p: { order_status: 7 } }, purchases: {} }, 'Gift status: Gift Forward Pending'],
  [
    { orders: {}, purchases: { p: { confirm_status: 1, has_order_no: true } } },
    'Gift status: Order number added by gifter',
  ],
  [{ orders: {}, purchases: { p: { confirm_status: 1 } } }, 'Gift status: Missing order number'],
  [{ orders: {}, purchases: {} }, 'Gift status: '],
])('a gift shows its order status: %j', async (result, status) => {
  // One mock serves both requests, told apart by their address. The goods list is empty, which
  // leads to "Product not available".
  network.mockImplementation(async (url) =>
    Response.json(url.includes('br_purchase_order_list') ? { rc: 0, result } : { rc: 0, data: { goods_list: [] } }),
  );
  const text = '<div><purchase-card goods-uuid="cot" /></div><div><purchase-card /></div>';
  const { container } = render(view({ text, showGiftStatus: true, reply: { id: 1, br_purchase_uuid: 'p' } }));
  // Checked before any answer has arrived: only the label is there.
  expect(container.textContent).toBe('Gift status: ');
  // The answers arrive later, so the check repeats until it passes. In the last case the product
  // text is the only change to wait for.
  await vi.waitFor(() => expect(container.textContent).toBe(`${status}Product not available`));
});

test('a poll result shows one decimal, and its bars use the exact values', () => {
  // The first item has no title and the second no percent, which counts as 0.
  const text = '<poll-result><poll-item percent="66.666"></poll-item><poll-item title="No"></poll-item></poll-result>';
  const { container } = render(view({ text }));
  expect(container.textContent).toBe('66.7%No0.0%');
  // Finds the bars by their inline width, so any other element with a width in its style would
  // join this list.
  const bars = [...container.querySelectorAll<HTMLElement>('[style*="width"]')].map(({ style }) => style.width);
  expect(bars).toEqual(['66.666%', '0%']);
});

test('each term opens and closes by itself', () => {
  const items = ['one', 'two'].map((term) => `<define-item title="${term}" description="${term}!"></define-item>`);
  const { container } = render(view({ text: `<define-list>${items.join('')}</define-list>` }));
  // The match is exact, so "two" still finds the term alone when "two!" is open below it.
  press('two');
  expect(container.textContent).toBe('onetwotwo!');
  press('one');
  press('two');
  expect(container.textContent).toBe('oneone!two');
});

test('a product of a partner opens before it is logged; a comment about it is quoted with its author', () => {
  // The check runs inside the mock, at the moment of opening, because afterwards the order of
  // opening and logging could no longer be seen.
  const openURL = vi.spyOn(host.modules.NativeNavigator, 'openURL').mockImplementation(() => {
    expect(host.events).toEqual([]);
  });
  const text =
    '<ad-card headline="Pump" target-url="https://a.example/"></ad-card><ad-card headline="No link"></ad-card>' +
    '<ad-card-comment username="Ann" content="So quiet"></ad-card-comment>';
  const { container } = render(view({ text }));
  press('Pump');
  expect(openURL).toHaveBeenCalledOnce();
  // Extra params are allowed, but the array must hold exactly one event.
  expect(host.events).toMatchObject([
    {
      name: 'button_click_offer_of_the_day_third_party_ad_card',
      params: { link: 'https://a.example/', product: 'Pump' },
    },
  ]);
  // "No link" is absent from the text: a card without a target is not drawn.
  expect(container.textContent).toBe('PumpAnnSo quiet');
});
