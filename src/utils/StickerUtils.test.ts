/*
 * Checks the sticker packs and the recent stickers against a mocked network and AsyncStorage. Each
 * test starts with a new user, sets the server's next answer, runs a sync or adds a sticker, and
 * then compares the packs in memory, the stored signature and the stored keys. Several tests
 * depend on what was stored or loaded before, so the order of their steps matters.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { beforeEach, expect, test, vi } from 'vitest';
import type { StickerPack } from '#api/stickers.ts';
import { buildStore } from '#app/shell/ConfigureStore.ts';
import { updateCurrentUser } from '#app/slices/currentUser.ts';
import { reduxStore } from '#app/store.ts';
import { runOnPhone } from '../../host/testing.tsx';
import { StickerUtils } from './StickerUtils.ts';

const sticker = (id: string) => ({ sticker_id: id, thumbnail_url: `${id}.png`, sticker_url: `${id}.gif` });
const pack = (pack_id: string, ...stickers: string[]): StickerPack => ({
  pack_id,
  pack_name: pack_id,
  thumbnail_url: '',
  banner_img_url: '',
  stickers: stickers.map(sticker),
});
/** Packs by their names, with the ids of their stickers. */
const shown = () =>
  StickerUtils.getPacksFromLocal().map((each) => [each.pack_name, ...each.stickers.map((one) => one.sticker_id)]);

const network = vi.fn<(url: string) => Promise<Response>>();
/**
 * Without an argument `updates` is undefined and disappears from the JSON, which is how the server
 * says that nothing has changed.
 */
const answer = (updates?: object) =>
  network.mockImplementation(async () => Response.json({ rc: 0, data: { updates } }));

/**
 * The number only grows, so no test finds the stored packs of an earlier one under its own user.
 */
let userId = 0;
/** Starts a phone with a new user, whose packs have not been loaded. */
function signInSomebodyNew(): number {
  userId += 1;
  const user = { id: userId };
  // The native module and the store have to name the same user.
  runOnPhone().modules.AppInfo.getCurrentUser = async () => user;
  buildStore();
  reduxStore.dispatch(updateCurrentUser(user));
  return userId;
}

beforeEach(() => {
  // `mockClear` forgets the earlier calls and returns the mock itself, so each test counts its
  // requests from zero.
  vi.stubGlobal('fetch', network.mockClear());
  signInSomebodyNew();
});

test('a sync sends the signature of the stored packs; a forced one requests all', async () => {
  const [onDone, onFail] = [vi.fn(), vi.fn()];
  answer({ packs: [pack('cats', 'c1'), pack('dogs', 'd1')], signature: 's1' });
  expect(await StickerUtils.syncWithServer(false, onDone, onFail)).toBe('Done');
  answer({ packs: [pack('cats', 'c1', 'c2')], signature: 's2' });
  await StickerUtils.syncWithServer(false, onDone, onFail);
  // The second update replaces the pack it contains and leaves 'dogs', which it does not mention.
  expect(shown()).toEqual([['Recent'], ['cats', 'c1', 'c2'], ['dogs', 'd1']]);
  answer();
  expect(await StickerUtils.syncWithServer(false, onDone, onFail)).toBe('No Update');
  await StickerUtils.syncWithServer(true, onDone, onFail);
  // The first request has no signature to send, the next two send the one stored by the sync
  // before, and the forced one leaves it empty again.
  expect(network.mock.calls.map(([url]) => url.split('=')[1])).toEqual(['', 's1', 's2', '']);
  // Only the two syncs that brought packs call `onDone`; 'No Update' calls neither callback.
  expect([onDone, onFail].map(({ mock }) => mock.calls.length)).toEqual([2, 0]);

  expect(StickerUtils.getStickerById('c2')).toEqual(sticker('c2'));
  expect(StickerUtils.getStickerPackById('birds')).toBeNull();
});

test('an update without packs empties the keyboard, one without a signature fails', async () => {
  answer({ packs: [pack('cats')] });
  const [onDone, onFail] = [vi.fn(), vi.fn()];
  expect(await StickerUtils.syncWithServer(false, onDone, onFail)).toBe('Failed');
  expect([onDone, onFail].map(({ mock }) => mock.calls.length)).toEqual([0, 1]);
  expect(shown()).toEqual([['Recent'], ['cats']]);
  answer({ signature: 's' });
  expect(await StickerUtils.syncWithServer(false, onDone, onFail)).toBe('Empty Packs!');
  expect(shown()).toEqual([['Recent']]);
  // Reading the signature comes between the two checks on purpose: before it the keyboard is
  // empty, and after it the earlier pack is there again.
  expect(await StickerUtils.getUserSignature()).toBe('');
  expect(shown()).toEqual([['Recent'], ['cats']]);
});

test('the last nine stickers are recent, also those from before the start', async () => {
  const stored = JSON.stringify({ ...pack('', 'old'), pack_name: 'Recent' });
  await AsyncStorage.setItem(`kUserRecentPack_${userId}`, stored);
  // The stored pack is not in memory yet. The first added sticker brings it in, which is why 'old'
  // appears only afterwards.
  expect(shown()).toEqual([['Recent']]);
  // Both additions start before either has finished, and neither may overwrite the other.
  await Promise.all([StickerUtils.addStickerToRecent(sticker('1')), StickerUtils.addStickerToRecent(sticker('2'))]);
  expect(shown()).toEqual([['Recent', '2', '1', 'old']]);
  // A sticker that is already in the pack keeps its place. If 'old' moved to the front here, it
  // would outlast '1' when the seven below push the pack beyond nine.
  await StickerUtils.addStickerToRecent(sticker('old'));
  for (const id of ['3', '4', '5', '6', '7', '8', '9']) await StickerUtils.addStickerToRecent(sticker(id));
  const nine = ['9', '8', '7', '6', '5', '4', '3', '2', '1'];
  expect(shown()).toEqual([['Recent', ...nine]]);
  expect((await StickerUtils.loadRecentPack()).stickers.map(({ sticker_id }) => sticker_id)).toEqual(nine);
});

test('packs that could not be stored are requested again', async () => {
  answer({ packs: [pack('elephants')], signature: 's' });
  // The real method is taken before the spy replaces it, so writes without this pack still
  // succeed.
  const { setItem } = AsyncStorage;
  vi.spyOn(AsyncStorage, 'setItem').mockImplementation(async (key, value) => {
    if (value.includes('elephants')) throw new Error('No space');
    return setItem(key, value);
  });
  expect(await StickerUtils.syncWithServer()).toBe('Failed');
  // With a stored signature the server could answer that nothing has changed, and the lost packs
  // would not come again.
  expect(await StickerUtils.getUserSignature()).toBe('');
});

test('packs and recent stickers belong to the user for whom the sync or the post began', async () => {
  const poster = userId;
  const post = StickerUtils.addStickerToRecent(sticker('1'));
  // The user changes while the post is still being stored.
  const reader = signInSomebodyNew();
  await post;

  answer({ packs: [pack('cats')], signature: 's' });
  const { setItem } = AsyncStorage;
  // The user changes again during the first write of the sync. Later writes use the real method.
  vi.spyOn(AsyncStorage, 'setItem').mockImplementationOnce((key, value) => {
    signInSomebodyNew();
    return setItem(key, value);
  });
  expect(await StickerUtils.syncWithServer()).toBe('Done');
  expect(shown()).toEqual([['Recent']]);
  const stored = await AsyncStorage.getAllKeys();
  // The underscore before the id keeps user 1 from matching the keys of user 11.
  const keysOf = (id: number) => stored.filter((key) => key.startsWith('kUser') && key.endsWith(`_${id}`));
  // The poster has the key of the recent stickers, the reader the two keys from the sync, and the
  // user who came last has none.
  expect([poster, reader, userId].map((id) => keysOf(id).length)).toEqual([1, 2, 0]);
});

// `shown` maps over the stickers of each pack, so a null that got through would throw here.
test('a pack whose stickers are null is an empty one', async () => {
  answer({ packs: [{ ...pack('cats'), stickers: null }], signature: 's1' });
  await StickerUtils.syncWithServer();
  expect(shown()).toEqual([['Recent'], ['cats']]);
});
