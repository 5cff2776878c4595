/*
 * Drives the group selector on a simulated phone and checks what it shows, requests, logs and
 * hands over. The cases cover a group listed twice, the delayed search with its clearing, and a
 * search that the backend refuses.
 */
import { act, fireEvent, waitFor } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { startWriting } from '../../../host/testing/composing.ts';
import { advanceInSteps, eventsMatching, fakeTimers, requestsTo, responded } from '../../../host/testing.tsx';

const SEARCH = 'GET /forum/groups/search/name/:keyword';
const FIELD = 'Type to search';

test('a group in two sections is ticked where it was tapped, and handed over as that section holds it', async () => {
  const phone = await startWriting();
  const { reduxStore } = await import('#app/store.ts');
  const { visitGroup } = await import('#app/slices/recentlyVisitedGroups.ts');
  // The backend's joined groups also hold this group, so it appears in two rows.
  const visited = { id: 14, name: 'Bumps of Spring', subscribed: false };
  act(() => void reduxStore.dispatch(visitGroup(visited)));
  const onGroupSelected = vi.fn();
  await phone.present('/community/group_selector', { onGroupSelected });
  await phone.top().findByText('JOINED');
  // Queried afresh on each call, because the tap changes the rows.
  const rows = () => phone.top().getAllByRole('radio', { name: /Bumps of Spring/ });
  fireEvent.click(rows()[0] as Element);
  expect(rows().map((row) => row.getAttribute('aria-checked'))).toEqual(['true', 'false']);
  expect(onGroupSelected.mock.calls).toEqual([[visited]]);
  expect(eventsMatching(phone, /pick_group/)).toEqual([
    ['button_click_forum_create_pick_group', { section_name: 'RECENTLY VISITED', group_id: 14, selected_index: 0 }],
  ]);
});

test('only the last text is searched, no match says so, and clearing cancels a scheduled search', async () => {
  const phone = await startWriting({ phone: 'android' });
  await phone.present('/community/group_selector');
  phone.type(FIELD, 'zz');
  // Typed before the delay has run out, so it replaces the search for the first text.
  phone.type(FIELD, 'zz z');
  expect(phone.top().queryByText('No result!')).toBeNull();
  await waitFor(() => phone.top().getByText('No result!'));
  // Faked only now, since the search above had to run on real time.
  fakeTimers();
  phone.type(FIELD, 'bumps');
  fireEvent.click(phone.top().getByLabelText('Clear'));
  // Goes past the 500 ms delay, so a search for "bumps" that was still scheduled would show up in
  // the requests.
  await advanceInSteps(600);
  expect(requestsTo(phone, SEARCH).map(({ path }) => path)).toEqual(['/forum/groups/search/name/zz%20z']);
  expect(eventsMatching(phone, /create_search/)).toEqual([['button_click_forum_create_search', {}]]);
  expect(phone.top().queryByText('No result!')).toBeNull();
});

test('a refused search keeps the last result, and does not say that there is none', async () => {
  const phone = await startWriting();
  await phone.present('/community/group_selector');
  phone.backend.fault(SEARCH, { innerRc: 1 });
  phone.type(FIELD, 'zz');
  await waitFor(() => expect(requestsTo(phone, SEARCH)).toHaveLength(1));
  // Without waiting for the answer, the check below would pass merely because the search was still
  // running.
  await responded(phone);
  expect(phone.top().queryByText('No result!')).toBeNull();
});
