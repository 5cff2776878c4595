/*
 * Runs the poll against a fake host and back end and follows a vote through its request, the
 * published events, the logs and the text on screen. One helper starts the phone, sets the back
 * end's answer to the vote and renders the poll. The cases cover plain and product polls, refused
 * and failed votes, and results shown without voting.
 */
import { act, fireEvent, render } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import type { TopicRecord } from '#api/records.ts';
import type { Fault } from '../../../backend/index.ts';
import type { HostSettings } from '../../../host/modules/StandInHost.ts';
import { startPhone } from '../../../host/testing.tsx';
import type { J6PollProps } from './J6Poll.tsx';

/**
 * One vote each, so a single new vote makes the shares 1, 2 and 1 out of 4.
 */
const options = ['Ann', 'Bea', 'Cleo'].map((option_text, index) => ({
  option_text,
  option_index: index + 1,
  votes: 1,
}));
const plain: TopicRecord = { id: 12, group_id: 3, flags: 4, title: 'Names', options };
/**
 * The added flag makes this a product poll, whose options are read from rich_options.
 */
const product: TopicRecord = { id: 13, group_id: 3, flags: 4 + 262144, rich_options: options };

async function showPoll(props: J6PollProps, answer: Fault = { innerRc: 0 }, settings?: Partial<HostSettings>) {
  const { host, backend, eventsNamed } = await startPhone(settings);
  backend.fault('POST /forum/topic/:id/vote', answer);
  const { J6Poll } = await import('./J6Poll.tsx');
  const poll = render(<J6Poll {...props} />);
  // Merges with the props of the first render, not with those of the previous call.
  const setProps = (changed: J6PollProps) => poll.rerender(<J6Poll {...props} {...changed} />);
  // Waits until the spinner is gone, then lets the remaining state updates settle, so that callers
  // can check the screen straight away.
  const vote = async (text: string) => {
    fireEvent.click(poll.getByText(text));
    await vi.waitFor(() => expect(poll.container.querySelector('[role=progressbar]')).toBeNull());
    await act(async () => {});
  };
  const texts = () => poll.container.textContent;
  return { ...poll, host, backend, eventsNamed, setProps, vote, texts };
}

test("a vote counts at once, is published to every page, and stays until the parent's record has had it", async () => {
  const afterVoting = vi.fn();
  const logCtx = { tabName: 'group', pos: 'topic_list' };
  const poll = await showPoll({ topic: plain, logCtx, afterVoting });
  expect(poll.texts()).toBe('Vote below to see results!AnnBeaCleo');

  fireEvent.click(poll.getByText('Bea'));
  // Pressed while the first vote is still under way. It must be dropped, which is why only one
  // request, for option 2, is expected below.
  fireEvent.click(poll.getByText('Cleo'));
  await vi.waitFor(() => expect(afterVoting).toHaveBeenCalledOnce());
  await act(async () => {});

  const results = 'Thanks for participating!25%Ann50%Bea25%Cleo';
  expect(poll.texts()).toBe(results);
  expect(poll.backend.requests.map(({ path, sent }) => [path, sent])).toEqual([
    ['/forum/topic/12/vote', '{"vote_index":2}'],
  ]);
  const counted = options.map((option, index) => ({ ...option, votes: index === 1 ? 2 : 1 }));
  // For a plain poll the counted options go out in options, and rich_options is null.
  const update = { voted: true, vote_index: 2, options: counted, rich_options: null };
  expect(poll.host.published).toEqual([
    { name: 'TOPIC_INFO_UPDATED', data: { id: 12, update } },
    { name: 'event_user_vote_poll', data: { topic: { ...plain, ...update } } },
  ]);
  expect(poll.eventsNamed('button_click_forum_group_poll_vote_on_home')[0]).toEqual({
    topic_id: 12,
    option_index: 2,
    tab_name: 'group',
    rn_version: expect.any(String),
  });

  // A new record object that still lacks the vote must not undo what the user sees.
  poll.setProps({ topic: { ...plain } });
  expect(poll.texts()).toBe(results);
  // Now the record includes the vote. Adding the own vote again would make it 3 of 5 for Bea, or
  // 60%, so unchanged results prove that it is counted once.
  poll.setProps({ topic: { ...plain, ...update, rich_options: undefined } });
  expect(poll.texts()).toBe(results);
  // One vote each for two options gives 50% twice: from here on the record's counts are used as
  // they are.
  poll.setProps({ topic: { ...plain, voted: true, vote_index: 2, options: options.slice(0, 2) } });
  expect(poll.texts()).toBe('Thanks for participating!50%Ann50%Bea');
  // The own vote was forgotten when the record included it, so a record without a vote brings the
  // buttons back.
  poll.setProps({ topic: plain });
  expect(poll.texts()).toBe('Vote below to see results!AnnBeaCleo');
});

// The same tab gives a different event depending on where the poll is shown.
test.each([
  ['topic_view', 'button_click_forum_poll_vote_on_view'],
  ['topic_list', 'button_click_forum_poll_vote_on_feed'],
])('a vote in a %s logs %s', async (pos, event) => {
  const poll = await showPoll({ topic: plain, logCtx: { tabName: 'hot', pos } });
  await poll.vote('Bea');
  expect(poll.eventsNamed(event)).toEqual([
    { topic_id: 12, option_index: 2, tab_name: 'hot', rn_version: expect.any(String) },
  ]);
});

test('a product poll has events of its own', async () => {
  const poll = await showPoll({ topic: product });
  await poll.vote('Cleo');
  const rn_version = expect.any(String);
  expect(poll.eventsNamed('page_impression_product_recommend_poll_detail')).toEqual([{ topic_id: 13, rn_version }]);
  expect(poll.eventsNamed('button_click_product_recommend_poll_voted')).toEqual([
    { topic_id: 13, group_id: 3, page_source: 'poll_detail_page', rn_version },
  ]);
  const counted = options.map((option, index) => ({ ...option, votes: index === 2 ? 2 : 1 }));
  // A product poll publishes the counted options under both names.
  const update = { voted: true, vote_index: 3, options: counted, rich_options: counted };
  expect(poll.host.published[0]?.data).toEqual({ id: 13, update });
});

// A refusal shows the back end's message if there is one; without a message, or without a
// connection, the general text appears.
test.each([
  { answer: { innerRc: 5, message: 'This poll is closed.' }, toast: 'This poll is closed.' },
  { answer: { innerRc: 5 }, toast: 'Failed to vote, please try again later.' },
  { answer: 'offline', toast: 'Failed to vote, please try again later.' },
])('a vote that ends in $answer is not shown as done', async ({ answer, toast }) => {
  const afterVoting = vi.fn();
  const poll = await showPoll({ topic: plain, afterVoting }, answer as Fault);
  await poll.vote('Ann');
  expect(poll.host.messages).toEqual([toast]);
  expect(poll.texts()).toBe('Vote below to see results!AnnBeaCleo');
  expect([poll.host.published, afterVoting.mock.calls]).toEqual([[], []]);
  // The buttons still work after a failure, so the second press makes a second request.
  await poll.vote('Ann');
  expect(poll.backend.requests).toHaveLength(2);
});

test('shows the results without a vote when its props say so', async () => {
  // 1 of 3 votes is shown with one decimal. Nobody has voted here, so no option gets the viewer's
  // vote added.
  const poll = await showPoll({ topic: plain, showPollResult: true, showsInstruction: false });
  expect(poll.texts()).toBe('33.3%Ann33.3%Bea33.3%Cleo');
  // With no votes at all the shares must be 0%, not the NaN of 0 divided by 0.
  poll.setProps({ topic: { ...plain, options: options.map((option) => ({ ...option, votes: 0 })) } });
  expect(poll.texts()).toBe('0%Ann0%Bea0%Cleo');
  poll.setProps({ topic: null });
  expect(poll.texts()).toBe('');
});
