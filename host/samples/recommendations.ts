import type { Sample } from './Sample.ts';

export const recommendationSamples: Sample[] = [
  { name: 'Recommendation home', url: '/offers', shows: 'Picked for today' },
  {
    name: 'Recommendation home, as a guest',
    url: '/offers?is_root=0',
    settings: { account: 'guest' },
    shows: 'Picked for today',
  },
  { name: 'Product', url: '/daily_essential/products/goods-harbour-infant-car-seat', shows: 'Best deal' },
  {
    name: 'Product, as a guest, at a review',
    url: '/daily_essential/products/goods-trail-stroller?highlightedReplyId=800060010',
    settings: { account: 'guest' },
    shows: 'GET IT',
  },
];
