import type { Sample } from './Sample.ts';

export const recommendationSamples: Sample[] = [
  { name: 'Recommendation home', url: '/offers', shows: 'Picked for today' },
  {
    name: 'Recommendation home, as a guest',
    url: '/offers?is_root=0',
    settings: { account: 'guest' },
    shows: 'Picked for today',
  },
];
