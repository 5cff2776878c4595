import { beforeEach, describe, expect, test, vi } from 'vitest';
import { crashReporter } from '#app/crashReporter.ts';
import { buildStore } from '#app/shell/ConfigureStore.ts';
import { reduxStore } from '#app/store.ts';
import { UnilogInfoManager } from '#app/UnilogInfoManager.ts';
import { setBRType } from '#baby-registry/data/babyRegistrySlice.ts';
import type { AppCodeName, PhoneSystem } from '../../host/modules/StandInHost.ts';
import { runOnPhone } from '../../host/testing.tsx';
import { AppInfo } from './AppInfo.ts';

let host = runOnPhone();
beforeEach(() => {
  // A new host per test starts with an empty list of events, which the exact comparisons below
  // rely on.
  host = runOnPhone();
});

describe('analytics events', () => {
  // Each row gives the caller's params and what should remain of them. The version is left out of
  // the last column because the assertion adds it for every row; a caller's own "1" is
  // overwritten.
  test.each([
    ['legacy: nothing of the page is added', { topic_id: 5, group_id: null, gone: undefined }, { topic_id: 5 }],
    ['0, false and empty texts stay', { count: 0, on: false, text: '' }, { count: 0, on: false, text: '' }],
    ['the version is ours', { rn_version: '1' }, {}],
  ])('%s', (_, params, sent) => {
    AppInfo.log('button_click_x', params);
    expect(host.events).toEqual([{ name: 'button_click_x', params: { ...sent, rn_version: '4.61.4' } }]);
    // The caller's object is cleaned and completed in place, so after the call it equals what the
    // host received.
    expect(params).toEqual(host.events[0]?.params);
    expect(crashReporter.scope.breadcrumbs.at(-1)).toMatchObject({ category: 'log', message: 'button_click_x' });
  });

  test('an event without a name is sent all the same, with a warning', () => {
    const warn = vi.spyOn(console, 'warn').mockImplementation(() => {});
    AppInfo.log('');
    expect(warn).toHaveBeenCalledWith('Event name should not be empty! Check loggings!');
    expect(host.events).toHaveLength(1);
  });

  test('a unified event gets the page around its component wherever the caller gave nothing', () => {
    // The fake clock also drives `Date.now`, so the time spent on the page is exactly 1500 ms and
    // is sent as 1.5 seconds.
    vi.useFakeTimers();
    const page = { parent: null };
    // The cell has no context of its own and finds the page's through `parent`.
    const cell = { parent: page };
    UnilogInfoManager.enterPage(page, 'home', 'topic-page');
    // The time is stamped on the page object itself. Event "c" is logged from the cell, which has
    // no stamp, and so carries no duration.
    AppInfo.recordEnterTime(page);
    vi.advanceTimersByTime(1500);

    // Both values count as not given: the empty source becomes "home" and the 0 becomes 1.5. In
    // the next call the caller's 12 and its two sources stay.
    AppInfo.logV2(page, 'a', { page_source: '', duration: 0 });
    AppInfo.logV2(page, 'b', { page_source: 'link', duration: 12, open_source: 'push' });
    UnilogInfoManager.selectTab(page, 'hot-tab');
    AppInfo.logV2(cell, 'c');
    // No page surrounds this component, so only `open_source` is filled, which does not depend on
    // a context.
    AppInfo.logV2({ parent: null }, 'd');

    const rn_version = '4.61.4';
    expect(host.events.map(({ params }) => params)).toEqual([
      { page_source: 'home', page_type: 'topic-page', duration: 1.5, open_source: 'home', rn_version },
      { page_source: 'link', page_type: 'topic-page', duration: 12, open_source: 'push', rn_version },
      { page_source: 'home', page_type: 'topic-page', tab_name: 'hot-tab', open_source: 'home', rn_version },
      { open_source: 'home', rn_version },
    ]);
  });
});

describe('which app runs', () => {
  // The columns are phone, package id, code name, app name and whether it is production. Beta and
  // development ids share the code name of their app but are not production; an unknown id gives
  // an empty code name and no app name.
  test.each<[PhoneSystem, string, string, string | undefined, boolean]>([
    ['ios', 'com.kemrose.osma', 'osma', 'nivo', true],
    ['ios', 'com.kemrose.nivobeta', 'osma', 'nivo', false],
    ['ios', 'com.nivolux.tarvodev', 'tarvo', 'ilo', false],
    ['ios', 'com.nivolux.pelk', 'pelk', 'tollan', true],
    ['ios', 'com.unknown', '', undefined, false],
    ['android', 'com.nivo.android.ilo', 'tarvo', 'ilo', true],
    ['android', 'com.nivo.android.ilo.dev', 'tarvo', 'ilo', false],
  ])('%s, %s', (phone, packageId, codeName, appName, isProduction) => {
    const { modules } = runOnPhone({ phone });
    // On Android the host's `bundleId` already holds the code name and the package id is in
    // `packageName`. On iOS the code name is looked up from `bundleId`.
    Object.assign(modules.AppInfo, { bundleId: phone === 'ios' ? packageId : codeName, packageName: packageId });
    expect([AppInfo.codeName, AppInfo.appName, AppInfo.isProduction()]).toEqual([codeName, appName, isProduction]);
    expect(AppInfo.isTarvo).toBe(codeName === 'tarvo');
  });

  // A known type decides alone, so a wishlist is one even in brinet. With the type undefined the
  // app decides: false in brinet, true in osma.
  test.each<[AppCodeName, string | undefined, boolean]>([
    ['brinet', undefined, false],
    ['osma', undefined, true],
    ['brinet', 'wishlist', true],
    ['osma', 'registry', false],
  ])('in %s, a registry of type %s is a wishlist: %s', (app, type, isWishlist) => {
    runOnPhone({ app });
    buildStore();
    reduxStore.dispatch(setBRType(type));
    expect(AppInfo.isWishlist).toBe(isWishlist);
  });
});

describe('events in the calendar', () => {
  // The empty `venue` checks that a missing address gives an empty location. The times are 90
  // minutes apart, which is 5400 in the seconds that the host gets.
  const event = {
    name: { text: 'Birth class' },
    url: 'https://events.example/1',
    venue: {},
    start: { utc: '2026-12-26T10:00:00Z' },
    end: { utc: '2026-12-26T11:30:00Z' },
  };
  const link = { event, icsUrl: 'https://events.example/1.ics' };

  test('Android gets the event itself', () => {
    const { modules, opened } = runOnPhone({ phone: 'android' });
    // This member makes the difference to the next test: with it the event goes to the host, and
    // no link is opened.
    modules.AppInfo.createEventInCalendar = vi.fn();
    AppInfo.createEventInCalendar(link);
    expect(modules.AppInfo.createEventInCalendar).toHaveBeenCalledWith({
      title: 'Birth class',
      description: 'Check more info at:https://events.example/1',
      location: '',
      startTime: 1798279200,
      endTime: 1798284600,
      allDay: false,
      rrule: '',
      rdate: '',
      availability: 0,
    });
    expect(opened).toEqual([]);
  });

  // The link holds both an event and a file, and the file is used because the host cannot take the
  // event. On iOS the file is used in any case.
  test.each<PhoneSystem>(['ios', 'android'])('a host on %s that knows no calendar opens the calendar file', (phone) => {
    const standIn = runOnPhone({ phone });
    AppInfo.createEventInCalendar(link);
    expect(standIn.opened).toEqual([link.icsUrl]);
  });
});

test('what an older host lacks has a fallback, or tells the developer to upgrade', async () => {
  // Notifications need both the count and the screen, so removing one member is enough to make
  // them unsupported.
  host.modules.AppInfo = { ...host.modules.AppInfo, openNotifications: undefined };
  expect(AppInfo.supportNotifications()).toBe(false);
  await expect(AppInfo.getIdleTimerDisabled()).resolves.toBe(false);
  // Stored objects have no sensible default, so a missing member rejects the promise, whereas the
  // idle timer above falls back to false.
  await expect(AppInfo.getNativeStorageObject('x')).rejects.toThrow('Native Storage Module Unavailable.');
  host.modules.AppInfo.getAvailableBundles = undefined;
  // The error is thrown at once and not through a promise, so the call has to be wrapped in a
  // function.
  expect(() => AppInfo.getAvailableBundles()).toThrow(
    'This beta build not support manual apply beta bundle, please upgrade your app.',
  );
});

test.each([
  'setDevServerHost',
  'getDevServerHost',
  'getIsSidebarPresented',
  'showSidebar',
  'hideSidebar',
  'toggleSidebar',
] as const)('a host without %s tells the developer to upgrade', (name) => {
  host.modules.AppInfo[name] = undefined;
  // The empty text only satisfies the members that take an argument. The check for the member
  // comes first, so it is never passed on.
  expect(() => AppInfo[name]('')).toThrow(`This beta build not support ${name}, please upgrade your app.`);
});

// This must stay the only test here that requests a review, because an earlier request would
// already have set the flag and leave the count at 0. It also needs the default phone to be iOS,
// as Android never calls the host.
test('the review is requested once in a run', () => {
  const requestReview = vi.fn();
  host.modules.AppInfo.requestReview = requestReview;
  AppInfo.requestReview();
  AppInfo.requestReview();
  expect(requestReview).toHaveBeenCalledTimes(1);
});
