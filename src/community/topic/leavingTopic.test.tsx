/*
 * Checks what happens when a topic page is closed or covered before an answer arrives, and what
 * the back key does first. A shared helper opens a stack of pages, starts one request and holds
 * its answer, so that each test can change the stack before letting the answer through. The number
 * of containers on the phone then shows which pages have closed.
 */
import { act, fireEvent, waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';
import { openTopic, type Phone, requestsTo, responded } from '../../../host/testing.tsx';

/**
 * The routes whose answers are held back, by the action that sends them.
 */
const HELD = {
  delete: 'POST /forum/topic/:topic_id/remove',
  gift: 'GET /baby_registry/get_latest_br_alias_by_user_id',
  buy: 'GET /goods/affilicate_token',
};

/** Opens the topic over another page, with one of its requests in flight. */
async function askAndCover(what: keyof typeof HELD): Promise<Phone & { respond(): Promise<void> }> {
  const title = { delete: 'Where does your baby sleep', gift: 'Teo gets a sister', buy: 'One present' }[what];
  const phone = await openTopic(title);
  const url = `/community/topic/${phone.topic.id}`;
  // Two more copies of the topic make three pages, so a page closed by mistake shows up in the
  // count.
  await phone.open(url);
  await phone.open(url);
  const release = phone.backend.hold(HELD[what]);
  if (what === 'delete') {
    await phone.top().findByText('Upvote');
    fireEvent.click(phone.top().getAllByLabelText('More')[0] as HTMLElement);
    await phone.press('Delete this post');
    await phone.press('OK');
  } else {
    const [button] = await phone.top().findAllByText(what === 'gift' ? 'Gift' : 'GET IT');
    fireEvent.click(button as HTMLElement);
  }
  // Looked up anew at each call, since the request may not have been sent yet when the first check
  // runs.
  const request = () => requestsTo(phone, HELD[what])[0];
  await waitFor(() => expect(request()?.status).toBe('waiting'));
  return {
    ...phone,
    async respond() {
      release();
      await responded(phone);
      expect(request()?.status).toBe(200);
    },
  };
}

test.each(['delete', 'gift', 'buy'] as const)(
  'a response to "%s" does nothing once its page has closed',
  async (what) => {
    const phone = await askAndCover(what);
    await act(async () => phone.host.close());
    await phone.respond();
    // Closing the top page leaves two of three; a late answer that closed another page would leave
    // one.
    expect(phone.host.containers).toHaveLength(2);
    expect(phone.host.opened).toEqual([]);
  },
);

test('a deleted topic that is covered by another page closes when the user is back', async () => {
  const phone = await askAndCover('delete');
  await phone.open('/debug/navigation-bar');
  await phone.respond();
  // Still four pages: the deleted topic does not close while it is covered. Going back leaves
  // three, and then the topic closes itself, which leaves two.
  expect(phone.host.containers).toHaveLength(4);
  await act(async () => phone.host.close());
  await waitFor(() => expect(phone.host.containers).toHaveLength(2));
});

test('the back key takes away the offer to share before it closes the page', async () => {
  const phone = await openTopic('Day 12 and the test', { phone: 'android' });
  await phone.press('Upvote');
  // The offer stays in the tree and is only marked as hidden, so its text can still be found after
  // the back key.
  const isHidden = () => phone.top().getByText('Thank you for upvoting!').closest('[aria-hidden="true"]') !== null;
  expect(isHidden()).toBe(false);
  await phone.pressBack();
  expect(isHidden()).toBe(true);
});
