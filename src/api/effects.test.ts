import { beforeEach, describe, expect, test, vi } from 'vitest';
import { buildStore } from '#app/shell/ConfigureStore.ts';
import { selectUsers } from '#app/slices/entities.ts';
import { reduxStore } from '#app/store.ts';
import { AgeFilter } from '#utils/AgeFilter.ts';
import type { StandInHost } from '../../host/modules/StandInHost.ts';
import { PhoneFormData } from '../../host/platform/FormData.ts';
import { runOnPhone } from '../../host/testing.tsx';
import { APIClient } from './index.ts';

const network = vi.fn<(url: string, init: RequestInit) => Promise<Response>>();
/**
 * A fresh `Response` is made for each request, because a body can be read only once. Without an
 * argument the JSON has no `data` key at all, as `undefined` is dropped.
 */
const answer = (data?: unknown) => network.mockImplementation(async () => Response.json({ rc: 0, data }));
const refuse = () => network.mockImplementation(async () => Response.json({ rc: 1, err_msg: 'No' }));
let host: StandInHost;

// `mockClear` forgets the recorded calls but keeps the last implementation, so a test that depends
// on a response must set its own.
beforeEach(() => {
  vi.stubGlobal('fetch', network.mockClear());
  vi.stubGlobal('FormData', PhoneFormData);
  host = runOnPhone({ phone: 'android' });
  buildStore();
});

/** The fields of the last form sent, with files as their URIs. */
function sentForm() {
  // A JSON body is a string and a missing request gives `undefined`; both end in the error below.
  const form: unknown = network.mock.lastCall?.[1].body;
  if (!(form instanceof PhoneFormData)) throw new Error('The last body was no form');
  return form.getParts().map((part) => [part.fieldName, 'uri' in part ? part.uri : part.string]);
}

/**
 * Reads the store at the moment of the call, so it also works while a request is still pending.
 */
const userInStore = (id: number) => selectUsers(reduxStore.getState())[id];

describe('people', () => {
  test("a profile's follow mark is stored as is_following", async () => {
    answer({ user: { id: 102, followed_by_viewer: true } });
    expect(await APIClient.fetchProfileWithFeedsV2(102)).toMatchObject({ user: { is_following: true } });
    expect(userInStore(102)).toMatchObject({ is_following: true });
  });

  test.each([
    ['followed', true, () => APIClient.followUser(102)],
    ['no longer followed', false, () => APIClient.unfollowUser(102)],
    ['followed among others', true, () => APIClient.bulkFollowUsers([102, 103])],
  ])('a user is marked while being %s, and afterwards', async (_name, following, request) => {
    // These checks run while the request is under way, so the pending mark must be set before
    // `fetch` is called. `send` catches a failed expectation here and rejects with its general
    // error; the actual reason is only in the warning it logs.
    network.mockImplementation(async () => {
      expect(userInStore(102)).toEqual({ id: 102, is_being_followed: true });
      return Response.json({ rc: 0, data: { result: 1 } });
    });
    await request();
    const marks = { is_following: following, followed_by_viewer: following };
    // Success writes the same value under both names, and the pending mark becomes false rather
    // than disappearing.
    expect(userInStore(102)).toEqual({ id: 102, is_being_followed: false, ...marks });
  });

  test('a picked profile image is cropped and sent along', async () => {
    const crop = vi.spyOn(host.modules.ImageCropper, 'cropImage').mockResolvedValue('file:///copy.jpg');
    host.modules.AppInfo.getImageSize = async () => ({ width: 800, height: 600 });
    answer({});
    await APIClient.updateProfile({ bio: 'B', profile_image: 'file:///me.jpg' });
    expect(crop.mock.lastCall?.[1].displaySize).toEqual({ width: 256, height: 256 });
    // Images are appended before the other fields, so the file comes first. It is the cropped
    // copy, and the original URI is not sent as a field too.
    expect(sentForm()).toEqual([
      ['profile_image', 'file:///copy.jpg'],
      ['bio', 'B'],
    ]);
  });

  test.each([
    ['follow', () => APIClient.followUser(102)],
    ['unfollow', () => APIClient.unfollowUser(102)],
    ['bulk follow', () => APIClient.bulkFollowUsers([102])],
  ])('a %s that is refused or has no result changes nothing', async (_name, request) => {
    // The inner `rc` does not reject these calls: the caller gets the refusal as data. A response
    // without a `result` is turned into `rc` 1.
    answer({ rc: 3, msg: 'No' });
    expect(await request()).toEqual({ rc: 3, msg: 'No' });
    answer({});
    expect(await request()).toEqual({ rc: 1 });
    expect(userInStore(102)).toEqual({ id: 102, is_being_followed: false });
  });

  test('a failed follow only clears the pending mark', async () => {
    refuse();
    await expect(APIClient.followUser(102)).rejects.toThrow('No');
    expect(userInStore(102)).toEqual({ id: 102, is_being_followed: false });
  });
});

describe('posts', () => {
  test('of guests end in one sign-up', async () => {
    // Replaces the host from `beforeEach`; `host` must be reassigned, or `opened` would be read
    // from the wrong one.
    host = runOnPhone({ account: 'guest' });
    // All three calls start while this array is built, before the loop awaits the first, so their
    // refusals overlap and still open a single sign-up.
    const refused = [
      [APIClient.createPoll(7, 'T', ['a'], 'C', 0, 0), 'Guest users cannot create poll'],
      [APIClient.createReplyToReply(8, 5, 'C'), 'Guest users cannot create reply'],
      [APIClient.createTopicsFromIg({}), 'Guest users cannot create topics'],
    ] as const;
    for (const [post, message] of refused) await expect(post).rejects.toThrow(message);
    expect(host.opened).toEqual(['Sign up']);
    expect(network).not.toHaveBeenCalled();
  });

  test('send each image as a part of its own', async () => {
    host.modules.ImageCropper.cropImage = async (uri) => `${uri}?copy`;
    answer({});
    const images = { a: { uri: 'file:///a', width: 9, height: 9 }, b: { uri: 'file:///b', width: 9, height: 9 } };
    await APIClient.createTopic(7, 'T', 'C', true, false, images);
    // The keys `a` and `b` are not sent: both files go under the name `image`. Booleans become
    // digits, so anonymous true is "1" and warning false is "0".
    expect(sentForm()).toEqual([
      ['image', 'file:///a?copy'],
      ['image', 'file:///b?copy'],
      ['title', 'T'],
      ['content', 'C'],
      ['anonymous', '1'],
      ['warning', '0'],
    ]);
  });
});

describe('groups', () => {
  const groups = [{ id: 7 }];
  const joined = () => reduxStore.getState().subscribedGroups;

  // Each row gives the response, the expected events and the groups in the store. Without a group
  // list, success is still published but the store stays empty; with `rc` 3 even a list that came
  // along is ignored.
  test.each([
    [{ rc: 0, groups }, [{ id: 7, subscribed: true }], groups],
    [{ rc: 0 }, [{ id: 7, subscribed: true }], []],
    [{ rc: 3, groups }, [], []],
  ])('joining one, with the response %o', async (data, events, inStore) => {
    answer(data);
    expect(await APIClient.joinGroup(7)).toEqual(data);
    expect(host.published).toEqual(events.map((event) => ({ name: 'GROUP_INFO_UPDATED', data: event })));
    expect(joined()).toEqual(inStore);
  });

  test('leaving one is published before the store changes', async () => {
    const order: string[] = [];
    host.modules.PubSubEmitter.publishEvent = () => void order.push('event');
    // The listener runs on every dispatch, so the exact match below also shows that leaving
    // dispatches just once, after the event.
    reduxStore.subscribe(() => order.push('store'));
    answer({ rc: 0, groups });
    await APIClient.leaveGroup(7);
    expect(order).toEqual(['event', 'store']);
  });

  test('both stay when the first of two joins is answered last', async () => {
    let release = () => {};
    const held = new Promise<void>((resolve) => {
      release = resolve;
    });
    // The join of 7 is held back with the older list, while the join of 8 returns both groups.
    // When the older list arrives last, it must not overwrite the newer one.
    network.mockImplementation(async (url) => {
      const isFirst = url.includes('/7/');
      if (isFirst) await held;
      return Response.json({ rc: 0, data: { rc: 0, groups: isFirst ? [{ id: 7 }] : [{ id: 8 }, { id: 7 }] } });
    });
    const first = APIClient.joinGroup(7);
    await APIClient.joinGroup(8);
    release();
    await first;
    expect(joined()).toEqual([{ id: 8 }, { id: 7 }]);
  });

  test('a bookmark changes them, and the discover page brings them', async () => {
    // Here the groups are stored although the inner `rc` is 1, unlike for a join with `rc` 3.
    answer({ rc: 1, groups });
    await APIClient.setGroupBookmark(7, true);
    expect(joined()).toEqual(groups);
    answer({ subscribed: [{ id: 8 }], hot: groups });
    await APIClient.getDiscoverPage();
    expect(joined()).toEqual([{ id: 8 }]);
    refuse();
    await expect(APIClient.getDiscoverPage()).rejects.toThrow('No');
    // A failed reload keeps the page loaded before and sets `error` beside it.
    expect(reduxStore.getState().homeGroup).toMatchObject({ data: { hot: groups }, error: true });
  });
});

test('a response without data means success for what only changes something, and failure for a load', async () => {
  answer();
  await APIClient.setNotificationRead(8);
  await APIClient.updateNotificationCustomize(3, false);
  await APIClient.joinGroup(7);
  expect(host.published).toEqual([{ name: 'GROUP_INFO_UPDATED', data: { id: 7, subscribed: true } }]);
  await expect(APIClient.getNotifications(0)).rejects.toThrow();
});

test('product cards share a request, and its failure', async () => {
  answer({ goods_list: [{ goods_uuid: 'b' }, { goods_uuid: 'a' }] });
  const ask = (id: string) =>
    new Promise((onSuccess, onError) => APIClient.batchRequestGoods({ id, onSuccess, onError }));
  // The response lists b before a and lacks c, yet each caller gets its own product. The missing
  // one succeeds with `undefined`, and the repeated "a" is requested once.
  expect(await Promise.all(['a', 'b', 'a', 'c'].map(ask))).toMatchObject([
    { goods_uuid: 'a' },
    { goods_uuid: 'b' },
    { goods_uuid: 'a' },
    undefined,
  ]);
  expect(network.mock.calls.map(([, { body }]) => body)).toEqual(['{"guid_list":["a","b","c"]}']);
  // Without `goods_list` the whole batch fails, and each caller gets the text itself as the
  // reason, not an `Error`.
  answer({});
  expect(await Promise.allSettled([ask('a'), ask('b')])).toMatchObject([
    { reason: 'Failed to load goods' },
    { reason: 'Failed to load goods' },
  ]);
});

test('the authors of answers to related questions are in the store', async () => {
  // The second topic has no `replies`, which must not break the collecting of authors.
  answer([{ id: 1, replies: [{ id: 2, author: { id: 104 } }] }, { id: 3 }]);
  await APIClient.getGoodsRelatedQuestionTopics('g');
  expect(userInStore(104)).toEqual({ id: 104 });
});

test('search suggestions are requested once, but again after a failure', async () => {
  answer();
  const failed = await Promise.allSettled([APIClient.getSearchSuggestions(), APIClient.getSearchSuggestions()]);
  expect(failed.map(({ status }) => status)).toEqual(['rejected', 'rejected']);
  answer({ suggestions: [{ keywords: 'a' }] });
  const both = await Promise.all([APIClient.getSearchSuggestions(), APIClient.getSearchSuggestions()]);
  expect(both).toEqual([[{ keywords: 'a' }], [{ keywords: 'a' }]]);
  await APIClient.getSearchSuggestions();
  // Five calls make two requests: one shared by the failed pair and one by the successful pair,
  // whose result also serves the last call.
  expect(network).toHaveBeenCalledTimes(2);
});

test("a topic's links name the topic and the app", () => {
  expect(APIClient.imagifyURLForTopic(42)).toBe('https://osma.nivo.example/share/topic/42/imagify?code_name=osma');
  expect(APIClient.topicURLForTopic(42)).toBe('https://osma.nivo.example/community/topic/42');
});

test('the age filter drops topics but keeps the next offset', async () => {
  await AgeFilter.saveAgeFilters([26]);
  // Months count from zero, so this is 1 July, in seconds. The year serves as the id of both the
  // record and its author.
  const born = (year: number) => ({ id: year, author: { id: year, birthday: Date.UTC(year, 6) / 1000 } });
  const [old, young] = [born(1980), born(new Date().getFullYear() - 17)];
  answer({ topics: [young], next_offset: 20 });
  // The offset must survive an emptied page, or the list could not load further.
  expect(await APIClient.fetchHotTopics()).toEqual({ topics: [], next_offset: 20 });
  answer({ replies: [young, old] });
  expect(await APIClient.fetchRepliesForTopicV2(5)).toEqual({ replies: [old] });
});

test.each<[keyof typeof APIClient, ...unknown[]]>([
  ['queryExistsGoods', 2],
  ['getDefaultRegistryGroup'],
  ['getUsersByIds', [1]],
  ['getRepliesByIds', [1]],
  ['gifCategoryList'],
  ['getUploadURL', 'a.mp4'],
])('%s loads by POST, and fails when it is refused', async (name, ...args) => {
  // The envelope itself succeeds, so the expected message can only come from the inner `msg`.
  answer({ rc: 3, msg: 'No', data: {} });
  const load = { ...APIClient }[name] as (...args: unknown[]) => Promise<unknown>;
  await expect(load(...args)).rejects.toMatchObject({ serviceMessage: 'No' });
});

test('the interest tags bring their rc along', async () => {
  answer({ rc: 3 });
  expect(await APIClient.getUserInterestProdRecommTags()).toEqual({ rc: 3 });
});

// Encoding leaves dots alone, and a URL parser would resolve such a segment away and address
// another path. `requestURL` therefore throws first, which the async callers turn into a
// rejection.
test.each(['.', '..'])('no request goes out for the id "%s"', async (id) => {
  await expect(APIClient.deleteTopic(id)).rejects.toMatchObject({ name: 'FetchError' });
  await expect(APIClient.getTagByUuid(id)).rejects.toMatchObject({ name: 'FetchError' });
  expect(network).not.toHaveBeenCalled();
});
