/*
 * Lists what a user meets before having a registry: landing pages, quiz, quick add and sign-up.
 */
import type { Sample } from './Sample.ts';

/**
 * `next_url` is encoded so that its slashes stay inside one parameter: `/baby-registry/quick-add`
 * becomes `%2Fbaby-registry%2Fquick-add`.
 */
export const registryIntroSamples: Sample[] = [
  { name: 'Registry landing', url: '/baby-registry/landing', shows: 'Chance to Win $200' },
  {
    name: 'Wishlist landing, then quick add',
    url: `/baby-registry/landing2?next_url=${encodeURIComponent('/baby-registry/quick-add')}`,
    shows: 'CHANCE TO WIN $200',
    settings: { app: 'tarvo', account: 'other' },
  },
  {
    name: 'Preference quiz',
    url: '/baby-registry/onboarding?show_landing_page=true',
    shows: 'Is this your first child?',
  },
  { name: 'Quick add', url: '/baby-registry/quick-add', shows: 'QUICK START' },
  {
    name: 'Sample registry',
    url: '/baby-registry/sample-registry?sample_type=first_baby_essentials',
    shows: 'First baby essentials',
  },
  { name: 'Partner-store sign-up', url: '/baby-registry/sign-up', shows: 'Rosa, due in April' },
];
