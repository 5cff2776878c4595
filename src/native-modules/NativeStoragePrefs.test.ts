/*
 * Runs `NativeStoragePrefs` against a phone whose preferences are a plain object of strings, and
 * compares the exact text left in it. Besides flags and lists, it covers damaged text and a
 * storage that refuses to be read.
 */
import { expect, test } from 'vitest';
import { startPhone } from '../../host/testing.tsx';

/**
 * Fills the storage before the class is loaded and constructed.
 */
async function preferences(stored: Record<string, string> = {}) {
  const { host } = await startPhone();
  host.preferences = stored;
  const { NativeStoragePrefs } = await import('./NativeStoragePrefs.ts');
  return { host, prefs: new NativeStoragePrefs() };
}

test('flags are kept as "1" and "0"', async () => {
  const { host, prefs } = await preferences();
  expect(await prefs.isTutorialDisplayed('share')).toBe(false);
  await prefs.setTutorialDisplayed('share', true);
  await prefs.setGiftAwayDialogDisplayed(true);
  expect(host.preferences).toEqual({ baby_registry_tutorial_share: '1', baby_registry_gift_away_dialog: '1' });
  expect(await prefs.isTutorialDisplayed('share')).toBe(true);
  expect(await prefs.isGiftAwayDialogDisplayed()).toBe(true);

  prefs.resetTutorialTooltips();
  // Entries are compared in order: the two existing keys keep their places and the other three
  // follow. Nothing is awaited after the reset, so its writes must reach the host synchronously.
  expect(Object.entries(host.preferences)).toEqual([
    ['baby_registry_tutorial_share', '0'],
    ['baby_registry_gift_away_dialog', '1'],
    ['baby_registry_tutorial_ideas_tab', '0'],
    ['baby_registry_tutorial_add_item', '0'],
    ['baby_registry_tutorial_address', '0'],
  ]);
});

test('a search moves its keyword to the front; an empty one writes nothing', async () => {
  const { host, prefs } = await preferences();
  expect(await prefs.addKeywordToHistory('')).toEqual([]);
  expect(host.preferences).toEqual({});
  // The stored list goes from crib, to stroller and crib, to crib and stroller.
  for (const keyword of ['crib', 'stroller', 'crib']) await prefs.addKeywordToHistory(keyword);
  expect(host.preferences.baby_registry_search_history_v2).toBe('["crib","stroller"]');
});

test.each(['null', '[1', '{}', ''])('the stored text %j counts as an empty list', async (text) => {
  const { host, prefs } = await preferences({ baby_registry_search_history_v2: text, hidden_notifications: text });
  expect(await prefs.getSearchHistory()).toEqual([]);
  expect(await prefs.getHiddenNotifications()).toEqual([]);
  await prefs.addHiddenNotification(7);
  await prefs.addHiddenNotification(7);
  // Unlike keywords, hidden ids are not made unique.
  expect(host.preferences.hidden_notifications).toBe('[7,7]');
});

test('while the storage cannot be read, the search history shows as empty and no stored list is overwritten', async () => {
  const stored = { baby_registry_search_history_v2: '["crib"]', hidden_notifications: '[6]' };
  // The copy keeps `stored` untouched, so the last comparison would notice a write.
  const { host, prefs } = await preferences({ ...stored });
  if (host.modules.NativePreferences) {
    host.modules.NativePreferences.getItem = () => Promise.reject(new Error('locked'));
  }
  expect(await prefs.getSearchHistory()).toEqual([]);
  // The failure has to reach the caller; going on with an empty list would store just "stroller".
  await expect(prefs.addKeywordToHistory('stroller')).rejects.toThrow('locked');
  await expect(prefs.addHiddenNotification(7)).rejects.toThrow('locked');
  expect(host.preferences).toEqual(stored);
});
