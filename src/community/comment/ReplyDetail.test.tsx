/*
 * Opens the page of one comment in a simulated app and checks its replies, its votes and the box
 * for writing. The tests act as a user would, by typing and pressing, and then compare the request
 * bodies, messages, events and rows that result. Backend controls such as `fault` and `hold` make
 * a request fail or wait, which is how the retry and the change of account are reached.
 */
import { act, fireEvent, waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';
import type { LaunchProps } from '#native-modules/host.ts';
import { registryOf } from '../../../backend/data/people.ts';
import { startWriting, type Writing } from '../../../host/testing/composing.ts';
import { bodiesTo, eventsMatching, openPage, requestsTo, responded } from '../../../host/testing.tsx';

/**
 * A comment on topic 5003, which is why that id turns up in the expected URL, events and messages.
 */
const COMMENT_ID = 50030060;
const LOAD = 'GET /forum/reply/:reply_id/subreplies';
const CREATE = 'POST /forum/topic/:topic_id/create_reply';
const BOX = 'Write a reply here (Max 2000 chars)';
const POSTED = 'Your reply is successfully posted!';

/**
 * Waits for a "Downvote" label, which appears with the loaded rows, so a test starts on a filled
 * thread.
 */
async function openThread(props?: LaunchProps) {
  const phone = await startWriting();
  await phone.present(`/community/comment/${COMMENT_ID}`, props);
  await phone.top().findAllByLabelText('Downvote');
  return phone;
}
/** The rows' buttons come first, and the box's is the last. */
const pressReply = ({ top }: Writing, index = -1) =>
  act(async () => void fireEvent.click(top().getAllByText('Reply').at(index) as Element));

test('a reply is escaped, mentions the chosen author and comes first', async () => {
  const phone = await openThread({ topicId: 5003, logCtx: { groupId: 14 } });
  const { community } = phone.backend;
  // The author of the backend's last reply, since the thread lists the replies in reverse and this
  // one is in the first row.
  const author = community.people.get(String(community.repliesTo(5003, COMMENT_ID).at(-1)?.user_id));
  // Index 0 is the first row's button, which mentions its author; the later call without an index
  // presses the box's own.
  await pressReply(phone, 0);
  phone.type(`@${author?.first_name}`, ' <b>Yes</b> ');
  await pressReply(phone);
  await phone.told(POSTED);
  expect(bodiesTo(phone, CREATE)).toEqual([
    { reply_to: `${COMMENT_ID}`, content: '&lt;b&gt;Yes&lt;/b&gt;', anonymous: 0, mention_user_id: author?.id },
  ]);
  expect(phone.host.messages).toEqual(['Sending....', POSTED]);
  expect(phone.published()).toEqual(['SUBREPLY_ADDED']);
  // Finding the field by its normal placeholder shows that the mention is gone too, not just the
  // text.
  await waitFor(() => expect(phone.field(BOX).value).toBe(''));
  const [firstRow] = phone.top().getAllByLabelText('Downvote');
  // The row is two levels above its button. It must start with the new reply's author and show the
  // tags as literal text, which proves that the escaped content was not read as markup.
  expect(firstRow?.parentElement?.parentElement?.textContent).toMatch(/^Maya.*<b>Yes<\/b>/);
  expect(eventsMatching(phone, /comment_reply_done|create_comment_reply/)).toEqual([
    ['page_impression_forum_create_comment_reply', { topic_id: 5003, group_id: 14, reply_id: `${COMMENT_ID}` }],
    ['button_click_forum_topic_comment_reply_done', { topic_id: 5003, reply_id: `${COMMENT_ID}` }],
  ]);
});

test('a guest who signs up finds her votes counted, but not as her own', async () => {
  const phone = await openPage(`/community/comment/${COMMENT_ID}`, { account: 'guest' });
  // Counts the votes that are marked as the viewer's own.
  const ownVotes = () => phone.screen.container.querySelectorAll('[aria-selected="true"]').length;
  await phone.press('3 Upvotes');
  await phone.pressLabel('Downvote');
  await waitFor(() => expect(ownVotes()).toBe(2));
  await act(async () => phone.host.signIn('member'));
  await responded(phone);
  // After signing up neither vote is marked as hers, yet the count has gone from 3 to 4, so the
  // upvote cast as a guest was kept.
  expect(ownVotes()).toBe(0);
  phone.top().getByText('4 Upvotes');
});

test('the next member hears nothing of a reply that was under way', async () => {
  const phone = await openThread();
  // Keeps the response back until `respond` is called, which leaves room to change the account in
  // between.
  const respond = phone.backend.hold(CREATE);
  phone.type(BOX, 'Yes');
  await pressReply(phone);
  // The request has to be on its way before the other member signs in; otherwise the test would
  // not cover a reply in progress.
  await waitFor(() => expect(requestsTo(phone, CREATE)).toHaveLength(1));
  await act(async () => phone.host.signIn('other'));
  respond();
  await responded(phone);
  // No success message follows "Sending....", and the next member finds an empty box.
  expect([phone.host.messages, phone.field(BOX).value]).toEqual([['Sending....'], '']);
});

test('the limit counts the text as typed, without the card; a blur drops the mention; a failure keeps the text', async () => {
  const phone = await openThread();
  const { reduxStore } = await import('#app/store.ts');
  const { fetchBabyRegistry } = await import('#baby-registry/data/registryThunks.ts');
  // The checkbox is absent until the registry has been fetched into the store.
  expect(phone.top().queryByText(/^Share /)).toBeNull();
  await act(() => reduxStore.dispatch(fetchBabyRegistry(false)));
  await phone.press('Share registry');
  // This press mentions the first row's author and the blur takes the mention back. The proof
  // comes at the end, where the body has a `mention_user_id` of 0.
  await pressReply(phone, 0);
  act(() => phone.top().getByRole('textbox').blur());
  await pressReply(phone);
  await phone.told('Sorry, the content cannot be empty');
  // One character over the limit. The next attempt has exactly 2000 and passes, although escaping
  // makes it five times as long.
  phone.type(BOX, '&'.repeat(2001));
  await pressReply(phone);
  await phone.told('Your reply is too long (Max 2000 chars)!');
  phone.type(BOX, '&'.repeat(2000));
  phone.backend.fault(CREATE, { innerRc: 1, message: 'No.' });
  await pressReply(phone);
  await phone.told('Failed to post the reply');
  expect(phone.field(BOX).value).toHaveLength(2000);
  // A single body is expected: the empty and the overlong attempts were stopped before any
  // request. The card follows the escaped text as real markup.
  expect(bodiesTo(phone, CREATE)).toMatchObject([
    { content: `${'&amp;'.repeat(2000)}<div><br-card br-uuid="${registryOf(101)}" /></div>`, mention_user_id: 0 },
  ]);
});

test('a failed thread offers a retry, and its first page brings up the keyboard', async () => {
  const phone = await startWriting();
  phone.backend.fault(LOAD, { status: 500 });
  await phone.present(`/community/comment/${COMMENT_ID}`, {
    popKeyboard: true,
    replyContent: '<p>Tea &amp; toast</p>',
  });
  await phone.top().findByText('Reload');
  // The comment's own text comes from the launch props, so it shows without its tags even though
  // loading failed.
  phone.top().getByText('Tea & toast');
  // The keyboard was asked for, but the box must not take the focus until a first page has
  // arrived.
  expect(document.activeElement).not.toBe(phone.field(BOX));
  phone.backend.fault(LOAD, null);
  await phone.press('Reload');
  await phone.top().findAllByLabelText('Downvote');
  expect(document.activeElement).toBe(phone.field(BOX));
  // The first link leads to the topic, opened at this comment.
  fireEvent.click(phone.top().getAllByRole('link')[0] as Element);
  expect(phone.openUrls().at(-1)).toBe(`/community/topic/5003?reply_id=${COMMENT_ID}`);
});

test('a hidden reply goes at once, and only a gift message of this topic loads the thread again', async () => {
  const phone = await openThread({ hideTopicLink: true });
  const { reduxStore } = await import('#app/store.ts');
  const { hideReply } = await import('#app/slices/hiddenReplies.ts');
  expect(phone.top().getAllByLabelText('Downvote')).toHaveLength(6);
  act(() => void reduxStore.dispatch(hideReply(`${COMMENT_ID + 1}`)));
  // Checked without waiting: the row goes as soon as the store changes, with no request needed.
  expect(phone.top().getAllByLabelText('Downvote')).toHaveLength(5);
  const gift = (topicId: number) => phone.publish('GIFT_EXCHANGE_REPLY_CREATED', { topicId });
  await gift(5009);
  // Gives a wrongly triggered reload time to show up before the requests are counted; a message
  // about topic 5009 must leave the count at one.
  await responded(phone);
  expect(requestsTo(phone, LOAD)).toHaveLength(1);
  await gift(5003);
  await waitFor(() => expect(requestsTo(phone, LOAD)).toHaveLength(2));
});
