/*
 * Stores flags as '1' or '0' and lists as JSON text in the host's preferences. Both kinds pass
 * through `read` and `write`, which look up the host module on each call, and nothing is cached
 * here. Adding to a list reads it, then writes it back whole, so await one addition before
 * starting the next on the same list.
 */
import { Platform } from 'react-native';
import { parseJson } from '#utils/parseJson.ts';
import { hostModule } from './host.ts';

/**
 * These values become part of stored keys, such as `baby_registry_tutorial_share`. After a change,
 * flags saved under the old key read as false.
 */
export const KEY_TUTORIAL_IDEAS_TAB = 'ideas_tab';
export const KEY_TUTORIAL_ADD_ITEM = 'add_item';
export const KEY_TUTORIAL_SHARE = 'share';
export const KEY_TUTORIAL_ADDRESS = 'address';

const TUTORIAL_PREFIX = 'baby_registry_tutorial_';
const SEARCH_HISTORY = 'baby_registry_search_history_v2';
const GIFT_AWAY_DIALOG = 'baby_registry_gift_away_dialog';
const HIDDEN_NOTIFICATIONS = 'hidden_notifications';

const host = () => hostModule('NativePreferences');

/**
 * A missing module and a missing entry both give null, but a failed read still rejects.
 */
const read = async (key: string) => (await host()?.getItem(key)) ?? null;
/**
 * Without the host module this resolves and stores nothing.
 */
const write = async (key: string, value: string) => host()?.setItem(key, value);

const readFlag = async (key: string) => (await read(key)) === '1';
const writeFlag = (key: string, value: boolean) => write(key, value ? '1' : '0');

/** A missing or damaged list is read as empty. */
async function readList<Entry>(key: string): Promise<Entry[]> {
  const list = parseJson(await read(key));
  return Array.isArray(list) ? list : [];
}

/** Small flags and lists in the platform's preferences. All instances share them. */
export class NativeStoragePrefs {
  constructor() {
    if (Platform.OS === 'android') host()?.setName?.('NativeStorage');
  }

  setTutorialDisplayed(tutorial: string, displayed: boolean): Promise<unknown> {
    return writeFlag(TUTORIAL_PREFIX + tutorial, displayed);
  }
  isTutorialDisplayed(tutorial: string): Promise<boolean> {
    return readFlag(TUTORIAL_PREFIX + tutorial);
  }
  resetTutorialTooltips(): void {
    for (const tutorial of [KEY_TUTORIAL_IDEAS_TAB, KEY_TUTORIAL_ADD_ITEM, KEY_TUTORIAL_SHARE, KEY_TUTORIAL_ADDRESS]) {
      // The writes are not awaited, so a failure is swallowed here; otherwise it would surface as
      // an unhandled rejection.
      this.setTutorialDisplayed(tutorial, false).catch(() => {});
    }
  }

  /** Saves the keywords of the registry's product search, the latest first. */
  setSearchHistory(keywords: string[]): Promise<unknown> {
    return write(SEARCH_HISTORY, JSON.stringify(keywords));
  }
  getSearchHistory(): Promise<string[]> {
    // A failed read shows as no history, which suits display but not a list about to be written
    // back.
    return readList<string>(SEARCH_HISTORY).catch(() => []);
  }
  /**
   * Puts the keyword first and drops its older copy, since a `Set` keeps the first occurrence:
   * adding "crib" to stroller, crib gives crib, stroller. An empty keyword writes nothing.
   */
  async addKeywordToHistory(keyword?: string): Promise<string[]> {
    if (!keyword) return this.getSearchHistory();
    // Not `getSearchHistory`: an empty list in place of one that could not be read would overwrite it.
    const keywords = [...new Set([keyword, ...(await readList<string>(SEARCH_HISTORY))])];
    await this.setSearchHistory(keywords);
    return keywords;
  }

  setGiftAwayDialogDisplayed(displayed: boolean): Promise<unknown> {
    return writeFlag(GIFT_AWAY_DIALOG, displayed);
  }
  isGiftAwayDialogDisplayed(): Promise<boolean> {
    return readFlag(GIFT_AWAY_DIALOG);
  }

  /**
   * Appends without looking for duplicates. If the read fails, this rejects before writing, so the
   * stored ids survive.
   */
  async addHiddenNotification(notificationId: string | number): Promise<void> {
    const hidden = await this.getHiddenNotifications();
    await write(HIDDEN_NOTIFICATIONS, JSON.stringify([...hidden, notificationId]));
  }
  /**
   * Lets a failed read reject, which `addHiddenNotification` relies on.
   */
  getHiddenNotifications(): Promise<(string | number)[]> {
    return readList(HIDDEN_NOTIFICATIONS);
  }
}
