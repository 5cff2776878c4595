/*
 * Runs the sign-up page in a simulated phone with a fake backend and checks what a user sees
 * together with what leaves the page: logged events, requests, opened URLs, published messages and
 * navigation. Most tests open the page, act on it and then compare these records in full, so an
 * extra or missing entry fails them. Faults set on the backend show how the page copes when a
 * request fails. The last test drives the footer's hook alone, with fake timers.
 */
import { act, fireEvent, renderHook, waitFor } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import {
  bodiesTo,
  eventsMatching,
  openPage,
  type Phone,
  recordNavigation,
  requestsTo,
  startPhone,
} from '../../../../host/testing.tsx';

const PAGE = '/baby-registry/sign-up?page_source=home';
const CLICK_LOG = 'POST /babyreg/log_sign_up_registry_click';
const LIKE = 'POST /forum/topic/:topic_id/like';

/**
 * Reduces each impression to its store and how the tab came up: "default" for the tab the page
 * opens on, "active" for one selected later.
 */
const impressions = (phone: Phone) =>
  phone
    .eventsNamed('page_impression_baby_registry_promo_popup')
    .map(({ target_type, action }) => `${target_type} ${action}`);

// The last two rows cover the fallback: a number that fits no store and a value that is not a
// number both open Target.
test.each([
  ['3', 'Walmart'],
  ['9', 'Amazon'],
  ['0', 'Target'],
  ['none', 'Target'],
])('channel_type %s opens on %s', async (channelType, store) => {
  const phone = await openPage(`${PAGE}&channel_type=${channelType}`);
  await phone.top().findByText(`Why parents choose ${store}`);
  await expect.poll(() => impressions(phone)).toEqual([`${store} default`]);
  // Exactly one match shows that the other stores are not mounted before a visit.
  expect(phone.top().getAllByText(/Why parents choose/)).toHaveLength(1);
});

// "VIEW MORE" is pressed on Target first, so the one button found later belongs to Walmart. That
// Target's button is still gone shows that its page kept its state. Two headings but one video
// mean that both pages are mounted while one has the player.
test('a visited tab stays mounted, and only the current one holds a player', async () => {
  const phone = await openPage(PAGE);
  await expect.poll(() => impressions(phone)).toHaveLength(1);
  await phone.press('VIEW MORE');
  fireEvent.click(phone.top().getByRole('tab', { name: 'Walmart' }));
  expect(phone.top().getAllByText(/Why parents choose/)).toHaveLength(2);
  expect(phone.top().getAllByText('VIEW MORE')).toHaveLength(1);
  expect(phone.screen.container.querySelectorAll('video')).toHaveLength(1);
  expect(phone.top().queryByText(/^Get the \w+ welcome box/)).toBeNull();
  fireEvent.click(phone.top().getByRole('tab', { name: 'Target' }));
  expect(impressions(phone)).toEqual(['Target default', 'Walmart active', 'Target active']);
});

// The three presses cover the welcome box, a step and the floating footer, each with its own event
// name. The fault is set before them, so the URLs must open although each click log fails.
// Amazon's URL carries an extra `tag` after the shared parameters.
test('each sign-up button opens its store with our parameters, even if the click log fails', async () => {
  const phone = await openPage(PAGE);
  phone.backend.fault(CLICK_LOG, 'offline');
  for (const text of [/^Get my/, 'Start at Target', 'Amazon']) await phone.press(text);
  const ours = 'code_name=osma&platform=ios&page_source=baby-registries-rn';
  const target = `https://www.target.example/baby-registry?brand=target&${ours}`;
  expect(phone.host.opened).toEqual([
    target,
    target,
    `https://www.amazon.example/baby-registry?brand=amazon&${ours}&tag=nivoapps-20`,
  ]);
  expect(eventsMatching(phone, /^button_click/)).toEqual([
    ['button_click_baby_registry_get_free_welcome_bag', { page_source: 'home', target_type: 'Target' }],
    ['button_click_baby_registry_step_one_create', { page_source: 'home', target_type: 'Target' }],
    ['button_click_floating_signup_baby_registry', { page_source: 'home', target_type: 'Amazon' }],
  ]);
  expect(bodiesTo(phone, CLICK_LOG)[0]).toMatchObject({ channel_type: 2 });
  expect(phone.host.published.at(-1)).toEqual({ name: 'baby_registry_to_create', data: { channelType: 1 } });
});

// The like must be published with the raised count before any answer arrives. The test then waits
// until the request is recorded as unanswered; only after that does finding the new count prove
// that it was not rolled back. `getByText` throws when nothing matches, so the last line is a
// check in itself.
test('an upvote of the video shows at once, is published, and stays when its request fails', async () => {
  const phone = await openPage(PAGE);
  const { id, count_likes = 0 } = phone.backend.community.topicNamed('First wave at the camera');
  phone.backend.fault(LIKE, 'offline');
  await phone.press(String(count_likes));
  const update = { liked: true, count_likes: count_likes + 1 };
  expect(phone.host.published.at(-1)?.data).toEqual({ id, update });
  await waitFor(() => expect(requestsTo(phone, LIKE)).toMatchObject([{ status: 'no response' }]));
  phone.top().getByText(String(update.count_likes));
});

// Recording starts once the page is open, so the list holds nothing but the navigation caused by
// the press.
test('a press on the video is logged for its store, and opens its topic', async () => {
  const phone = await openPage(PAGE);
  await phone.top().findByText('Why parents choose Target');
  const calls = recordNavigation(phone.host);
  fireEvent.click(document.querySelector('video') as HTMLElement);
  expect(eventsMatching(phone, /unboxing/)).toEqual([
    ['button_click_baby_registry_view_unboxing_video', { target_type: 'Target', page_source: 'home' }],
  ]);
  const { id } = phone.backend.community.topicNamed('First wave at the camera');
  expect(calls.map(([, url]) => url)).toEqual([expect.stringContaining(`/topic/${id}`)]);
});

// The fault has to be in place before the page opens, so the phone is started separately. Setting
// it to null lifts it, and "Reload" can then succeed.
test.each(['offline', 'empty'] as const)('offers "Reload" and a way out when the metadata is %s', async (fault) => {
  const phone = await startPhone();
  phone.backend.fault('GET /babyreg/metadata', fault);
  await phone.open(PAGE);
  await phone.top().findByText('Network Error');
  phone.top().getByLabelText('Close');
  phone.backend.fault('GET /babyreg/metadata', null);
  await phone.press('Reload');
  await phone.top().findByText('Why parents choose Target');
});

test('the footer hides on the way down and returns after a rest, but not after "VIEW MORE"', async () => {
  await startPhone();
  const { Animated } = await import('react-native');
  const { useFooterShift } = await import('./useFooterShift.ts');
  const spring = vi.spyOn(Animated, 'spring');
  // A spring towards 0 shows the footer and any other target hides it. Before the first spring
  // this also returns true, because undefined is not 0.
  const isHidden = () => spring.mock.lastCall?.[1].toValue !== 0;
  const footer = renderHook(useFooterShift).result.current;
  vi.useFakeTimers();
  // Feeds the offsets in order, lets the given time pass and tells whether the footer is then
  // hidden.
  const after = (ms: number, ...offsets: number[]) => {
    offsets.forEach(footer.updateFooterOnScroll);
    act(() => vi.advanceTimersByTime(ms));
    return isHidden();
  };
  // Offsets 10 and 20 hide the footer for at least 900 ms. The move to 30 restarts the wait, so
  // 900 ms later it is still hidden, and 100 ms more bring it back. Moving down to 40 hides it at
  // once, and moving up to 35 shows it at once.
  expect([after(900, 10, 20), after(900, 30), after(100), after(0, 40), after(0, 35)]).toEqual([
    true,
    true,
    false,
    true,
    false,
  ]);
  // An explicit `hide` starts no timer for the return, so even 5000 ms of rest leave the footer
  // hidden.
  footer.hide();
  expect(after(5000)).toBe(true);
  vi.useRealTimers();
});
