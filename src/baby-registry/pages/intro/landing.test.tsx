/*
 * Runs the landing page and the steps after it against a simulated phone and backend. The first
 * group covers the start button, the preview, a failing giveaway request and the choice of the
 * first slide. The second follows `next_url` through chains of pages and checks which addresses
 * are rendered, opened or ignored. Most tests press the real buttons and then compare the logged
 * events, the request bodies or the recorded navigation calls.
 */
import { act, fireEvent } from '@testing-library/react';
import { describe, expect, test } from 'vitest';
import { setPref } from '../../../../backend/data/registry.ts';
import { bodiesTo, eventsMatching, openPage, recordNavigation, startPhone } from '../../../../host/testing.tsx';

const PREFS = 'PUT /baby_registry/prefs';
const GIVEAWAY = 'GET /baby_registry/gifting/gift_away_info';
/**
 * Matches the button in both designs, "Start Nivo … Today" and "Start Your Nivo …!".
 */
const START = /^Start (Your )?Nivo/;

/**
 * The next address is encoded whole, so a chain inside a chain stays a single parameter of the
 * outer address.
 */
const chain = (url: string, next: string) =>
  `${url}${url.includes('?') ? '&' : '?'}next_url=${encodeURIComponent(next)}`;

describe('the landing page', () => {
  test('marks the registry once for two presses, and shows the quiz in place', async () => {
    const phone = await openPage('/baby-registry/landing?page_source=home', { app: 'brinet' });
    const button = await phone.top().findByText('Start Nivo Baby Registry Today');
    // Both clicks fall into one `act`, so the second arrives before the page has rendered its
    // loading state.
    act(() => {
      button.click();
      button.click();
    });
    await phone.top().findByText('Is this your first child?');
    // One entry proves that the second press sent no second request.
    expect(bodiesTo(phone, PREFS).map(({ br_prefs }) => br_prefs)).toEqual([
      [{ br_uuid: expect.stringContaining('101'), question_id: 'onboarded', type: 'single_input', answer: 'yes' }],
    ]);
    // The press is logged once as well, after the impression.
    expect(eventsMatching(phone, /registry_intro/)).toEqual([
      ['page_impression_nivo_registry_intro', { page_source: 'home', page_type: 1, target_type: 'design_a' }],
      ['button_click_nivo_registry_intro_get_start', { page_source: 'home', type: 'floating-btn', page_type: 1 }],
    ]);
  });

  test('stays after a failed start, and can start again', async () => {
    const phone = await openPage('/baby-registry/landing', { app: 'tarvo', account: 'other' });
    // The fault makes the saving of the preference fail, which happens after the registry has been
    // loaded.
    phone.backend.fault(PREFS, { rc: 1, message: 'Try later' });
    await phone.press('Start Your Nivo Wishlist!');
    await phone.top().findByText('Try later');
    // Passing null lifts the fault, so the second start succeeds.
    phone.backend.fault(PREFS, null);
    await phone.press(START);
    await phone.top().findByText('Is this your first child?');
  });

  test.each([
    ['&brinetInstalled=0', 'button_click_launch_app'],
    ['', 'button_click_download_app'],
  ])('as a preview%s, hands over to the pregnancy app', async (query, event) => {
    // `forPreview=false` still means a preview, because the flag is non-empty text.
    const phone = await openPage(`/baby-registry/landing2?forPreview=false&page_source=ad${query}`);
    const calls = recordNavigation(phone.host);
    await phone.press(START);
    expect(phone.host.published).toContainEqual({ name: 'LAUNCH_APP', data: { packageId: 'example.nivo.cavelin' } });
    expect(phone.host.events.at(-1)).toMatchObject({
      name: event,
      params: { page_source: 'ad', app_name: 'nivo', type: 'floating-btn' },
    });
    // The preview closes the page once and saves no preference.
    expect(calls).toEqual([['popOrDismiss']]);
    expect(bodiesTo(phone, PREFS)).toEqual([]);
  });

  test('without the giveaway, toasts, offers "Reload" and still starts', async () => {
    const phone = await startPhone();
    phone.backend.fault(GIVEAWAY, { rc: 1, message: 'No giveaway' });
    await phone.open('/baby-registry/landing');
    await phone.press('Reload');
    // One message comes from the first load and one from the reload, which fails as well.
    await expect.poll(() => phone.host.messages).toEqual(['No giveaway', 'No giveaway']);
    expect(phone.top().queryByText(/Chance to Win/)).toBeNull();
    await phone.press(START);
    await phone.top().findByText('Is this your first child?');
  });

  test.each([
    ['brinet', 250, 'Dodo-Vo-Davuzid With Other Mamas!'],
    ['brinet', 100, 'A Chance to Win $200 Every Month!'],
    ['osma', 250, 'A Chance to Win $200 Every Month!'],
  ] as const)('in %s, %i days before the due date, starts on "%s"', async (app, days, title) => {
    const phone = await startPhone({ app });
    // The due date is stored as text in seconds, and a day has 86,400 of them.
    const answer = String(Math.floor(Date.now() / 1000) + days * 86_400);
    // Set in every registry, so the test does not depend on which account is signed in.
    for (const tables of phone.backend.community.registries.values())
      setPref(tables, { question_id: 'due_date_ts', answer });
    await phone.open('/baby-registry/landing');
    // The title must be found outside any hidden subtree, which shows that its slide is the
    // current one and not merely rendered.
    expect((await phone.top().findByText(title)).closest('[aria-hidden=true]')).toBeNull();
  });
});

describe('next_url', () => {
  test('chains three steps in one container, under the first step’s page source', async () => {
    // Both inner addresses carry parameters of their own, to show that the first step's page
    // source wins over the `page_source=x` of the last.
    const quiz = chain(
      'https://www.nivo.example/baby-registry/onboarding?key=x',
      '/baby-registry/quick-add?page_source=x',
    );
    const phone = await openPage(chain('/baby-registry/landing?page_source=mail', quiz));
    const calls = recordNavigation(phone.host);
    // Remembers how many events were published before the start, so that only later ones are
    // compared below.
    const published = phone.host.published.length;
    await phone.press(START);
    await phone.top().findByText('Is this your first child?');
    const { NativeNavigator } = await import('#native-modules/NativeNavigator.ts');
    // Answers the confirmation dialog at once by running the action of its first button.
    NativeNavigator.popDialogWithTitle = async (_title, [item]) => item?.action?.(item.title);
    await phone.press('Skip all');
    await phone.top().findByText('QUICK START');
    expect(phone.eventsNamed('page_impression_nivo_registry_quick_add')).toMatchObject([{ page_source: 'mail' }]);
    expect(phone.host.published.slice(published).map(({ name }) => name)).toEqual(['BR_CHANGED_GENERAL']);
    // Up to here the steps have replaced each other in place, without any native navigation. Only
    // the last step, which has no `next_url`, closes the container.
    expect(calls).toEqual([]);
    await phone.press('Skip');
    expect(calls).toEqual([['popOrDismiss']]);
  });

  test('leads a member from her first visit to a home that lists what she has added', async () => {
    const phone = await startPhone({ app: 'tarvo', account: 'other' });
    const quickAdd = chain('/baby-registry/quick-add', '/baby-registry/my-registry');
    await phone.open(chain('/baby-registry/landing', quickAdd));
    const calls = recordNavigation(phone.host);
    await phone.press(START);
    await phone.press(/^Add \d+ Products to My Wishlist$/);

    const count = await phone.top().findByText(/PRODUCTS ADDED/);
    const items = phone.backend.community.registries.get('102')?.br_items ?? {};
    // The count is compared with the backend's items, so the home must show the registry as it is
    // after the adding.
    expect(count.textContent).toBe(`${Object.keys(items).length} PRODUCTS ADDED`);
    fireEvent.click(phone.top().getAllByText('SHARE')[0] as HTMLElement);
    await phone.top().findByText('Share with Friends & Family');
    // The whole way from the landing page to the home's share dialog made no navigation call.
    expect(calls).toEqual([]);
  });

  test('gives a page of another feature its parameters, but none that only an opener may set', async () => {
    const phone = await startPhone();
    const { id } = phone.backend.community.topicNamed('First wave at the camera');
    // `log_ctx` and `children` stand for props that a link must not be able to set.
    const url = `/community/topic/${id}?log_ctx=x&children=x`;
    await phone.open(chain('/baby-registry/quick-add', url));
    await phone.press('Skip');
    await phone.top().findAllByText('First wave at the camera!');
    const { NextUrlUtil } = await import('./NextUrlUtil.ts');
    // The props are compared as a whole, so an extra one taken from the query would fail the test.
    expect(NextUrlUtil.renderNextUrl(url)).toHaveProperty('props', { topicId: String(id) });
  });

  test('closes once for a foreign address, and presents it a moment later', async () => {
    // The path exists in the app but the host is foreign, so the address must be presented and not
    // rendered in place.
    const url = 'https://shop.example/baby-registry/quick-add?a=1';
    const phone = await openPage(chain('/baby-registry/quick-add', url));
    const calls = recordNavigation(phone.host);
    const skip = await phone.top().findByText('Skip');
    fireEvent.click(skip);
    fireEvent.click(skip);
    // Checked straight after two clicks: the page has closed once, and the address still waits for
    // its timer.
    expect(calls).toEqual([['popOrDismiss']]);
    await expect.poll(() => calls).toEqual([['popOrDismiss'], ['presentURL', url, {}, {}]]);
  });

  test('renders routed pages, opens other web addresses, and ignores the rest', async () => {
    await startPhone();
    const { NextUrlUtil } = await import('./NextUrlUtil.ts');
    // Rendering is tried first, because an address that can be rendered also passes `canOpenNext`.
    const outcome = (url: string) => {
      if (NextUrlUtil.canRenderNextUrl(url)) return 'render';
      return NextUrlUtil.canOpenNext(url) ? 'open' : 'ignore';
    };
    // The colon in `a=b:c` comes after the "?" and so starts no scheme. In the address with "@",
    // the host is what follows the sign, so it counts as foreign and is opened, not rendered. The
    // upper-case HTTP shows that the scheme test ignores case.
    const outcomes = {
      '/community/topic/1?a=b:c': 'render',
      'https://nivo.example/baby-registry/quick-add': 'render',
      '/no/such/page': 'open',
      'HTTP://shop.example/': 'open',
      'https://nivo.example:x@evil.example/baby-registry/quick-add': 'open',
      '': 'ignore',
      'tel:123': 'ignore',
      'javascript:alert(1)': 'ignore',
      'app://nivo.example/baby-registry/quick-add': 'ignore',
      '/debug/navigation-bar': 'ignore',
      'https://shop.example/community/debug': 'ignore',
    };
    // Comparing one object for all addresses makes a failure show every wrong outcome at once.
    expect(Object.fromEntries(Object.keys(outcomes).map((url) => [url, outcome(url)]))).toEqual(outcomes);
  });
});
