/*
 * Builds the ordered sections of the Groups tab from the viewer's groups and the discover data.
 * Own groups come first, then featured and hot if they have groups, then the interests in the
 * order received.
 */
import type { GroupDiscoverRecord } from '#api/groups.ts';
import type { GroupRecord } from '#api/records.ts';
import { listOf } from '#utils/collections.ts';

export interface GroupSection {
  type: string;
  title: string;
  link?: string;
  linkText?: string;
  groups: GroupRecord[];
}

const KNOWN_SECTIONS = new Map<string, Pick<GroupSection, 'title' | 'link'>>([
  ['subscribed', { title: 'My Groups' }],
  ['featured', { title: 'Featured Groups', link: '/community/featured_groups' }],
  ['popular', { title: 'Popular Groups', link: '/community/popular_groups' }],
  ['hot', { title: 'Popular Groups', link: '/community/hot_groups' }],
]);

/** The sections of the Groups tab. The section of the viewer's own groups is there even when it is empty. */
export function groupSections(subscribed: GroupRecord[], discover: GroupDiscoverRecord): GroupSection[] {
  const featured = listOf(discover.featured);
  const hot = listOf(discover.hot);
  // A known type wins over the arguments: `hot` gets its title and link from the map. Another
  // type, such as `Sleep`, becomes its own title and keeps the link and text passed in.
  const section = (type: string, groups?: GroupRecord[], link?: string, linkText?: string): GroupSection => ({
    type,
    groups: listOf(groups),
    ...(KNOWN_SECTIONS.get(type) ?? { title: type, link, linkText }),
  });
  return [
    section('subscribed', subscribed),
    ...(featured.length ? [section('featured', featured)] : []),
    ...(hot.length ? [section('hot', hot)] : []),
    ...listOf(discover.interestsSections).map(({ title = '', groups, show_all_link, show_all_title }) =>
      section(title, groups, show_all_link, show_all_title),
    ),
  ];
}
