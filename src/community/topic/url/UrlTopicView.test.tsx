/*
 * Runs link topics on the test host against a fake backend: browsing in the web page, the comments
 * laid over it, upvoting, the menu, and addresses that fail or are refused. The helpers separate
 * two documents, the app's own screen and the page inside the iframe, because queries on one do
 * not reach into the other. Tests that need a special topic or a failing backend set it up in
 * prepare.
 */
import { act, fireEvent, waitFor, within } from '@testing-library/react';
import { expect, test } from 'vitest';
import { Flag } from '#utils/recordValues.ts';
import { openTopic, type Phone, queriesTo } from '../../../../host/testing.tsx';

const WALK = 'Ten quiet minutes';
const ARTICLE = 'GET /read/:slug';

const webPage = (phone: Phone) => phone.top().getByTitle('Web page') as HTMLIFrameElement;
const inWebPage = (phone: Phone) => within(webPage(phone).contentDocument?.body as HTMLElement);
/**
 * Gives the labels in this fixed order and not in screen order, so it tells which buttons exist
 * but not how they are arranged.
 */
const toolbar = (phone: Phone) =>
  ['Comments', 'Bookmark', 'Share', 'Reload'].filter((name) => phone.top().queryByLabelText(name));
/**
 * The overlay stays mounted while closed, so finding its button proves nothing; what counts is
 * whether an ancestor is hidden from accessibility.
 */
const isOpen = (phone: Phone) => !phone.top().getByLabelText('Close comments').closest('[aria-hidden="true"]');

test('a link topic is a small browser, whose toolbar shows on the first page only', async () => {
  const phone = await openTopic(WALK);
  const link = await waitFor(() => inWebPage(phone).getByText('What to take along'));
  expect(toolbar(phone)).toEqual(['Comments', 'Bookmark', 'Share', 'Reload']);
  phone.top().getByText('Ten quiet minutes: a walk for hot days');
  fireEvent.click(link);
  // This now finds the title in the bar: the link with the same text sits in the iframe, out of
  // reach of this query.
  await phone.top().findByText('What to take along');
  phone.top().getByText('www.nivo.example');
  expect(toolbar(phone)).toEqual([]);
  await phone.pressLabel('Back');
  await phone.top().findByText('Ten quiet minutes: a walk for hot days');
  expect(toolbar(phone)).toHaveLength(4);
  // Matching against an array also checks its length, so moving between web pages must not log a
  // second impression.
  expect(phone.eventsNamed('page_impression_forum_topic')).toMatchObject([{ type: 'url topic' }]);
});

test('the host shown is that of the page, whatever its address begins with', async () => {
  const phone = await openTopic(WALK, {
    prepare: (topic) => Object.assign(topic, { url_path: 'https://www.nivo.example:x@www.target.example/' }),
  });
  await phone.top().findByText('www.target.example');
  phone.top().getByText('Ten quiet minutes: a walk for hot days');
});

test('its comments cover the page, keep their place, and close with the back key', async () => {
  const phone = await openTopic(WALK, { phone: 'android' });
  await phone.top().findByText('Write something…');
  const sortBar = phone.top().getByText('New');
  expect(isOpen(phone)).toBe(false);
  await phone.pressLabel('Comments');
  expect(isOpen(phone)).toBe(true);
  await phone.pressBack();
  await waitFor(() => expect(isOpen(phone)).toBe(false));
  // Comparing the element itself, and not just its text, proves that the comments were not mounted
  // anew.
  expect(phone.top().getByText('New')).toBe(sortBar);
  await phone.pressLabel('Comments');
  await phone.pressLabel('Close comments');
  await waitFor(() => expect(isOpen(phone)).toBe(false));
  expect(phone.host.containers).toHaveLength(1);
});

test('its sort bar shows above the comments before there is one', async () => {
  const phone = await openTopic(WALK, {
    prepare: ({ id }, { community }) => {
      // Emptying the backend's replies gives the topic no comments, which is when the sort bar
      // could go missing.
      for (const reply of community.repliesTo(id)) community.replies.delete(String(reply.id));
    },
  });
  await phone.top().findByText('Be the first to comment!');
  await phone.press('New');
  await waitFor(() => expect(phone.top().getByText('New').closest('[aria-selected="true"]')).not.toBeNull());
  // One query comes from opening the topic and the second from choosing the other sort order.
  expect(queriesTo(phone, 'GET /core/topic/detail_page')).toHaveLength(2);
});

test('its upvote never offers to share, and its menu is about the topic’s own address', async () => {
  const phone = await openTopic(WALK);
  await phone.top().findByText('Write something…');
  const count = phone.topic.count_likes ?? 0;
  // The upvote button is found by the count it displays, so the count is read before the press and
  // expected to be one higher afterwards.
  await phone.press(String(count));
  await phone.top().findByText(String(count + 1));
  expect(phone.top().queryByText('Thank you for upvoting!')).toBeNull();
  const choose = async (entry: string) => {
    // Several elements can carry this label, and the first one is pressed. The async act lets the
    // resulting updates settle before the menu entry is looked up.
    await act(async () => void fireEvent.click(phone.top().getAllByLabelText('More')[0] as HTMLElement));
    await phone.press(entry);
  };
  await choose('Copy link');
  await choose('Open in browser');
  expect(phone.host.clipboard).toBe(phone.topic.url_path);
  expect([phone.host.messages, phone.host.opened]).toEqual([['Copied!'], [phone.topic.url_path]]);
  await choose('Report this article');
  expect(phone.host.prompts.at(-1)?.buttons).toHaveLength(6);
});

test('a page that does not load says so, and loads again', async () => {
  const phone = await openTopic(WALK, { prepare: (_topic, backend) => backend.fault(ARTICLE, 'offline') });
  await phone.top().findByText('Network Error');
  expect(phone.host.messages).toEqual(['Failed to load. Please try refreshing.']);
  // Lifting the fault is not enough to bring the page back; it takes the press on Reload, after
  // which the error must be gone.
  phone.backend.fault(ARTICLE, null);
  await phone.press('Reload');
  await waitFor(() => inWebPage(phone).getByText('Ten quiet minutes'));
  expect(phone.top().queryByText('Network Error')).toBeNull();
});

// Three addresses with a scheme other than a web one, and an empty one. Each must end in the error
// view with no iframe, and the menu entry must open nothing.
test.each(['javascript:alert(1)', 'file:///etc/hosts', 'intent://pay#Intent;end', ''])(
  'the address "%s" is never opened',
  async (url_path) => {
    const phone = await openTopic(WALK, {
      // Closing the topic to comments as well removes the Comments button and the comment box,
      // which leaves three toolbar buttons.
      prepare: (topic) => Object.assign(topic, { url_path, flags: Flag.URL | Flag.NoComment }),
    });
    await phone.top().findByText('Network Error');
    expect(phone.top().queryByTitle('Web page')).toBeNull();
    expect(toolbar(phone)).toEqual(['Bookmark', 'Share', 'Reload']);
    expect(phone.top().queryByText('Write something…')).toBeNull();
    await act(async () => void fireEvent.click(phone.top().getAllByLabelText('More')[0] as HTMLElement));
    await phone.press('Open in browser');
    expect(phone.host.opened).toEqual([]);
  },
);
