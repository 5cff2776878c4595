import AsyncStorage from '@react-native-async-storage/async-storage';
import { shallowEqual } from 'react-redux';
import type { Middleware, Reducer, UnknownAction } from 'redux';
import { ReducerRegistry } from '#app/ReducerRegistry.ts';
import { combinePerPerson } from '#app/slices/lastUserId.ts';
import { reduxStore, type StoreState } from '#app/store.ts';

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

/** The saved slices, and beside them the id of the person whose they are. */
type SavedCopy = Partial<Pick<StoreState, (typeof savedSlices)[number]>> & { lastUserId?: string };

/** What has been dispatched since the start, until the saved copy is there to take it. */
let earlyActions: UnknownAction[] | null = [];

export const recordUntilRestored: Middleware = () => (next) => (action) => {
  earlyActions?.push(action as UnknownAction);
  return next(action);
};

const restored = (slices: Partial<StoreState>) => ({ type: RESTORED, slices });

/** Lets the saved copy into the state. */
export function restorable(reducer: Reducer<StoreState>): Reducer<StoreState> {
  return (state, action) =>
    state && action.type === RESTORED
      ? { ...state, ...(action as ReturnType<typeof restored>).slices }
      : reducer(state, action);
}

function parse(text: string | null): SavedCopy {
  try {
    return JSON.parse(text ?? '') ?? {};
  } catch {
    return {};
  }
}

/**
 * The slices as they would stand had the copy been there from the start: changes of the same person are made to it,
 * and another person's first action drops it.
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
    const value = saved[name] ?? initial[name];
    return [name, Array.isArray(value) ? value : { ...initial[name], ...value }];
  });
  const start = { ...Object.fromEntries(slices), lastUserId };
  return { start, slices: actions.reduce<StoreState>(reducer, start) };
}

function copyOf(state: StoreState): SavedCopy {
  const slices = savedSlices.map((name) => [name, state[name]]);
  return { lastUserId: state.lastUserId, ...Object.fromEntries(slices) };
}

/** Writes the slices when they have changed since this copy, one write after the other. */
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

async function restore(dropTraces: () => void): Promise<void> {
  let copy: SavedCopy;
  try {
    copy = parse(await AsyncStorage.getItem(STORAGE_KEY));
  } catch {
    // What could not be read must not be written over either.
    earlyActions = null;
    return;
  }
  const { start, slices } = replayOver(copy, earlyActions ?? []);
  earlyActions = null;
  reduxStore.dispatch(restored(slices));
  if (copy.lastUserId && copy.lastUserId !== slices.lastUserId) dropTraces();
  keepWriting(copyOf(start));
}

/**
 * Restores the saved slices and writes them from then on. They are read when the host has told who is signed in: whose
 * they are decides whether they are taken, and the first page need not wait for the storage.
 */
export function startPersistence(dropTraces: () => void): void {
  const stop = reduxStore.subscribe(() => {
    if (!reduxStore.getState().currentUser) return;
    stop();
    restore(dropTraces);
  });
}
