/*
 * Checks which caught errors reach the crash reporter and what is added to them on the way. The
 * reporter is replaced by one shared mock, whose calls are counted or inspected.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { crashReporter } from '#app/crashReporter.ts';
import { runOnPhone } from '../../host/testing.tsx';
import { HttpError, ServerError } from './ApiErrors.ts';
import { captureException } from './captureException.ts';

const report = vi.fn<typeof crashReporter.captureException>();

beforeEach(() => {
  // The mock outlives each test, so its earlier calls have to be cleared for the counts to hold.
  report.mockClear();
  vi.spyOn(crashReporter, 'captureException').mockImplementation(report);
  // With this bundle id the reports carry no config; the last test sets the phone up again without
  // it to see the config.
  runOnPhone().modules.AppInfo.bundleId = 'com.kemrose.osma';
});

/**
 * Not an instance of a client's error class; it is recognised by its name alone.
 */
const named = Object.assign(new Error('by hand'), { name: 'FetchError' });

test.each([
  ['nothing', null, {}, false],
  ['an error of a service client', new ServerError('x'), {}, false],
  ['an error that only has its name', named, {}, false],
  ['an error of a service client on request', new HttpError('x'), { ignoreAPIError: false }, true],
  ['a plain error', new Error('x'), {}, true],
  ['a plain error to be skipped', new Error('x'), { ignoreGenericError: true }, false],
  ['a subclass where plain ones are skipped', new TypeError('x'), { ignoreGenericError: true }, true],
  ['a thrown text', 'x', {}, true],
])('decides about %s', (_, error, options, reported) => {
  captureException(error, options);
  expect(report).toHaveBeenCalledTimes(reported ? 1 : 0);
});

test('puts the reporting call before the stack of an error that came from native code', () => {
  // Both errors carry a native stack. The inner one lies deeper in the parent chain, so "deep" is
  // reported and "shallow" is not.
  const inner = Object.assign(new Error('inner'), { nativeStackAndroid: ['deep'] });
  const error = Object.assign(new Error('outer'), { nativeStackIOS: ['shallow'], parent: inner, stack: 'old stack' });
  captureException(error, { overrideMessage: 'renamed', captureContext: { extra: { topicId: 1 } } });
  expect(error.stack).toMatch(/^Error: renamed\n.*captureException.*\n↳ old stack$/s);
  expect(error).toHaveProperty('framesToPop', 1);
  expect(report).toHaveBeenCalledWith(error, { extra: { topicId: 1, nativeStack: ['deep'] } });
});

test('adds its options outside production, without the context that they would stand in', () => {
  runOnPhone();
  const extra = { topicId: 1 };
  captureException(new Error('x'), { withCurrentStack: true, captureContext: { extra } });
  expect(report.mock.lastCall?.[1]).toEqual({ extra: { topicId: 1, config: { withCurrentStack: true } } });
  // The config was added to a copy, so the caller's object is unchanged.
  expect(extra).toEqual({ topicId: 1 });
});
