import type { Community } from './community.ts';
import { goodsDetail, goodsEntities, makeProduct, type Product, productsOf } from './data/registry.ts';
import { registryAnswer, serve } from './endpoints.ts';

function suggestions(title: string, chosen: Product[]) {
  const categories = [...new Set(chosen.map(({ category }) => category))];
  const listOf = (name: string) =>
    chosen
      .filter(({ category }) => category === name)
      .map((product) => ({
        ...goodsDetail(product),
        labels: [],
        review: '',
        reply_id: 0,
        internal_category_id: name.toLowerCase(),
      }));
  return registryAnswer(
    {
      title,
      description: 'Chosen by parents like you',
      br_category_feed_list: categories.map((name) => ({ category_name: name, goods_detail_list: listOf(name) })),
    },
    goodsEntities(chosen),
  );
}

const SPONSORED = ['Featherweight stroller', 'Lagoon bath seat'];

function markSponsored(product: Product): Product {
  if (!SPONSORED.includes(product.goods.title ?? '')) return product;
  return { ...product, goods: { ...product.goods, sponsored: true, showSponsoredTag: true } };
}

/** The products that the registry service finds, suggests and makes. */
export const registryGoods = (community: Community) =>
  serve(community.people, {
    'GET /baby_registry/quick_add': () => suggestions('Quick start', productsOf(community)),
    'GET /baby_registry/sample_registry': () => suggestions('First baby essentials', productsOf(community).slice(0, 8)),
    'POST /baby_registry/goods': ({ goods_origin }) => {
      const product = makeProduct(community.addGoods(goods_origin));
      return registryAnswer(
        { goods: product.goods.uuid, goods_item: product.offers[0]?.uuid },
        goodsEntities([product]),
      );
    },
    'GET /baby_registry/goods/search': ({ keyword = '', size = 20 }) => {
      const found = productsOf(community)
        .filter(({ goods }) => `${goods.title} ${goods.brand}`.toLowerCase().includes(keyword.toLowerCase()))
        .slice(0, Number(size))
        .map(markSponsored);
      return registryAnswer({ matched_goods: found.map(goodsDetail) }, goodsEntities(found));
    },
    'PUT /baby_registry/goods/search_hit': () => registryAnswer(),
  });
