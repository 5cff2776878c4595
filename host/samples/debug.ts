import type { Sample } from './Sample.ts';

export const debugSamples: Sample[] = [
  { name: 'Retailer browser', url: '/debug/product-accessary-browser', shows: 'Add to my' },
  { name: 'Tooltips', url: '/debug/tooltip-demo', shows: 'BBBB' },
  { name: 'Modals', url: '/debug/modal-demo', shows: 'Gift status: Order Placed' },
  { name: 'Root title bar', url: '/debug/top-nav-v2', shows: 'Long topic title' },
  { name: 'Avatars', url: '/debug/profile-image', shows: 'ProfileImage Examples' },
  { name: 'Title bars', url: '/debug/navigation-bar', shows: 'Customization' },
];
