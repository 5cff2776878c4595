/*
 * Builds the Redux store from the registered reducers, begins the restoring and saving of its
 * persisted slices, and then starts the sync with the host. When the set of registered reducers
 * changes later, a new root reducer is swapped into the same store.
 */
import { applyMiddleware, legacy_createStore, type Middleware, type Reducer } from 'redux';
import { ReducerRegistry, type Slices } from '#app/ReducerRegistry.ts';
import { combinePerPerson } from '#app/slices/lastUserId.ts';
import { type AppDispatch, reduxStore, type StoreState, setStore } from '#app/store.ts';
import { registerGlobalReducers } from './globalReducers.ts';
import { recordUntilRestored, restorable, startPersistence } from './persistence.ts';
import { StoreStartupSync } from './StoreStartupSync.ts';

const rootReducer = (slices: Slices): Reducer<StoreState> => restorable(combinePerPerson(slices));

export const runThunks: Middleware<AppDispatch, StoreState, AppDispatch> =
  ({ dispatch, getState }) =>
  (next) =>
  (action) =>
    typeof action === 'function' ? action(dispatch, getState) : next(action);

export function buildStore(): void {
  registerGlobalReducers();
  // Thunks run ahead of the recorder, so it sees plain actions only, and those can be replayed
  // over the saved copy.
  setStore(
    legacy_createStore(rootReducer(ReducerRegistry.getReducers()), applyMiddleware(runThunks, recordUntilRestored)),
  );
  startPersistence(StoreStartupSync.clearFormerUserData);
  ReducerRegistry.addChangeListener((slices) => {
    reduxStore.replaceReducer(rootReducer(slices));
  });
  StoreStartupSync.setup();
}
