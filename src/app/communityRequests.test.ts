/*
 * Runs the group search and the blocked-user request against a stubbed `fetch` and reads the
 * result from the global store. The keyword, taken from the end of the URL, selects the delay and
 * the answer, and fake timers decide which answer arrives first.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { runOnPhone } from '../../host/testing.tsx';
import { clearSearchedGroups, getBlockedUsers, searchGroups } from './communityActions.ts';
import { buildStore } from './shell/ConfigureStore.ts';
import { reduxStore } from './store.ts';

beforeEach(() => {
  vi.useFakeTimers();
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  // Finds one group, named after the keyword.
  vi.stubGlobal('fetch', async (url: string) => {
    const keyword = url.split('/').at(-1);
    await new Promise((resolve) => setTimeout(resolve, keyword?.startsWith('slow') ? 5000 : 10));
    if (keyword === 'offline') throw new TypeError();
    if (keyword === 'empty') return Response.json({ rc: 0 });
    // A refusal has an outer `rc` of 0 and an inner one of 3, so it must be recognised from the
    // data.
    return Response.json({ rc: 0, data: { rc: keyword === 'refused' ? 3 : 0, searched: [{ id: keyword }] } });
  });
  runOnPhone();
  buildStore();
});

test.each<[string, (string | null)[], string[], boolean]>([
  ['an answer', ['a'], ['a'], false],
  ['an older, later answer', ['slow', 'a'], ['a'], false],
  ['an older answer before the newer one', ['slow', 'slower'], ['slower'], false],
  ['an answer after clearing', ['slow', null], [], false],
  ['a refusal', ['refused'], [], true],
  ['no response', ['offline'], [], true],
  ['an empty answer', ['empty'], [], true],
])('group search: %s', async (_name, keywords, groups, failed) => {
  for (const keyword of keywords) {
    reduxStore.dispatch(keyword ? searchGroups(keyword) : clearSearchedGroups());
    // A step is shorter than a slow answer. With "slow" and then "a", the answer to "a" arrives at
    // about 4010 ms and the older one at 5000 ms, when it must be dropped.
    await vi.advanceTimersByTimeAsync(4000);
  }
  // Lets slow answers that are still under way arrive, so that a stale one would show in the
  // state.
  await vi.advanceTimersByTimeAsync(20_000);
  const { searchedGroups } = reduxStore.getState();
  expect(searchedGroups.isFetching).toBe(false);
  expect(searchedGroups.groups.map(({ id }) => id)).toEqual(groups);
  expect(Boolean(searchedGroups.error)).toBe(failed);
});

test('the blocked users are loaded, and kept when a response has none', async () => {
  const load = async (respond: () => Response) => {
    vi.stubGlobal('fetch', async () => respond());
    reduxStore.dispatch(getBlockedUsers());
    await vi.advanceTimersByTimeAsync(20_000);
    return reduxStore.getState().blockUser.users;
  };
  // Both loads use the same store, so the second one starts with user 102 in the list.
  expect(await load(() => Response.json({ rc: 0, data: { result: [{ id: 102 }] } }))).toEqual([{ id: 102 }]);
  expect(await load(() => Response.json({ rc: 0 }))).toEqual([{ id: 102 }]);
});
