/*
 * Runs lists of actions through the registered reducers and compares one slice of the resulting
 * state with an expected value. Most tests are rows of a table: a name, the actions, the slice to
 * look at and the expectation. Three more tests cover what a row cannot express: a side effect
 * that happens while an action is created, and whether an unchanged record stays the same object.
 * For the latter the reducers are called directly, without a store.
 */
import { combineReducers, legacy_createStore, type UnknownAction } from 'redux';
import { expect, test } from 'vitest';
import type { GroupRecord } from '#api/records.ts';
import * as actions from '#app/communityActions.ts';
import { crashReporter } from '#app/crashReporter.ts';
import { ReducerRegistry } from '#app/ReducerRegistry.ts';
import { registerGlobalReducers } from '#app/shell/globalReducers.ts';
import type { StoreState } from '#app/store.ts';
import { getBlockedUsersError, getBlockedUsersSuccess } from './blockUser.ts';
import { currentUserReducer } from './currentUser.ts';
import { usersReducer } from './entities.ts';
import { getDiscoverPageFailure, getDiscoverPageSuccess, gettingDiscoverPage } from './homeGroup.ts';
import { searchGroupFailure, searchGroupSuccess, searchingGroup } from './searchedGroups.ts';

// Fills the registry at module load, before a test body calls `stateAfter`, which reads the
// reducers from it.
registerGlobalReducers();

/**
 * Creates a new store on every call, so nothing carries over from one case to the next, and
 * dispatches the actions in argument order.
 */
function stateAfter(...dispatched: UnknownAction[]): StoreState {
  // Creating the store sends Redux's own initial action, so slices start from their default state.
  // There is no thunk middleware here: dispatching a function would throw.
  const store = legacy_createStore(combineReducers(ReducerRegistry.getReducers()));
  for (const action of dispatched) store.dispatch(action);
  // The double cast skips the compiler's check that the registered reducer names match the keys of
  // `StoreState`.
  return store.getState() as unknown as StoreState;
}

/**
 * The ids keep their type: `groups('3', 6)` gives `[{ id: '3' }, { id: 6 }]`, so an expectation
 * also shows which form of an id was stored.
 */
const groups = (...ids: GroupRecord['id'][]) => ids.map((id) => ({ id }));
const {
  addFollowingUserIDs,
  addSearchHistory,
  blockUser,
  getMyGroupSuccess,
  hideTopic,
  joinGroupSuccess,
  mergeUsers,
  removeFollowingUserIDs,
  unblockUser,
  unhideTopic,
  updateCurrentUser,
  updateFollowingUserIDs,
  visitGroup,
} = actions;

/**
 * Rows mix numeric and string ids because 3 and '3' count as the same user or group. Visiting
 * groups 1 to 6 leaves 6, 5, 4, 3, 2; then '3' replaces 3 at the front. In the search row, the
 * eleven letters a to k push out a, the second c moves to the front, and the empty text, 7 and
 * null are ignored, which leaves ten.
 */
const cases: [what: string, dispatched: UnknownAction[], slice: keyof StoreState, expected: unknown][] = [
  [
    'a later record is merged over the stored one, not over an earlier one of its list',
    [
      mergeUsers([{ id: 1, first_name: 'Ada', bio: 'old' }]),
      mergeUsers([{ id: 1, location: 'lost' }, { id: 1, bio: 'new' }, { id: '' }]),
    ],
    'entities',
    { users: { 1: { id: 1, first_name: 'Ada', bio: 'new' } } },
  ],
  [
    'a member who returns after a guest without an id is no guest',
    [updateCurrentUser({ id: 5 }), updateCurrentUser({ id: 0, is_guest: true }), updateCurrentUser({ id: '5' })],
    'currentUser',
    { id: '5' },
  ],
  [
    'followed users stand once, in the order in which they were added',
    [updateFollowingUserIDs([3, 1, '3']), addFollowingUserIDs([2, 1]), removeFollowingUserIDs(['1', 9])],
    'following',
    [3, 2],
  ],
  [
    'a sixth group drops the oldest, a known one moves to the front',
    [...groups(1, 2, 3, 4, 5, 6, '3')].map(visitGroup),
    'recentlyVisitedGroups',
    groups('3', 6, 5, 4, 2),
  ],
  [
    'a topic is hidden once; showing one that is not hidden changes nothing',
    [hideTopic(1), hideTopic('1'), hideTopic(2), unhideTopic(1), unhideTopic(5)],
    'hiddenTopics',
    [2],
  ],
  [
    'loaded groups replace the joined ones',
    [joinGroupSuccess(groups(1)), getMyGroupSuccess(groups(2))],
    'subscribedGroups',
    groups(2),
  ],
  [
    'a discover page without joined groups leaves them',
    [joinGroupSuccess(groups(1)), getDiscoverPageSuccess({ hot: [] })],
    'subscribedGroups',
    groups(1),
  ],
  [
    'a discover page with an empty list of joined groups empties them',
    [joinGroupSuccess(groups(1)), getDiscoverPageSuccess({ subscribed: [] })],
    'subscribedGroups',
    [],
  ],
  [
    'a failed discover page keeps the last one',
    [getDiscoverPageSuccess({ subscribed: [], hot: groups(7) }), gettingDiscoverPage(), getDiscoverPageFailure('no')],
    'homeGroup',
    { isFetching: false, data: { hot: groups(7) }, error: true },
  ],
  [
    'a failed search keeps the groups and stops waiting',
    [searchingGroup(), searchGroupSuccess(groups(1)), searchingGroup(), searchGroupFailure('no')],
    'searchedGroups',
    { isFetching: false, groups: groups(1), error: 'no' },
  ],
  [
    'only texts enter the search history, once, the latest ten',
    [...'abcdefghijk', 'c', '', 7, null].map(addSearchHistory),
    'search',
    { defaultKeyword: '', trending: [], history: [...'ckjihgfedb'] },
  ],
  [
    'clearing the edited profile keeps the picked images',
    [actions.editUserInfo({ bio: 'b' }), actions.coverImageSelected('file:c'), actions.clearEditedUserInfo()],
    'editedUserInfo',
    { user: {}, pickedCoverphotoUri: 'file:c', pickedProfilephotoUri: '' },
  ],
  [
    'a cleared comment holds one empty text',
    [actions.editNewReply({ elements: [], topic: { id: 1 } }), actions.clearNewReply()],
    'newReply',
    { elements: [{ type: 'text', text: '', selection: { start: 0, end: 0 } }] },
  ],
  [
    'blocked users',
    [getBlockedUsersSuccess([{ id: 1 }]), blockUser({ id: 2 }), blockUser(), unblockUser({ id: '1' }), unblockUser()],
    'blockUser',
    { users: [{ id: 2 }] },
  ],
  [
    'a failed load keeps the blocked users',
    [blockUser({ id: 2 }), getBlockedUsersError('no')],
    'blockUser',
    { users: [{ id: 2 }] },
  ],
];

// `toEqual` ignores keys whose value is undefined, so a slice that holds `error: undefined` still
// matches a row that does not list `error`.
test.each(cases)('%s', (_what, dispatched, slice, expected) => {
  expect(stateAfter(...dispatched)[slice]).toEqual(expected);
});

// The reporter is checked between creating the actions and dispatching them, so its user must be
// set by `updateCurrentUser` itself, not by a reducer.
test('the current user is merged, and crash reports know only the id', () => {
  const first = updateCurrentUser({ id: 5, first_name: 'Ada', email: 'ada@mail.example' });
  expect(crashReporter.scope.user).toEqual({ id: 5 });
  const withoutId = updateCurrentUser({ bio: 'new' });
  // A report without an id clears the reporter's user, although the merged record below still has
  // id 5.
  expect(crashReporter.scope.user).toBeNull();
  // The final `null` must leave the merged record as it is.
  expect(stateAfter(first, withoutId, updateCurrentUser(null)).currentUser).toEqual({
    id: 5,
    first_name: 'Ada',
    email: 'ada@mail.example',
    bio: 'new',
  });
});

test('the current user keeps her record when the host reports her unchanged', () => {
  // Builds a new record on every call, so the identity check cannot pass just because both reports
  // share one object.
  const report = () => updateCurrentUser({ id: 5, first_name: 'Ada' });
  const known = currentUserReducer(null, report());
  expect(currentUserReducer(known, report())).toBe(known);
});

test('an unchanged user keeps the same record and causes no re-render', () => {
  const { entities } = stateAfter(mergeUsers([{ id: 1, bio: 'old' }, { id: 2 }]));
  const { users } = usersReducer(
    entities,
    mergeUsers([
      { id: 1, bio: 'old' },
      { id: 2, bio: 'new' },
    ]),
  );
  // Identity is tested with `===` because `toEqual` would also accept an equal copy of user 1.
  expect([users[1] === entities.users[1], users[2]]).toEqual([true, { id: 2, bio: 'new' }]);
});
