/*
 * Checks which host navigation call each opener of `PageNav` ends in, with what URL and what
 * props. A test builds a simulated phone with `runOnPhone`, records the navigation calls made on
 * it, runs an opener and compares the record with the expected tuples of method, URL, props and
 * options. Tests that need a picker, a permission or a video version set those host modules before
 * they run the opener. The photo pickers on iOS answer asynchronously, so their tests wait for the
 * result, while the other openers are checked directly after the call.
 */
import { beforeAll, describe, expect, test, vi } from 'vitest';
import { registerRouters } from '#app/routes.ts';
import { Flag } from '#utils/TopicUtils.ts';
import { connectBus, recordNavigation, runOnPhone } from '../../host/testing.tsx';
import type { HostModules } from './host.ts';
import { PageNav } from './PageNav.ts';

registerRouters([{ path: '/baby-registry/*', render: () => null }]);

beforeAll(connectBus);

const phones = ['ios', 'android'] as const;
const topic = { id: 5, group_id: 3, category_id: 2 };
const video = { id: 6, flags: Flag.Video, contest: { tag: '#mom life' } };
/**
 * This is what `openTopic` derives from `topic` and the source 'home': `group_id` 3 becomes
 * `groupId`, and `category_id` 2 becomes `categoryId`.
 */
const logCtx = { groupId: 3, categoryId: 2, pageSource: 'home' };
/**
 * The number after the prefix comes from a counter that all saved functions share, so a test can
 * rely on the prefix but not on the exact URL.
 */
const callbackUrl = expect.stringMatching(/^callback-bridge:/);
/**
 * A request id differs from call to call, so only its shape is checked: 16 hex digits, a hyphen
 * and 13 decimal digits.
 */
const requestId = expect.stringMatching(/^[0-9a-f]{16}-\d{13}$/);

/**
 * The first two are methods of the host. The third exists only on `NativeNavigator`, and the loop
 * below translates it into the host method expected on each phone.
 */
const [show, push, safePresent] = ['showURL', 'pushURL', 'safePresentURL'];

describe('each opener hands its page to the host in its own way', () => {
  // A row holds a title, the opener, the expected operation, the URL and the props. An undefined
  // operation means that the host must receive no call, and left-out props stand for an empty
  // object.
  test.each<[string, () => void, string | undefined, string?, object?]>([
    ['a topic', () => PageNav.openTopic(topic, 'home'), show, '/community/topic/5', { topic, logCtx }],
    [
      'a topic at a comment',
      () => PageNav.openTopic(topic, 'home', 77),
      show,
      '/community/topic/5?reply_id=77',
      { topic, logCtx },
    ],
    ['no topic', () => PageNav.openTopic(null, 'home'), undefined],
    [
      'a query, without what is missing',
      () => PageNav.openTopicById(5, { logCtx }, { reply_id: 5, x: undefined }),
      show,
      '/community/topic/5?reply_id=5',
      { logCtx },
    ],
    [
      'values that cannot change the URL',
      () => PageNav.openProfile('5?x', 'a&b=c#d%'),
      show,
      '/community/user/5%3Fx?page_source=a%26b=c%23d%25',
    ],
    ['a group', () => PageNav.openGroup(3, { logCtx }), 'presentURL', '/community/group/3', { logCtx }],
    ['followers', () => PageNav.openFollowers(5), push, '/community/user/5/followers'],
    [
      'a new topic',
      () => PageNav.createTopic(undefined, 'home'),
      safePresent,
      '/community/topic/create',
      { group: {}, forRegistryGroup: false, pageSource: 'home', shareRegistry: false },
    ],
    [
      'a product',
      () => PageNav.openAddBrItem('home', 'feed', 'g-1', null, { goods_uuid: 'g-1' }, []),
      show,
      '/baby-registry/add-registry-item?page_source=home&goods_uuid=g-1',
      { goods: { goods_uuid: 'g-1' }, goodsItems: [], source: 'feed' },
    ],
    [
      'a gift',
      () => PageNav.buyGift({ br_uuid: 'u', page_source: 'home' }),
      safePresent,
      '/baby-registry/buy-gift?br_uuid=u&topic_id=&reply_id=&page_source=home',
    ],
    [
      'a search with its query as properties too',
      () => PageNav.openRegistrySearch({ keyword: 'crib' }),
      safePresent,
      '/baby-registry/search?keyword=crib',
      { keyword: 'crib' },
    ],
    [
      'a setting',
      () => PageNav.ntfSubSettingPage({ id: 1 }, { pageSource: 'home' }),
      safePresent,
      '/notification/setting/sub',
      { settingItem: { id: 1 }, pageSource: 'home' },
    ],
  ])('%s', (_, open, operation, url, props = {}) => {
    for (const phone of phones) {
      const calls = recordNavigation(runOnPhone({ phone }));
      open();
      // A safe presentation reaches the host as `presentURL` on iOS and as `showURL` on Android.
      // The other operations are expected under the same name on both phones.
      const safe = phone === 'ios' ? 'presentURL' : 'showURL';
      // The fourth element, the options, is cut off before comparing. `toEqual` also ignores keys
      // whose value is undefined, so a row need not list them.
      expect(calls.map((call) => call.slice(0, 3))).toEqual(
        operation ? [[operation === safePresent ? safe : operation, url, props]] : [],
      );
    }
  });
});

// The flags can be combined, and the first row fixes the precedence: a topic with both a photo and
// a poll opens the photo composer, not the poll one. Only the product question has a reply
// composer of its own.
test.each([
  ['photo and poll', Flag.Photo + Flag.Poll, '/community/topic/create_photo', '/community/reply/create'],
  ['video', Flag.Video, '/community/topic/create_photo', '/community/reply/create'],
  ['poll', Flag.Poll, '/community/topic/create_poll', '/community/reply/create'],
  [
    'product question',
    Flag.ProductQuestion,
    '/community/topic/create',
    '/daily_essential/create_recommendation?&topic_id=9',
  ],
])('a %s topic has its own composers', (_, flags, editor, replyComposer) => {
  const calls = recordNavigation(runOnPhone());
  const props = { topic: { id: 9, flags }, pageSource: 'home' };
  PageNav.editTopic(props);
  PageNav.createReply(props);
  // Neither call names a topic with an id, so neither may add to the two calls expected below.
  PageNav.editTopic({});
  PageNav.createReply({ topic: null });
  expect(calls).toEqual([
    ['presentURL', editor, props, {}],
    ['presentURL', replyComposer, props, {}],
  ]);
});

describe('video topics', () => {
  // The space and the '#' must arrive encoded: 'my feed' becomes `my%20feed`, and '#mom life'
  // becomes `%23mom%20life`. A bare '#' would start the fragment and cut the tag out of the query.
  const address = 'https://www.nivo.example/community/video/topic/6?page_source=my%20feed&tag=%23mom%20life';

  // The host may give its version as a string or a number, and both '1' and 3 count as above zero.
  // 'x' does not, so the topic opens on the ordinary page. There the group and category are
  // undefined because `video` has neither.
  test.each([
    ['shown by the host', '1', undefined, ['openURL', address, {}]],
    ['shown by the host, at a comment', 3, 77, ['openURL', `${address}&reply_id=77&show_comments=1`, {}]],
    [
      'shown as any topic',
      'x',
      undefined,
      [
        'showURL',
        '/community/topic/6',
        { topic: video, logCtx: { groupId: undefined, categoryId: undefined, pageSource: 'my feed' } },
        {},
      ],
    ],
  ])('%s', (_, videoVersion, replyId, call) => {
    const host = runOnPhone();
    const calls = recordNavigation(host);
    host.modules.ForumBridge.videoVersion = videoVersion;
    PageNav.openTopic(video, 'my feed', replyId);
    expect(calls).toEqual([call]);
  });

  test('a new one begins with the host’s picker, which may know no tags', () => {
    const host = runOnPhone();
    const calls = recordNavigation(host);
    // This module lacks `selectVideoAndTags`, so `VideoPicker` falls back to `openSelectDialog`
    // and supplies an empty tag list itself. The mock answers at once, so the composer is already
    // open when `createVideoTopic` returns.
    host.modules.QXRNVideoPicker = { openSelectDialog: (_options, onPicked) => onPicked('file:v', 'file:c') };
    PageNav.createVideoTopic({ id: 3 }, 'home');
    const props = { group: { id: 3 }, tags: [], image: { uri: 'file:c' }, pageSource: 'home', videoPath: 'file:v' };
    expect(calls).toEqual([['presentURL', '/community/topic/create_photo', props, {}]]);
  });
});

describe('pickers', () => {
  const picked = { filename: '', uri: 'file:p', width: 3, height: 4, playableDuration: 0 };
  // The host reports the height before the width, so the arguments 4 and 3 must come out as width
  // 3 and height 4 in `picked`.
  const hostPicker: HostModules['QXRNImagePicker'] = { pickImage: (onPicked) => onPicked('file:p', 4, 3) };

  test('Android has a page for photos, and both phones one for GIFs', () => {
    const calls = recordNavigation(runOnPhone({ phone: 'android' }));
    const ids = [
      PageNav.openImagePicker(true, { pageSource: 'home' }, () => {}),
      PageNav.openGifPicker({ pageSource: 'home' }),
    ];
    // The photo callback crosses the host as a URL, whereas the GIF picker's missing callback
    // stays null, as only functions are replaced.
    expect(calls).toEqual([
      [
        'showURL',
        '/community/image_picker',
        { requestId, selectSingleItem: true, pageSource: 'home', callback: callbackUrl },
        {},
      ],
      ['showURL', '/community/search_gif', { requestId, pageSource: 'home', callback: null }, {}],
    ]);
    // The returned ids must be the very ones the pages received, or a caller could not match an
    // answer to its request.
    expect(calls.map(([, , props]) => (props as { requestId: string }).requestId)).toEqual(ids);
  });

  test.each<[string, Partial<HostModules>]>([
    ['the host’s picker', { QXRNImagePicker: hostPicker }],
    ['the system’s library', { PhotoLibrary: { pickImage: async () => picked } }],
    [
      'limited access',
      { QXRNImagePicker: hostPicker, PhotoLibrary: { requestPermission: async () => 'limited' as const } },
    ],
  ])('iOS picks one photo whatever is asked for: %s', async (_, modules) => {
    // Modules that a row leaves out keep the simulated phone's defaults.
    Object.assign(runOnPhone().modules, modules);
    const callback = vi.fn();
    // The id is returned at once, before any photo is picked. The callback follows later with a
    // list of one photo and then the photo itself.
    expect(PageNav.openImagePicker(false, {}, callback)).toEqual(requestId);
    await vi.waitFor(() => expect(callback.mock.calls).toEqual([[[picked], picked]]));
  });

  test.each(['denied', 'blocked'] as const)(
    'when the permission is %s, iOS offers the settings',
    async (permission) => {
      const host = runOnPhone();
      // With a working picker in place, a silent callback can only be due to the refused
      // permission.
      host.modules.QXRNImagePicker = hostPicker;
      host.modules.PhotoLibrary = { requestPermission: async () => permission };
      const callback = vi.fn();
      PageNav.openImagePicker(true, {}, callback);
      await vi.waitFor(() => expect(host.prompts).toHaveLength(1));
      expect(host.prompts[0]).toMatchObject({
        title: 'Nivo will only upload and share photos you choose.',
        message: 'Please go to Settings to grant access.',
        buttons: [{ title: 'Go to Settings' }, { title: 'Cancel', style: 'cancel' }],
        cancel: undefined,
      });
      host.answer(host.prompts[0]?.buttons[0]);
      expect(host.opened).toEqual(['Settings']);
      expect(callback).not.toHaveBeenCalled();
    },
  );
});

// A subdomain of an own host counts as inside. A user name before the host, another scheme or a
// bare path without a host name sends the link to the system instead.
test.each([
  ['https://nivo.nivo.example/article/1', true],
  ['https://elsewhere.example/article/1', false],
  ['https://someone@nivo.example/', false],
  ['javascript://nivo.example/%0Aalert(1)', false],
  ['/community/topic/1', false],
])('the link %s stays inside the app: %s', (url, inside) => {
  const host = runOnPhone();
  const calls = recordNavigation(host);
  PageNav.openUrl(url);
  // Exactly one side may act: either the navigator shows the URL or the system opens it.
  expect([calls, host.opened]).toEqual(inside ? [[['showURL', url, {}, {}]], []] : [[], [url]]);
});
