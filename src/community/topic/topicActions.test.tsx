/*
 * Drives whole topic pages on a simulated phone with a simulated back end, and checks what the
 * user sees, what is sent, what is published to other pages and which events are logged. Most
 * tests open a topic by its title, often after changing the record in prepare, then press buttons
 * by their text or label. Opened addresses, toasts, dialogs and the stack of pages are read from
 * the phone's host. Many events are compared as whole lists, so that an extra or missing one fails
 * the test.
 */
import { act, fireEvent, waitFor } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { Flag } from '#utils/recordValues.ts';
import type { Fault } from '../../../backend/index.ts';
import { openCell, openTopic, type Phone, publishedAs, recordNavigation, typeInto } from '../../../host/testing.tsx';

/**
 * Stands in for a version that differs between builds; events only need to hold some string here.
 */
const rn_version = expect.any(String);
const DAY_12 = 'Day 12 and the test';

/**
 * The bodies sent to one path, in order of sending. The path must be the real one with its id, not
 * the pattern with ":id" that fault takes. A request without a body counts as an empty object.
 */
const sent = ({ backend }: Phone, path: string) =>
  backend.requests.filter((request) => request.path === path).map((request) => JSON.parse(request.sent || '{}'));

test('the page logs what was read, from where, and for how long', async () => {
  const logCtx = { pageSource: 'hot', groupId: 3, categoryId: 8, card_type: 'top', date: '2026-12-26' };
  const phone = await openTopic(DAY_12, { props: { logCtx } });
  await phone.top().findByText('Upvote');
  const { id: topic_id, group_id } = phone.topic;
  const seen = { topic_id, group_id, category_id: 8, page_source: 'hot', type: '', rn_version };
  // The card type and date belong to the impression only; the viewing event logged on closing has
  // the same base fields plus the times.
  expect(phone.eventsNamed('page_impression_forum_topic')).toEqual([{ ...seen, card_type: 'top', date: '2026-12-26' }]);
  await act(async () => phone.host.closeAll());
  const [viewing] = phone.eventsNamed('page_viewing_forum_topic') as [Record<string, number>];
  const { start_time = 0, end_time = 0 } = viewing;
  // The times are taken from the event itself, so this line checks only that viewing_time is their
  // difference; the next one checks their order.
  expect(viewing).toEqual({ ...seen, start_time, end_time, viewing_time: end_time - start_time });
  expect(end_time).toBeGreaterThan(start_time);
});

test('votes and bookmarks hold at once and stay; the first upvote of a run offers to share', async () => {
  const phone = await openTopic(DAY_12);
  const { topic, backend, host } = phone;
  const { id, group_id } = topic;
  const facts = () =>
    phone
      .top()
      .getByText(/^\d+ upvotes/)
      .textContent?.split(' ')[0];
  // The back end refuses all three actions from here on. The page must still keep the new state,
  // so the checks below show that a refusal neither takes a vote back nor raises a toast.
  for (const action of ['like', 'dislike', 'bookmark']) {
    backend.fault(`POST /forum/topic/:id/${action}`, { innerRc: 3, message: 'No' });
  }
  await phone.press('Upvote');
  await phone.top().findByText('Upvoted');
  // The topic starts with 53 upvotes: the upvote makes 54, the downvote takes it back to 53, and
  // the second upvote makes 54 again.
  expect(facts()).toBe('54');
  const offer = phone.top().getByText('Thank you for upvoting!');
  // Hiding is animated, so the opacity is waited for and not read at once.
  const opacity = () => offer.closest<HTMLElement>('[style*="opacity"]')?.style.opacity;
  expect(offer.closest('[aria-hidden="true"]')).toBeNull();
  await waitFor(() => expect(opacity()).toBe('1'));
  await phone.press('No, thanks');
  await waitFor(() => expect(opacity()).toBe('0'));
  await phone.pressLabel('Downvote');
  await phone.top().findByText('Upvote');
  expect(facts()).toBe('53');
  await phone.press('Upvote');
  await phone.top().findByText('Upvoted');
  // The second upvote must not bring the offer back; it stays hidden.
  expect(offer.closest('[aria-hidden="true"]')).not.toBeNull();

  // Each update carries both flags and the count, as an upvote clears a downvote and the other way
  // round.
  expect(publishedAs(phone, 'TOPIC_INFO_UPDATED')).toEqual([
    { id, update: { liked: true, count_likes: 54, disliked: false } },
    { id, update: { liked: false, count_likes: 53, disliked: true } },
    { id, update: { liked: true, count_likes: 54, disliked: false } },
  ]);
  // One event for each of the two upvotes and none for the downvote.
  expect(publishedAs(phone, 'event_community_user_upvote')).toEqual([{}, {}]);
  // The downvote sends only its own request; there is no extra one to take the upvote back.
  await waitFor(() => expect(sent(phone, `/forum/topic/${id}/like`)).toEqual([{ liked: 1 }, { liked: 1 }]));
  expect(sent(phone, `/forum/topic/${id}/dislike`)).toEqual([{ disliked: 1 }]);
  const pressed = { topic_id: id, group_id, rn_version };
  expect(phone.eventsNamed('button_click_forum_topic_op_helpful')).toEqual([pressed, pressed]);
  expect(phone.eventsNamed('button_click_forum_topic_topic_dislike')).toEqual([pressed]);

  // This topic is bookmarked from the start, so the first press removes the bookmark and the
  // second sets it again.
  await phone.press('Bookmarked');
  await phone.press('Bookmark');
  await phone.top().findByText('Bookmarked');
  await waitFor(() => expect(sent(phone, `/forum/topic/${id}/bookmark`)).toHaveLength(2));
  expect(host.messages).toEqual([]);
  // Null lifts the fault. The same two presses now give a single toast, because only setting a
  // bookmark is confirmed.
  backend.fault('POST /forum/topic/:id/bookmark', null);
  await phone.press('Bookmarked');
  await phone.press('Bookmark');
  await waitFor(() => expect(host.messages).toEqual(['Bookmarked!']));
  expect(phone.eventsNamed('button_click_forum_topic_bookmark')).toEqual(Array(4).fill({ topic_id: id, rn_version }));
});

test('a downvote lowers the count only by the viewer’s own upvote', async () => {
  const phone = await openTopic(DAY_12);
  await phone.top().findByText('Upvote');
  // The viewer has not upvoted here, so the count must stay at 53 and not fall to 52.
  await phone.pressLabel('Downvote');
  expect(publishedAs(phone, 'TOPIC_INFO_UPDATED')).toEqual([
    { id: phone.topic.id, update: { liked: false, count_likes: 53, disliked: true } },
  ]);
});

// The type in the log follows from the flags alone; the same topic with its own flags is logged
// with an empty type in the first test.
test.each([
  { flags: Flag.ProductQuestion, type: 'product recommendation' },
  { flags: Flag.ProductPoll, type: 'product recommendation' },
  { flags: Flag.URL, type: 'url topic' },
])('a topic with flags $flags is logged as "$type"', async ({ flags, type }) => {
  const phone = await openTopic(DAY_12, { prepare: (topic) => Object.assign(topic, { flags }) });
  await waitFor(() => expect(phone.eventsNamed('page_impression_forum_topic')).toMatchObject([{ type }]));
});

test('"Comment" and "Edit this post" open their composers', async () => {
  // 101 is the id of the signed-in user, which makes her the author and so gives her the edit
  // entry.
  const phone = await openTopic(DAY_12, { prepare: (topic) => Object.assign(topic, { user_id: 101 }) });
  const { id: topic_id, group_id } = phone.topic;
  await phone.top().findByText('Upvote');
  await phone.pressLabel('More');
  await phone.press('Edit this post');
  // Either address will do here; the test only needs the topic composer to be on top.
  expect(phone.host.containers.at(-1)?.url).toMatch(/^\/community\/topic\/(edit|create)/);
  await act(async () => phone.host.close());
  fireEvent.click(phone.top().getByRole('button', { name: 'Comment' }));
  expect(phone.host.containers.at(-1)?.url).toBe('/community/reply/create');
  for (const event of ['button_click_forum_topic_topic_edit', 'button_click_forum_topic_op_comment']) {
    // Both events have the same fields, and each must have been logged exactly once.
    expect(phone.eventsNamed(event)).toEqual([{ topic_id, group_id, rn_version }]);
  }
});

test('a guest is no longer thanked for her upvote once she has signed up', async () => {
  const phone = await openTopic(DAY_12, { account: 'guest' });
  await phone.press('Upvote');
  await phone.top().findByText('Thank you for upvoting!');
  await act(async () => phone.host.signIn('other'));
  // The offer was made to the guest account, so it has to leave the page altogether when the
  // account changes, not just be hidden.
  await waitFor(() => expect(phone.top().queryByText('Thank you for upvoting!')).toBeNull());
});

test('a comment in a gift exchange shares the registry, and its event names the group', async () => {
  const phone = await openTopic('Gift exchange', { props: { logCtx: { groupId: 3 } } });
  await phone.top().findByText('TOP 4 GIFTERS');
  const opened = recordNavigation(phone.host);
  // Both buttons must open the same composer. Popping the last navigation leaves each round with
  // only its own.
  for (const button of ['Add a comment', 'Comment']) {
    fireEvent.click(phone.top().getByRole('button', { name: button }));
    expect(opened.pop()).toMatchObject(['presentURL', '/community/reply/create', { shareRegistry: true }, {}]);
  }
  // Only one event for two presses: the "Comment" button logs under another name. The group is the
  // 3 from logCtx.
  expect(phone.eventsNamed('button_click_forum_topic_add_comment')).toEqual([
    { topic_id: String(phone.topic.id), group_id: 3, rn_version },
  ]);
});

// Only the web address may open. A script, a local file and even a path inside the app are turned
// down, though each press is still logged.
test.each([
  { url: 'https://link.example/a', opens: true },
  { url: 'javascript:alert(1)', opens: false },
  { url: 'file:///etc/hosts', opens: false },
  { url: '/debug/navigation-bar', opens: false },
])('the call to action opens $url: $opens', async ({ url, opens }) => {
  const phone = await openTopic(DAY_12, {
    prepare(topic, backend) {
      Object.assign(topic, { url_path: url, url_title: 'Read on' });
      // With this request failing there is no promotion data, which is the condition for the
      // topic's own link to show.
      backend.fault('GET /forum/topic/:id/baby_registry_promos', { innerRc: 1 });
    },
  });
  await phone.top().findByText('Read on');
  const opened = recordNavigation(phone.host);
  await phone.press('Read on');
  expect(opened.map(([, address]) => address)).toEqual(opens ? [url] : []);
  expect(phone.eventsNamed('button_click_forum_topic_cta_button')).toEqual([
    { topic_id: phone.topic.id, url, button_text: 'Read on', rn_version },
  ]);
});

test('the prompts log their buttons', async () => {
  const onComment = vi.fn();
  const phone = await openCell(async () => {
    const { TopicPromptRow } = await import('./TopicPromptRow.tsx');
    // The rows share one onComment, so the single call counted below must come from the comment
    // button and not from closing the upvote prompt.
    const row = { topicId: 7, onComment, onSeen: () => {} };
    return (
      <>
        <TopicPromptRow {...row} prompt="TopicDetailUpvote" />
        <TopicPromptRow {...row} prompt="TopicDetailComment" />
      </>
    );
  });
  await phone.pressLabel('Close');
  await phone.press('Add a comment');
  expect(onComment).toHaveBeenCalledOnce();
  expect(phone.eventsNamed('button_click_forum_topic_promo_banners_dismiss')).toEqual([
    { topic_id: 7, type: 'upvote', rn_version },
  ]);
  expect(phone.eventsNamed('button_click_forum_topic_promo_banners_add_comment')).toEqual([
    { topic_id: 7, rn_version },
  ]);
});

test('a double tap on the cart leaves for the store once, and no store link escapes the check', async () => {
  const phone = await openTopic('One present for a friend', {
    account: 'guest',
    // Gives each product one offer, at store 2, whose registry link points to a local file.
    // Options without a product or an offer are left as they are.
    prepare(topic, { community }) {
      for (const { goods } of topic.rich_options ?? []) {
        const product = community.goods.find(({ goods_uuid }) => goods_uuid === goods?.goods_uuid);
        const [offer] = product?.goods_items ?? [];
        if (!product || !offer) continue;
        product.goods_items = [{ ...offer, channel_type: 2, add_to_baby_registry_link: 'file:///etc/hosts' }];
      }
      // Says that user 900, the guest, already keeps a registry at store 2, so "GET IT" goes for
      // the link without asking first.
      community.marks.set(900, 'own store registry', 2);
    },
  });
  const [cart] = await phone.top().findAllByLabelText('Add to cart');
  // Both clicks come before any answer can arrive, so the second one meets a purchase that is
  // already under way.
  fireEvent.click(cart as HTMLElement);
  fireEvent.click(cart as HTMLElement);
  await waitFor(() => expect(phone.host.opened).not.toEqual([]));
  fireEvent.click(phone.top().getAllByText('GET IT')[0] as HTMLElement);
  expect(phone.eventsNamed('button_click_product_recom_add_to_cart')).toHaveLength(1);
  expect(phone.eventsNamed('button_click_product_recom_add_to_registry')).toHaveLength(1);
  // One address in all: the cart's. The registry press was logged, but its file link was not
  // opened.
  expect(phone.host.opened).toEqual([expect.stringMatching(/^https:/)]);
});

test.each(['Gift', 'Add to Registry'])(
  '"%s" toasts a general sentence when the response is no JSON',
  async (button) => {
    const phone = await openTopic('One present for a friend');
    const { GENERAL_ERROR } = await import('#utils/errorText.ts');
    const [target] = await phone.top().findAllByText(button);
    // Replaced only after the page has loaded, so that just the request of the pressed button gets
    // HTML in place of JSON.
    const network = vi.spyOn(globalThis, 'fetch').mockImplementation(async () => new Response('<html>'));
    fireEvent.click(target as HTMLElement);
    // The sentence may appear as a host toast or within the page, so both places are searched.
    await waitFor(() => expect(`${phone.host.messages} ${document.body.textContent}`).toContain(GENERAL_ERROR));
    network.mockRestore();
  },
);

test('an upvoted prompt does not come back, and sharing logs its source', async () => {
  // Clears what earlier tests have stored, so that the prompt is sure to be offered at first.
  localStorage.clear();
  const phone = await openTopic(DAY_12, { props: { logCtx: { groupId: 3 } } });
  await phone.top().findByText(/^Upvote to make someone's day!/);
  await phone.press('Upvote');
  await waitFor(() => expect(phone.top().queryByText(/^Upvote to make someone's day!/)).toBeNull());
  await phone.press('Share');
  await phone.open(`/community/topic/${phone.topic.id}`);
  // Waiting for "Upvoted" makes sure the second page has loaded; otherwise the prompt could be
  // missing just because nothing is drawn yet.
  await phone.top().findByText('Upvoted');
  expect(phone.top().queryByText(/^Upvote to make someone's day!/)).toBeNull();
  expect(phone.host.opened).toEqual([expect.stringContaining(`/community/topic/${phone.topic.id}`)]);
  expect(phone.eventsNamed('button_click_forum_topic_share')).toEqual([
    { topic_id: String(phone.topic.id), group_id: 3, rn_version },
  ]);
});

// The order of entries matters as well. Voting takes editing away from the writer of a poll, and a
// product topic leaves only the last entry of either menu.
test.each([
  { who: 'the writer', flags: 0, entries: ['Edit this post', 'Delete this post'] },
  { who: 'the writer', flags: Flag.Poll, voted: true, entries: ['Delete this post'] },
  { who: 'the writer', flags: Flag.Poll, entries: ['Edit this post', 'Delete this post'] },
  { who: 'the writer', flags: Flag.ProductQuestion, entries: ['Delete this post'] },
  { who: 'a reader', flags: 0, entries: ['Hide this post', 'Report this post'] },
  { who: 'a reader', flags: Flag.ProductPoll, entries: ['Report this post'] },
])('$who of a topic with flags $flags, voted: $voted, may: $entries', async ({ who, flags, voted, entries }) => {
  const phone = await openTopic(DAY_12, {
    prepare(topic, { community }) {
      // The viewer is 101 in each case; giving the topic to 102 turns her into a reader.
      Object.assign(topic, { flags, user_id: who === 'the writer' ? 101 : 102 });
      if (voted) community.marks.set(101, 'vote', topic.id, 1);
    },
  });
  await phone.top().findAllByLabelText('More');
  await phone.pressLabel('More');
  // The menu appears only after the current user has been looked up, so the dialog has to be
  // waited for.
  await waitFor(() => expect(phone.host.prompts.at(-1)?.buttons.map(({ title }) => title)).toEqual(entries));
});

test('the back end has the last word on who may delete a topic', async () => {
  const phone = await openTopic('Where does your baby sleep');
  const { id: topic_id, group_id } = phone.topic;
  await phone.open(`/community/topic/${topic_id}`);
  await phone.top().findByText('Upvote');
  // Used twice, first with a foreign token and then with the right one.
  const remove = async () => {
    await phone.pressLabel('More');
    await phone.press('Delete this post');
    await phone.press('OK');
  };
  const { AppInfo } = phone.host.modules;
  const { getUserToken } = AppInfo;
  // Only the token changes. The app still takes the viewer for the author and offers to delete,
  // while the back end sees user 102 and refuses.
  AppInfo.getUserToken = async () => 'token-of-102';
  await remove();
  await waitFor(() => expect(phone.host.messages).toEqual(['This is somebody else’s post.']));
  // After the refusal both pages are still there and no other page has been told of a deletion.
  expect(phone.host.containers).toHaveLength(2);
  expect(publishedAs(phone, 'TOPIC_DELETED')).toEqual([]);
  AppInfo.getUserToken = getUserToken;
  await remove();
  await waitFor(() => expect(phone.host.containers).toHaveLength(1));
  // The event carries the topic record, and it comes only from the second attempt.
  expect(publishedAs(phone, 'TOPIC_DELETED')).toEqual([expect.objectContaining({ id: topic_id })]);
  const pressed = { topic_id, group_id, rn_version };
  expect(phone.eventsNamed('button_click_forum_topic_topic_delete')).toEqual([pressed, pressed]);
  // Logged when the user confirms, before the answer, so the refused attempt counts too.
  expect(phone.eventsNamed('button_click_forum_topic_topic_delete_ok')).toEqual(
    Array(2).fill({ topic_id, rn_version }),
  );
});

test('a hidden topic closes its page', async () => {
  const phone = await openTopic(DAY_12, { phone: 'android' });
  const { id: topic_id, group_id } = phone.topic;
  // A second page of the same topic, so that closing one leaves a page to count.
  await phone.open(`/community/topic/${topic_id}`);
  await phone.top().findByText('Upvote');
  await phone.pressLabel('More');
  await phone.press('Hide this post');
  expect(phone.host.prompts.at(-1)).toMatchObject({ title: 'Would you like to hide this topic?', message: '' });
  await phone.press('Yes, hide it.');
  // Confirming closes the page at once; the topic's id must then be in the store.
  expect(phone.host.containers).toHaveLength(1);
  const { reduxStore } = await import('#app/store.ts');
  expect(reduxStore.getState().hiddenTopics).toEqual([topic_id]);
  expect(phone.eventsNamed('button_click_forum_topic_topic_hide')).toEqual([{ topic_id, group_id, rn_version }]);
  expect(phone.eventsNamed('button_click_forum_topic_topic_hide_yes')).toEqual([{ topic_id, rn_version }]);
});

// The page count is the number of times the topic has been requested: once to load it, and once
// more after the tags have been accepted. A refusal shows the back end's own message, while a lost
// connection shows a general one.
test.each<{ fault: Fault | null; toast: string; pages: number }>([
  { fault: null, toast: 'Your tags are successfully added!', pages: 2 },
  { fault: { innerRc: 4, message: 'Too many tags.' }, toast: 'Too many tags.', pages: 1 },
  { fault: 'offline', toast: 'Failed to add the tags, please try again later.', pages: 1 },
])('tags are sent word by word; then: $toast', async ({ fault, toast, pages }) => {
  const phone = await openTopic('A bottle for a baby');
  phone.backend.fault('POST /forum/topic/user_add_tags_to_topic', fault);
  phone.backend.fault('GET /forum/topic/product_question/all_category_tags', fault);
  await phone.press('Tags');
  // Commas and semicolons both separate tags, spaces around them are trimmed and empty parts
  // dropped, so this text gives night, soft and red.
  typeInto(await phone.top().findByPlaceholderText(/^Add tags/), ' night ; soft,, red, ');
  await phone.press('Save');
  await waitFor(() => expect(phone.host.messages).toEqual([toast]));
  const { id } = phone.topic;
  expect(sent(phone, '/forum/topic/user_add_tags_to_topic')).toEqual([
    { topic_id: String(id), new_tag_names: ['night', 'soft', 'red'] },
  ]);
  const isPage = ({ path }: { path: string }) => path.startsWith('/core/topic/detail_page');
  await waitFor(() => expect(phone.backend.requests.filter(isPage)).toHaveLength(pages));
  expect(phone.eventsNamed('button_click_product_recom_tag_add')).toEqual([
    { page_source: 'question page', rn_version },
  ]);
});

// Which buttons the bottom of the page offers depends on both the topic and the system; two of the
// rows expect none at all.
test.each([
  { title: DAY_12, phone: 'ios', buttons: ['Add a comment', 'Send a sticker'] },
  { title: DAY_12, phone: 'android', buttons: ['Add a comment'] },
  { title: 'A bottle for a baby', phone: 'ios', buttons: ['Add a recommendation'] },
  { title: 'A bottle for a baby', phone: 'android', buttons: ['Add a recommendation'] },
  { title: 'What is normal now', phone: 'ios', buttons: [] },
  { title: 'What is normal now', phone: 'android', buttons: ['Add a comment'] },
  { title: 'Whom to call at night', phone: 'android', buttons: [] },
] as const)('$title on $phone offers $buttons', async ({ title, phone: system, buttons }) => {
  const phone = await openTopic(title, { phone: system });
  await phone.top().findAllByLabelText('More');
  const all = ['Add a comment', 'Add a recommendation', 'Send a sticker'];
  // Some buttons are known by a label and others by their text, so both are tried.
  const find = (name: string) => phone.top().queryByLabelText(name) ?? phone.top().queryByText(name);
  // Filtering the full list also proves that the buttons not named in the row are absent, in the
  // order of that list.
  expect(all.filter(find)).toEqual(buttons);
  const [comment] = buttons;
  // Without a button there is nothing to press, and the row ends here.
  if (!comment) return;
  const opened = recordNavigation(phone.host);
  fireEvent.click(find(comment) as HTMLElement);
  const isQuestion = title === 'A bottle for a baby';
  const url = isQuestion
    ? `/daily_essential/create_recommendation?&topic_id=${phone.topic.id}`
    : '/community/reply/create';
  const props = { topic: expect.anything(), shareRegistry: false, pageSource: 'j6-topic-detail-page' };
  // The same composer is shown on Android and presented on iOS; a question leads to the
  // recommendation composer instead of the reply one.
  expect(opened).toEqual([[system === 'android' ? 'showURL' : 'presentURL', url, props, {}]]);
  expect(phone.eventsNamed('button_click_forum_topic_add_comment')).toEqual([
    {
      topic_id: String(phone.topic.id),
      group_id: 0,
      ...(isQuestion && { type: 'product recommendation' }),
      rn_version,
    },
  ]);
});

test('products of a poll are bought, or added to the registry that the viewer keeps at a store', async () => {
  // Channel numbers of the two stores, as they appear in offers, links and events.
  const [TARGET, AMAZON] = [5, 2];
  const phone = await openTopic('One present for a friend', {
    account: 'guest',
    prepare(topic, { community }) {
      // The first product is sold at one store, the second at the other and the third at both.
      // Further options get no offers.
      const stores = [[TARGET], [AMAZON], [AMAZON, TARGET]];
      for (const [at, { goods }] of (topic.rich_options ?? []).entries()) {
        const product = community.goods.find(({ goods_uuid }) => goods_uuid === goods?.goods_uuid);
        const [offer] = product?.goods_items ?? [];
        if (!product || !offer) continue;
        product.goods_items = (stores[at] ?? []).map((channel_type) => ({
          ...offer,
          goods_item_uuid: `offer-${at}-${channel_type}`,
          channel_type,
          add_to_baby_registry_link: `https://store.example/${at}/${channel_type}`,
        }));
      }
      // The guest keeps a registry at Amazon only, so that store needs no question and Target
      // does.
      community.marks.set(900, 'own store registry', AMAZON);
    },
  });
  const { host } = phone;
  await phone.top().findByText('Shop recommended products');
  // The asynchronous act lets the work started by a click settle before the next step.
  const press = (name: string, at: number) =>
    act(async () => void fireEvent.click(phone.top().getAllByLabelText(name)[at] as HTMLElement));
  const get = (at: number) =>
    act(async () => void fireEvent.click(phone.top().getAllByText('GET IT')[at] as HTMLElement));

  // Target is not known as the viewer's store, so she is asked first; "No" closes the question and
  // opens an address.
  await get(0);
  await phone.top().findByText(/^Have you already created a/);
  await phone.press('No');
  await waitFor(() => expect(phone.top().queryByText(/^Have you already created a/)).toBeNull());
  await waitFor(() => expect(host.opened).toHaveLength(1));
  await get(1);
  // The second product's own link, opened straight away: option 1 at store 2.
  expect(host.opened[1]).toBe('https://store.example/1/2');
  // Two stores sell the third product, so the viewer has to choose; nothing is opened yet, and the
  // count of addresses stays at two until the cart is used.
  await get(2);
  expect(await phone.top().findAllByText(/^Add to .* Baby Registry$/)).toHaveLength(2);
  await press('Add to cart', 0);
  await waitFor(() => expect(host.opened).toHaveLength(3));

  const uuids = phone.topic.rich_options?.map(({ goods }) => goods?.goods_uuid) ?? [];
  const from = { page_source: 'question page', rn_version };
  // The last event has an empty type and target and no entity, because it is logged before a store
  // has been chosen.
  expect(phone.eventsNamed('button_click_product_recom_add_to_registry')).toEqual([
    { ...from, type: TARGET, entity_uuid: 'offer-0-5', tgt_uuid: uuids[0] },
    { ...from, type: AMAZON, entity_uuid: 'offer-1-2', tgt_uuid: uuids[1] },
    { ...from, type: '', tgt_uuid: '' },
  ]);
  expect(phone.eventsNamed('button_click_product_recom_add_to_cart')).toEqual([
    { ...from, type: TARGET, entity_uuid: 'offer-0-5', tgt_uuid: uuids[0] },
  ]);
  // The store's address names both the page and the card from which the purchase started.
  expect(new URL(host.opened[2] ?? '').searchParams.get('page_source')).toBe('j6-topic-detail-page__topic detail card');
});

test('the host’s own share button on Android shares the topic that the user sees', async () => {
  const phone = await openTopic(DAY_12, { phone: 'android' });
  await phone.top().findByText('Upvote');
  // Now two pages show the same topic. If the covered one also answered the host's button, there
  // would be two events below.
  await phone.open(`/community/topic/${phone.topic.id}`);
  await phone.top().findByText('Upvote');
  await phone.publish('event_click_topic_detail_share');
  expect(phone.eventsNamed('button_click_forum_topic_share')).toEqual([
    { topic_id: String(phone.topic.id), group_id: 0, rn_version },
  ]);
});
