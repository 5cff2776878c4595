import type { Sample } from './Sample.ts';

export const debugSamples: Sample[] = [
  { name: 'Tooltips', url: '/debug/tooltip-demo', shows: 'ooltip' },
  { name: 'Modals', url: '/debug/modal-demo', shows: 'test-modal' },
  { name: 'Root title bar', url: '/debug/top-nav-v2', shows: 'Search' },
  { name: 'Avatars', url: '/debug/profile-image', shows: 'Back' },
  { name: 'Title bars', url: '/debug/navigation-bar', shows: 'Back' },
];
