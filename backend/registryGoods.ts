/*
 * Serves product suggestions, product search and the adding of goods for the baby registry. Goods
 * live in the shared community, and the handlers turn them into products at each request. Quick
 * add and the sample registries both go through `suggestions`, which groups the chosen products by
 * category. Quick add, the samples, product search and adding goods answer in two parts: a body
 * that lists or names products, and the matching entities built by `goodsEntities`. Sponsorship is
 * not stored on the goods but added to copies just before a response.
 */
import type { QuickAddInfo } from '#baby-registry/data/records.ts';
import type { Community } from './community.ts';
import { picture } from './data/pictures.ts';
import { goodsDetail, goodsEntities, makeProduct, type Product, productsOf } from './data/registry.ts';
import { hasKeyword, inTurn } from './data/tools.ts';
import { deny, registryResponse, serve } from './endpoints.ts';

/**
 * Products are matched by their exact title, so renaming one of these goods without changing this
 * list drops its sponsored tag.
 */
const SPONSORED = ['Featherweight stroller', 'Lagoon bath seat'];

/**
 * Copies both the product and its `goods` before setting the flags, so the objects that came from
 * the community stay unmarked. A product that is not sponsored is returned as it is, not copied,
 * so callers should not modify the result.
 */
function markSponsored(product: Product): Product {
  if (!SPONSORED.includes(product.goods.title ?? '')) return product;
  return { ...product, goods: { ...product.goods, sponsored: true, showSponsoredTag: true } };
}

/**
 * The order matters, because `suggestions` takes a tail of this list: a product gets both labels,
 * only the second one, or none.
 */
const LABELS = [
  { text: 'Most added', text_color: '#d9480f', bg_color: '#ffe8cc' },
  { text: 'Parents love it', text_color: '#5b62d2', bg_color: '#e7e8fa' },
];
const REVIEWS = ['We used it every single day, and it still looks new. I would buy it again for a second baby.', ''];

/**
 * The sample registries by `sample_type`: a title, a background, and the categories that each takes its products from.
 */
const SAMPLES: Record<string, { title: string; bg_color: string; scene: string; categories: string[] }> = {
  first_baby_essentials: {
    title: 'First baby essentials',
    bg_color: '#fff4e6',
    scene: 'nursery',
    categories: ['Nursery', 'Feeding', 'Bath'],
  },
  on_the_go: { title: 'Always on the go', bg_color: '#e7f5ff', scene: 'park', categories: ['Travel', 'Feeding'] },
  mealtimes: { title: 'Happy mealtimes', bg_color: '#ffeef3', scene: 'kitchen', categories: ['Feeding'] },
  quiet_evenings: { title: 'Quiet evenings', bg_color: '#f0f1f7', scene: 'night', categories: ['Bath', 'Self care'] },
};

/**
 * Derived from `SAMPLES`, so a new sample gets its picture and link here without further changes.
 * The key travels in the link as `sample_type`, which the sample registry endpoint looks up again.
 */
export const registryExamples = {
  description: 'See what other parents chose',
  entries: Object.entries(SAMPLES).map(([type, { scene }]) => ({
    image_v2: picture(scene, type),
    link: `/baby-registry/sample-registry?sample_type=${type}`,
  })),
};

/**
 * Categories appear in the order in which `chosen` first mentions them, and an empty `chosen`
 * gives an empty feed list. Within a category, `at` counts from 0 after the filter, so labels
 * follow a product's place in its own category: places 0, 1 and 2 get two, one and no labels, and
 * place 3 starts over with two.
 */
function suggestions(page: Omit<QuickAddInfo, 'br_category_feed_list'>, chosen: Product[]) {
  const categories = [...new Set(chosen.map(({ category }) => category))];
  const listOf = (name: string) =>
    chosen
      .filter(({ category }) => category === name)
      .map((product, at) => ({
        ...goodsDetail(product),
        labels: LABELS.slice(at % 3),
        review: inTurn(REVIEWS, at + 1),
        reply_id: 0,
        internal_category_id: name.toLowerCase(),
      }));
  // The examples are the same on each page, including the page of a sample that is itself among
  // them.
  const sample_registry = {
    title: 'More examples',
    ...registryExamples,
    action: { link: '/baby-registry/import-registry?page_source=quick_add' },
  };
  // Order matters in this body: `page` comes after the shared texts and the computed feed list
  // comes last, so nothing in `page` can replace the list. Sponsored marks go into the entities
  // only, since the details in the feed are built from the unmarked products.
  return registryResponse(
    {
      description: 'Chosen by parents like you',
      text_color: '#3d3a5c',
      sample_registry,
      ...page,
      br_category_feed_list: categories.map((name) => ({ category_name: name, goods_detail_list: listOf(name) })),
    },
    goodsEntities(chosen.map(markSponsored)),
  );
}

/** The registry service's endpoints that search, suggest and create products. */
export const registryGoods = (community: Community) =>
  serve(community.people, {
    'GET /baby_registry/quick_add': () =>
      suggestions(
        { title: 'Quick start', bg_color: '#f0f1f7', bg_image: picture('bear', 'start') },
        productsOf(community),
      ),
    'GET /baby_registry/sample_registry': ({ sample_type }) => {
      // An unknown `sample_type` has to end at `deny`, because the destructuring needs a sample
      // object to read from.
      const { title, bg_color, scene, categories } = SAMPLES[sample_type] ?? deny('There is no such sample registry.');
      // Filtering keeps the order of the community's products, so the order of `categories` in a
      // sample has no effect on the page.
      const chosen = productsOf(community).filter(({ category }) => categories.includes(category));
      return suggestions({ title, bg_color, bg_image: picture(scene, sample_type) }, chosen);
    },
    'POST /baby_registry/goods': ({ goods_origin }) => {
      // The goods are added to the community first, and the product is then built from what
      // `addGoods` returns.
      const product = makeProduct(community.addGoods(goods_origin));
      // The body holds only the ids, and the product itself travels in the entities. `goods_item`
      // is undefined when the product has no offers.
      return registryResponse(
        { goods: product.goods.uuid, goods_item: product.offers[0]?.uuid },
        goodsEntities([product]),
      );
    },
    'GET /baby_registry/goods/search': ({ keyword = '', size = 20 }) => {
      // Title and brand are joined so that one keyword can match either. `size` can arrive as
      // text, hence `Number`. Marking comes after the slice, so only products that are returned
      // get copied, and here both the details and the entities are built from the marked ones.
      const found = productsOf(community)
        .filter(({ goods }) => hasKeyword(`${goods.title} ${goods.brand}`, keyword))
        .slice(0, Number(size))
        .map(markSponsored);
      return registryResponse({ matched_goods: found.map(goodsDetail) }, goodsEntities(found));
    },
    'GET /baby_registry/goods/autocomplete': ({ keyword = '', size = 20 }) => {
      const names = community.goods.flatMap(({ title, brand }) => [brand ?? '', title ?? '']);
      // Duplicates go before the cut to `size`, so a brand with many products takes one place. Two
      // goods of brand A titled X and Y give A, X, Y.
      const found = [...new Set(names)].filter((name) => hasKeyword(name, keyword));
      return registryResponse(found.slice(0, Number(size)).map((name) => ({ suggestion_display_text: name })));
    },
    'GET /baby_registry/goods/recommend': (_fields, me) =>
      registryResponse({
        goods_list: community.goods.slice(10, 16).map((goods) => community.seeGoods(goods, me)),
        rolling_keywords: ['stroller', 'night light', 'bottle'],
      }),
    'PUT /baby_registry/goods/search_hit': () => registryResponse(),
  });
