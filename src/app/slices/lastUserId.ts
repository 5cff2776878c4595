import type { Reducer, UnknownAction } from 'redux';
import { ActionConstants } from '#app/ActionConstants.ts';
import type { Slices } from '#app/ReducerRegistry.ts';
import type { StoreState } from '#app/store.ts';
import { isMemberKey, type updateCurrentUser, userKey } from './currentUser.ts';
import { forgetViewer } from './entities.ts';

type UserUpdate = ReturnType<typeof updateCurrentUser>;

const DRAFTS = ['newTopic', 'newReply', 'photoTopic'];

const isUserUpdate = (action: UnknownAction): action is UserUpdate =>
  action.type === ActionConstants.UPDATE_CURRENT_USER;

/** The `userKey` of the user that the state belongs to; empty before the first user. */
export function lastUserIdReducer(state = '', action: UnknownAction): string {
  return (isUserUpdate(action) && userKey(action.user)) || state;
}

function pick(state: StoreState, isKept: (slice: string) => boolean): StoreState {
  return Object.fromEntries(Object.entries(state).filter(([slice]) => isKept(slice))) as unknown as StoreState;
}

/** The part of the state that is kept for the next user. A guest's drafts stay: she may be signing up to post them. */
function stateKeptFor(user: UserUpdate['user'], state: StoreState): StoreState {
  const next = userKey(user);
  if (!next || !state.lastUserId || next === state.lastUserId) return state;
  const wasMember = isMemberKey(state.lastUserId);
  const drafts = pick(state, (slice) => !wasMember && DRAFTS.includes(slice));
  return state.entities ? { ...drafts, entities: forgetViewer(state.entities) } : drafts;
}

/**
 * Combines the slices and resets them when another user signs in. State that no slice claims is kept: its slice may
 * register later.
 */
export function combinePerPerson(slices: Slices): Reducer<StoreState> {
  const reducers = Object.entries(slices) as [keyof StoreState, Slices[string]][];
  return (latest, action) => {
    const state = latest && isUserUpdate(action) ? stateKeptFor(action.user, latest) : latest;
    const changed = reducers
      .map(([name, reducer]) => [name, reducer(state?.[name], action)])
      .filter(([name, value]) => value !== state?.[name as keyof StoreState]);
    return state && !changed.length ? state : ({ ...state, ...Object.fromEntries(changed) } as StoreState);
  };
}
