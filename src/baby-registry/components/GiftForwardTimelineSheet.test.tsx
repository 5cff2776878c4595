/*
 * Renders the timeline sheet against a stubbed `fetch` and checks what the user reads and where a
 * tap leads. The first test covers a full timeline with one row for each status in `steps`, the
 * second a step with hardly any fields, and the third a failed load that is retried. Each test
 * sets up the phone and the store before it renders.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { buildStore } from '#app/shell/ConfigureStore.ts';
import { OrderStatus } from '#utils/OrderStatusUtil.ts';
import { recordNavigation, runOnPhone } from '../../../host/testing.tsx';
import { GiftForwardTimelineSheet } from './GiftForwardTimelineSheet.tsx';

const modal = { pageId: 1, pageName: 'page', modalId: 'sheet', modalName: 'sheet', entryId: '1' };
/**
 * The order of the rows matters, because a row's index becomes part of the step's uuid and of its
 * reply id. An empty sentence means that the cell shows just the status line.
 */
const steps: [status: number, sentence: string, statusText: string][] = [
  [OrderStatus.STATUS_FORWARDED_GIFT, 'Ann sent a cot to Someone on 08/29/2022.', 'Gift Forward Received'],
  [
    OrderStatus.STATUS_FORWARD_GIFT_TIMEOUT,
    'Someone did not gift it forward after receiving a cot.',
    'Gift Forward Canceled',
  ],
  [OrderStatus.STATUS_ADMIN_PLACED, 'The order a cot is placed and processed on 08/29/2022.', 'Order Placed'],
  [OrderStatus.STATUS_OWNER_RECEIVED, 'The order a cot is confirmed received on 08/29/2022.', 'Received'],
  [OrderStatus.STATUS_GIVER_PAYED, '', 'Pending Order'],
  [OrderStatus.STATUS_FORWARD_GIFT_ALL_FAILED, '', ''],
];

test('shows each step of a gift, and opens its story', async () => {
  const calls = recordNavigation(runOnPhone());
  buildStore();
  // The time is 23:00 on August 29 in the local zone (month 7 counts from zero), divided by 1000
  // to give seconds.
  const timeline = steps.map(([ext_order_status], at) => ({
    uuid: `step-${at}`,
    gifter_uid: 1,
    receiver_uid: 2,
    topic_id: 5,
    story_reply_id: 60 + at,
    ext_order_status,
    ext_order_status_time_modified: new Date(2022, 7, 29, 23).getTime() / 1000,
    ext_goods_title_summary: 'a cot',
  }));
  // Only user 1 has a name. Receiver 2 is missing from the answer, which is why the sentences say
  // "Someone".
  const users = { data: { users: [{ id: 1, first_name: 'Ann' }] } };
  const network = vi.fn(async (url: string) =>
    Response.json({ rc: 0, ...(url.includes('gifting') ? { timeline } : { data: users }) }),
  );
  vi.stubGlobal('fetch', network);
  await act(async () => void render(<GiftForwardTimelineSheet {...modal} flowUuid="flow" />));

  await screen.findByText(/^Ann sent/);
  // The sheet's first button is not a step, so it is dropped before the cells are compared with
  // `steps`.
  const cells = screen.getAllByRole('button').slice(1);
  expect(cells.map(({ textContent }) => textContent)).toEqual(
    steps.map(([, sentence, text]) => `${sentence}Gift status: ${text}`),
  );
  // One request for the timeline and one for users: six steps do not cause six lookups.
  expect(network).toHaveBeenCalledTimes(2);
  fireEvent.click(cells[1] as Element);
  // The second cell has index 1, hence reply 60 + 1 = 61.
  expect(calls).toEqual([['showURL', '/community/topic/5?reply_id=61&page_source=gift-froward-timeline', {}, {}]]);
});

test('tells a step that lacks its gift and its time', async () => {
  runOnPhone();
  buildStore();
  // Without users, title and time the sentence must close up, leaving no gap or placeholder.
  const timeline = [{ uuid: 'step', ext_order_status: OrderStatus.STATUS_ADMIN_PLACED }];
  vi.stubGlobal('fetch', async () => Response.json({ rc: 0, timeline, data: {} }));
  render(<GiftForwardTimelineSheet {...modal} flowUuid="flow" />);
  expect(await screen.findByText('The order is placed and processed.')).toBeTruthy();
});

test('offers "Reload" after a failure', async () => {
  runOnPhone();
  buildStore();
  const network = vi.fn(async () => Response.json({ rc: 0, timeline: [] }));
  // Only the first call is rejected. The same mock answers the retry with an empty timeline, so it
  // counts both calls.
  vi.stubGlobal('fetch', network.mockRejectedValueOnce(new Error('Offline')));
  render(<GiftForwardTimelineSheet {...modal} flowUuid="flow" />);
  fireEvent.click(await screen.findByText('Reload'));
  await vi.waitFor(() => expect(network).toHaveBeenCalledTimes(2));
  // Waits for the spinner to go first, since a missing "Reload" during loading would prove
  // nothing.
  await vi.waitFor(() => expect(screen.queryByLabelText('Loading')).toBeNull());
  expect(screen.queryByText('Reload')).toBeNull();
});
