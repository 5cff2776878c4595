/*
 * Runs the topic and poll composers on a simulated phone with a fake backend, from launch props
 * through typing and pressing to what was sent, published, logged and opened. The tests cover new
 * posts, polls, edits, failed and interrupted saves, guests, registry stories and the draft that
 * outlives a closed page. Tests that need a particular moment hold or fail one backend route, act
 * while it is pending or broken, and then release or repair it.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { describe, expect, test } from 'vitest';
import { Flag } from '#utils/recordValues.ts';
import { registryOf } from '../../../backend/data/people.ts';
import { registrySwitches } from '../../../backend/registry.ts';
import { startWriting, type Writing } from '../../../host/testing/composing.ts';
import { bodiesTo, eventsMatching, requestsTo, typeInto } from '../../../host/testing.tsx';

const POST = '/community/topic/create';
const POLL = '/community/topic/create_poll';
const CREATE = 'POST /core/topic/create';
const JOIN = 'POST /forum/group/:group_id/subscribe';
const REGISTRY = 'GET /baby_registry/my_registry';
const POSTED = 'Your topic is successfully posted!';
const group = { id: 14, name: 'Bumps of Spring' };
/**
 * Launch props of a registry story: no group is given, yet it can be posted without the group step
 * while a registry may exist.
 */
const story = { group: null, forRegistryGroup: true, shareRegistry: true };

/**
 * The outer spaces and the '<' are deliberate: a sent post must have the title 'First kicks' and
 * the body '<p>Tiny &lt;3</p>', while the field keeps what was typed.
 */
function write({ type }: Writing) {
  type('Topic title', ' First kicks ');
  type('Write something...', 'Tiny <3');
}

test('a post without a group goes through the group step, opens, and is offered for sharing', async () => {
  const phone = await startWriting();
  const { present, press, top, host } = phone;
  // An empty group object counts as no group, so the bar offers 'Next' instead of 'Post'.
  await present(POST, { group: {}, pageSource: 'home' });
  // Two letters are too few for a title. 'Hello' passes, which lets the next press reach the
  // content check.
  phone.type('Topic title', 'Hi');
  await press('Next');
  await phone.told('Sorry, the title is too short.');
  phone.type('Topic title', 'Hello');
  await press('Next');
  await phone.told('Sorry, the content is too short.');
  const body = phone.field('Write something...');
  // Covers the other end of the range: 10,000 letters are refused as too long.
  typeInto(body, 'x'.repeat(10_000));
  await press('Next');
  await phone.told('Sorry, the content is too long.');
  typeInto(body, '');
  write(phone);
  // Opens the audience choice, whose result is the anonymous: true in the request below.
  await press('Public');
  await press('Anonymous');
  await press('Next');
  // Back leaves the group step but not the page, so the log below holds the entering events twice
  // with a back event between them.
  await phone.pressBack();
  await press('Next');
  top().getByText('Choose a Group');
  // Pressing Post with no group chosen must not send a request.
  await press('Post');
  expect(requestsTo(phone, CREATE)).toEqual([]);
  await press('Bumps of Spring');
  await press('Post');
  await phone.told(POSTED);

  expect(bodiesTo(phone, CREATE)).toEqual([
    { group_id: 14, title: 'First kicks', content: '<p>Tiny &lt;3</p>', anonymous: true, warning: false, br_uuid: '' },
  ]);
  const { id } = phone.backend.community.topicNamed('First kicks');
  expect(phone.openUrls()).toEqual([`/community/topic/${id}`]);
  expect(host.opened).toEqual([expect.stringContaining('Share: ')]);
  expect(phone.published()).toEqual(['TOPIC_CREATED']);
  // The group was picked from the JOINED section, so no subscription is needed.
  expect(requestsTo(phone, JOIN)).toEqual([]);
  expect(host.preferences).toMatchObject({ baby_registry_tutorial_share: '1' });
  const { reduxStore } = await import('#app/store.ts');
  // A successful post resets the stored draft, including its step, so the next composer starts
  // empty.
  expect(reduxStore.getState()).toMatchObject({
    newTopic: { title: '', step: 0 },
    shareBrPromo: { hasSharedBrStory: true },
  });
  const entering = [
    ['button_click_forum_create_next', { type: 'post' }],
    ['page_impression_forum_create_pick_group', {}],
  ];
  // The whole sequence is compared, so an extra, missing or reordered event fails the test.
  expect(eventsMatching(phone, /forum_create/)).toEqual([
    ['page_impression_forum_create_post', { page_source: 'home' }],
    ...entering,
    ['button_click_forum_create_back', {}],
    ...entering,
    [
      'button_click_forum_create_pick_group',
      { section_name: 'JOINED', group_id: 14, selected_index: expect.any(Number) },
    ],
    ['button_click_forum_create_done', { type: 'post' }],
  ]);
});

test('photos, a GIF and a sticker are sent where the cursor was, in their order, the photos as files', async () => {
  const phone = await startWriting({ phone: 'android' });
  const { pressLabel, press } = phone;
  await phone.present(POST, { group });
  phone.type('Topic title', 'Our weekend');
  phone.type('Write something...', 'Before and after');
  const body = phone.top().getByDisplayValue<HTMLTextAreaElement>('Before and after');
  // Position 6 lies right after 'Before'. Setting the range by itself does not inform the editor;
  // the select event that follows does.
  body.setSelectionRange(6, 6);
  fireEvent.select(body);
  // Picks a different photo each time, so that the order of the two files can be checked.
  for (const index of [0, 1]) {
    await pressLabel('Add photo');
    await pressLabel('Photo', index);
  }
  await pressLabel('Add GIF');
  await pressLabel('Hugs');
  await pressLabel('GIF');
  await pressLabel('Add sticker');
  fireEvent.click((await screen.findAllByLabelText(/^Sticker/))[0] as Element);
  // Blurs the first picture alone, which is enough to send the whole topic with warning '1'.
  fireEvent.click(phone.top().getAllByText('Blur picture as TMI')[0] as Element);
  await press('Post');
  await phone.told(POSTED);
  // Photos make this a form upload, where flags arrive as '0' and '1' rather than booleans. The
  // content is split off because it is matched by a pattern.
  const { content, ...form } = phone.form(CREATE);
  const files = ['/pictures/park/0.svg', '/pictures/sea/1.svg'];
  expect(form).toEqual({ group_id: '14', title: 'Our weekend', anonymous: '0', warning: '1', br_uuid: '', files });
  // The text is cut at the cursor, and the photos, GIF and sticker must stand between the two
  // halves in the order they were added.
  expect(content).toMatch(
    /^<p>Before<.*park\/0.*sea\/1.*gif\/Hugs-0.*data-giphy-id="Hugs-0".*<sticker src=.*<p>and after</,
  );
  expect(phone.openUrls()).toEqual([expect.stringMatching(/topic\/\d+$/)]);
  expect(eventsMatching(phone, /create_add/)).toEqual(
    ['photo', 'photo', 'gif', 'sticker'].map((tool) => [`button_click_forum_create_add_${tool}`, { type: 'post' }]),
  );
});

test('a poll has three to five rows, and sends the filled ones', async () => {
  const phone = await startWriting();
  const { type, pressLabel, top } = phone;
  await phone.present(POLL, { group, pageSource: 'group' });
  // A poll cannot carry the registry card, so its tool is absent.
  expect(top().queryByText('Share wishlist')).toBeNull();
  type('Question title', 'Which name?');
  // One filled row out of three is too few, even though the question is valid.
  type('Answer 1', ' Ada ');
  await phone.press('Post');
  await phone.told('Sorry, you need at least 2 answers.');
  // Three rows plus two make five, at which point the button to add more disappears.
  await pressLabel('Add answer');
  await pressLabel('Add answer');
  expect(top().queryByLabelText('Add answer')).toBeNull();
  type('Answer 3 (optional)', 'Bea');
  type('Answer 5 (optional)', 'Cleo');
  // Removes 'Bea' and moves the later rows up, so 'Cleo' goes from answer 5 to answer 4.
  await pressLabel('Delete answer 3');
  expect(phone.field('Answer 4 (optional)').value).toBe('Cleo');
  await phone.press('Post');
  await phone.told(POSTED);
  // The rows are now Ada, empty, empty, Cleo. The empty ones are dropped, the rest trimmed, and
  // the list is sent as a JSON string.
  expect(bodiesTo(phone, 'POST /forum/group/:group_id/create_poll')).toEqual([
    { title: 'Which name?', options: '["Ada","Cleo"]', content: '', anonymous: false, warning: false },
  ]);
  expect(eventsMatching(phone, /forum_create/)).toEqual([
    ['page_impression_forum_create_poll', { page_source: 'group' }],
    ['button_click_forum_create_done', { type: 'poll' }],
  ]);
});

// A message that comes with an inner code is shown to the user. Without a message, or when the
// outer code fails, the general text is shown, so 'Internal' stays hidden.
test.each([
  [{ innerRc: 1, message: 'Slow down.' }, 'Slow down.'],
  [{ innerRc: 1 }, 'Failed to post the topic.'],
  [{ rc: 500, message: 'Internal' }, 'Failed to post the topic.'],
])('after %j the page stays and can post again', async (fault, toast) => {
  const phone = await startWriting();
  await phone.present(POST, { group });
  write(phone);
  phone.backend.fault(CREATE, fault);
  await phone.press('Post');
  await phone.told(toast);
  // The composer is still the open page and nothing was announced.
  expect([phone.openUrls(), phone.published()]).toEqual([[POST], []]);
  // Removing the fault lets the same page, with its text intact, post successfully.
  phone.backend.fault(CREATE, null);
  await phone.press('Post');
  await phone.told(POSTED);
});

test('a guest is asked to sign up', async () => {
  const phone = await startWriting({ account: 'guest' });
  await phone.present(POST, { group });
  write(phone);
  await phone.press('Post');
  await phone.told('Failed to post the topic.');
  // The guest gets the sign-up page, and the topic request is not sent at all.
  expect([phone.host.opened, requestsTo(phone, CREATE)]).toEqual([['Sign up'], []]);
});

test('a save ignores back and a second press; if the host closes the page, it only tidies up and joins', async () => {
  const phone = await startWriting();
  // An unsubscribed group makes the post join it afterwards, which is what publishes
  // GROUP_INFO_UPDATED.
  await phone.present(POST, { group: { id: 19, subscribed: false } });
  write(phone);
  // Keeps the response pending until release() is called, so everything in between happens during
  // the save.
  const release = phone.backend.hold(CREATE);
  await phone.press('Post');
  await phone.press('Post');
  await phone.pressBack();
  phone.top().getByText('Creating topic...');
  await phone.closeByHost();
  // Gives the user another page to be on, so an unwanted navigation or closing would show in the
  // open URLs.
  await phone.present('/community/search_gif');
  release();
  await waitFor(() => expect(phone.published()).toEqual(['TOPIC_CREATED', 'GROUP_INFO_UPDATED']));
  expect(requestsTo(phone, CREATE)).toHaveLength(1);
  // With its page gone, the save neither opens the topic nor offers to share it.
  expect([phone.openUrls(), phone.host.opened]).toEqual([['/community/search_gif'], []]);
  // The draft must be cleared even though the page was closed before the response came.
  await phone.present(POST);
  expect(phone.field('Topic title').value).toBe('');
});

test('a composer that another page covers while it saves closes, and opens the topic, once it is in front again', async () => {
  const phone = await startWriting();
  await phone.present(POST, { group });
  write(phone);
  const release = phone.backend.hold(CREATE);
  await phone.press('Post');
  // Covers the composer without closing it, unlike the test above.
  await phone.present('/community/search_gif');
  release();
  await phone.told(POSTED);
  // The toast appears at once, but the composer waits underneath, since closing now would disturb
  // the page in front.
  expect(phone.openUrls()).toEqual([POST, '/community/search_gif']);
  // Closes the covering page; the composer, in front again, then gives way to the topic.
  await phone.closeByHost();
  await waitFor(() => expect(phone.openUrls()).toEqual([expect.stringMatching(/^\/community\/topic\/\d+/)]));
});

test('a guest who signs up keeps her text, and chooses among her own groups', async () => {
  const phone = await startWriting({ account: 'guest' });
  await phone.present(POST);
  write(phone);
  await phone.press('Next');
  // A guest has no groups of her own yet, so the step must not list this one.
  expect(phone.top().queryByText('Bumps of Spring')).toBeNull();
  // Signing in changes state outside a user event, so act lets React settle before the next check.
  await act(async () => phone.host.signIn('member'));
  await phone.top().findByText('Bumps of Spring');
  await phone.pressBack();
  // The typed text survives the change of account, spaces included.
  expect(phone.field('Topic title').value).toBe(' First kicks ');
  phone.top().getByDisplayValue('Tiny <3');
});

test('a product from a store’s page is attached to a post; a poll has no such tool', async () => {
  const phone = await startWriting();
  await phone.present(POST, { group });
  write(phone);
  await phone.press('Products');
  phone.type('Type a product name', 'otter');
  await phone.pressLabel('Walmart');
  await phone.pressOnWebPage('Otter bath thermometer');
  await phone.findOnWebPage('More from this store');
  await phone.press('Add to my wishlist');
  await phone.top().findByText('Otter bath thermometer');
  await phone.press('Post');
  await phone.told(POSTED);
  // The product was added to the backend from the store's page, so its id is read from there and
  // looked for in the content and the log.
  const tgt_uuid = phone.backend.community.goods.at(-1)?.goods_uuid;
  expect(bodiesTo(phone, CREATE)).toMatchObject([{ content: expect.stringContaining(`goods-uuid="${tgt_uuid}"`) }]);
  expect(eventsMatching(phone, /product_card/)).toEqual([['btn_clk_forum_create_add_product_card', { tgt_uuid }]]);

  await phone.present(POLL, { group });
  await phone.top().findByText('Create Poll');
  expect(phone.top().queryByText('Products')).toBeNull();
});

describe('the draft', () => {
  // Both ways of leaving must behave alike, so the same steps run for each.
  test.each([
    ['the button', (phone: Writing) => phone.pressLabel('Close')],
    ['the back key', (phone: Writing) => phone.pressBack()],
  ])('survives %s when title and body are empty, and is discarded on request', async (_, close) => {
    const phone = await startWriting();
    await phone.present(POLL);
    phone.type('Answer 1', 'Ada');
    await close(phone);
    expect(phone.openUrls()).toEqual([]);
    // No sheet appeared because title and body were empty, yet the answer is still in the draft.
    await phone.present(POLL);
    expect(phone.field('Answer 1').value).toBe('Ada');
    phone.type('Question title', 'Which name?');
    await close(phone);
    // The question now has text, so closing asks first; confirming wipes the question and the
    // answers.
    await phone.press('Discard changes');
    await phone.present(POLL);
    expect([phone.field('Question title').value, phone.field('Answer 1').value]).toEqual(['', '']);
    // Two closings, one of them by way of the sheet, give exactly two log entries.
    expect(eventsMatching(phone, /create_close/)).toEqual(
      Array(2).fill(['button_click_forum_create_close', { type: 'poll' }]),
    );
  });

  test('keeps title and step but no body when the host closes the page; a known group skips the step', async () => {
    const phone = await startWriting();
    await phone.present(POST);
    write(phone);
    await phone.press('Next');
    await phone.closeByHost();
    // The stored draft is at the group step, but a known group leaves nothing to choose there, so
    // the first step shows. The body is empty because it is not part of what is kept.
    await phone.present(POST, { group });
    phone.top().getByText('Create Topic');
    expect([phone.field('Topic title').value, phone.field('Write something...').value]).toEqual([' First kicks ', '']);
    await phone.closeByHost();
    // Without a group the stored step applies again and the page opens at the group choice.
    await phone.present(POST);
    phone.top().getByText('Choose a Group');
  });

  // Three ways to end an edit, each of which could wrongly write to or clear the draft of a new
  // poll.
  test.each([
    ['saving', (phone: Writing) => phone.press('Done')],
    ['the host', (phone: Writing) => phone.closeByHost()],
    ['discarding', (phone: Writing) => phone.pressBack().then(() => phone.press('Discard changes'))],
  ])('is neither read nor changed by an edit that ends by %s', async (_, close) => {
    const phone = await startWriting();
    await phone.present(POLL);
    // Left behind as a draft, so that any mixing with the edit below becomes visible.
    phone.type('Question title', 'Unsent');
    await phone.closeByHost();
    await phone.present(POLL, { topic: phone.backend.community.topicNamed('Where does your baby') });
    // The edit shows the topic's own answer and not the empty one of the draft.
    expect(phone.field('Answer 1').value).toBe('Own cot');
    phone.type('Question title', 'Where does she sleep?');
    await close(phone);
    await waitFor(() => expect(phone.openUrls()).toEqual([]));
    await phone.present(POLL);
    phone.top().getByText('Create Poll');
    // The question is the one left unsent, and neither 'Own cot' nor the edited question has
    // leaked into the draft.
    expect([phone.field('Question title').value, phone.field('Answer 1').value]).toEqual(['Unsent', '']);
  });
});

test('an edit logs its tools and its closing under its own names', async () => {
  const phone = await startWriting({ phone: 'android' });
  await phone.present(POLL, { topic: phone.backend.community.topicNamed('Where does your baby') });
  for (const tool of ['Add photo', 'Add GIF']) {
    await phone.pressLabel(tool);
    // Each tool opens a picker that has to be left before the next button can be pressed.
    await phone.pressBack();
  }
  await phone.pressBack();
  // Edits use edit_topic names; the tools add the type, the closing does not.
  expect(eventsMatching(phone, /click_forum/)).toEqual([
    ['button_click_forum_edit_topic_add_photo', { type: 'poll' }],
    ['button_click_forum_edit_topic_add_gif', { type: 'poll' }],
    ['button_click_forum_edit_topic_close', {}],
  ]);
});

test('an edit keeps image data, unknown cards, flags and the topic’s registry', async () => {
  const phone = await startWriting();
  // Holds attributes and a card that the editor has no tool for, to show that loading and saving
  // do not strip them.
  const content =
    '<p>Look</p><div><img src="https://gifs.example/a.gif" data-width="20" data-giphy-id="a" /></div>' +
    '<div><ad-card headline="Hi" /></div><div><br-card br-uuid="mine" /></div>';
  // Changes the backend's own record and returns it, so the page and the backend start from the
  // same topic.
  const topic = Object.assign(phone.backend.community.topicNamed('Where does your baby'), {
    content,
    br_uuid: 'mine',
    flags: Flag.Anonymous | Flag.Warning,
  });
  // With the registry out of reach, the edit must still save and keep the id the topic already
  // had.
  phone.backend.fault(REGISTRY, 'offline');
  await phone.present(POST, { topic });
  phone.type('Topic title', 'New title');
  await phone.press('Done');
  await phone.told('Your topic is successfully updated!');
  // Only the title differs from the stored topic; both flags come back as booleans and the content
  // is unchanged.
  expect(bodiesTo(phone, 'POST /core/topic/edit')).toEqual([
    { topic_id: topic.id, title: 'New title', content, anonymous: true, warning: true, br_uuid: 'mine' },
  ]);
  expect([phone.openUrls(), phone.published()]).toEqual([[], ['TOPIC_UPDATED', 'TOPIC_INFO_UPDATED']]);
  expect(eventsMatching(phone, /edit_topic/)).toEqual([
    ['page_impression_forum_edit_topic', { topic_id: topic.id, group_id: 17 }],
    ['button_click_forum_edit_topic_done', {}],
  ]);
});

describe('a registry story', () => {
  test('is not sent before the registry has loaded, and then goes to the default group', async () => {
    const phone = await startWriting();
    // With the registry request failing, the title is valid but the card cannot be filled in, so
    // Post is refused.
    phone.backend.fault(REGISTRY, { status: 500 });
    await phone.present(POST, story);
    phone.type('Topic title', 'Our list');
    await phone.press('Post');
    await phone.told('Sorry, your wishlist has not loaded yet.');
    await phone.top().findByText('Try again');
    // The retry succeeds once the fault is gone, and the card lists its products.
    phone.backend.fault(REGISTRY, null);
    await phone.press('Try again');
    await phone.top().findByText(/Products Added/);
    await phone.press('Post');
    await phone.told(POSTED);
    const br_uuid = registryOf(101);
    const content = `<div><br-card br-uuid="${br_uuid}" /></div>`;
    // No group was chosen, and the story lands in group 22, the default one.
    expect(bodiesTo(phone, CREATE)).toEqual([
      { group_id: 22, title: 'Our list', content, anonymous: false, warning: false, br_uuid },
    ]);
    // A registry story is neither offered for sharing nor followed by joining a group.
    expect([phone.host.opened, requestsTo(phone, JOIN)]).toEqual([[], []]);
  });

  test('loses its card with one warning when there is no registry, and then needs a group', async () => {
    const phone = await startWriting();
    registrySwitches.none(phone.backend.community);
    // Holding the answer shows the state in between: the bar still reads 'Post' and no warning has
    // appeared.
    const release = phone.backend.hold(REGISTRY);
    await phone.present(POST, story);
    phone.top().getByText('Post');
    expect(phone.host.messages).toEqual([]);
    release();
    // Without a registry this is an ordinary post with no group, so the bar changes to 'Next'.
    await phone.top().findByText('Next');
    // The exact list shows that the warning came once.
    expect(phone.host.messages).toEqual(['Sorry, your wishlist can’t be shared when it is empty.']);
    expect(phone.top().queryByText(/Real stories/)).toBeNull();
  });
});

test('a new post appears in its group’s list, which then follows an edit', async () => {
  const phone = await startWriting();
  const { community } = phone.backend;
  // Leaves the new post as the one topic that can appear in the list.
  community.topics.clear();
  // Marks the welcome pop-up as already shown to user 101, so it does not appear over the list.
  localStorage.setItem('kPopUpShownForUser-101-welcome', 'shown');
  await phone.open('/community');
  await phone.press('BUMPS OF SPRING');
  // Posting waits until the group's page has asked for its data, so that the page is already there
  // when the new topic is announced.
  await waitFor(() => expect(phone.backend.requests.some(({ path }) => path.includes('/group/14/'))).toBe(true));
  await phone.present(POST, { group });
  write(phone);
  await phone.press('Post');
  await phone.told(POSTED);
  // Closes the topic page that opened after posting, which brings the group's list back to the
  // front.
  await phone.closeByHost();
  await phone.top().findByText('First kicks');
  await phone.present(POST, { topic: community.topicNamed('First kicks') });
  phone.type('Topic title', 'First hiccups');
  await phone.press('Done');
  // The edit closes the composer, and the list must show the new title without being opened again.
  await waitFor(() => phone.top().getByText('First hiccups'));
});
