import { makeAllGoods } from '../../backend/data/goods.ts';
import { giftOf, registryOf } from '../../backend/data/people.ts';
import { productsOf } from '../../backend/data/registry.ts';
import type { Sample } from './Sample.ts';

const REGISTRY = registryOf(101);
const stroller = productsOf({ goods: makeAllGoods() }).find(({ goods }) => goods.uuid === 'goods-trail-stroller');

export const registryItemSamples: Sample[] = [
  {
    name: 'Edit an item',
    url: `/baby-registry/edit-registry-item?br_item_uuid=${REGISTRY}-item-1`,
    shows: 'View product detail',
  },
  {
    name: 'Add an item',
    url: '/baby-registry/add-registry-item?goods_uuid=goods-trail-stroller',
    props: { goods: stroller?.goods, goodsItems: stroller?.offers, source: 'create' },
    shows: 'Notes to friends and families:',
  },
  { name: 'Edit categories', url: '/baby-registry/edit-categories', shows: 'and drop to rearrange' },
  {
    name: 'Gifts received',
    url: `/baby-registry/gift-received?highlightPurchaseItemUuid=${giftOf(REGISTRY, 1)}`,
    shows: 'Gift back!',
  },
  {
    name: 'Gift orders in every state',
    url: '/baby-registry/gift-received',
    settings: { account: 'other' },
    shows: 'Purchase detail:',
  },
  { name: 'Thank-you note', url: `/baby-registry/gift-confirm?purchaseUuid=${giftOf(REGISTRY, 1)}`, shows: 'Tom' },
];
