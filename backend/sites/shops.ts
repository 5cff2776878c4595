/*
 * Imitates several web stores, a search engine over their offers, and the redirect that counts as
 * a link tracker. Nearly everything rests on `offers`, which pairs goods with each of their
 * offers, for one store or for all. A store's search, product and registry pages are different
 * selections from that list. `storeRegistryGoods` reads the same registry selection directly from
 * a link, so it yields the goods that the registry page shows. `shops` joins the sites into one
 * app, each under its own host name.
 */
import { Hono } from 'hono';
import { html } from 'hono/html';
import { searchEngineSite } from '#app/settings.ts';
import { GoodsChannelTypes } from '#utils/recordValues.ts';
import { type Goods, LINK_TRACKER, makeAllGoods, makeShopOnlyGoods, STORES } from '../data/goods.ts';
import { hasKeyword } from '../data/tools.ts';
import type { BackendEnv } from '../index.ts';
import { dollars, scriptValue, site, webPage } from './site.ts';

const { TYPE_AMAZON, TYPE_BBBABY, TYPE_TARGET, TYPE_WALMART } = GoodsChannelTypes;

/**
 * A store without a color here still works, as `shop` has a default.
 */
const COLORS: Record<number, string> = {
  [TYPE_AMAZON]: '#231f20',
  [TYPE_WALMART]: '#041f41',
  [TYPE_TARGET]: '#cb0914',
  [TYPE_BBBABY]: '#2f7fbd',
};

/** Each store's path for searching registries, and the path prefix of a registry. */
const REGISTRY_PATHS: Record<number, [search: string, registry: string]> = {
  [TYPE_AMAZON]: ['/baby-reg/mobile-search-results', '/baby-reg/list/'],
  [TYPE_TARGET]: ['/gift-registry/search-results', '/gift-registry/gift/'],
  [TYPE_BBBABY]: ['/store/giftregistry/registry-search-guest', '/store/giftregistry/viewregistryguest/'],
};
const REGISTRY_OWNERS = ['Maya', 'Ines', 'Noor'];

const hostOf = (channel: number) => `www.${STORES[channel]?.[1]}`;

/** The stores' offers. Products that users add to the community don't appear in them. */
const offers = (channel?: number) =>
  [...makeShopOnlyGoods(), ...makeAllGoods()].flatMap((goods) =>
    goods.goods_items
      .filter(({ channel_type }) => channel === undefined || channel_type === channel)
      .map((offer) => ({ goods, offer })),
  );
/**
 * One offer with its goods. Goods with two offers in the selection give two listings, and so two
 * rows on a page.
 */
type Listing = ReturnType<typeof offers>[number];

/** A store's registries all list the same five products. */
const registryListings = (channel: number) => offers(channel).slice(-5);

/**
 * Regular expressions in text form, in the order of `REGISTRY_PATHS`, which `storeRegistryGoods`
 * relies on. Dots in the host are escaped so that they match only dots. The ending asks for at
 * least one word character, so `/baby-reg/list/Maya` matches but `/baby-reg/list/` doesn't. There
 * is no end anchor, so a query may follow.
 */
export const storeRegistryRules = Object.entries(REGISTRY_PATHS).map(
  ([channel, [, path]]) => `^https://${hostOf(Number(channel)).replaceAll('.', '\\.')}${path}\\w+`,
);

/** The products of the store registry at this address, or nothing if there is none. */
export function storeRegistryGoods(link: string): Goods[] | undefined {
  const at = storeRegistryRules.findIndex((rule) => new RegExp(rule).test(link));
  // The rule's position leads back to its channel, because both lists come from the same object.
  // Position 0 is a valid match, which is why only a negative one means none.
  return at < 0 ? undefined : registryListings(Number(Object.keys(REGISTRY_PATHS)[at])).map(({ goods }) => goods);
}

/**
 * A price of 0 counts as sold out, just like a missing one.
 */
const priceText = ({ offer }: Listing) => (offer.price ? dollars(offer.price) : 'Sold out');

const rows = (listings: Listing[]) =>
  listings.map(
    (listing) => html`<div class="row"><img alt="" src="${listing.goods.main_image}"><div>
      <a href="${listing.offer.link}">${listing.goods.title}</a>
      <small>${priceText(listing)} at ${listing.offer.buy_action_styles.channel_title}</small></div></div>`,
  );

/**
 * Without matches, the page offers the first six listings of the same selection, so a store never
 * suggests another store's offers. A missing keyword is searched as empty text.
 */
function results(listings: Listing[], keyword = '') {
  const found = listings.filter(({ goods }) => hasKeyword(goods.title, keyword));
  return found.length ? rows(found) : html`<p>Nothing matches. Others bought these:</p>${rows(listings.slice(0, 6))}`;
}

function productPage(listing: Listing) {
  const { goods, offer } = listing;
  // These facts go into the page as JSON, which the browser doesn't run as a script. The price is
  // the raw value, even where the visible text says “Sold out”.
  const facts = {
    title: goods.title,
    brand: goods.brand,
    description: goods.description,
    main_image: { url: goods.main_image },
    images: goods.images,
    price: offer.price,
    channel_type: offer.channel_type,
    channel_goods_id: offer.goods_item_uuid,
  };
  return html`<script id="product" type="application/json">${scriptValue(facts)}</script>
    <img class="large" alt="" src="${goods.main_image}">
    <p><b>${priceText(listing)}</b> · by ${goods.brand}</p>
    <p><a href="/">More from this store</a> · <a href="shop-app://product">Open in our app</a></p>`;
}

/**
 * Routes are tried in the order in which they are added, so the registry and search pages must
 * come before `*`, which treats the remaining paths as product addresses.
 */
function shop(channel: number): Hono {
  const brand = { name: STORES[channel]?.[0] ?? '', color: COLORS[channel] ?? '#207f5e' };
  const pages = new Hono();
  // A store without registry paths gets two undefined values here, and the block below is skipped.
  const [searchPath, registryPath] = REGISTRY_PATHS[channel] ?? [];
  if (searchPath) {
    const links = REGISTRY_OWNERS.map(
      (name) => html`<div class="row"><a href="${registryPath}${name}">${name}’s baby registry</a></div>`,
    );
    pages.get(searchPath, (context) => context.html(webPage(brand, 'Find a registry', links)));
    // The owner's name only fills the title. Any name works, and the products are the same for
    // each.
    pages.get(`${registryPath}:owner`, (context) =>
      context.html(webPage(brand, `${context.req.param('owner')}’s wishes`, rows(registryListings(channel)))),
    );
  }
  return pages
    .on('GET', ['/', '/s', '/search', '/store/s/:keyword'], (context) => {
      const { k, q, redirectQuery, searchTerm } = context.req.query();
      // Takes the first parameter that is present, then the path: `/store/s/crib` searches for
      // “crib”. A parameter that is present but empty still wins over the later ones, and leads to
      // the general title.
      const keyword = k ?? q ?? redirectQuery ?? searchTerm ?? context.req.param('keyword');
      const title = keyword ? `Results for “${keyword}”` : 'Everything for your baby';
      return context.html(webPage(brand, title, results(offers(channel), keyword)));
    })
    .get('*', (context) => {
      // Only the path of the offer's link is compared, so extra query parameters don't matter. The
      // link must be a full address, or `new URL` throws.
      const listing = offers(channel).find(({ offer }) => new URL(offer.link).pathname === context.req.path);
      return listing
        ? context.html(webPage(brand, listing.goods.title, productPage(listing)))
        : context.html(webPage(brand, 'Page not found', html`<a href="/">To the store</a>`), 404);
    });
}

/**
 * Calls `offers` without a channel, so the results mix all stores, and the same product can appear
 * once for each offer.
 */
const searchEngine = () =>
  new Hono().get('/search', (context) => {
    const keyword = context.req.query('q');
    return context.html(webPage({ name: 'Search', color: '#3c6fd1' }, `${keyword}`, results(offers(), keyword)));
  });

/** Counts a press on an offer and leads to its store. */
const linkTracker = () => new Hono().get('/to', (context) => context.redirect(context.req.query('target') ?? '/'));

/** The stores' web sites, the tracker of the links to them, and a search engine that finds their products. */
export function shops(): Hono<BackendEnv> {
  const app = site([new URL(searchEngineSite).hostname], searchEngine());
  app.route('/', site([LINK_TRACKER], linkTracker()));
  // Object keys are text, while `offers` compares channels strictly with `channel_type`. Without
  // `Number`, the stores would find no offers.
  for (const channel of Object.keys(STORES).map(Number)) app.route('/', site([hostOf(channel)], shop(channel)));
  return app;
}
