/*
 * Runs a comment cell on a simulated phone and checks what the viewer sees, what is sent to the
 * service and what is logged. `showComment` renders the shared comment with some fields changed
 * and returns helpers that press buttons, read the votes, set the service's answers and list the
 * requests. The tests contrast actions that show at once, such as an upvote, with those that wait
 * for the service, such as a downvote or a deletion. The last two cover the preview of
 * sub-comments and the HTML built for a comment.
 */
import { fireEvent } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import type { ReplyRecord } from '#api/records.ts';
import type { Fault } from '../../../../backend/index.ts';
import type { HostSettings } from '../../../../host/modules/StandInHost.ts';
import { openCell, publishedAs, typeInto } from '../../../../host/testing.tsx';
import { replyContent, subreplyContent } from './replyContent.ts';

const ines = { id: 102, first_name: 'Ines' };
const comment: ReplyRecord = {
  id: 50,
  topic_id: 7,
  user_id: 102,
  author: ines,
  content: '<p>Same here</p>',
  count_likes: 2,
};

/**
 * The parameters that each logged press on this comment has to carry; the version may be any
 * string.
 */
const pressed = { reply_id: 50, topic_id: 7, rn_version: expect.any(String) };

/** Renders the comment for Maya (101). */
async function showComment(change: Partial<ReplyRecord> = {}, settings?: Partial<HostSettings>) {
  // The cell doesn't take itself off the screen when hidden or deleted, so this callback is where
  // the tests see either of them happen.
  const onReplyHidden = vi.fn();
  const phone = await openCell(async () => {
    const { ReplyCell } = await import('./ReplyCell.tsx');
    return <ReplyCell reply={{ ...comment, ...change }} logCtx={{ groupId: 3 }} onReplyHidden={onReplyHidden} />;
  }, settings);
  const { backend, top } = phone;
  const button = (name: string | RegExp) => top().getByRole('button', { name });
  return {
    ...phone,
    onReplyHidden,
    pressButton: (name: string | RegExp) => fireEvent.click(button(name)),
    // The pattern finds the upvote button at any count, by a name that starts with "Upvote" or
    // holds a digit. "Downvote" has neither, so it can't be matched by mistake. The second value
    // is the attribute's text, 'true' or 'false', not a boolean.
    votes: () => [button(/^Upvote|\d/).textContent, button(/^Upvote|\d/).getAttribute('aria-selected')],
    answer: (action: string, fault: Fault) => backend.fault(`POST /forum/${action}`, fault),
    // A request without a body is read as an empty object, so that parsing it doesn't throw.
    sent: () => backend.requests.map(({ path, sent }) => [path, JSON.parse(sent || '{}')]),
  };
}

test('an upvote shows at once and stays, whatever the response', async () => {
  const cell = await showComment({ disliked: 1 });
  cell.answer('reply/:id/like', { innerRc: 3, message: 'No' });
  // Holding the response keeps the first vote unanswered while the second press is made, so the
  // count can't have waited for the service.
  const release = cell.backend.hold('POST /forum/reply/:id/like');
  expect(cell.votes()).toEqual(['2 Upvotes', 'false']);
  cell.pressButton('2 Upvotes');
  expect(cell.votes()).toEqual(['3 Upvotes', 'true']);
  expect(publishedAs(cell, 'event_community_user_upvote').length).toBe(1);
  cell.pressButton('3 Upvotes');
  release();
  await vi.waitFor(() => expect(cell.sent()).toHaveLength(2));
  expect(cell.sent()).toEqual([
    ['/forum/reply/50/like', { liked: 1, topic_id: 7 }],
    ['/forum/reply/50/like', { liked: 0, topic_id: 7 }],
  ]);
  // Pressing twice goes from 2 to 3 and back to 2. The refusals arrive afterwards and neither
  // change the count nor bring up a message.
  expect([cell.votes(), cell.host.messages]).toEqual([['2 Upvotes', 'false'], []]);
  // Still one event after two presses: withdrawing an upvote doesn't publish it again.
  expect(publishedAs(cell, 'event_community_user_upvote').length).toBe(1);
  expect(cell.eventsNamed('button_click_forum_topic_comment_upvote')).toEqual(Array(2).fill(pressed));
});

test('a downvote shows when the service has taken it; otherwise a toast says why not', async () => {
  const cell = await showComment({ liked: 1 });
  // Each fault is paired with its toast: the service's own message when it refuses, a general one
  // when it can't be reached.
  const failures: [Fault, string][] = [
    [{ innerRc: 3, message: 'You can’t vote here.' }, 'You can’t vote here.'],
    ['offline', 'Failed to vote, please try again later.'],
  ];
  for (const [fault, message] of failures) {
    cell.answer('reply/:id/dislike', fault);
    cell.pressButton('Downvote');
    await vi.waitFor(() => expect(cell.host.messages.at(-1)).toBe(message));
    // A failed downvote must leave the earlier upvote selected and counted.
    expect(cell.votes()).toEqual(['2 Upvotes', 'true']);
  }
  cell.answer('reply/:id/dislike', { innerRc: 0 });
  cell.pressButton('Downvote');
  // This press comes while the first is still waiting for its answer and has to be dropped. Two
  // failures and one success make three requests and three logged events, not four.
  cell.pressButton('Downvote');
  // The viewer had upvoted, so the downvote also takes that vote away: 2 becomes 1 and the upvote
  // is no longer selected.
  await vi.waitFor(() => expect(cell.votes()).toEqual(['1 Upvote', 'false']));
  expect(cell.sent().at(-1)).toEqual(['/forum/reply/50/dislike', { disliked: 1, topic_id: 7 }]);
  expect(cell.sent()).toHaveLength(3);
  expect(cell.eventsNamed('button_click_forum_topic_comment_dislike')).toEqual(Array(3).fill(pressed));
});

test('others may hide a comment, or report it with a reason and a comment', async () => {
  const cell = await showComment();
  cell.pressButton('More');
  expect(cell.host.prompts.at(-1)?.buttons.map(({ title }) => title)).toEqual(['Hide', 'Report']);
  await cell.press('Hide');
  expect(cell.host.prompts.at(-1)).toMatchObject({ title: 'Would you like to hide this comment?', message: '' });
  await cell.press('Yes, hide it.');
  expect(cell.onReplyHidden.mock.calls).toEqual([[50]]);

  // Goes through the menu, the choice of a reason and the form. With an empty word the field is
  // left untouched, and an empty comment is still sent.
  const report = async (word: string) => {
    cell.pressButton('More');
    await cell.press('Report');
    await cell.press('Obscene');
    await cell.top().findByText('Please tell us why you are flagging this reply?');
    const comment = cell.top().getByPlaceholderText('Optional (Max 200 chars)');
    if (word) typeInto(comment, word);
    await cell.press('Flag');
  };
  cell.answer('topic/:id/flag', { innerRc: 0 });
  for (const [times, word] of ['Ugly', ''].entries()) {
    await report(word);
    await vi.waitFor(() => expect(cell.host.messages).toHaveLength(times + 1));
    // The form has to be gone before the next round, or its "Flag" button could be mistaken for
    // the new one.
    await vi.waitFor(() => expect(cell.top().queryByText('Flag')).toBeNull());
    // A report on a comment goes to the address of its topic, 7, and names the comment in the
    // body.
    expect(cell.sent().at(-1)).toEqual(['/forum/topic/7/flag', { reply_id: 50, reason: 'Obscene', comment: word }]);
  }
  expect(cell.host.messages).toEqual(['Reported!', 'Reported!']);
  expect(cell.eventsNamed('button_click_forum_topic_comment_hide')).toEqual([pressed]);
  expect(cell.eventsNamed('button_click_forum_topic_comment_report')).toEqual(Array(2).fill(pressed));
});

test('the writer may delete her comment; it goes only when the service has deleted it', async () => {
  // The author's id is a string here, while user ids elsewhere are numbers; the viewer must be
  // recognised all the same.
  const cell = await showComment({ user_id: 101, author: { id: '101' } }, { phone: 'android' });
  cell.answer('reply/:id/remove', { innerRc: 1, message: 'This is somebody else’s comment.' });
  const remove = async () => {
    cell.pressButton('More');
    expect(cell.host.prompts.at(-1)?.buttons.map(({ title }) => title)).toEqual(['Delete']);
    await cell.press('Delete');
    expect(cell.host.prompts.at(-1)?.title).toBe('Are you sure you want to delete this post?');
    await cell.press('OK');
  };
  await remove();
  await vi.waitFor(() => expect(cell.host.messages).toEqual(['This is somebody else’s comment.']));
  // After a refusal the comment has to stay in the list, so the callback may run only after the
  // second, successful attempt.
  expect(cell.onReplyHidden).not.toHaveBeenCalled();
  cell.answer('reply/:id/remove', { innerRc: 0 });
  await remove();
  await vi.waitFor(() => expect(cell.onReplyHidden.mock.calls).toEqual([[50]]));
  expect(cell.eventsNamed('button_click_forum_topic_comment_delete')).toEqual(Array(2).fill(pressed));
});

test('the preview counts the sub-comments that it does not show, and opens the thread', async () => {
  const answers = Array.from({ length: 5 }, (_, at) => ({ id: 60 + at, topic_id: 7, content: `answer ${at}` }));
  // Each pair is the total that the record claims and the number of sub-comments that come with
  // it, including a total that is too low and a thread that comes with none.
  const threads = [
    [5, 3],
    [4, 1],
    [4, 3],
    [2, 5],
    [9, 0],
  ].map(([count_replies, sent], at) => ({ ...comment, id: at + 1, count_replies, replies: answers.slice(0, sent) }));
  const phone = await openCell(async () => {
    const { ReplyCell } = await import('./ReplyCell.tsx');
    return (
      <>
        {threads.map((reply) => (
          <ReplyCell key={reply.id} reply={reply} fetchSubreplies />
        ))}
      </>
    );
  });
  // `textContent` joins neighbouring texts without a space, so the label runs straight into
  // "Nivo". The lazy match with its lookahead ends the word just before it.
  const previews = phone.screen.container.textContent?.match(/View \d+ previous \w+?(?=Nivo)|answer \d|Write/g);
  // The number is the total minus what is shown: 5 − 3 = 2, 4 − 1 = 3, and 4 − 3 = 1 with the
  // singular "reply". A total of 2 with five sent shows just two answers and no label. The thread
  // that came with none adds nothing, not even the field for writing.
  expect(previews?.join()).toBe(
    [
      'View 2 previous replies,answer 0,answer 1,answer 2,Write',
      'View 3 previous replies,answer 0,Write',
      'View 1 previous reply,answer 0,answer 1,answer 2,Write',
      'answer 0,answer 1,Write',
    ].join(),
  );
  fireEvent.click(phone.top().getAllByText('Write a reply...')[0] as Element);
  expect(phone.host.containers.at(-1)).toMatchObject({
    url: '/community/comment/1',
    kind: 'presented',
    launchProps: { replyContent: '<p>Same here</p>', topicId: 7, popKeyboard: true, hideTopicLink: false },
  });
  expect(phone.eventsNamed('button_click_forum_topic_comment_reply')).toEqual([
    { reply_id: 1, topic_id: 7, button_text: 'write a reply', rn_version: expect.any(String) },
  ]);
});

test('a name in a mention stays text, and a product has one card', () => {
  // The name contains markup on purpose: it must come out escaped, both in the link of a comment
  // and in the plain mention of a sub-comment.
  const mention = { mention_user: 102, mention_user_info: { id: 102, first_name: '<img src="x"> & Co' } };
  const name = '&lt;img src="x"&gt; &amp; Co';
  const goods = { goods_uuid: 'cot' };
  expect(replyContent({ ...comment, ...mention, goods })).toBe(
    `<a target="nivo-app" href="/community/user/102"> @${name} </a><goods-card></goods-card><p>Same here</p>`,
  );
  expect(subreplyContent({ ...comment, ...mention })).toBe(`@${name} <p>Same here</p>`);
  // Content that already has a card for the product is returned unchanged, without a second card
  // in front.
  const content = '<goods-card goods-uuid="cot"></goods-card>';
  expect(replyContent({ ...comment, goods, content })).toBe(content);
});
