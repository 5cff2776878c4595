/*
 * Renders poll blocks against a mocked `fetch` and the shared Redux store, taps them by label or
 * text, and reads the percentages on screen. Votes are checked at three points: the request body,
 * the logged event and the message published to the host. The store and the simulated phone are
 * set up again before each test, and the tutorial counts as seen unless a test resets it.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';
import type { ComponentProps } from 'react';
import { Provider } from 'react-redux';
import { beforeEach, expect, test, vi } from 'vitest';
import type { GoodsRecord, TopicRecord } from '#api/records.ts';
import { buildStore } from '#app/shell/ConfigureStore.ts';
import { updateUserViewProductPollTutorialMs } from '#app/slices/simplePersist.ts';
import { reduxStore } from '#app/store.ts';
import { J6PubSub } from '#native-modules/J6PubSub.ts';
import { J6PubSubEvents } from '#native-modules/J6PubSubEvents.ts';
import { eventsOf, pause, recordNavigation, runOnPhone } from '../../../../host/testing.tsx';
import { ProductPollOptions } from './ProductPollOptions.tsx';

const network = vi.fn<(url: string, init: RequestInit) => Promise<Response>>();
/**
 * Builds a new `Response` per call, because a body can be read just once. `rc` is the outer code;
 * a refusal by the service goes inside `data`.
 */
const answer = (data: unknown, rc = 0) => network.mockImplementation(async () => Response.json({ rc, data }));
let host = runOnPhone();

// The network must answer before the store is built, since the test then waits for a current user
// with an id. The tutorial time is set to 1 so that a tap votes instead of closing the tutorial.
beforeEach(async () => {
  localStorage.clear();
  vi.stubGlobal('fetch', network);
  network.mockReset();
  answer({ rc: 0 });
  host = runOnPhone({ phone: 'android' });
  buildStore();
  await vi.waitFor(() => expect(reduxStore.getState().currentUser?.id).toBeTruthy());
  reduxStore.dispatch(updateUserViewProductPollTutorialMs(1));
});

/**
 * The title doubles as the uuid, so it shows up again in URLs and logged events. Prices are given
 * in dollars and stored in millionths: 24 becomes 24,000,000.
 */
const product = (title: string, prices: number[] = []): GoodsRecord => ({
  goods_uuid: title,
  title,
  goods_items: prices.map((price, index) => ({
    goods_item_uuid: `${title}${index}`,
    goods_uuid: title,
    channel_type: 2,
    price: price * 1_000_000,
  })),
});
/**
 * `option_index` starts at 1, so a vote for Crib is 2. Votes left out count as 0.
 */
const poll = (votes: number[], more: Partial<TopicRecord> = {}): TopicRecord => ({
  id: 7,
  rich_options: ['Cot', 'Crib'].map((title, index) => ({
    option: title,
    option_index: index + 1,
    votes: votes[index] ?? 0,
    goods: product(title),
  })),
  ...more,
});

const show = (...blocks: ComponentProps<typeof ProductPollOptions>[]) =>
  render(
    <Provider store={reduxStore}>
      {blocks.map((props, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: they stay in order
        <ProductPollOptions key={index} {...props} />
      ))}
    </Provider>,
  );
/**
 * Taps the first match, which is in the first block when several are shown.
 */
const pressImage = async (name: string) => {
  await act(async () => void fireEvent.click(screen.getAllByLabelText(name)[0] as HTMLElement));
  await pause(0);
};
/**
 * Expects the percentages of all blocks in document order, and retries until they match.
 */
const shares = (...texts: string[]) =>
  waitFor(() => expect(screen.getAllByText(/%$/).map(({ textContent }) => textContent)).toEqual(texts));

// Two polls with two products each give four hints. A tap in the first poll clears the hints of
// both, because the tutorial time is in the store, and no vote is sent.
test('the first tap ever only closes the tutorial, in every poll', async () => {
  reduxStore.dispatch(updateUserViewProductPollTutorialMs(0));
  show({ topic: poll([0, 0]) }, { topic: poll([1, 1], { id: 8 }) });
  await waitFor(() => expect(screen.getAllByText('Tap to vote')).toHaveLength(4));
  await pressImage('Cot');
  expect(screen.queryByText('Tap to vote')).toBeNull();
  expect(reduxStore.getState().simplePersist.userViewProductPollTutorialMs).toBeGreaterThan(1);
  expect(network).not.toHaveBeenCalled();
});

test('a vote shows in every block of its poll, once, and stays until the record has had it', async () => {
  const blocks = [{ topic: poll([1, 6]), pageSource: 'feed' }, { topic: poll([1, 6]) }];
  const { rerender } = show(...blocks);
  // Crib is tapped and Cot follows while that vote is still under way; the second tap must be
  // dropped. Crib then has 7 of 8 votes: 87.5 rounds to 88 and 12.5 to 13, so the pair adds up to
  // 101.
  fireEvent.click(screen.getAllByLabelText('Crib')[0] as HTMLElement);
  await pressImage('Cot');
  await shares('13%', '👍88%', '13%', '👍88%');
  const votes = network.mock.calls.filter(([url]) => url.includes('/forum/topic/7/vote'));
  expect(votes.map(([, { body }]) => body)).toEqual([expect.stringContaining('"vote_index":2')]);
  expect(eventsOf({ host })).toEqual([
    [
      'button_click_baby_registry_poll_vote',
      { page_source: 'feed', topic_id: 7, is_unselect: false, tgt_uuid: 'Crib' },
    ],
  ]);

  const vote = host.published.find(({ name }) => name === J6PubSubEvents.USER_VOTE_PRODUCT_POLL)?.data;
  expect(vote).toEqual({ topicId: 7, vote_index: 2, time_modified: expect.any(Number) });
  // Delivers the same vote a second time; the shares below must not move.
  act(() => J6PubSub.publish(J6PubSubEvents.USER_VOTE_PRODUCT_POLL, vote as never));
  const reload = (topic: TopicRecord) =>
    rerender(
      <Provider store={reduxStore}>
        <ProductPollOptions key={0} topic={topic} />
      </Provider>,
    );
  // This record has no vote, just as at the start, so the block keeps the vote it already shows.
  reload(poll([0, 0]));
  await shares('13%', '👍88%');
  // Voted without a `vote_index` still differs from no vote, so the parent's counts are taken: 1
  // and 3 of 4.
  reload(poll([1, 3], { voted: 1 }));
  await shares('25%', '👍75%');
  reload(poll([4, 1], { voted: 1, vote_index: 1 }));
  await shares('👍80%', '20%');
  // The vote is gone from the record, so the result disappears.
  reload(poll([1, 3]));
  expect(screen.queryByText(/%$/)).toBeNull();
});

// A refusal arrives as a normal response with inner `rc` 5, a failure as a rejected promise. Both
// must end in the same message.
test.each([
  ['refused', () => answer({ rc: 5, msg: 'No' })],
  ['failed', () => network.mockRejectedValue(new TypeError('offline'))],
])('a %s vote is not counted, and can be given again', async (_, fail) => {
  fail();
  show({ topic: poll([1, 1]) });
  await pressImage('Cot');
  await waitFor(() => expect(host.messages).toEqual(['Failed to vote, please try again later.']));
  // Neither a result nor a progress indicator may be left over, or the viewer could not vote
  // again.
  expect([screen.queryByText(/%$/), screen.queryByRole('progressbar')]).toEqual([null, null]);
  answer({ rc: 0 });
  await pressImage('Cot');
  // One vote each plus the new one makes 2 of 3, hence 67 and 33.
  await shares('👍67%', '33%');
});

test('the image of a poll that is decided opens the topic, except on its own page', async () => {
  const calls = recordNavigation(host);
  const voted = poll([2, 2], { voted: 1, vote_index: 1 });
  const { unmount } = show({ topic: voted });
  await pressImage('Cot');
  // On a tie neither side has the thumb, since a side must have strictly more votes than the
  // other.
  await shares('50%', '50%');
  fireEvent.click(screen.getByText('Cot'));
  unmount();
  show({ topic: voted, isInTopicDetailPage: true });
  await pressImage('Cot');
  // Three taps give two URLs, the topic first and then the product, whose uuid is its title.
  expect(calls.map(([, url]) => url)).toEqual(['/community/topic/7', '/daily_essential/products/Cot']);
});

// Just the left side has a product, so it offers "Edit" while the right one offers "Add a
// Product". The price shown is the lowest of the three, and the callback gets `true` for left.
test('while it is composed, each side asks for its product', () => {
  const onSelectProduct = vi.fn();
  show({ leftProduct: product('Cot', [24, 19.99, 19.99]), onSelectProduct });
  expect(screen.getByText('$19.99+')).toBeTruthy();
  fireEvent.click(screen.getByText('Edit'));
  fireEvent.click(screen.getByText('Add a Product'));
  expect(onSelectProduct.mock.calls).toEqual([[true], [false]]);
});
