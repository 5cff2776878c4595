import AsyncStorage from '@react-native-async-storage/async-storage';
import { shallowEqual } from 'react-redux';
import type { Middleware, Reducer, UnknownAction } from 'redux';
import { ReducerRegistry } from '#app/ReducerRegistry.ts';
import { combinePerPerson } from '#app/slices/lastUserId.ts';
import { reduxStore, type StoreState } from '#app/store.ts';
import { isRecord } from '#utils/collections.ts';
import { parseJson } from '#utils/parseJson.ts';

const STORAGE_KEY = 'primary';
const RESTORED = 'restored';

const savedSlices = [
  'hiddenTopics',
  'hiddenReplies',
  'recentlyVisitedGroups',
  'search',
  'coupons',
  'simplePersist',
  'shareBrPromo',
] as const;

/** The saved slices, with the id of the user they belong to. */
type SavedCopy = Partial<Pick<StoreState, (typeof savedSlices)[number]>> & { lastUserId?: string };

/** The actions dispatched before the saved copy has been read. */
let earlyActions: UnknownAction[] | null = [];

export const recordUntilRestored: Middleware = () => (next) => (action) => {
  earlyActions?.push(action as UnknownAction);
  return next(action);
};

const restored = (slices: Partial<StoreState>) => ({ type: RESTORED, slices });

/** Wraps the reducer so that the saved copy can be restored into the state. */
export function restorable(reducer: Reducer<StoreState>): Reducer<StoreState> {
  return (state, action) =>
    state && action.type === RESTORED
      ? { ...state, ...(action as ReturnType<typeof restored>).slices }
      : reducer(state, action);
}

/** Whether a saved value has the shape of this initial state. Fields may be missing: an older version saved fewer. */
function hasShapeOf(initial: unknown, saved: unknown): boolean {
  if (initial == null) return true;
  if (Array.isArray(initial)) return Array.isArray(saved) && !saved.includes(null);
  if (typeof initial !== 'object') return typeof saved === typeof initial;
  if (!isRecord(saved)) return false;
  return Object.entries(saved).every(([key, value]) => hasShapeOf((initial as Record<string, unknown>)[key], value));
}

function parse(text: string | null): SavedCopy {
  const copy = parseJson(text);
  return hasShapeOf({ lastUserId: '' }, copy) ? (copy as SavedCopy) : {};
}

/**
 * Replays the early actions over the saved copy: the same user's changes apply to it, and another user's first action
 * drops it.
 */
function replayOver(
  { lastUserId = '', ...saved }: SavedCopy,
  actions: UnknownAction[],
): { start: StoreState; slices: StoreState } {
  const reducers = ReducerRegistry.getReducers();
  const own = ['lastUserId', ...savedSlices].map((name) => [name, reducers[name]]);
  const reducer = combinePerPerson(Object.fromEntries(own));
  const initial = reducer(undefined, { type: '' });
  const slices = savedSlices.map((name) => {
    const value = hasShapeOf(initial[name], saved[name]) ? saved[name] : initial[name];
    return [name, Array.isArray(value) ? value : { ...initial[name], ...value }];
  });
  const start = { ...Object.fromEntries(slices), lastUserId };
  return { start, slices: actions.reduce<StoreState>(reducer, start) };
}

function copyOf(state: StoreState): SavedCopy {
  const slices = savedSlices.map((name) => [name, state[name]]);
  return { lastUserId: state.lastUserId, ...Object.fromEntries(slices) };
}

/** Saves the slices whenever they change, one write at a time. */
function keepWriting(latest: SavedCopy): void {
  let writing = false;
  const write = async () => {
    if (writing) return;
    writing = true;
    for (let copy = copyOf(reduxStore.getState()); !shallowEqual(copy, latest); copy = copyOf(reduxStore.getState())) {
      latest = copy;
      await AsyncStorage.setItem(STORAGE_KEY, JSON.stringify(copy)).catch(() => {});
    }
    writing = false;
  };
  reduxStore.subscribe(write);
  write();
}

async function restore(clearFormerUserData: () => void): Promise<void> {
  let copy: SavedCopy;
  try {
    copy = parse(await AsyncStorage.getItem(STORAGE_KEY));
  } catch {
    // A copy that could not be read must not be overwritten.
    earlyActions = null;
    return;
  }
  const { start, slices } = replayOver(copy, earlyActions ?? []);
  earlyActions = null;
  reduxStore.dispatch(restored(slices));
  if (copy.lastUserId && copy.lastUserId !== slices.lastUserId) clearFormerUserData();
  keepWriting(copyOf(start));
}

/**
 * Restores the saved slices and keeps saving them. They are read once the host has reported the user, because only that
 * user's copy is restored; the first page does not wait for the storage.
 */
export function startPersistence(clearFormerUserData: () => void): void {
  const stop = reduxStore.subscribe(() => {
    if (!reduxStore.getState().currentUser) return;
    stop();
    restore(clearFormerUserData);
  });
}
