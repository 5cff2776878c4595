import type { Reducer } from 'redux';

// biome-ignore lint/suspicious/noExplicitAny: each slice knows its own state and actions
export type Slices = Record<string, Reducer<any, any>>;
type Listener = (slices: Slices) => void;

let slices: Slices = {};
const listeners: Listener[] = [];

/** The slices of the global store, by name. A feature may register its own at any time. */
export const ReducerRegistry = {
  getReducers: (): Slices => ({ ...slices }),
  register(name: string, reducer: Slices[string]): void {
    ReducerRegistry.registerReducers({ [name]: reducer });
  },
  registerReducers(reducers: Slices): void {
    slices = { ...slices, ...reducers };
    for (const listener of listeners) listener(ReducerRegistry.getReducers());
  },
  addChangeListener(listener: Listener): void {
    listeners.push(listener);
  },
};
