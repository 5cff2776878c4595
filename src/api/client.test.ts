/*
 * Tests the request client through `get`, `post` and `joinGroup`, with `fetch` replaced by the
 * mock `network`, which records what is sent and plays the service's answers. The count of errors
 * behind the back-off outlives a request, so `beforeEach` clears it with a successful one, after
 * it has set up fake timers, a new phone and a new store. Tests run their requests through
 * `settled`, which skips the delays and returns a failure as a value. The groups cover back-off,
 * time limits, logging, headers, bodies, and what happens to a response before its caller gets it.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { buildStore } from '#app/shell/ConfigureStore.ts';
import { updateCurrentUser } from '#app/slices/currentUser.ts';
import { reduxStore } from '#app/store.ts';
import { FetchError } from '#utils/ApiErrors.ts';
import { PhoneFormData, sentByPhone } from '../../host/platform/FormData.ts';
import { runOnPhone } from '../../host/testing.tsx';
import { get, post } from './client.ts';
import { joinGroup } from './groups.ts';
import type { UploadImages } from './uploadImages.ts';

/**
 * Returns a function that builds a new Response for each call, because a body can be read only
 * once.
 */
const ok = (data?: unknown) => async () => Response.json({ rc: 0, err_msg: '', data });
const network = vi.fn<(url: string, init: RequestInit) => Promise<Response>>();
let host = runOnPhone();

/** Runs a request without waiting for its back-off. */
async function settled<Data>(request: () => Promise<Data>): Promise<Data | Error> {
  // The handler is attached before the timers run, so a request that fails meanwhile is not
  // reported as an unhandled rejection.
  const outcome = request().catch((error: Error) => error);
  await vi.runAllTimersAsync();
  return outcome;
}

beforeEach(async () => {
  vi.useFakeTimers();
  vi.stubGlobal('fetch', network);
  vi.stubGlobal('FormData', PhoneFormData);
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  host = runOnPhone();
  buildStore();
  network.mockImplementation(ok());
  // Needs the successful answer set just above: a success is what resets the count. Clearing the
  // mock afterwards removes this call from its records but keeps the answer.
  await settled(() => get('/resets/the/back-off'));
  network.mockClear();
});

const photo = { uri: 'file:///photos/1.jpg', width: 1000, height: 750 };

describe('the back-off', () => {
  const offline = async () => {
    throw new TypeError('Network request failed');
  };

  /** The number of counted errors, derived from the next request's delay. */
  async function errorCount(): Promise<number> {
    // Fake time advances only through the back-off, at 300 ms for each counted error: a request
    // sent 900 ms after its start means three. The measuring request succeeds, so it also resets
    // the count to zero.
    const started = Date.now();
    let sent = 0;
    network.mockImplementation(async () => {
      sent = Date.now();
      return Response.json({ rc: 0 });
    });
    await settled(() => get('/next'));
    return Math.round((sent - started) / 300);
  }

  // The two numbers are the counts after a failed `get` and a failed `post`, both starting from
  // two errors. Without a response either one makes it 2 + 1 = 3. With a bad status, `get` still
  // gives 3, but `post` leaves 1.
  test.each<[string, () => Promise<Response>, string, number, number]>([
    ['no response', offline, 'An error occurred. Please wait a few moments and try again.', 3, 3],
    ['a bad status', async () => new Response('', { status: 502 }), 'URL: , STATUS: 502', 3, 1],
    ['no JSON', async () => new Response('<html>'), 'Unexpected token', 2, 1],
    ['a refusal', async () => Response.json({ rc: 5, err_msg: 'No' }), 'URL: , ERR: No', 3, 1],
    ['no rc', async () => Response.json({}), 'URL: , ERR: ', 3, 1],
    ['a call to sign up', ok({ rc: 7000 }), 'Signup required!', 0, 1],
    ['damaged users', ok({ replies: 5 }), 'not', 0, 1],
  ])('after two errors, %s changes the count', async (_name, answer, message, afterGet, afterPost) => {
    // Each round starts from zero, because `errorCount` ended the round before with a success; the
    // two offline requests then bring the count to two.
    for (const [request, expected] of [[get, afterGet] as const, [post, afterPost] as const]) {
      network.mockImplementation(offline);
      await settled(() => get('/a'));
      await settled(() => get('/a'));
      network.mockImplementation(answer);
      expect(await settled(() => request('/a'))).toMatchObject({ message: expect.stringContaining(message) });
      expect(await errorCount()).toBe(expected);
    }
  });

  test('ends at three seconds and is forgotten after a success', async () => {
    network.mockImplementation(offline);
    // Twelve errors would mean a delay of 3,600 ms, but the delay stops at 3,000, which reads as
    // 10.
    for (let i = 0; i < 12; i += 1) await settled(() => get('/a'));
    expect(await errorCount()).toBe(10);
    expect(await errorCount()).toBe(0);
  });

  test('counts an image that cannot be prepared, and nothing is sent', async () => {
    host.modules.ImageCropper.cropImage = async () => {
      throw new Error('No space');
    };
    expect(await settled(() => post('/a', {}, {}, [{ image: photo }]))).toMatchObject({ message: 'No space' });
    expect(network).not.toHaveBeenCalled();
    expect(await errorCount()).toBe(1);
  });
});

test.each<[string, seconds: number, images: UploadImages]>([
  ['a request', 60, []],
  ['an upload', 600, [{ image: photo }]],
])('%s without a response fails after %i seconds', async (_what, seconds, images) => {
  const ended = vi.fn();
  // This answer never comes: the promise settles only when the client aborts the request through
  // its signal.
  network.mockImplementation(
    (_url, { signal }) => new Promise((_, reject) => signal?.addEventListener('abort', () => reject(signal.reason))),
  );
  post('/a', {}, {}, images).catch(({ message }) => ended(message));
  // Stops 1 ms short of the limit, at 59,999 ms for a plain request. The next step is a whole
  // second, so the failure may come slightly after the limit.
  await vi.advanceTimersByTimeAsync(seconds * 1000 - 1);
  expect(ended).not.toHaveBeenCalled();
  await vi.advanceTimersByTimeAsync(1000);
  expect(ended).toHaveBeenCalledWith('An error occurred. Please wait a few moments and try again.');
});

test('the log names a failed request without its query', async () => {
  const logged: string[] = [];
  // Appends the address of a response that the error may carry, so a query that is logged by that
  // route fails the test too.
  vi.mocked(console.warn).mockImplementation((error) => void logged.push(error.message + (error.response?.url ?? '')));
  network.mockRejectedValueOnce(new Error('offline'));
  await settled(() => get('/a', { q: 'secret' }));
  // `url` is read-only and the constructor takes no address, so it is defined on the finished
  // Response.
  network.mockImplementation(async (url) =>
    Object.defineProperty(new Response('', { status: 502 }), 'url', { value: url }),
  );
  await settled(() => get('/a', { q: 'secret' }));
  const url = 'https://osma.nivo.example/api/a';
  expect(logged).toEqual([`URL: ${url}, ERR: offline`, `URL: ${url}, STATUS: 502`]);
});

test('only our own hosts learn who the user is', async () => {
  await settled(() => get('/a'));
  await settled(() => get('https://dorx.nivo.example/api/a'));
  await settled(() => post('https://elsewhere.example/a'));
  // Counts how many of the four personal headers each request has: all for the two on our own
  // hosts, none for the foreign one.
  const personal = network.mock.calls.map(([, { headers }]) =>
    ['Authorization', 'Device-Id', 'Session-Id', 'AppsFlyer-Uid'].filter((name) => name in (headers as object)),
  );
  expect(personal.map(({ length }) => length)).toEqual([4, 4, 0]);
  expect(network.mock.calls[0]?.[1].headers).toMatchObject({
    Authorization: 'token-of-101',
    'RN-Version': '4.61.4',
    'Device-Model': 'Stand-in%20iPhone',
    'Request-Id': expect.stringMatching(/^[0-9a-f]{16}-\d+$/),
  });
});

describe('bodies', () => {
  test('are JSON without images', async () => {
    // `absent` drops out because JSON has no undefined, and the third argument becomes the query.
    await settled(() => post('/a', { on: true, absent: undefined }, { q: 1 }));
    const [url, { body, method }] = network.mock.calls[0] ?? ['', {}];
    expect([method, url, body]).toEqual(['POST', 'https://osma.nivo.example/api/a?q=1', '{"on":true}']);
  });

  test('are a form with images, which arrive under the addresses that the content names', async () => {
    const copies: unknown[] = [];
    // Records the size asked for: a photo of 1000 by 750 is scaled by 0.64 to 640 by 480.
    host.modules.ImageCropper.cropImage = async (uri, { displaySize: { width, height } }) => {
      copies.push([uri, width, height]);
      return 'data:image/jpeg;base64,AAAA';
    };
    const images: UploadImages = [{ image: photo }, { image: { ...photo, uri: 'file:///photos/ö "2".jpg' } }];
    // Form fields are text, so `true` is sent as 1, a list as JSON and null as the word, while
    // undefined is left out. Each file is named after the photo's original address, not after its
    // copy, and quotes and umlauts must survive.
    await settled(() => post('/a', { title: 'Hi', on: true, tags: ['x'], none: null, absent: undefined }, {}, images));
    const [url, init] = network.mock.calls[0] ?? ['', {}];
    expect(init.headers).toMatchObject({ 'Content-Type': 'multipart/form-data' });

    // Puts the real globals back before the sent body is parsed as a form.
    vi.unstubAllGlobals();
    const form: unknown = await new Request(url, await sentByPhone(init)).formData();
    const entries = [...(form as Iterable<[string, string | File]>)].map(([name, value]) => [
      name,
      typeof value === 'string' ? value : value.name,
    ]);
    expect(entries).toEqual([
      ['image', 'file:///photos/1.jpg'],
      ['image', 'file:///photos/ö "2".jpg'],
      ['title', 'Hi'],
      ['on', '1'],
      ['tags', '["x"]'],
      ['none', 'null'],
    ]);
    expect(copies).toEqual([
      ['file:///photos/1.jpg', 640, 480],
      ['file:///photos/ö "2".jpg', 640, 480],
    ]);
  });
});

test('nulls arrive as undefined under their keys, and not at all in lists', async () => {
  // Only nulls go: 0 and the empty string stay in the list, and `[null]` becomes an empty list.
  // `toStrictEqual` is needed to tell a key with undefined from a missing key.
  network.mockImplementation(ok({ title: null, topics: [null, { id: 1, image: null }, null], tags: [[null], 0, ''] }));
  const topics = [{ id: 1, image: undefined }];
  expect(await settled(() => get('/a'))).toStrictEqual({ title: undefined, topics, tags: [[], 0, ''] });
});

test('the users of a response are in the store before the caller goes on; hidden authors are not', async () => {
  const dispatch = vi.spyOn(reduxStore, 'dispatch');
  // Record ids are offset by 1000, so a record's id that is taken for a user's shows up in the
  // result.
  const by = (id: number, more = {}) => ({ id: 1000 + id, author: { id }, ...more });
  network.mockImplementation(
    ok({
      map: { users: { 1: { id: 1 } } },
      topics: [by(2), by(3, { flags: 1, replies: [by(4)], map: { users: { 5: { id: 5 } } } })],
      replies: [by(6)],
      highlighted_comment: [by(7)],
      topic: by(8, { flags: 5 }),
      reply: by(9),
      user: { id: 10 },
    }),
  );
  await settled(() => get('/a'));
  const merged = dispatch.mock.calls.map(([action]) => (action as unknown as { users: { id: number }[] }).users);
  // One inner list for each dispatch. Nested users come before those of the outer records. Authors
  // 3 and 8, whose records have flags 1 and 5, are missing, but author 4, who replied to 3, is
  // there.
  expect(merged.map((users) => users.map(({ id }) => id))).toEqual([[1], [5], [4], [2, 6, 7, 9, 10]]);
});

test.each(['sent', 'answered'])(
  'a request that was %s after another user signed in never reaches its caller',
  async (step) => {
    const signIn = (id: number) => reduxStore.dispatch(updateCurrentUser({ id }));
    signIn(5);
    // Changes the user while the session id is being read for the request; otherwise the change
    // comes with the answer, below.
    if (step === 'sent') {
      host.modules.AppInfo.getSessionId = async () => {
        signIn(7);
        return 'session';
      };
    }
    network.mockImplementation(async () => {
      signIn(7);
      return Response.json({ rc: 0, data: { rc: 0, groups: [{ id: 3 }], user: { id: 1 } } });
    });
    expect(await settled(() => joinGroup(3))).toBeInstanceOf(FetchError);
    // The answer held a group and a user, and neither may reach the new user's store.
    const { subscribedGroups, entities } = reduxStore.getState();
    expect([subscribedGroups, entities.users]).toEqual([[], {}]);
  },
);
