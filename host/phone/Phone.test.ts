/*
 * Checks the simulated phone itself, on both systems: that it reports faulty pages, accepts sound
 * ones, and treats frames, the keyboard, reloads and uploads as a device would. Many tests plant a
 * small page in place of the product's in a development bundle; the others use the product's own
 * pages or run code among the script's globals. Opening, pressing and waiting move the virtual
 * clock and collect problems, so a test acts first and then reads the problems, spinners or sight
 * of a text.
 */
import type React from 'react';
import type * as ReactNative from 'react-native';
import { describe, expect, test } from 'vitest';
import type { PhoneSystem } from '../modules/StandInHost.ts';
import type { Phone } from './Phone.ts';
import { startPhone } from './startPhone.ts';

/**
 * What a page is given: React Native's exports, with `createElement` as `h`, so that it can take
 * what it needs by destructuring.
 */
type Kit = typeof ReactNative & { h: typeof React.createElement };
type Page = (kit: Kit) => React.ReactNode;

/** A module of a development bundle, which keeps the modules' paths. */
const moduleOf = (phone: Phone, path: string) =>
  phone.evaluate(`__r([...__r.getModules()].find(([, { verboseName }]) => verboseName === '${path}')[0])`);

/** Opens a page of the test's own in place of the product's. */
async function plant(system: PhoneSystem, page: Page): Promise<Phone> {
  // The development bundle is needed because `moduleOf` finds modules by their path.
  const phone = startPhone({ phone: system }, 'development');
  const reactNative = moduleOf(phone, 'node_modules/react-native/index.js') as typeof ReactNative;
  const { createElement } = moduleOf(phone, 'node_modules/react/index.js') as typeof React;
  // The kit inherits from the module instead of copying it, so a lazy export is loaded only when a
  // page asks for it, and `h` is not added to the module itself.
  const Planted = () => page(Object.assign(Object.create(reactNative), { h: createElement }));
  // Must come before `open`, which runs the application registered as 'main'.
  reactNative.AppRegistry.registerComponent('main', () => Planted);
  await phone.open('/');
  return phone;
}

/**
 * Wider than the screen. It is a fault on a plain page or in a vertical list, but not in a
 * horizontal one.
 */
const wide = { width: 500 };

/**
 * Each pattern is sought in all problems joined together, so a page may cause other problems
 * besides the one named. The button, for example, starts at 890 and is 44 high, so it ends at 934,
 * past the foot of the screen.
 */
const faults: [name: string, Page, problem: RegExp][] = [
  [
    'a text beside the screen',
    ({ h, Text }) => h(Text, { style: wide }, 'Hi'),
    /RCTText "Hi" in Planted.* lies beside the screen \(x from 0 to 500/,
  ],
  [
    'a button below the screen',
    ({ h, Pressable, Text }) => h(Pressable, { style: { marginTop: 890, height: 44 } }, h(Text, null, 'Save')),
    /RCTView "Save".* lies beside the screen \(y from 890/,
  ],
  [
    'a text too wide for a vertical list',
    ({ h, ScrollView, Text }) => h(ScrollView, null, h(Text, { style: wide }, 'Hi')),
    /"Hi".* lies beside the screen/,
  ],
  [
    'a text that its box cuts off',
    ({ h, Text }) => h(Text, { style: { width: 120, height: 20, paddingHorizontal: 16 } }, 'Add to registry'),
    /"Add to registry".* is cut off \(20 of 34 high\)/,
  ],
  [
    'a list that gets no height',
    ({ h, View, ScrollView, Text }) => h(View, null, h(ScrollView, { style: { flex: 1 } }, h(Text, null, 'Row'))),
    /ScrollView "Row".* has no size \(\d+ x 0\)/,
  ],
  [
    'an image without a size',
    ({ h, Image }) => h(Image, { source: { uri: 'https://a.example/b.png' } }),
    /RCTImageView.* has no size/,
  ],
  [
    'a height on the native driver',
    ({ h, Animated }) => {
      // The native driver can animate styles such as opacity and transforms, but not layout styles
      // such as height.
      const height = new Animated.Value(10);
      Animated.timing(height, { toValue: 20, useNativeDriver: true }).start();
      return h(Animated.View, { style: { height } });
    },
    /'height' is not supported by native animated module/,
  ],
  [
    'a list inside a scroller',
    ({ h, ScrollView, FlatList }) => h(ScrollView, null, h(FlatList, { data: [], renderItem: () => null })),
    /VirtualizedLists should never be nested/,
  ],
  ['twin keys', ({ h, View }) => [h(View, { key: 1 }), h(View, { key: 1 })], /two children with the same key/],
  ['a string outside Text', ({ h, View }) => h(View, null, 'Hi'), /must be rendered within a <Text>/],
  [
    'a crash',
    () => {
      // Thrown as a string: the script does not take this context's `Error` for one.
      throw 'Broken page';
    },
    /Broken page/,
  ],
];

/**
 * Near misses of the layout faults: content that can be scrolled to sideways, content moved out by
 * a transform, and content in a box whose height is 0. These must cause no problem at all.
 */
const sound: [name: string, Page][] = [
  [
    'a horizontal list',
    ({ h, ScrollView, Text }) => h(ScrollView, { horizontal: true }, h(Text, { style: wide }, 'Hi')),
  ],
  ['a cover that waits outside', ({ h, Text }) => h(Text, { style: { transform: [{ translateY: 896 }] } }, 'Hi')],
  ['a collapsed section', ({ h, View, Text }) => h(View, { style: { height: 0 } }, h(Text, null, 'Hi'))],
];

describe.each(['ios', 'android'] as const)('%s', (system) => {
  test.each(faults)('reports %s', async (_name, page, problem) => {
    expect((await plant(system, page)).takeProblems().join('\n')).toMatch(problem);
  });

  test.each(sound)('accepts %s', async (_name, page) => {
    expect((await plant(system, page)).takeProblems()).toEqual([]);
  });

  test('reports a button that VoiceOver cannot reach', async () => {
    // With `accessible`, the outer row is one element to VoiceOver, which then cannot focus the
    // button inside it.
    const row =
      (accessible: boolean): Page =>
      ({ h, Pressable, Text }) =>
        h(Pressable, { accessible }, h(Text, null, 'Feeding Friends'), h(Pressable, null, h(Text, null, 'Join')));
    const problem = /"Join".* is out of VoiceOver's reach inside RCTView "Feeding Friends"/;
    // Phone looks for buried buttons only on iOS, so the same page passes on Android.
    expect((await plant(system, row(true))).takeProblems()).toEqual(
      system === 'ios' ? [expect.stringMatching(problem)] : [],
    );
    expect((await plant(system, row(false))).takeProblems()).toEqual([]);
  });

  test('reports a missing endpoint, and a rejection that nobody handles', async () => {
    const phone = startPhone({ phone: system });
    // A 501 still resolves the fetch, so `then` runs and its error is left without a handler. One
    // call thus causes both problems.
    phone.evaluate(`fetch('https://osma.nivo.example/api/nothing').then(() => { throw new Error('Lost'); })`);
    await phone.wait(100);
    // The order is fixed: the 501 is noted before the script gets the response, and the rejection
    // follows from that response. The second text is matched in part because a stack may follow
    // the message.
    expect(phone.takeProblems()).toEqual([
      'No such endpoint (501): GET https://osma.nivo.example/api/nothing',
      expect.stringContaining('Unhandled rejection: Error: Lost'),
    ]);
  });

  test('sees the spinner on the screen, but not the one at the end of a long list', async () => {
    // The view of 2000 between the two spinners pushes the second one far below the screen.
    const phone = await plant(system, ({ h, ScrollView, View, ActivityIndicator }) =>
      h(ScrollView, null, h(ActivityIndicator), h(View, { style: { height: 2000 } }), h(ActivityIndicator)),
    );
    expect(phone.spinners()).toHaveLength(1);
  });

  test('tells views their real frames, and loads images', async () => {
    const heard: unknown[] = [];
    await plant(system, ({ h, View, Image }) => {
      // Called while rendering, so a second render would add a second size to `heard` and fail the
      // exact comparison below.
      Image.getSize('https://a.example/b.png', (...size) => heard.push(size));
      return h(
        View,
        { style: { padding: 7 } },
        h(Image, {
          source: { uri: 'https://a.example/b.png' },
          style: { width: 300, aspectRatio: 2 },
          onLayout: ({ nativeEvent }) => heard.push(nativeEvent.layout),
          onLoad: () => heard.push('loaded'),
        }),
      );
    });
    // The padding puts the image at 7, 7, and 300 wide at a ratio of 2 makes it 150 high. Layout
    // events are queued before load events, hence 'loaded' comes last.
    expect(heard).toEqual([[1200, 900], { x: 7, y: 7, width: 300, height: 150 }, 'loaded']);
  });

  test('the keyboard covers the foot of a page on iOS, and lifts it on Android', async () => {
    // The automatic margin takes up all free height and pushes the text to the foot of the page.
    const phone = await plant(system, ({ h, Text }) => h(Text, { style: { marginTop: 'auto' } }, 'Send'));
    expect(phone.isInSight('Send')).toBe(true);
    await phone.raiseKeyboard();
    // Android's container gets shorter and is laid out again, which moves the text up. On iOS the
    // text keeps its place, now below the top edge of the keyboard.
    expect(phone.isInSight('Send')).toBe(system === 'android');
  });

  test('on iOS the keyboard covers the end of a list that does not make room for it', async () => {
    const phone = await plant(system, ({ h, ScrollView, Text }) =>
      h(ScrollView, null, h(Text, { style: { marginTop: 2000 } }, 'Last')),
    );
    // Scrolling is only reckoned here, not performed: the list's scroll range is subtracted from
    // the text's bottom edge.
    expect([phone.isInSight('Last'), phone.isInSight('Last', { afterScrolling: true })]).toEqual([false, true]);
    await phone.raiseKeyboard();
    // On Android the shorter container gives the list a longer range, enough to lift its end above
    // the keyboard. On iOS the range stays the same, so the end stops at the foot of the screen,
    // behind the keyboard.
    expect(phone.isInSight('Last', { afterScrolling: true })).toBe(system === 'android');
  });

  test('a web page that is reloaded finishes its load', async () => {
    const phone = startPhone({ phone: system });
    await phone.open('/baby-registry/guest-view');
    await phone.press('Reload');
    // A reload makes NativeViews forget the view's source, so its load events are sent again. A
    // spinner left here would mean that they did not reach the page.
    expect(phone.spinners()).toEqual([]);
  });

  test('a system modal may reach below the height of a presented page', async () => {
    const phone = startPhone({ phone: system });
    await phone.open('/daily_essential/ask_question', {}, 'presented');
    await phone.press('Add sticker');
    // Proves that the modal has opened, as a press that opened nothing could also leave no
    // problems.
    await phone.waitFor('Recent');
    expect(phone.takeProblems()).toEqual([]);
  });

  test('uploads a file with progress', async () => {
    const phone = startPhone({ phone: system });
    // The value of the block is its last expression, the array itself. It is still empty when
    // `evaluate` returns, and the handlers fill it during the wait.
    const steps = phone.evaluate(`{
      const steps = [];
      const request = new XMLHttpRequest();
      request.upload.onprogress = ({ loaded, total }) => steps.push(loaded / total);
      request.onload = () => steps.push(request.status);
      request.open('PUT', 'https://osma.nivo.example/uploads/wave.mp4');
      request.send({ uri: 'file:///wave.mp4' });
      steps;
    }`);
    await phone.wait(100);
    // The file's URI is sent as its content: 16 bytes, reported as 8 of 16 and 16 of 16, then the
    // status. A URI of odd length would not give exactly 0.5.
    expect(steps).toEqual([0.5, 1, 200]);
  });
});
