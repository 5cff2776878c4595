/*
 * Lets a guest buy a gift from a registry's public page and records the result. Opening a checkout
 * creates or reuses an unpaid purchase; the app then asks for a token for that purchase, and the
 * pay page exchanges the token for the buyer. Payment writes a guest and an order, closes the
 * purchase, adds a gift to the community and may leave a comment on a topic. The registry's tables
 * hold the state between these steps, apart from the tokens, which live in a map in memory.
 */
import { Hono } from 'hono';
import type { UserRecord } from '#api/records.ts';
import { registryLinkHost, wishlistLinkHost } from '#app/settings.ts';
import type { BRItem, BRPurchase } from '#baby-registry/data/records.ts';
import { ConfirmStatus, PrefQuestionId } from '#baby-registry/data/registryConstants.ts';
import { escapeHtml } from '#utils/html.ts';
import { OrderStatus } from '#utils/OrderStatusUtil.ts';
import type { Community } from './community.ts';
import { answerTo, changed, isFulfilled, live, type RegistryTables, record, uuidOf } from './data/registry.ts';
import { now } from './data/tools.ts';
import { deny, type Fields, registryResponse, serve } from './endpoints.ts';
import { checkoutPage, noticePage, registryPage, thanksPage, type Wish } from './sites/guestPages.ts';
import { site } from './sites/site.ts';

/** The registries' public web site, and the endpoints through which the app lets a guest buy there. */
export function guestPurchases(community: Community) {
  // A token ties a purchase to the user who asked for it, because the pay page learns the buyer
  // from nowhere else. The map belongs to this call of guestPurchases, so tokens are lost when the
  // backend restarts.
  const tokens = new Map<string, { purchaseUuid: string; buyer: UserRecord }>();
  // The registries are searched on each request, so a new registry or a changed alias counts at
  // once.
  const registryWhere = (fits: (tables: RegistryTables) => unknown) => [...community.registries.values()].find(fits);
  const registryAt = (alias?: string) =>
    registryWhere((tables) => answerTo(tables, PrefQuestionId.ID_BR_ALIAS) === alias);
  // An unknown registry throws here, so callers can rely on having its tables.
  const registryOf = ({ br_uuid }: Fields) =>
    registryWhere((tables) => uuidOf(tables) === br_uuid) ?? deny('This registry is gone.', 404);

  // Joins an item with its product and the product's first offer. The result is undefined if one
  // of the three is missing, and callers use that to drop or refuse the item.
  function wishOf(tables: RegistryTables, item: BRItem | undefined): Wish | undefined {
    const goods = community.goods.find(({ goods_uuid }) => goods_uuid === item?.goods_uuid);
    const offer = goods?.goods_items[0];
    if (!item || !goods || !offer) return undefined;
    return { item, goods, offer, isFulfilled: isFulfilled(tables, item) };
  }

  /** A checkout starts as a purchase without a guest. The next checkout of the same item reuses it. */
  function openPurchase(tables: RegistryTables, br_item_uuid: string): BRPurchase {
    // An empty br_guest_uuid is what marks a purchase as open. Two visits to the same checkout get
    // one uuid; after payment the field is filled, and the next visit starts a new purchase.
    const purchase =
      live(tables.br_purchases).find((open) => open.br_item_uuid === br_item_uuid && !open.br_guest_uuid) ??
      record('purchase', {
        br_uuid: uuidOf(tables),
        br_item_uuid,
        br_guest_uuid: '',
        confirm_status: ConfirmStatus.STATE_TO_CONFIRM,
        quantity: 1,
      });
    tables.br_purchases[purchase.uuid] = purchase;
    return purchase;
  }

  // Turns an open purchase into a paid one. The guest is made first because the order and the
  // purchase both refer to its uuid.
  function pay(tables: RegistryTables, open: BRPurchase, { offer }: Wish, buyer: UserRecord, gift_msg = '') {
    const guest = record('guest', { name: buyer.first_name, display_name: buyer.first_name, gift_msg });
    // The mark connects the buyer's account with the guest record, which itself holds just a name
    // and a message.
    community.marks.set(buyer.id, 'give as guest', guest.uuid);
    const store = offer.buy_action_styles.channel_title;
    const order = record('order', {
      br_uuid: open.br_uuid,
      br_guest_uuid: guest.uuid,
      br_purchase_uuid: open.uuid,
      goods_item_uuid: offer.goods_item_uuid,
      actual_store: store,
      order_no: `N-${community.newId()}`,
      quantity: 1,
      item_price: offer.price,
      total_amount: offer.price,
      order_status: OrderStatus.STATUS_ADMIN_PLACED,
      giver_payment_time: now(),
      admin_place_time: now(),
    });
    tables.br_guests[guest.uuid] = guest;
    tables.br_purchase_orders[order.uuid] = order;
    // Setting the guest closes the purchase: a reload of the pay page no longer pays, and
    // generate_purchase_token denies a further token for it.
    tables.br_purchases[open.uuid] = changed(open, {
      br_guest_uuid: guest.uuid,
      confirm_status: ConfirmStatus.STATE_CONFIRM_YES,
      store,
      purchase_time: now(),
      confirm_time: now(),
    });
  }

  /** The gift's message becomes a comment where the purchase started. */
  function comment({ topic_id, reply_id, message }: Fields, buyer: UserRecord, br_purchase_uuid: string) {
    const parent = community.replies.get(reply_id);
    // When the purchase started from a reply, that reply's topic takes precedence over the
    // topic_id sent along. Without a topic there is no comment, and the gift is recorded without a
    // reply id.
    const topic = community.topics.get(String(parent?.topic_id ?? topic_id));
    if (!topic) return undefined;
    // Threads are one level deep. Answering reply 52, which itself answers 40, gives a reply_to of
    // 40; answering a top-level reply gives its own id, and no parent gives 0. The message is
    // escaped because content is HTML.
    return community.replies.add({
      id: community.newId(),
      topic_id: topic.id,
      reply_to: parent ? parent.reply_to || parent.id : 0,
      user_id: buyer.id,
      content: `<p>${escapeHtml(message || 'A gift is on its way!')}</p>`,
      br_purchase_uuid,
      time_created: now(),
      time_modified: now(),
    });
  }

  // The middleware also runs for the bare alias. It finds the registry before the page handlers do
  // their work, so they can read tables without checking.
  const pages = new Hono<{ Variables: { tables: RegistryTables } }>()
    .use('/:alias/*', async (context, next) => {
      const tables = registryAt(context.req.param('alias'));
      if (!tables) return context.html(noticePage('There is no registry at this address.'), 404);
      context.set('tables', tables);
      return next();
    })
    .get('/:alias', ({ req, html, var: { tables } }) => {
      // The title falls back to the owner's name when the answer is empty as well as when it is
      // missing.
      const owner = answerTo(tables, PrefQuestionId.ID_OWNER_DISPLAY_NAME);
      const title = answerTo(tables, PrefQuestionId.ID_BR_TITLE) || `${owner}’s wishes`;
      // Items without a product or an offer are left off the page.
      const wishes = live(tables.br_items).flatMap((item) => wishOf(tables, item) ?? []);
      return html(registryPage(title, wishes, new URL(req.url)));
    })
    .get('/:alias/checkout/:item', ({ req, html, var: { tables } }) => {
      // The check comes before openPurchase, so a fulfilled item gets the notice and no new
      // purchase is stored for it.
      const wish = wishOf(tables, tables.br_items[req.param('item')]);
      if (!wish || wish.isFulfilled) return html(noticePage('This gift is no longer wanted.'), 404);
      return html(checkoutPage(wish, openPurchase(tables, wish.item.uuid).uuid, `/${req.param('alias')}/pay`));
    })
    .get('/:alias/pay', ({ req, html, var: { tables } }) => {
      const query = req.query();
      // An unknown or missing token leaves buyer undefined, which leads to the refusal below.
      const { purchaseUuid = '', buyer } = tokens.get(query.token ?? '') ?? {};
      // The purchase is looked up in the registry of this address, so a token for a purchase in
      // another registry finds nothing here and is refused.
      const open = tables.br_purchases[purchaseUuid];
      const wish = wishOf(tables, tables.br_items[open?.br_item_uuid ?? '']);
      if (!buyer || !open || !wish) return html(noticePage('The payment was refused.'), 403);
      // Reloading the page does not pay again.
      if (!open.br_guest_uuid) {
        // Payment comes before the gift is recorded. The gift goes to the front of the list, and
        // its receiver is the key under which these same tables are registered.
        pay(tables, open, wish, buyer, query.message);
        community.gifts.unshift({
          id: community.newId(),
          giver: buyer,
          receiverId: [...community.registries].find(([, known]) => known === tables)?.[0] ?? 0,
          purchaseUuid: open.uuid,
          replyId: comment(query, buyer, open.uuid)?.id,
          time_created: now(),
        });
      }
      // A reload with the same token reaches this point too and shows the thanks page again, since
      // the token stays in the map.
      return html(thanksPage(wish));
    });

  return serve(community.people, {
    'GET /baby_registry/nivo-giver/check-br-shipping-info-exists-and-prefer-share': (fields) => {
      const tables = registryOf(fields);
      // Sharing is the default: a missing answer counts as consent, and just 'no' turns it off.
      const isShared = answerTo(tables, PrefQuestionId.ID_SHOW_SHIPPING_INFO) !== 'no';
      return registryResponse(isShared && live(tables.br_shipping_infos).some(({ address_line1 }) => address_line1));
    },
    'POST /baby_registry/gifting/send_reminder_fill_shipping_info_notification': (fields) =>
      registryOf(fields) && registryResponse(),
    'POST /baby_registry/generate_purchase_token': ({ br_purchase_uuid, total_amount }, buyer) => {
      // The request names no registry, so the one that holds this purchase is searched for.
      const tables = registryWhere(({ br_purchases }) => br_purchases[br_purchase_uuid]);
      const open = tables?.br_purchases[br_purchase_uuid];
      if (!tables || !open || open.br_guest_uuid) return deny('This purchase is no longer open.');
      // The comparison is strict, so the amount must equal the offer's current price in type as
      // well as in value. A different amount ends the request before a token is made.
      if (total_amount !== wishOf(tables, tables.br_items[open.br_item_uuid])?.offer.price)
        deny('The price has changed.');
      const token = `purchase-token-${community.newId()}`;
      tokens.set(token, { purchaseUuid: open.uuid, buyer });
      return registryResponse({ token });
    },
    'GET /forum/goods/affiliate_link': ({ goods_item_uuid }) => ({
      nivo_affiliate_link: community.goods
        .flatMap(({ goods_items }) => goods_items)
        .find((offer) => offer.goods_item_uuid === goods_item_uuid)?.link,
    }),
  }).route('/', site([registryLinkHost, wishlistLinkHost], pages));
}
