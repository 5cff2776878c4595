/*
 * Opens a page that consists of the bar on a simulated phone, presses its buttons by their
 * accessibility labels and checks the navigation calls and logged events that follow. Each test
 * goes through `openBar`, which starts the phone, registers the page and opens it, in that order.
 * The last test compares the bar's colours, picture and settings button across apps and dark mode.
 */
import { act, fireEvent } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { recordNavigation, startPhone } from '../../host/testing.tsx';
import type { RootPageNavigationBar } from './RootPageNavigationBar.tsx';

type Settings = Parameters<typeof startPhone>[0];

/** A page that shows nothing but the bar. */
async function openBar(props: Parameters<typeof RootPageNavigationBar>[0] = {}, settings?: Settings) {
  const phone = await startPhone(settings);
  // The routes and the bar are imported once the phone has started. The import at the top is
  // type-only and erased, so it does not load the bar early.
  const { registerRouters } = await import('#app/routes.ts');
  const { RootPageNavigationBar: Bar } = await import('./RootPageNavigationBar.tsx');
  registerRouters([{ path: '/a-page', pageName: 'a-page', render: () => <Bar {...props} /> }]);
  await phone.open('/a-page');
  // Reads the labels afresh at each call, in document order, so a test can check both which
  // buttons exist and how they are arranged.
  const buttons = () =>
    phone
      .top()
      .getAllByRole('button')
      .map((button) => button.getAttribute('aria-label'));
  const press = (name: string) => act(async () => fireEvent.click(phone.top().getByRole('button', { name })));
  return { ...phone, buttons, press, calls: recordNavigation(phone.host) };
}

test('menu and avatar open the sidebar, and are logged even on a host without one', async () => {
  const { host, buttons, press, eventsNamed } = await openBar();
  expect(buttons()).toEqual(['Menu', 'Profile']);
  const showSidebar = vi.fn();
  host.modules.AppInfo.showSidebar = showSidebar;
  await press('Menu');
  expect(showSidebar).toHaveBeenCalledExactlyOnceWith('a-page__top-nav-bar');
  // With the function gone from the host, the press must still be logged: the second event
  // expected below comes from it.
  host.modules.AppInfo.showSidebar = undefined;
  await press('Profile');
  expect(eventsNamed('button_click_sidebar_menu')).toMatchObject([
    { page_source: 'a-page__top-nav-bar', button_text: 'menu-btn', page_type: 'a-page' },
    { page_source: 'a-page__top-nav-bar', button_text: 'profile-img', page_type: 'a-page' },
  ]);
});

test('every other button opens its page', async () => {
  const all = { hasCloseBtn: true, hasCommunityFilterBtn: true, hasNtfSettingsBtn: true, title: 'Inbox' };
  const { buttons, press, calls, eventsNamed } = await openBar(all);
  const names = ['Close', 'Debug', 'Community settings', 'Notification settings'];
  // Close takes the place of Menu. Profile is listed but not pressed below, since it opens the
  // sidebar and not a page.
  expect(buttons()).toEqual(['Close', 'Profile', ...names.slice(1)]);
  for (const name of names) await press(name);
  expect(calls.map(([operation, url]) => [operation, url])).toEqual([
    ['popOrDismiss', undefined],
    ['showURL', '/community/debug'],
    ['showURL', '/community/settings'],
    ['presentURL', '/notification/setting'],
  ]);
  // The notification settings get the bare page name, without the `__top-nav-bar` suffix that the
  // sidebar gets.
  expect(calls.at(-1)?.[2]).toEqual({ pageSource: 'a-page' });
  expect(eventsNamed('button_click_forum_top_settings')).toHaveLength(1);
});

test('the search box shows the suggestions and opens the search with its tabs', async () => {
  const { top, press, calls, backend, eventsNamed } = await openBar({
    hasSearchInput: true,
    searchPageTabs: ['products', 'topics'],
  });
  await top().findByText('birth plan');
  expect(top().queryByText('Search for products to add')).toBeNull();
  // One mount makes one request for suggestions, however often the bar renders.
  expect(backend.requests.filter(({ path }) => path.includes('suggestions'))).toHaveLength(1);
  await press('Search');
  const page_source = 'a-page__top-nav';
  // The page source travels twice, in the URL and in the props, while the tabs go in the props
  // alone.
  const [operation, url, props] = calls[0] ?? [];
  expect([operation, url]).toEqual(['presentURL', `/community/global-search?page_source=${page_source}`]);
  expect(props).toEqual({ pageSource: page_source, tabs: ['products', 'topics'] });
  expect(eventsNamed('button_click_community_br_search')).toMatchObject([{ page_source, button_text: '' }]);
});

// `settings` is false where the app's theme has no notification settings, although every case asks
// for the button. `picture` marks the one case with a background image; dark mode drops it for the
// same app.
test.each([
  { app: 'osma', darkMode: false, text: 'rgb(255, 255, 255)', bar: 'rgb(90, 98, 210)', settings: true },
  { app: 'pelk', darkMode: false, text: 'rgb(51, 51, 51)', bar: 'rgb(255, 184, 0)', picture: true, settings: true },
  { app: 'pelk', darkMode: true, text: 'rgb(255, 255, 255)', bar: 'rgb(0, 0, 0)', settings: true },
  { app: 'brinet', darkMode: false, text: 'rgb(255, 255, 255)', bar: 'rgb(71, 196, 38)', settings: false },
] as const)('$app, dark: $darkMode', async ({ app, darkMode, ...look }) => {
  const { top, buttons } = await openBar({ title: 'Inbox', hasNtfSettingsBtn: true, darkMode }, { app });
  const title = top().getByText('Inbox');
  expect(getComputedStyle(title).color).toBe(look.text);
  expect(buttons().includes('Notification settings')).toBe(look.settings);
  const bar = title.closest<HTMLElement>('[style*="background-color"]') as HTMLElement;
  expect(bar.style.backgroundColor).toBe(look.bar);
  // Tests whether the row has the `picture` key at all; rows without it expect no image.
  expect(Boolean(bar.querySelector('[preserveAspectRatio]'))).toBe('picture' in look);
});
