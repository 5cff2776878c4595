import { reduxStore } from './store.ts';

/** Tells later whether the same person is signed in as now: what one asked for concerns no other. */
export function watchAccount(): () => boolean {
  const { currentUser } = reduxStore.getState();
  return () => !currentUser || String(reduxStore.getState().currentUser?.id) === String(currentUser.id);
}
