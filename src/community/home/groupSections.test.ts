/*
 * Checks which sections appear, in what order, and where their titles and links come from.
 */
import { expect, test } from 'vitest';
import { groupSections } from './groupSections.ts';

test('lists the own groups always, other lists only with groups, and interests with their own links', () => {
  const groups = [{ id: 1 }];
  const interestsSections = [
    { title: 'Sleep', groups, show_all_link: '/community/interest/3', show_all_title: 'More' },
    { title: 'featured', groups, show_all_link: '/ignored' },
  ];
  // The empty featured list leaves no section. The interest titled `featured` takes the fixed
  // title and link of that name, so `/ignored` and its title are gone.
  expect(groupSections([], { featured: [], hot: groups, interestsSections })).toEqual([
    { type: 'subscribed', title: 'My Groups', groups: [] },
    { type: 'hot', title: 'Popular Groups', link: '/community/hot_groups', groups },
    { type: 'Sleep', title: 'Sleep', link: '/community/interest/3', linkText: 'More', groups },
    { type: 'featured', title: 'Featured Groups', link: '/community/featured_groups', groups },
  ]);
});
