/*
 * Lists the community home, for the default user and for a guest in another app, and the top
 * contributors of a group.
 */
import type { Sample } from './Sample.ts';

const RULES = 'How we are with each other here';

export const homeSamples: Sample[] = [
  { name: 'Community home', url: '/community', shows: RULES },
  { name: 'Community home, as a guest', url: '/community', shows: RULES, settings: { account: 'guest', app: 'pelk' } },
  { name: 'Top contributors', url: '/community/group/14/top_contributors', shows: 'Top contributor of the week' },
];
