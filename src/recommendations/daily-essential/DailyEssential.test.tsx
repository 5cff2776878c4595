/*
 * Opens the daily essentials home page on a simulated phone and checks which lists it loads and
 * where it navigates. The tests count requests per list, so they can tell a list that was loaded
 * ahead from one that was reloaded. Failures are set up before the page opens, so they affect its
 * first requests.
 */
import { fireEvent, waitFor } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { type Phone, queriesTo, recordNavigation, startPhone } from '../../../host/testing.tsx';

const TAGS = 'GET /forum/topic/product_question/category_tags_for_home';
/**
 * The counts passed to expectLoads follow this order.
 */
const LISTS = [
  'GET /forum/topic/product_question/tag_hot',
  'GET /forum/topic/product_question/tag_new',
  'GET /forum/goods/tag_hot',
];

/** The lists stay empty, which saves the time to render their rows. */
async function openDaily(url: string, prepare?: (phone: Phone) => unknown) {
  // The lists are emptied and `prepare` has finished before the page opens. Recording also starts
  // before that, so a redirect during loading is caught.
  const phone = await startPhone();
  for (const list of LISTS) phone.backend.fault(list, 'empty');
  await prepare?.(phone);
  const calls = recordNavigation(phone.host);
  await phone.open(url);
  return {
    ...phone,
    // Keeps the second and third arguments of a navigation call, the path and its props.
    opened: () => calls.map((call) => call.slice(1, 3)),
    expectLoads: (counts: number[]) =>
      waitFor(() => expect(LISTS.map((list) => queriesTo(phone, list).length)).toEqual(counts)),
  };
}

test('the lists beside the selected tab load, also when the interest check fails', async () => {
  const phone = await openDaily('/offers/list?is_root=1', ({ backend }) =>
    backend.fault('GET /forum/prod_recomm/user_interest_tags', 'offline'),
  );
  // TOP is selected, so its own list and its neighbour's load, while the third waits until NEW is
  // chosen.
  await phone.expectLoads([1, 1, 0]);
  expect(phone.top().queryByLabelText('Close')).toBeNull();
  fireEvent.click(phone.top().getByRole('tab', { name: 'NEW' }));
  await phone.expectLoads([1, 1, 1]);
  await phone.publish('event_double_tap_recommend_tab');
  // The double tap goes back to TOP and reloads that list alone, so the first count rises from 1
  // to 2.
  await phone.expectLoads([2, 1, 1]);
  expect(phone.top().getByRole('tab', { selected: true }).textContent).toBe('TOP');
  // A failed interest check is not taken for a user without interests, so there is no redirect to
  // the onboarding.
  expect(phone.opened()).toEqual([]);
});

test('failed tags can be loaded again, and the grid opens a tag and all tags', async () => {
  const phone = await openDaily('/daily_essential', ({ backend }) => backend.fault(TAGS, 'offline'));
  await phone.top().findByText('Reload');
  phone.top().getByLabelText('Close');
  phone.backend.fault(TAGS, null);
  for (const text of ['Reload', 'Travel', 'More']) await phone.press(text);
  await phone.expectLoads([1, 1, 0]);
  expect(phone.opened()).toEqual([
    ['/daily_essential/tags/travel', { pageSource: 'offer-home-page' }],
    ['/daily_essential/tags', { pageSource: 'offer-home-page' }],
  ]);
  expect(phone.eventsNamed('button_click_product_recom_home_category')).toMatchObject([{ hash_tag: 'Travel' }]);
  expect(phone.eventsNamed('page_impression_product_recom_top')).toHaveLength(1);
});

test('a user without interests is sent to the onboarding, and a closed banner leaves both headers', async () => {
  // A successful reply with no tags, which is what leads to the onboarding. The spy is in place
  // before the page asks.
  const phone = await openDaily('/daily_essential', async () =>
    vi
      .spyOn(await import('#api/recommendations.ts'), 'getUserInterestProdRecommTags')
      .mockResolvedValue({ rc: 0, result: { tag_uuids: [] } }),
  );
  fireEvent.click(await phone.top().findByRole('button', { name: 'Close banner' }));
  expect(phone.top().queryByText(/most trusted/)).toBeNull();
  expect(phone.opened()).toEqual([['/daily_essential/onboarding', { pageSource: 'offer-home-page' }]]);
});
