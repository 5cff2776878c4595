/*
 * Lists the registry's product search, brand, store, category and history pages as samples. The
 * store and category pages get their subject through `props`, taken from the back end's own data,
 * while the empty history differs from the filled one by its account setting.
 */
import { categories, stores } from '../../backend/data/goods.ts';
import type { Sample } from './Sample.ts';

/**
 * Without a store named 'Target', the spread of undefined would raise no error and leave a `store`
 * that holds only `search_logo`.
 */
export const registryShopSamples: Sample[] = [
  { name: 'Product search', url: '/baby-registry/search', shows: 'Lagoon bath seat' },
  { name: 'Product search: results', url: '/baby-registry/search?keyword=stroller', shows: 'Trail stroller' },
  {
    name: 'Product search: nothing found',
    url: '/baby-registry/search?keyword=sledge',
    shows: '"sledge" can not be found',
  },
  { name: 'Popular brands', url: '/baby-registry/brand-popular', shows: 'Linden convertible cot' },
  { name: 'Brand', url: '/baby-registry/brand/tarn', shows: 'Milk storage jars' },
  {
    name: 'Store',
    url: '/baby-registry/store',
    props: { store: { ...stores.find(({ name }) => name === 'Target'), search_logo: '/pictures/logo/Target.svg' } },
    shows: 'Milk storage jars',
  },
  { name: 'Popular categories', url: '/baby-registry/category-popular', shows: '6 Products' },
  { name: 'Category', url: '/baby-registry/category', props: { category: categories[0] }, shows: 'Rank 1' },
  { name: 'Browse history', url: '/baby-registry/browse-history', shows: 'Hooded towel' },
  {
    name: 'Browse history: empty',
    url: '/baby-registry/browse-history',
    settings: { account: 'other' },
    shows: 'No result',
  },
];
