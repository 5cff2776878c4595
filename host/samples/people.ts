import type { Sample } from './Sample.ts';

export const peopleSamples: Sample[] = [
  { name: 'Followers', url: '/community/user/102/followers', shows: 'Maya' },
  { name: 'Following', url: '/community/user/101/following', shows: 'Unfollow' },
  { name: 'Groups of a user', url: '/community/user/102/groups', shows: 'After a Loss' },
];
