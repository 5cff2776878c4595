/*
 * Lists guest, transfer, gift and web view pages of the registry as samples, some with their data
 * in the query.
 */
import { registryOf } from '../../backend/data/people.ts';
import type { Sample } from './Sample.ts';

const buyGift = (ownerId: number) => `/baby-registry/buy-gift?br_uuid=${registryOf(ownerId)}`;

/**
 * The web view's target is encoded because it is a URL inside a URL: its `://` becomes
 * `%3A%2F%2F`, and it stays one query value.
 */
export const registryWebSamples: Sample[] = [
  { name: 'Guest view', url: '/baby-registry/guest-view', shows: 'Maya’s wishes' },
  { name: 'Import a registry', url: '/baby-registry/import-registry', shows: 'like to transfer from' },
  {
    name: 'Transfer items',
    url: '/baby-registry/transfer-items?from_on_boarding=true',
    shows: 'like to transfer from',
  },
  { name: 'Buy a gift', url: buyGift(102), shows: 'registry.nivo.example' },
  {
    name: 'Buy a gift: no address',
    url: buyGift(101),
    shows: 'missing shipping information',
    settings: { account: 'other' },
  },
  {
    name: 'Store page in the app',
    url: `/baby-registry/web-view?target_url=${encodeURIComponent('https://www.target.example/hooded-towel')}`,
    shows: 'target.example',
  },
];
