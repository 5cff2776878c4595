/*
 * Lists the steps in which a new user picks interests, groups and people, and the connection to
 * Instagram, which the account shows as open or made.
 */
import type { Sample } from './Sample.ts';

/**
 * The id in `interest` repeats the one in its URL, `/community/interest/2`. The ids in `interests`
 * are strings.
 */
export const onboardingSamples: Sample[] = [
  { name: 'Onboarding', url: '/community/onboarding', shows: 'Life with a baby', settings: { account: 'newcomer' } },
  { name: 'Interests, to browse', url: '/community/interests', shows: 'Mind and mood' },
  {
    name: 'Groups of an interest',
    url: '/community/interest/2',
    shows: 'Bumps of Spring',
    props: { interest: { id: 2, name: 'Pregnancy' } },
  },
  {
    name: 'Groups to choose',
    url: '/community/groups_by_interests',
    shows: 'Life with a baby',
    props: { interests: ['2', '3'] },
  },
  { name: 'People to follow', url: '/community/onboarding_follow', shows: 'Here for the name lists' },
  { name: 'Instagram: connect "maya.makes"', url: '/community/connect_social_media', shows: 'Submit' },
  {
    name: 'Instagram: connected',
    url: '/community/connect_social_media',
    shows: 'ines.and.teo',
    settings: { account: 'other' },
  },
  { name: 'Instagram: groups to import into', url: '/community/batch_import_media', shows: 'Feeding Friends' },
];
