import type { GroupRecord } from '#api/records.ts';

export interface HomeTab {
  /** The page key; with "-tab" it names the tab in the page's analytics context. */
  key: string;
  title: string;
  /** The tab's name in click events. */
  tabName: string;
  /** The tab's name in the events of the create actions. */
  logTabName: string;
  /** The key of the tab's red dot. */
  markKey: string;
  group?: GroupRecord;
}

const fixedTab = (key: string, title: string, name = key): HomeTab => ({
  key,
  title,
  tabName: name,
  logTabName: name,
  markKey: title.toLowerCase(),
});

function groupTab(group: GroupRecord): HomeTab {
  const { id, name = '' } = group;
  return { key: `group-${id}`, title: name, tabName: name, logTabName: 'group', markKey: String(id), group };
}

export const HOT_INDEX = 1;
export const NEW_INDEX = 2;
export const FOLLOWING_INDEX = 3;

export const homeTabs = (joinedGroups: GroupRecord[]): HomeTab[] => [
  fixedTab('groups', 'Groups'),
  fixedTab('hot', 'Hot'),
  fixedTab('new', 'New'),
  fixedTab('following', 'Following'),
  ...joinedGroups.map(groupTab),
  fixedTab('community-rules', 'Community Rules', 'Community Rules'),
];

/** Groups, Hot and New are always mounted; the others only while they or a neighbour are selected. */
export const isMountedTab = (index: number, selectedIndex: number): boolean =>
  index <= NEW_INDEX || Math.abs(index - selectedIndex) <= 1;
