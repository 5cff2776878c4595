/*
 * Checks the prompts that may greet a user on the registry home: the landing page, the giveaway,
 * the tutorial tooltips, the car-seat invitation and the sponsored dialog. Most tests open the
 * full home and look at what is shown, logged, stored and requested. The rules for when the
 * car-seat invitation is due are tested on dueCarSeatPrompt directly, with a quietMoment of the
 * test's own. The later tests hold back a backend response until a tooltip is up, which proves
 * that dialogs wait for their turn and do not cover each other.
 */
import { act, fireEvent } from '@testing-library/react';
import dayjs from 'dayjs';
import { expect, test, vi } from 'vitest';
import { setPref } from '../../../../backend/data/registry.ts';
import { openRegistryHome } from '../../../../host/testing/registryHome.ts';
import { bodiesTo, eventsMatching, pause, requestsTo, responded, startPhone } from '../../../../host/testing.tsx';

const GIVEAWAY = 'GET /baby_registry/gifting/gift_away_info';
const GIVEAWAY_FLAG = 'baby_registry_gift_away_dialog';
const AD = '/baby_registry/ad_promo';
const DAY = 86_400_000;
const rootTab = { hideCloseButton: true };

/**
 * The registry and car-seat answers set below use the key 101 as well. With another id, the
 * counters would go into a store that dueCarSeatPrompt does not read for this user.
 */
async function userStore() {
  const { getUserPersistStore } = await import('#utils/persistStore.ts');
  return getUserPersistStore(101);
}

// A user at the very start gets several prompts in one visit. The test follows them from the
// landing page through the giveaway to the tooltip that points at Ideas.
test('a first visit leads to the landing page, and leaves the giveaway and the Ideas tooltip on My Wishlist', async () => {
  const home = await openRegistryHome('', {
    account: 'other',
    app: 'pelk',
    props: rootTab,
    tutorials: ['ideas_tab'],
    async prepare({ backend }) {
      // The root tab also mounts the sponsored dialog. Its request is made to fail, which the
      // dialog ignores, so it cannot interfere with the prompts under test.
      backend.fault(`GET ${AD}`, 'offline');
      const { Tooltip } = await import('#components/tooltip/Tooltip.ts');
      vi.spyOn(Tooltip, 'measureAnchorView').mockResolvedValue({ x: 120, y: 90, width: 80, height: 36 });
    },
  });
  await home.top().findByText('Start adding items to your wishlist by checking out ideas from other mamas!');
  expect([home.selectedTab(), home.eventsNamed('page_impression_tooltip_ideas_tab').length]).toEqual([
    'MY WISHLIST',
    2,
  ]);

  await home.press('Join the giveaway');
  await home.press('Got it');
  // The landing page has to come first, opened by the visit itself; the giveaway topic follows
  // from the press on its button.
  expect(home.opened()).toEqual([
    '/baby-registry/landing?page_source=nivo_registry_home_tab',
    `/community/topic/${home.backend.community.topicNamed('Gift exchange').id}?page_source=br-home-page`,
  ]);
  expect(home.eventsNamed('button_click_baby_registry_giveaway_topic')).toMatchObject([
    { button_text: 'Join the giveaway' },
  ]);
  expect(home.eventsNamed('button_click_tooltip_ideas_tab')).toMatchObject([
    { position: 'button', br_uuid: expect.any(String) },
  ]);
  // Both prompts leave a flag behind once they have been answered, unlike the failing giveaway in
  // the next test, which leaves none.
  expect(home.host.preferences).toMatchObject({ [GIVEAWAY_FLAG]: '1', baby_registry_tutorial_ideas_tab: '1' });
  // "Got it" on the tooltip moves the home to Ideas. No car-seat request goes out;
  // dueCarSeatPrompt makes it only for an onboarded user.
  expect([home.selectedTab(), requestsTo(home, 'GET /baby_registry/car_seat_questions').length]).toEqual(['IDEAS', 0]);
});

// A failure with a message shows that message, while a bare code or an empty answer closes the
// dialog without a word.
test.each([
  [{ rc: 5, message: 'It is over.' }, ['It is over.']],
  [{ rc: 7000 }, []],
  ['empty' as const, []],
])('the giveaway dialog closes after %j, and may come again', async (fault, messages) => {
  const home = await openRegistryHome('', {
    account: 'other',
    prepare: ({ backend }) => backend.fault(GIVEAWAY, fault),
  });
  const { Modal } = await import('#components/modal/Modal.tsx');
  // The request has to be seen first. haveModal is also false before the dialog opens, so the next
  // check alone could pass too early.
  await expect.poll(() => requestsTo(home, GIVEAWAY).length).toBe(1);
  await expect.poll(() => Modal.haveModal({ pageName: 'br-home-page', pageId: 1 })).toBe(false);
  // The flag stays unset, which lets the giveaway return on a later visit even though its
  // impression was logged.
  expect([home.host.messages, home.host.preferences[GIVEAWAY_FLAG]]).toEqual([messages, undefined]);
  expect(home.eventsNamed('page_impression_baby_regisrty_giveaway_topic')).toHaveLength(1);
  expect(home.eventsNamed('page_impression_tooltip_ideas_tab')).toEqual([]);
});

test.each([
  ['accepted', 0],
  ['put away', 3],
])('a car-seat invitation that is %s leaves %i refusals', async (how, refusals) => {
  const home = await openRegistryHome('', {
    app: 'brinet',
    phone: 'android',
    // Starting from two refusals shows both outcomes: accepting resets the count to 0, and putting
    // the invitation away saves 2 + 1 = 3, the number at which it stops coming.
    prepare: async () => (await userStore()).setItem('CAR_SEAT_POPUP_NOT_NOW_TIMES', 2),
  });
  const button = await home.top().findByText('Check it out');
  // Both clicks fall into one act, before React renders again. The expected lists below still hold
  // a single opened page and a single click event.
  if (how === 'accepted') act(() => void [fireEvent.click(button), fireEvent.click(button)]);
  else await home.pressBack();
  await expect.poll(() => home.top().queryByText('Check it out')).toBeNull();

  const store = await userStore();
  await expect.poll(() => store.getItem('CAR_SEAT_POPUP_NOT_NOW_TIMES')).toBe(refusals);
  // The time of showing is saved whichever way the invitation ends; a minute of slack covers the
  // run of the test.
  expect(await store.getItem('CAR_SEAT_POPUP_LAST_SHOW_MS')).toBeGreaterThan(Date.now() - 60_000);
  expect(home.opened()).toEqual(
    refusals ? [] : [['/baby-registry/car-seat-quize', { pageSource: 'car_seat_entry_dialog__popup_check_it_out' }]],
  );
  const context = { page_source: 'br-home-page', duration: expect.any(Number) };
  expect(eventsMatching(home, /car_seat_entry/)).toMatchObject([
    ['page_impression_car_seat_entry', context],
    ...(refusals ? [] : [['button_click_car_seat_entry', { ...context, btn_text: 'Check it out' }]]),
  ]);
});

test.each([
  ['in week 14', { dueInDays: 188 }, true],
  ['in week 13', { dueInDays: 189 }, false],
  ['in week 13 of another app', { dueInDays: 189, app: 'pelk' }, true],
  ['in tarvo', { app: 'tarvo' }, false],
  ['after three refusals', { refusals: 3 }, false],
  ['after seven days', { daysAgo: 7.1 }, true],
  ['before seven days', { daysAgo: 6.9 }, false],
  ['after another home has shown it meanwhile', { isShownMeanwhile: true }, false],
  ['after the quiz', { hasAnswered: true }, false],
] as const)('the car-seat invitation %s', async (_name, facts, isDue) => {
  // With the defaults alone the invitation is due, and each case overrides just what it tests. The
  // facts must be spread last to take effect.
  const { app, dueInDays, refusals, daysAgo, hasAnswered, isShownMeanwhile } = {
    app: 'brinet' as const,
    dueInDays: 30,
    refusals: 0,
    daysAgo: 99,
    hasAnswered: false,
    isShownMeanwhile: false,
    ...facts,
  };
  const { community } = (await startPhone({ app })).backend;
  const answer = String(dayjs().add(dueInDays, 'day').unix());
  setPref(community.registries.get('101') as never, { question_id: 'due_date_ts', answer });
  // One stored answer is enough, because the invitation needs an empty list of answers.
  if (hasAnswered) community.carSeatAnswers.set('101', [{ question_id: '1', answer: 1 }]);
  const store = await userStore();
  await store.setItem('CAR_SEAT_POPUP_NOT_NOW_TIMES', refusals);
  await store.setItem('CAR_SEAT_POPUP_LAST_SHOW_MS', Date.now() - daysAgo * DAY);

  const { reduxStore } = await import('#app/store.ts');
  const { fetchBabyRegistry } = await import('#baby-registry/data/registryThunks.ts');
  const { dueCarSeatPrompt } = await import('./carSeatPrompt.ts');
  // Without a user id dueCarSeatPrompt returns undefined at once, and the cases that expect false
  // would pass for the wrong reason.
  await vi.waitFor(() => expect(reduxStore.getState().currentUser?.id).toBeTruthy());
  await reduxStore.dispatch(fetchBabyRegistry());
  const quietMoment = async () => {
    // Writes a fresh time during the wait, as another home would. The invitation is refused only
    // if the stored time is read after quietMoment has resolved.
    if (isShownMeanwhile) await store.setItem('CAR_SEAT_POPUP_LAST_SHOW_MS', Date.now());
  };
  expect(Boolean(await dueCarSeatPrompt(reduxStore.getState, quietMoment))).toBe(isDue);
});

// The second column lists the items that should be sent. Its length also gives the number of
// toasts and of button events: none for "Not now", one for adding.
test.each([
  ['Not now', []],
  [
    'Add to my registry',
    [{ goods_uuid: expect.any(String), br_uuid: expect.any(String), item_type: 0, source: 'br_ad_promo_dialog' }],
  ],
])('"%s" closes the sponsored dialog once, and a failed add is toasted', async (text, items) => {
  const home = await openRegistryHome('', { props: rootTab });
  const { PageStack } = await import('#app/PageStack.ts');
  const isHomeOnTop = () => PageStack.isPageOnTop({ pageName: 'br-home-page', pageId: 1 });
  const button = await home.screen.findByText(text);
  // While the dialog is up it is a page of its own on the stack, so the home is not on top.
  expect(isHomeOnTop()).toBe(false);
  home.backend.fault('POST /baby_registry/item/', { rc: 5, message: 'Sold out.' });
  // The second click arrives before a new render, when the old handlers are still attached. One
  // POST to the promo endpoint and at most one item show that it was ignored.
  act(() => void [fireEvent.click(button), fireEvent.click(button)]);

  await responded(home);
  expect(home.screen.queryAllByText('Sold out.')).toHaveLength(items.length);
  expect([isHomeOnTop(), requestsTo(home, `POST ${AD}`).length]).toEqual([true, 1]);
  expect(bodiesTo(home, 'POST /baby_registry/item/')).toEqual(items.map((br_item) => ({ br_item })));
  // The add event must still carry the dialog's page type, which holds only if it is logged before
  // the dialog leaves its page.
  const context = { page_type: 'br-ad-promo-page' };
  expect(eventsMatching(home, /br_ad_promo/)).toMatchObject([
    ['page_impression_br_ad_promo', context],
    ...items.map(() => ['button_click_br_ad_promo_add', context]),
  ]);
});

test('a sponsored dialog that goes with its page leaves the page stack, and is not marked as shown', async () => {
  const home = await openRegistryHome('', { props: rootTab });
  await home.screen.findByText('Add to my registry');
  await act(async () => home.host.closeAll());
  const { PageStack } = await import('#app/PageStack.ts');
  // Page 1 is the home and page 2 the dialog. Closing everything must take both off the stack,
  // without the POST that marks a promo as shown.
  expect([1, 2].map((pageId) => PageStack.isClosed({ pageName: '', pageId }))).toEqual([true, true]);
  expect(requestsTo(home, `POST ${AD}`)).toHaveLength(0);
});

// Holding the response makes the order certain: the tooltip is on screen before the dialog learns
// that it is due.
test.each([
  ['car-seat', 'Check it out', 'GET /baby_registry/car_seat_questions', {}],
  ['sponsored', 'Add to my registry', `GET ${AD}`, rootTab],
])('the %s dialog waits until the tooltip has gone, and counts as shown only then', async (...args) => {
  const [name, button, endpoint, props] = args;
  let release = () => {};
  const home = await openRegistryHome('', {
    app: name === 'sponsored' ? 'osma' : 'brinet',
    props,
    tutorials: ['add_item'],
    async prepare({ backend }) {
      release = backend.hold(endpoint);
      const { Tooltip } = await import('#components/tooltip/Tooltip.ts');
      vi.spyOn(Tooltip, 'measureAnchorView').mockResolvedValue({ x: 20, y: 700, width: 174, height: 50 });
    },
  });
  const impressions = () => eventsMatching(home, /page_impression_(car_seat_entry|br_ad_promo)/).length;
  const tooltip = await home.top().findByText('Click here to add items by stores or categories.');
  release();
  await responded(home);
  // A full second passes before the absence is checked, so a dialog that was merely slow would be
  // noticed. The impression count must be zero too, as a waiting dialog has not been seen.
  await pause(1000);
  expect([home.screen.queryByText(button), impressions()]).toEqual([null, 0]);
  // Pressing the tooltip ends it, and only that lets the dialog through.
  fireEvent.click(tooltip);
  await home.screen.findByText(button);
  expect(impressions()).toBe(1);
});

test('the sponsored dialog does not cover the share sheet that a tooltip has opened', async () => {
  let release = () => {};
  const home = await openRegistryHome('', {
    phone: 'android',
    props: rootTab,
    tutorials: ['share'],
    async prepare({ backend }) {
      release = backend.hold(`GET ${AD}`);
      const { Tooltip } = await import('#components/tooltip/Tooltip.ts');
      vi.spyOn(Tooltip, 'measureAnchorView').mockResolvedValue({ x: 280, y: 200, width: 80, height: 36 });
    },
  });
  // Confirming this tooltip opens the share sheet, so the promo is released while the sheet and no
  // longer the tooltip is in the way. Pressing back closes the sheet, after which the dialog must
  // still appear: it was postponed, not dropped.
  await home.press('Got it');
  release();
  await responded(home);
  await pause(1000);
  expect(home.screen.queryByText('Add to my registry')).toBeNull();
  await home.pressBack();
  await home.screen.findByText('Add to my registry');
});
