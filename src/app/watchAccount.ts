import { reduxStore } from './store.ts';

/** Returns a check of whether the same user is still signed in, so that her responses never reach the next user. */
export function watchAccount(): () => boolean {
  const { currentUser } = reduxStore.getState();
  return () => !currentUser || String(reduxStore.getState().currentUser?.id) === String(currentUser.id);
}
