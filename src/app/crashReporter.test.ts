/*
 * Drives the crash reporter with `fetch` and the phone's global error handler replaced, then
 * inspects the request that it makes. `handler` holds the current global handler, which `install`
 * wraps in its own when there is a key. `lastReport` splits the sent body into lines of JSON, of
 * which the third is the event.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { AppInfo } from '#native-modules/AppInfo.ts';
import { runOnPhone } from '../../host/testing.tsx';
import { crashReporter } from './crashReporter.ts';
import { rewriteFrame } from './sendCrashReport.ts';

const KEY = '0123456789abcdef0123456789abcdef';
const send = vi.fn<typeof fetch>(async () => new Response());
const phoneHandler = vi.fn();
let handler: (error: unknown, fatal?: boolean) => unknown = phoneHandler;

/** The lines of the envelope that went out last. */
const lastReport = () =>
  String(send.mock.lastCall?.[1]?.body)
    .split('\n')
    .map((line) => JSON.parse(line));

beforeEach(() => {
  vi.clearAllMocks();
  vi.stubGlobal('fetch', send);
  vi.stubGlobal('__CRASH_REPORT_KEY__', KEY);
  // Undoes the `install` of an earlier test; otherwise the next one would wrap that test's handler
  // instead of the phone's.
  handler = phoneHandler;
  vi.stubGlobal('ErrorUtils', {
    getGlobalHandler: () => handler,
    setGlobalHandler: (next: typeof handler) => {
      handler = next;
    },
  });
});

test.each([
  ['/data/app/files/index.android.bundle?platform=android&dir=/x', 'app:///index.android.bundle'],
  ['main.jsbundle', 'app:///main.jsbundle'],
  ['[native code]', '[native code]'],
  [undefined, undefined],
])('names the script of a frame: %s', (filename, expected) => {
  expect(rewriteFrame({ filename })).toEqual({ filename: expected });
});

test('sends an error with what has happened before it', () => {
  runOnPhone();
  crashReporter.install(AppInfo);
  crashReporter.setUser({ id: 101 });
  // These 100 entries and the navigation entry after them exceed the limit of 100, so the oldest
  // is dropped and the navigation entry stays last.
  for (let count = 0; count < 100; count += 1) crashReporter.addBreadcrumb('log', `event ${count}`);
  crashReporter.addBreadcrumb('navigation', 'Rendering URL: /baby-registry?passcode=1234&tab=2');
  const form = new FormData();
  form.append('password', 'secret');
  const topic: Record<string, unknown> = { id: 7 };
  // The topic refers to itself, which a plain `JSON.stringify` refuses with an error. The report
  // must go out all the same and keep the topic's id.
  topic.self = topic;
  const error = new TypeError('no such field');
  error.stack = `TypeError: no such field
    at read (address at /var/app/main.jsbundle:1:2345)
    at map (native)`;
  crashReporter.captureException(error, { extra: { topic, form } });

  expect(send).toHaveBeenCalledWith('https://crashes.nivo.example/api/26/envelope/', expect.anything());
  const [envelope, , event] = lastReport();
  expect(envelope.dsn).toBe(`https://${KEY}@crashes.nivo.example/26`);
  expect(event).toMatchObject({
    event_id: envelope.event_id,
    release: 'rn-osma-android@4.61.4-20220829094502',
    environment: 'sandbox',
    user: { id: 101 },
    tags: { app_version: '7.9.0', bundle_id: 'com.kemrose.nivodev', device_model: 'Stand-in iPhone' },
    extra: { topic: { id: 7 } },
  });
  // The frames run opposite to the stack's text: `read` is its first line but comes last here. The
  // native frame has no position.
  expect(event.exception.values).toEqual([
    {
      type: 'TypeError',
      value: 'no such field',
      mechanism: { type: 'generic', handled: true },
      stacktrace: {
        frames: [
          { function: 'map', filename: '[native code]' },
          { function: 'read', filename: 'app:///main.jsbundle', lineno: 1, colno: 2345 },
        ],
      },
    },
  ]);
  expect(event.breadcrumbs.values).toHaveLength(100);
  // The value of `passcode` is blanked, while `tab` keeps its own.
  expect(event.breadcrumbs.values.at(-1).message).toBe('Rendering URL: /baby-registry?passcode=&tab=2');
  expect(String(send.mock.lastCall?.[1]?.body)).not.toContain('secret');
});

test('delays a fatal error until its report is sent', async () => {
  runOnPhone();
  crashReporter.install(AppInfo);
  let arrive = (_response: Response) => {};
  // Keeps the request pending until the test calls `arrive`. The promise's executor runs at once,
  // so `arrive` is already the real resolver when the error is raised.
  send.mockReturnValueOnce(
    new Promise((resolve) => {
      arrive = resolve;
    }),
  );
  const error = new Error('the end');
  // The result is not awaited yet, so that the state during the request can be checked.
  // `lastReport` works right away only because the request starts before the handler first waits
  // for anything slow.
  const handled = handler(error, true);
  expect(lastReport()[2]).toMatchObject({ level: 'fatal', exception: { values: [{ mechanism: { handled: false } }] } });
  expect(phoneHandler).not.toHaveBeenCalled();
  arrive(new Response());
  // The handler waits for the report or for two seconds, whichever ends first, and only then
  // passes the error on to the phone.
  await handled;
  expect(phoneHandler).toHaveBeenCalledWith(error, true);
});

test('sends nothing without a key, and leaves errors to the phone', () => {
  vi.stubGlobal('__CRASH_REPORT_KEY__', '');
  crashReporter.install(AppInfo);
  crashReporter.captureException('a text');
  expect(send).not.toHaveBeenCalled();
  // `install` returned before replacing the handler, so this is still the same function and not a
  // wrapper around it.
  expect(handler).toBe(phoneHandler);
});
