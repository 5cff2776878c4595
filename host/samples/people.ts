import type { Sample } from './Sample.ts';

export const peopleSamples: Sample[] = [
  { name: 'Own profile', url: '/community/user/101', shows: 'EDIT PROFILE' },
  { name: 'Profile of another user', url: '/community/user/117', shows: 'http://www.elin-bakes.example' },
  { name: 'Profile of an ambassador', url: '/community/user/107', shows: 'Runs on toast' },
  { name: 'Private profile', url: '/community/user/127', shows: 'This account is private.' },
  { name: 'Edit profile', url: '/community/edit_profile', shows: 'Hide posts in profile?' },
  { name: 'Edit profile, from the host', url: '/profile/edit', shows: 'Hide posts in profile?' },
  { name: 'Followers', url: '/community/user/102/followers', shows: 'Maya' },
  { name: 'Following', url: '/community/user/101/following', shows: 'Unfollow' },
  { name: 'Groups of a user', url: '/community/user/102/groups', shows: 'After a Loss' },
  { name: 'Group', url: '/community/group/17', shows: 'awake at 3 a.m.' },
  { name: 'Joined group without an image', url: '/community/group/14', shows: 'Due between March and May?' },
  { name: 'Invite to a group', url: '/community/group/14/invite', shows: 'Odile' },
  { name: 'Featured groups', url: '/community/featured_groups', shows: 'Featured Groups' },
  { name: 'Popular groups', url: '/community/popular_groups', shows: 'Popular Groups' },
  { name: 'Hot groups', url: '/community/hot_groups', shows: 'Hot Groups' },
  { name: 'Recommended groups', url: '/community/recommend_groups', shows: 'Recommended Groups' },
  { name: 'My groups', url: '/community/my_groups', shows: 'Feeding Friends' },
  { name: 'Filters', url: '/community/settings', shows: '1 User(s)' },
  { name: 'Muted users', url: '/community/blocked_users', shows: 'Birgit' },
  { name: 'Bookmarks', url: '/community/bookmarks', shows: 'Upvote' },
];
