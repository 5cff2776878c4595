/*
 * Runs the comment page on a simulated phone: each test presents it with launch props, types and
 * presses as a user would, then checks toasts, request bodies, published events or log entries.
 * Together they pin down validation, the registry card, closing without a prompt, a refused
 * comment and the limit of one product.
 */
import { waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';
import { registryOf } from '../../../backend/data/people.ts';
import { startWriting } from '../../../host/testing/composing.ts';
import { bodiesTo, eventsMatching } from '../../../host/testing.tsx';

const COMMENT = '/community/reply/create';
const CREATE = 'POST /core/comment/create';
const POSTED = 'Your comment is successfully posted!';
/**
 * The group id matters to the log checks, which expect it beside the topic id.
 */
const topic = { id: 5009, group_id: 17, title: 'Sleep' };

test('a comment of one letter is posted, and the page closes', async () => {
  const phone = await startWriting({ phone: 'android' });
  // The title in the query does not reach the bar, which still reads 'Add Comment'.
  await phone.present(`${COMMENT}?title=Your%20password`, { topic });
  phone.top().getByText('Add Comment');
  phone.top().getByText('To: Sleep');
  await phone.press('Post');
  await phone.told('Sorry, the comment is too short.');
  phone.type('Write something...', 'k');
  await phone.press('Post');
  await phone.told(POSTED);
  expect(bodiesTo(phone, CREATE)).toEqual([{ topic_id: 5009, content: '<p>k</p>', br_uuid: '' }]);
  // Without forwardToTopic no topic opens, so an empty list shows that the composer has closed.
  expect([phone.openUrls(), phone.published()]).toEqual([[], ['REPLY_CREATED']]);
  expect(eventsMatching(phone, /comment/)).toEqual([
    ['page_impression_forum_create_comment', { topic_id: 5009, group_id: 17 }],
    ['button_click_forum_topic_comment_done', { topic_id: 5009, group_id: 17 }],
  ]);
});

test('a card inserted before the registry was known is sent with its id, and the topic opens at the comment', async () => {
  const phone = await startWriting();
  await phone.present(COMMENT, { topic, forwardToTopic: true });
  await phone.press('Share wishlist');
  await phone.top().findByText(/Products Added/);
  await phone.press('Post');
  await phone.told(POSTED);
  const br_uuid = registryOf(101);
  const comment = phone.backend.community.replies.all().at(-1);
  // The same id must appear in the card and in the comment's own field.
  expect(comment).toMatchObject({ content: `<div><br-card br-uuid="${br_uuid}" /></div>`, br_uuid });
  expect(phone.published()).toEqual(['REPLY_CREATED', 'REGISTRY_REPLY_CREATED']);
  expect(phone.openUrls()).toEqual(['/community/topic/5009?page_source=j6-create-reply-page']);
  expect(phone.host.containers.at(-1)?.launchProps).toMatchObject({ replyId: comment?.id });
  // The press came before the registry had loaded, hence success 0.
  expect(eventsMatching(phone, /with_br/)).toEqual([
    ['button_click_forum_create_with_br', { type: 'comment', success: 0 }],
  ]);
});

test('deleting the card unchecks the box, and blanks alone close without the sheet', async () => {
  const phone = await startWriting();
  await phone.present(COMMENT, { topic, shareRegistry: true });
  await phone.pressLabel('Delete card');
  phone.top().getByRole('checkbox', { checked: false });
  // Spaces and a line break count as no content, so back finds nothing to discard.
  phone.type('Write something...', ' \n ');
  await phone.pressBack();
  expect([phone.openUrls(), phone.host.prompts]).toEqual([[], []]);
});

test('a closed topic refuses the comment, and the text stays', async () => {
  const phone = await startWriting();
  // The id alone is enough to open the page; this topic is closed to comments on the backend.
  await phone.present(COMMENT, { topic: { id: 5044 } });
  phone.type('Write something...', 'Thanks');
  await phone.press('Post');
  await phone.told('Comments are closed for this post.');
  phone.top().getByDisplayValue('Thanks');
  expect(phone.published()).toEqual([]);
});

test('a comment takes one product', async () => {
  const phone = await startWriting({ phone: 'android' });
  await phone.present(COMMENT, { topic });
  await phone.press('Products');
  // Backing out without choosing must leave the tool usable, which the second press proves.
  await phone.pressBack();
  await waitFor(() => expect(phone.top().queryByText('Cancel')).toBeNull());
  await phone.press('Products');
  phone.type('Type a product name', 'towel');
  await phone.top().findByText('Add it here!');
  await phone.press('Hooded towel');
  // With a product in the body the button is disabled, so this press must not bring up the sheet.
  await phone.press('Products');
  expect(phone.top().queryByText('Cancel')).toBeNull();
  await phone.press('Post');
  await phone.told(POSTED);
  expect(bodiesTo(phone, CREATE)).toMatchObject([
    { content: '<div><goods-card goods-uuid="goods-hooded-towel" /></div>' },
  ]);
  expect(eventsMatching(phone, /product_card/)).toEqual([]);
});

test('the photo, GIF and sticker buttons log the topic and its group', async () => {
  const phone = await startWriting({ phone: 'android' });
  await phone.present(COMMENT, { topic });
  // Photo and GIF each open something that back has to close before the next tool can be pressed.
  for (const tool of ['Add photo', 'Add GIF']) {
    await phone.pressLabel(tool);
    await phone.pressBack();
  }
  await phone.pressLabel('Add sticker');
  // The tool name ends the event name: 'gif' gives button_click_forum_topic_comment_add_gif.
  expect(eventsMatching(phone, /comment_add/)).toEqual(
    ['photo', 'gif', 'sticker'].map((tool) => [
      `button_click_forum_topic_comment_add_${tool}`,
      { topic_id: 5009, group_id: 17 },
    ]),
  );
});
