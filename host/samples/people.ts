/*
 * Lists profiles, groups and the lists that belong to them. The number in a path picks the user or
 * group, and the expected text comes from that one's data.
 */
import type { Sample } from './Sample.ts';

/**
 * An id and its text belong together: group 17 is known by "awake at 3 a.m.", group 14 by "Due
 * between March and May?". The page for editing a profile stands here under two URLs with the same
 * text, because each route needs a sample of its own.
 */
export const peopleSamples: Sample[] = [
  { name: 'Own profile', url: '/community/user/101', shows: 'Ask the midwife' },
  { name: 'Profile of another user', url: '/community/user/117', shows: 'http://www.elin-bakes.example' },
  { name: 'Profile of an ambassador', url: '/community/user/107', shows: 'Runs on toast' },
  { name: 'Private profile', url: '/community/user/127', shows: 'Mamá de Nico' },
  { name: 'Edit profile', url: '/community/edit_profile', shows: 'Expecting our first in May' },
  { name: 'Edit profile, from the host', url: '/profile/edit', shows: 'Expecting our first in May' },
  { name: 'Followers', url: '/community/user/102/followers', shows: 'Runs on toast' },
  { name: 'Following', url: '/community/user/101/following', shows: 'Mum of Teo' },
  { name: 'Groups of a user', url: '/community/user/102/groups', shows: 'After a Loss' },
  { name: 'Group', url: '/community/group/17', shows: 'awake at 3 a.m.' },
  { name: 'Joined group without an image', url: '/community/group/14', shows: 'Due between March and May?' },
  { name: 'Invite to a group', url: '/community/group/14/invite', shows: 'Odile' },
  { name: 'Featured groups', url: '/community/featured_groups', shows: 'Birth Stories' },
  { name: 'Popular groups', url: '/community/popular_groups', shows: 'First Trimester' },
  { name: 'Hot groups', url: '/community/hot_groups', shows: 'Mental Health Corner' },
  { name: 'Recommended groups', url: '/community/recommend_groups', shows: 'After a Loss' },
  { name: 'My groups', url: '/community/my_groups', shows: 'Feeding Friends' },
  { name: 'Filters', url: '/community/settings', shows: '1 User(s)' },
  { name: 'Muted users', url: '/community/blocked_users', shows: 'Birgit' },
  { name: 'Bookmarks', url: '/community/bookmarks', shows: 'Milk storage jars' },
];
