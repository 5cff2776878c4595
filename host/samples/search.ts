/*
 * Lists two search pages as samples, each once plain and once with a query: a tab list that begins
 * with products, or a `search_key`.
 */
import type { Sample } from './Sample.ts';

export const searchSamples: Sample[] = [
  { name: 'Global search', url: '/community/global-search', shows: 'sleep regression' },
  {
    name: 'Global search, products first',
    url: '/community/global-search?tabs=products,topics,groups,articles',
    shows: 'stroller for stairs',
  },
  { name: 'Older search', url: '/community/search', shows: 'heartbeat' },
  {
    name: 'Older search, with a keyword',
    url: '/community/search?search_key=sleep',
    shows: 'The hospital bag list that three',
  },
];
