import { combineReducers, type Reducer, type UnknownAction } from '@reduxjs/toolkit';
import { ActionConstants } from '../ActionConstants';
import type { StoreState } from '../ConfigureStore';
import type { Slices } from '../ReducerRegistry';
import type { updateCurrentUser } from './currentUser';

/** Whose the state is, also while nobody is signed in. */
export interface LastUserState {
  /** Empty before the first user. */
  id: string;
  isGuest: boolean;
  /** The drafts in which somebody has written who was no guest. */
  membersDrafts: Draft[];
}

type Draft = (typeof drafts)[number]['slice'];

const drafts = [
  { slice: 'newTopic', edit: ActionConstants.EDIT_NEW_TOPIC, clear: ActionConstants.CLEAR_EDIT_TOPIC },
  { slice: 'newReply', edit: ActionConstants.EDIT_NEW_REPLY, clear: ActionConstants.CLEAR_NEW_REPLY },
  { slice: 'photoTopic', edit: ActionConstants.EDIT_PHOTO_TOPIC, clear: ActionConstants.CLEAR_PHOTO_TOPIC },
] as const;

const isUserUpdate = (action: UnknownAction): action is ReturnType<typeof updateCurrentUser> =>
  action.type === ActionConstants.UPDATE_CURRENT_USER;

export function lastUserReducer(
  state: LastUserState = { id: '', isGuest: false, membersDrafts: [] },
  action: UnknownAction,
): LastUserState {
  if (isUserUpdate(action)) {
    const { id, is_guest = state.isGuest } = action.user ?? {};
    return { ...state, id: Number(id) > 0 ? String(id) : state.id, isGuest: is_guest };
  }
  const draft = drafts.find(({ edit, clear }) => action.type === edit || action.type === clear);
  if (!draft || (action.type === draft.edit && state.isGuest)) return state;
  const others = state.membersDrafts.filter((slice) => slice !== draft.slice);
  return { ...state, membersDrafts: action.type === draft.edit ? [...others, draft.slice] : others };
}

function isAnotherPerson({ id: lastId }: LastUserState, action: UnknownAction): boolean {
  if (!lastId || !isUserUpdate(action)) return false;
  const id = action.user?.id;
  return Number(id) > 0 && String(id) !== lastId;
}

/** What the next person finds: the cached users, and what she wrote as a guest, perhaps to post it once signed up. */
function keptForNext(state: StoreState): Partial<StoreState> {
  const { isGuest, membersDrafts } = state.lastUser;
  const guestsDrafts = drafts.map(({ slice }) => slice).filter((slice) => isGuest && !membersDrafts.includes(slice));
  const kept: string[] = ['entities', ...guestsDrafts];
  return Object.fromEntries(Object.entries(state).filter(([key]) => kept.includes(key)));
}

/** All slices together; they start anew when another person signs in. */
export function combinePerPerson(slices: Slices): Reducer<StoreState> {
  const reducer = combineReducers(slices) as unknown as Reducer<StoreState>;
  return (state, action) =>
    reducer(state && isAnotherPerson(state.lastUser, action) ? (keptForNext(state) as StoreState) : state, action);
}
