/*
 * Builds the pages on which guests view a registry, pay for a wish and are thanked. The shared
 * `page` wrapper adds a script that sends a button's message to the surrounding app; in an
 * ordinary browser a press sends nothing. That script comes after the content because it looks up
 * the buttons as soon as it runs. Paying goes from the checkout button to the app, back through
 * `webviewCallback` with a token, and on to the pay address.
 */
import { html } from 'hono/html';
import type { BRItem } from '#baby-registry/data/records.ts';
import type { Goods } from '../data/goods.ts';
import { dollars, scriptValue, webPage } from './site.ts';

/**
 * One registry item together with its goods and the single offer that sets its price and store.
 */
export interface Wish {
  item: BRItem;
  goods: Goods;
  offer: Goods['goods_items'][number];
  isFulfilled: boolean;
}

/** A button with `data-send` posts that message to the app. */
const page = (title: string, content: unknown) =>
  webPage(
    { name: 'Nivo Registry', color: '#5b62d2' },
    title,
    html`${content}<script>
      window.send = function (message) {
        if (window.ReactNativeWebView) window.ReactNativeWebView.postMessage(encodeURIComponent(JSON.stringify(message)));
      };
      document.querySelectorAll('[data-send]').forEach(function (button) {
        button.onclick = function () { send(JSON.parse(button.dataset.send)); };
      });
    </script>`,
  );

/**
 * The `html` template escapes the quotes of the JSON for the attribute. The browser undoes this
 * when the script reads `dataset.send`, so `JSON.parse` gets the original text.
 */
const sendButton = (text: string, message: object) =>
  html`<button data-send="${JSON.stringify(message)}">${text}</button>`;

export const noticePage = (text: string) => page('Sorry', html`<p>${text}</p>`);

export function registryPage(title: string, wishes: Wish[], { pathname, search, searchParams }: URL) {
  // Only the presence of the parameter counts, so even `preview-guest-view=false` turns the
  // preview on.
  const isPreview = searchParams.has('preview-guest-view');
  // Only an open wish outside the preview links to its checkout. The link keeps the current query,
  // which the checkout script later passes on: `/r/7?a=1` with item `u1` gives
  // `/r/7/checkout/u1?a=1`.
  const row = ({ item, goods, offer, isFulfilled }: Wish) => html`
    <div class="row"><img alt="" src="${goods.main_image}"><div>
      ${isPreview || isFulfilled ? goods.title : html`<a href="${pathname}/checkout/${item.uuid}${search}">${goods.title}</a>`}
      <small>${isFulfilled ? 'Purchased' : dollars(offer.price)}</small></div></div>`;
  return page(title, wishes.length ? wishes.map(row) : html`<p>Nothing has been added yet.</p>`);
}

/** Paying requires a token, which only the app can get. */
export function checkoutPage({ goods, offer }: Wish, br_purchase_uuid: string, payPath: string) {
  const storeLink = {
    type: 'open-link',
    payload: `/forum/goods/affiliate_link?goods_item_uuid=${offer.goods_item_uuid}`,
  };
  // The amount is the same `offer.price` that the button shows, so change both together.
  const tokenRequest = {
    type: 'getPurchaseToken',
    callbackName: 'pay',
    payload: { br_purchase_uuid, total_amount: offer.price },
  };
  // The script adds the token and gift message to the current query, replacing values of the same
  // name. An answer without `args` leaves the guest on the page with a notice, and nothing is
  // submitted.
  return page(
    goods.title,
    html`<img class="large" alt="" src="${goods.main_image}">
      <label>Gift message <input id="message"></label>
      ${sendButton(`Pay ${dollars(offer.price)}`, tokenRequest)}
      ${sendButton(`Buy at ${offer.buy_action_styles.channel_title}`, storeLink)}
      <p id="status"></p>
      <script>
        window.webviewCallback = function (answer) {
          if (!answer.args) return (document.getElementById('status').textContent = 'Nothing was paid.');
          var query = new URLSearchParams(location.search);
          query.set('token', answer.args);
          query.set('message', document.getElementById('message').value);
          location.href = ${scriptValue(payPath)} + '?' + query;
        };
      </script>`,
  );
}

export const thanksPage = ({ goods }: Wish) =>
  page('Thank you!', html`<p>${goods.title} is on its way.</p>${sendButton('Done', { type: 'added-gift-message' })}`);
