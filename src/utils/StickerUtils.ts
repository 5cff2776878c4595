/*
 * Keeps each user's sticker packs and recent stickers in memory, backed by AsyncStorage under keys
 * that contain the user's id. The synchronous getters read only memory, so packs have to be loaded
 * or synced before a lookup can find anything. A sync sends the stored signature, merges the packs
 * it receives into the stored ones and then stores the new signature. Loads are made for the user
 * from AppInfo, while the getters look up the current user of the Redux store, so a lookup finds
 * loaded packs only when both name the same user.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { Image } from 'react-native';
import type { Id, UserRecord } from '#api/records.ts';
import { type StickerPack, type StickerRecord, updateSticker } from '#api/stickers.ts';
import { reduxStore } from '#app/store.ts';
import { AppInfo } from '#native-modules/AppInfo.ts';

const MAX_RECENT = 9;

const packsKey = (user: UserRecord) => `kUserStickerPacks_${user.id}`;
const recentKey = (user: UserRecord) => `kUserRecentPack_${user.id}`;
const signatureKey = (user: UserRecord) => `kUserSignatureForSticker_${user.id}`;

/** One user's loaded sticker packs and recent stickers. */
interface UserStickers {
  packs: StickerPack[];
  recent?: StickerPack;
}

/**
 * Keyed by the user's id as text, so the numeric id 5 and the text "5" share one entry.
 */
const stickersByUser = new Map<string, UserStickers>();

/**
 * Creates the entry on first use and hands out the same mutable object from then on, so an
 * assignment to its fields is seen by every later caller.
 */
function stickersOf(userId: Id | undefined): UserStickers {
  const key = String(userId);
  const own = stickersByUser.get(key) ?? { packs: [] };
  stickersByUser.set(key, own);
  return own;
}

const currentStickers = () => stickersOf(reduxStore.getState().currentUser?.id);

const emptyRecentPack = (): StickerPack => ({
  pack_id: '',
  pack_name: 'Recent',
  thumbnail_url: '',
  banner_img_url: '',
  stickers: [],
});

/**
 * A key that was never written gives null, because the fallback text "null" parses to it. Text
 * that is not valid JSON makes the promise reject.
 */
async function readStored<Value>(key: string): Promise<Value | null> {
  return JSON.parse((await AsyncStorage.getItem(key)) ?? 'null');
}

async function loadPacks(user: UserRecord): Promise<void> {
  stickersOf(user.id).packs = (await readStored(packsKey(user))) ?? [];
}

async function loadRecent(user: UserRecord): Promise<StickerPack> {
  const own = stickersOf(user.id);
  // Remembered by identity: addStickerToRecent assigns a new object, which is how a change during
  // the read is noticed.
  const before = own.recent;
  const stored = (await readStored<StickerPack>(recentKey(user))) ?? emptyRecentPack();
  // The stored list must not overwrite a sticker that was posted while it was being read.
  if (own.recent === before) own.recent = stored;
  return own.recent ?? stored;
}

async function signatureOf(user: UserRecord): Promise<string> {
  await Promise.all([loadPacks(user), loadRecent(user)]);
  return (await AsyncStorage.getItem(signatureKey(user))) ?? '';
}

/** Each user's sticker packs, in memory and in storage, and her recent stickers. */
export const StickerUtils = {
  /** Requests the changed packs, or all. The callbacks run only when packs arrived or the request failed. */
  async syncWithServer(
    force = false,
    onDone?: () => void,
    onFail?: () => void,
  ): Promise<'Done' | 'No Update' | 'Empty Packs!' | 'Failed'> {
    try {
      const user = await AppInfo.getCurrentUser();
      // Without force, working out the signature also loads the stored packs and recent stickers
      // into memory, so they are there even when the answer is "No Update".
      const response = await updateSticker(force ? '' : await signatureOf(user));
      if (!response?.updates) return 'No Update';
      const { signature } = response.updates;
      // A pack without stickers gets an empty list, since getStickerById reads sticker_id from
      // whatever the packs' lists yield.
      const packs = response.updates.packs?.map(({ stickers = [], ...pack }) => ({ ...pack, stickers }));
      stickersOf(user.id).packs = packs ?? [];
      if (!packs) return 'Empty Packs!';
      await StickerUtils._savePacksForUser(packs, user);
      // Stored after the packs: if saving them fails, the old signature stays and the next request
      // is still made with it.
      await StickerUtils._setUserSignature(signature, user);
    } catch {
      onFail?.();
      return 'Failed';
    }
    // Outside the try block, so an error thrown by onDone rejects the promise and does not call
    // onFail.
    onDone?.();
    return 'Done';
  },

  getPacksFromLocal(): StickerPack[] {
    // The recent pack is at index 0 even before it has been loaded; an empty one stands in for it.
    const { recent = emptyRecentPack(), packs } = currentStickers();
    return [recent, ...packs];
  },
  loadPacksFromLocal: loadPacks,
  /** This also loads the user's stored packs. */
  getUserSignature: async (): Promise<string> => signatureOf(await AppInfo.getCurrentUser()),

  getStickerById(stickerId: string): StickerRecord | null {
    // Searches the packs only; a sticker that is left just in the recent list is not found.
    const stickers = currentStickers().packs.flatMap((pack) => pack.stickers);
    return stickers.find((sticker) => sticker.sticker_id === stickerId) ?? null;
  },
  getStickerPackById: (packId: string): StickerPack | null =>
    currentStickers().packs.find((pack) => pack.pack_id === packId) ?? null,
  async loadStickerById(stickerId: string): Promise<StickerRecord | null> {
    await loadPacks(await AppInfo.getCurrentUser());
    return StickerUtils.getStickerById(stickerId);
  },
  async loadStickerPackById(packId: string): Promise<StickerPack | null> {
    await loadPacks(await AppInfo.getCurrentUser());
    return StickerUtils.getStickerPackById(packId);
  },

  loadRecentPack: async (user?: UserRecord): Promise<StickerPack> =>
    loadRecent(user ?? (await AppInfo.getCurrentUser())),
  /** Puts a sticker first, unless it is among the recent ones already. */
  async addStickerToRecent(sticker: StickerRecord | null | undefined): Promise<void> {
    const user = await AppInfo.getCurrentUser();
    const own = stickersOf(user.id);
    // Without this load, the write below would replace the stored list with one that holds only
    // the new sticker.
    if (!own.recent) await loadRecent(user);
    const recent = own.recent ?? emptyRecentPack();
    if (!sticker || recent.stickers.some(({ sticker_id }) => sticker_id === sticker.sticker_id)) return;
    // A new object, as loadRecent's comparison needs. With nine stickers present, a tenth goes
    // first and the last one drops out.
    own.recent = { ...recent, stickers: [sticker, ...recent.stickers].slice(0, MAX_RECENT) };
    await AsyncStorage.setItem(recentKey(user), JSON.stringify(own.recent));
  },
  // An id that is in none of the stored packs resolves to null, and then nothing is added.
  addStickerIdToRecent: async (stickerId: string): Promise<void> =>
    StickerUtils.addStickerToRecent(await StickerUtils.loadStickerById(stickerId)),

  /** Adds the packs to the stored ones; a pack that arrives again replaces the old one. */
  async _savePacksForUser(received: StickerPack[], givenUser?: UserRecord): Promise<void> {
    const user = givenUser ?? (await AppInfo.getCurrentUser());
    const stored = (await readStored<StickerPack[]>(packsKey(user))) ?? [];
    // A Map keeps the position of a key's first entry and the value of its last: stored A, B and
    // received B, C give A, the received B, C.
    const packs = [...new Map([...stored, ...received].map((pack) => [pack.pack_id, pack])).values()];
    await AsyncStorage.setItem(packsKey(user), JSON.stringify(packs));
    stickersOf(user.id).packs = packs;
  },
  async _setUserSignature(signature: string | undefined, user?: UserRecord): Promise<string> {
    // During a sync this throw ends in "Failed", with the stored signature unchanged.
    if (!signature) throw new Error('The update has no signature');
    await AsyncStorage.setItem(signatureKey(user ?? (await AppInfo.getCurrentUser())), signature);
    return signature;
  },
  /** Prefetches every image of the packs. */
  _preloadImages(): void {
    const addresses = currentStickers().packs.flatMap(({ thumbnail_url, stickers }) => [
      thumbnail_url,
      ...stickers.flatMap((sticker) => [sticker.thumbnail_url, sticker.sticker_url]),
    ]);
    // Prefetching is optional, so a failed image is ignored; without the catch it would be an
    // unhandled rejection.
    for (const address of addresses) if (address) Image.prefetch(address).catch(() => {});
  },
};
