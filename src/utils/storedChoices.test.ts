import AsyncStorage from '@react-native-async-storage/async-storage';
import { beforeEach, describe, expect, test, vi } from 'vitest';
import type { UserRecord } from '#api/records.ts';
import { runOnPhone } from '../../host/testing.tsx';
import { AgeFilter } from './AgeFilter.ts';
import { PromptUtil } from './PromptUtil.ts';
import { getUserPersistStore, globalPersistStore, PersistKeys } from './persistStore.ts';

let host: ReturnType<typeof runOnPhone>;

beforeEach(() => {
  host = runOnPhone();
});

describe('AgeFilter', () => {
  const key = `${AgeFilter.ageFilterKey}101`;
  const authorOfAge = (age: number) => {
    const birthday = new Date(new Date().getFullYear() - age, 11, 31).getTime() / 1000;
    return { author: { id: age, birthday } };
  };
  const [age18, age19, age25, age26, age30] = [18, 19, 25, 26, 30].map(authorOfAge);
  const unknown = [{}, { author: { id: 1 } }];

  test.each([
    [[25], [age19, age25, ...unknown]],
    [
      [18, 26],
      [age18, age26, age30, ...unknown],
    ],
    [[99], unknown],
  ])('keeps authors of the ages %o and those of unknown age', async (codes, kept) => {
    await AgeFilter.saveAgeFilters(codes);
    const entries = [age18, undefined, age19, age25, age26, age30, ...unknown];
    expect(await AgeFilter.filterTopic(entries)).toEqual(kept);
  });

  test.each([
    ['nothing', null],
    ['a damaged text', '{"filters":[1'],
    ['no list', '{"filters":25}'],
    ['an empty list', '{"filters":[]}'],
    ['null', 'null'],
  ])('filters nothing with %s stored', async (_, stored) => {
    if (stored) await AsyncStorage.setItem(key, stored);
    expect(await AgeFilter.getAgeFilter()).toEqual(AgeFilter.ranges);
    const entries = [undefined, age30];
    expect(await AgeFilter.filterReply(entries)).toBe(entries);
  });

  test('stores the first three codes that are numbers and keeps the rest of the record', async () => {
    await AsyncStorage.setItem(key, '{"filters":[18],"version":2}');
    await AgeFilter.saveAgeFilters(['18', 'x', '26', '25']);
    expect(JSON.parse((await AsyncStorage.getItem(key)) ?? '')).toEqual({ filters: [18, 26], version: 2 });
  });

  test('filters nothing while the storage cannot be read, and does not overwrite what it holds', async () => {
    await AsyncStorage.setItem(key, '{"filters":[18],"version":2}');
    const read = vi.spyOn(AsyncStorage, 'getItem').mockRejectedValue(new Error('disk'));
    const entries = [undefined, age30];
    expect(await AgeFilter.filterTopic(entries)).toBe(entries);
    await expect(AgeFilter.getAgeFilter()).rejects.toThrow('disk');
    await expect(AgeFilter.saveAgeFilters([25])).rejects.toThrow('disk');
    read.mockRestore();
    expect(await AgeFilter.getAgeFilter()).toEqual([18]);
  });
});

describe('PromptUtil', () => {
  const { GroupsTab, PickYourInterests, TopicCreation, TopicDetailUpvote } = PromptUtil;

  test('shows a prompt until the user has seen it', async () => {
    expect(await PromptUtil.shouldShow(TopicDetailUpvote)).toBe(true);
    await PromptUtil.promptShown(TopicDetailUpvote);
    expect(await PromptUtil.shouldShow(TopicDetailUpvote)).toBe(false);
    expect(await PromptUtil.shouldShow(GroupsTab)).toBe(true);
    expect(await PromptUtil.shouldShow(TopicCreation)).toBe(false);
    expect(await AsyncStorage.getItem('TopicDetailUpvote-101')).toBe('shown');
  });

  test('shows nothing until the host reports a user, who may be a guest without an id', async () => {
    host.modules.AppInfo.getCurrentUser = async () => null;
    expect(await PromptUtil.shouldShow(PickYourInterests)).toBe(false);
    host.modules.AppInfo.getCurrentUser = async () => ({ is_guest: true }) as UserRecord;
    expect(await PromptUtil.shouldShow(PickYourInterests)).toBe(true);
  });

  test('offers the interests once in a session, and again in the next', async () => {
    await PromptUtil.setIsPrompting(PickYourInterests, true);
    expect(await PromptUtil.shouldShow(PickYourInterests)).toBe(false);
    host.modules.AppInfo.getSessionId = async () => 'next-session';
    expect(await PromptUtil.shouldShow(PickYourInterests)).toBe(true);
    await PromptUtil.promptShown(PickYourInterests);
    expect(await PromptUtil.shouldShow(PickYourInterests)).toBe(false);
  });

  test('counts the visits to the community', async () => {
    await PromptUtil.increaseEnterForumCount();
    await PromptUtil.increaseEnterForumCount();
    expect(await AsyncStorage.getItem('EnterForumCount-101')).toBe('2');
  });
});

describe('the store of each user', () => {
  const { CAR_SEAT_POPUP_NOT_NOW_TIMES: key } = PersistKeys;

  test('keeps the values of users apart', async () => {
    const store = getUserPersistStore(321);
    await store.setItem(key, 0);
    expect(await store.getItem(key)).toBe(0);
    expect(await AsyncStorage.getItem('321__CAR_SEAT_POPUP_NOT_NOW_TIMES')).toBe('0');
    expect(await getUserPersistStore(322).getItem(key)).toBeNull();
    expect(getUserPersistStore('321')).toBe(store);
  });

  test('reads a damaged value as none and lets failures of the storage through', async () => {
    await AsyncStorage.setItem('global__a', 'plain');
    expect(await globalPersistStore.getItem('a')).toBeNull();
    vi.spyOn(AsyncStorage, 'getItem').mockRejectedValue(new Error('disk'));
    vi.spyOn(AsyncStorage, 'setItem').mockRejectedValue(new Error('disk'));
    await expect(globalPersistStore.getItem('a')).rejects.toThrow('disk');
    await expect(globalPersistStore.setItem('a', 1)).rejects.toThrow('disk');
  });
});
