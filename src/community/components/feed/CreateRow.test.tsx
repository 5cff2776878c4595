/*
 * Renders the create row alone on a simulated Android phone and tests its scroll behaviour and its
 * "Photo" button. The first test calls `followScroll` through the ref and reads the targets of the
 * started animations. The second follows a picked image into the photo composer.
 */
import { act, fireEvent, waitFor } from '@testing-library/react';
import { createRef } from 'react';
import { expect, test, vi } from 'vitest';
import { advance, fakeTimers, openCell } from '../../../../host/testing.tsx';
import type { CreateRowHandle } from './CreateRow.tsx';

const group = { id: 11, name: 'Naps' };

async function showRow() {
  const row = createRef<CreateRowHandle>();
  const phone = await openCell(
    async () => {
      const { CreateRow } = await import('./CreateRow.tsx');
      return <CreateRow ref={row} group={group} groupId="11" tabName="hot" bottom={12} />;
    },
    { phone: 'android' },
  );
  return { phone, row };
}

test('hides while the feed scrolls down, and returns when it scrolls up or rests', async () => {
  const { row } = await showRow();
  const { Animated } = await import('react-native');
  // The row looks `timing` up on `Animated` at each move, so a spy set after the render still sees
  // the calls.
  const timing = vi.spyOn(Animated, 'timing');
  const targets = () => timing.mock.calls.map(([, { toValue }]) => toValue);
  const scroll = (...offsets: number[]) => act(async () => offsets.map((y) => row.current?.followScroll(y)));
  fakeTimers();

  // The negative offset is ignored, and 10 counts as a first position, for which the row is
  // already in place.
  await scroll(-20, 10);
  expect(targets()).toEqual([]);
  // 20 hides the row, 30 changes nothing, 25 shows it and 40 hides it again.
  await scroll(20, 30, 25, 40);
  await advance(499);
  expect(targets()).toEqual([100, 0, 100]);
  await advance(1);
  expect(targets()).toEqual([100, 0, 100, 0]);
});

test('"Photo" hands the picked image and the group to the photo composer', async () => {
  const { phone } = await showRow();
  await phone.press('Photo');
  expect(phone.eventsNamed('button_click_forum_create_photo')).toEqual([
    { tab_name: 'hot', group_id: '11', rn_version: expect.any(String) },
  ]);
  await phone.top().findByText('Choose a Photo');
  const [photo] = await phone.top().findAllByLabelText('Photo');
  fireEvent.click(photo as HTMLElement);
  await waitFor(() => phone.top().getByText('In: Naps'));
  expect(phone.top().getByLabelText('Choose a photo').querySelector('img')).not.toBeNull();
  expect(phone.eventsNamed('page_impression_forum_create_photo')).toMatchObject([{ page_source: 'hot' }]);
});
