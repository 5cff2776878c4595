/*
 * Checks how `NativeNavigator` opens pages, closes them and asks for choices, against a host whose
 * calls are recorded or replaced. The first tests compare arguments: which host method receives a
 * URL, which status bar option is added, and how functions in props turn into strings and back.
 * The later ones answer sheets and menus, then drive the clock by hand to find when a repeated tap
 * counts again. The bus is connected once for the file, while the host is made anew before each
 * test.
 */
import { beforeAll, beforeEach, describe, expect, test, vi } from 'vitest';
import { registerRouters } from '#app/routes.ts';
import type { PhoneSystem } from '../../host/modules/StandInHost.ts';
import { advance, connectBus, fakeTimers, pause, recordNavigation, runOnPhone } from '../../host/testing.tsx';
import { NativeNavigator } from './NativeNavigator.ts';
import { SharedCallbackBridge } from './SharedCallbackBridge.ts';

// `openURL` keeps a URL inside the app only if a route matches, so the table below needs one:
// `/community/topic/5` matches it, `/signup` does not.
registerRouters([{ path: '/community/topic/:topic_id', render: () => null }]);

let host = runOnPhone();
beforeAll(connectBus);
beforeEach(() => {
  host = runOnPhone();
});

describe('openURL', () => {
  const topic = '/community/topic/5?page_source=home';
  // `routed` is true only where address and path both pass. The rows with capitals, another scheme
  // or a user name have a routed path and still go outside, because of the address alone.
  test.each([
    ['a routed path', topic, true],
    ['a routed path on a host of ours', `https://www.nivo.example${topic}`, true],
    ['another host', `https://elsewhere.example${topic}`, false],
    ['a host of ours in capitals', `https://WWW.nivo.example${topic}`, false],
    ['a path without a route', 'https://www.nivo.example/signup', false],
    ['no path at all', 'https://www.nivo.example', false],
    ['another scheme', `ftp://www.nivo.example${topic}`, false],
    ['a user in the address', `https://someone@www.nivo.example${topic}`, false],
  ])('%s', (_, url, routed) => {
    const onDone = () => {};
    // Both systems are tried because `safePresentURL` picks its host method by platform.
    for (const phone of ['ios', 'android'] as const) {
      const calls = recordNavigation(runOnPhone({ phone }));
      NativeNavigator.openURL(url, { onDone });
      const inside = [
        phone === 'ios' ? 'presentURL' : 'showURL',
        url,
        { onDone: expect.stringMatching(/^callback-/) },
        {},
      ];
      // Outside, the host gets the original function and no options, since that branch of
      // `openURL` does not call `bridgeCallbacks`.
      expect(calls).toEqual([routed ? inside : ['openURL', url, { onDone }]]);
    }
  });

  test('nothing without a URL', () => {
    const calls = recordNavigation(host);
    NativeNavigator.openURL('');
    NativeNavigator.openURL(undefined);
    expect(calls).toEqual([]);
  });
});

// User and group need a numeric id, in any letter case. A query must be non-empty and free of
// slashes, so `?page_source=home` passes while `?` and `?next=/a` do not.
test.each([
  ['/community/user/12', true],
  ['/community/USER/12?page_source=home', true],
  ['/community/group/3', true],
  ['/community/photo_viewer', true],
  ['/community/user/12?', false],
  ['/community/user/12?next=/a', false],
  ['/community/user/12/followers', false],
  ['/community/user/me', false],
])('%s asks for a light status bar: %s', (url, light) => {
  const calls = recordNavigation(host);
  NativeNavigator.pushURL(url, undefined, { animated: false });
  // A style given by the caller wins, even 0, because the caller's options are spread after the
  // default.
  NativeNavigator.pushURL(url, undefined, { preferredStatusBarStyle: 0 });
  expect(calls.map(([, , , options]) => options)).toEqual([
    { animated: false, ...(light && { preferredStatusBarStyle: 1 }) },
    { preferredStatusBarStyle: 0 },
  ]);
});

test('functions travel as URLs and can be taken back once', () => {
  const calls = recordNavigation(host);
  // `nested` must come through as a function: just the top level of the props is bridged.
  const topic = { id: 5, nested: () => {} };
  const onDone = () => {};
  NativeNavigator.showURL('/x', { topic, onDone, onClose: () => {} });
  const props = calls[0]?.[2] as Record<string, string>;
  const callbackUrl = expect.stringMatching(/^callback-bridge:\/\/\d+$/);
  expect(props).toEqual({ topic, onDone: callbackUrl, onClose: callbackUrl });
  expect(SharedCallbackBridge.restoreFunctionsInProps(props)).toEqual({ topic, onDone, onClose: expect.any(Function) });
  // The first call used up the stored functions. `toEqual` ignores undefined properties, so this
  // shows that no function comes back, not that the keys are gone.
  expect(SharedCallbackBridge.restoreFunctionsInProps(props)).toEqual({ topic });
  expect(SharedCallbackBridge.restoreFunctionsInProps(undefined)).toBeNull();
});

describe('choices', () => {
  const action = vi.fn();
  // The first item has no `value`, so its action gets the title as the number 7, although the
  // button shows '7'.
  const items = [
    { title: 7, action },
    { title: 'Report', value: { reason: 1 }, action },
  ];
  const anchor = document.createElement('div');

  // The columns are name, system, call, index of the pressed button and arguments of the action.
  // An anchor matters on Android alone: its menu hands over the pressed text 'Report', while the
  // sheets give `{ reason: 1 }`.
  test.each<[string, PhoneSystem, () => void, number, unknown[]]>([
    ['a number stays a number', 'ios', () => NativeNavigator.popDialog(items), 0, [7]],
    ['the value goes before the title', 'ios', () => NativeNavigator.popDialog(items, anchor), 1, [{ reason: 1 }]],
    ['Android menu: always the title', 'android', () => NativeNavigator.popDialog(items, anchor), 1, ['Report']],
    ['Android without an anchor', 'android', () => NativeNavigator.popDialog(items), 1, [{ reason: 1 }]],
    ['with a title', 'ios', () => NativeNavigator.popDialogWithTitle('Why?', items), 1, [{ reason: 1 }]],
  ])('%s', async (_, phone, ask, index, given) => {
    action.mockClear();
    host = runOnPhone({ phone });
    ask();
    const prompt = host.prompts[0];
    expect(prompt?.buttons.map(({ title }) => title)).toEqual(['7', 'Report']);
    host.answer(prompt?.buttons[index]);
    // `ask` awaits the host's answer before it calls `choose`, so the action runs only after this
    // turn.
    await pause(0);
    expect(action.mock.calls).toEqual([given]);
  });

  test('a closed sheet does nothing, and neither does a host without one', async () => {
    action.mockClear();
    NativeNavigator.popDialog(items);
    host.answer();
    await pause(0);
    // The optional call then yields undefined instead of a promise, and `ask` skips `choose`.
    host.modules.NativeNavigator.popDialog = undefined;
    NativeNavigator.popDialog(items);
    await pause(0);
    expect(action).not.toHaveBeenCalled();
  });
});

describe('a doubled tap takes one step', () => {
  const steps: string[] = [];
  // The methods work when detached, as they refer to `NativeNavigator` by name and not through
  // `this`.
  const { showURL, openURL, popOrDismiss, dismiss, popDialog } = NativeNavigator;
  beforeEach(() => {
    fakeTimers();
    steps.length = 0;
    const record = (step: string) => void steps.push(step);
    Object.assign(host.modules.NativeNavigator, {
      showURL: record,
      openURL: record,
      popOrDismiss: () => record('close'),
      dismiss: () => record('close'),
      // Resolves to undefined, so the sheet ends without a choice.
      popDialog: async (titles: string[]) => record(titles.join()),
    });
  });

  test.each<[string, () => void, string]>([
    ['opening', () => showURL('/a', { onDone: () => {} }), '/a'],
    ['opening outside', () => openURL('https://elsewhere.example'), 'https://elsewhere.example'],
    ['closing', popOrDismiss, 'close'],
  ])('%s', async (_, take, step) => {
    const bridged = vi.spyOn(SharedCallbackBridge, 'bridgeCallbacks');
    take();
    // The limit is inclusive: at 500 ms the second tap is still dropped, and one millisecond later
    // it counts.
    await advance(500);
    take();
    expect(steps).toEqual([step]);
    // A dropped tap must not bridge its props, or functions would be stored for a page that never
    // opens. The closing case bridges nothing, hence "less than 2".
    expect(bridged.mock.calls.length).toBeLessThan(2);
    await advance(1);
    take();
    expect(steps).toEqual([step, step]);
    // A container being covered does not end the step. One becoming active does, whatever its root
    // tag, so the next tap counts at once.
    host.publish('rn_page_lifecycle', { rootTag: 11, state: 'inactive' });
    take();
    expect(steps).toEqual([step, step]);
    host.publish('rn_page_lifecycle', { rootTag: 1, state: 'active' });
    take();
    expect(steps).toEqual([step, step, step]);
  });

  // A tap is compared with the latest step alone. The second 'close' passes because '/a' and '/b'
  // came in between.
  test('different steps are not held back', () => {
    popOrDismiss();
    showURL('/a');
    showURL('/b');
    dismiss();
    expect(steps).toEqual(['close', '/a', '/b', 'close']);
  });

  test('a sheet opens again once it has its answer', async () => {
    const items = [{ title: 'Report' }];
    popDialog(items);
    popDialog(items);
    expect(steps).toEqual(['Report']);
    // Lets the answer settle; `endStep` then frees the same titles long before the 500 ms are
    // over.
    await advance(0);
    popDialog(items);
    expect(steps).toEqual(['Report', 'Report']);
  });
});
