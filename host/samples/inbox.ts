/*
 * Lists the inbox in two looks and its settings pages.
 */
import type { Sample } from './Sample.ts';

/**
 * The page of switches gets its category as a launch prop. The title of the first subitem is also
 * the text that the sample expects.
 */
const settingItem = {
  title: 'Community',
  subitems: [
    { id: 1, title: 'Comments on your posts', description: 'On your phone and in this inbox', enabled: true },
    { id: 2, title: 'Upvotes', description: 'On your phone and in this inbox', enabled: true },
  ],
};

export const inboxSamples: Sample[] = [
  { name: 'Inbox', url: '/notification', shows: 'New comment' },
  { name: 'Inbox, dark', url: '/notification', shows: 'Farah', settings: { appearance: 'dark', app: 'tarvo' } },
  { name: 'Notification categories', url: '/notification/setting', shows: 'Cycle reminders' },
  {
    name: 'Notification switches',
    url: '/notification/setting/sub',
    shows: 'Comments on your posts',
    props: { settingItem },
  },
];
