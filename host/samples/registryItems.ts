/*
 * Lists the pages for editing registry items and following gifts. Ids and products come from the
 * back end's own data functions, so the URLs name records that it knows.
 */
import { makeAllGoods } from '../../backend/data/goods.ts';
import { giftOf, registryOf } from '../../backend/data/people.ts';
import { productsOf } from '../../backend/data/registry.ts';
import type { Sample } from './Sample.ts';

const REGISTRY = registryOf(101);
/**
 * If the product is not found this is undefined, and the sample below passes undefined props
 * instead of failing at import.
 */
const stroller = productsOf({ goods: makeAllGoods() }).find(({ goods }) => goods.uuid === 'goods-trail-stroller');

/**
 * The first gift of the registry serves twice, as the highlighted one and as the one to give
 * thanks for.
 */
export const registryItemSamples: Sample[] = [
  {
    name: 'Edit an item',
    url: `/baby-registry/edit-registry-item?br_item_uuid=${REGISTRY}-item-1`,
    shows: 'Buy at Target',
  },
  {
    name: 'Add an item',
    url: '/baby-registry/add-registry-item?goods_uuid=goods-trail-stroller',
    props: { goods: stroller?.goods, goodsItems: stroller?.offers, source: 'create' },
    shows: 'Trail stroller',
  },
  { name: 'Edit categories', url: '/baby-registry/edit-categories', shows: 'Travel (2)' },
  {
    name: 'Gifts received',
    url: `/baby-registry/gift-received?highlightPurchaseItemUuid=${giftOf(REGISTRY, 1)}`,
    shows: 'Moonrise night light',
  },
  {
    name: 'Gift orders in every state',
    url: '/baby-registry/gift-received',
    settings: { account: 'other' },
    shows: 'Willow nursing pillow',
  },
  { name: 'Thank-you note', url: `/baby-registry/gift-confirm?purchaseUuid=${giftOf(REGISTRY, 1)}`, shows: 'Tom' },
];
