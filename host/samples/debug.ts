/*
 * Lists the developer pages and demos, with a text by which each is known to have loaded. They
 * need neither launch props nor settings, so a URL and a text are enough.
 */
import type { Sample } from './Sample.ts';

/**
 * Some of the texts include a value, not just a label. The two samples of resets expect `false` at
 * the end, so they match only while those flags are unset; a run that sets one first would not
 * find its text.
 */
export const debugSamples: Sample[] = [
  { name: 'Developer menu', url: '/community/debug', shows: 'stand-in-device' },
  { name: 'Debug methods', url: '/community/__debug__', shows: '-> Dark Mode Demo' },
  { name: 'Share promotion resets', url: '/community/share_br_promo', shows: 'Reset hasSharedBrStory: false' },
  { name: 'Tutorial resets', url: '/debug/br-tutorial', shows: 'Reset tutorial tooltip: share - (false)' },
  { name: 'Beta bundles', url: '/debug/beta-bundles', shows: 'ID: 4f1c9a27' },
  { name: 'Development server', url: '/debug/rn-dev-server', shows: 'Dev Server' },
  { name: 'Swiper demo', url: '/debug/debug-swiperv2', shows: 'Page title for page 0' },
  { name: 'Drag and drop demo', url: '/debug/debug-drag-and-drop', shows: 'Drag me!' },
  { name: 'Dark mode demo', url: '/debug/dark-mode', shows: 'light/#333333' },
  { name: 'Chat demo', url: '/debug/chat-v2', shows: '"sender": "Odile"' },
  { name: 'Radar chart demo', url: '/debug/debug-art', shows: 'Radar chart' },
  { name: 'Tabs demo', url: '/debug/qxtabs', shows: 'Group x' },
  { name: 'Retailer browser', url: '/debug/product-accessary-browser', shows: 'Add to my' },
  { name: 'Tooltips', url: '/debug/tooltip-demo', shows: 'BBBB' },
  { name: 'Modals', url: '/debug/modal-demo', shows: 'Gift status: Order Placed' },
  { name: 'Root title bar', url: '/debug/top-nav-v2', shows: 'Long topic title' },
  { name: 'Avatars', url: '/debug/profile-image', shows: 'ProfileImage Examples' },
  { name: 'Title bars', url: '/debug/navigation-bar', shows: 'Customization' },
];
