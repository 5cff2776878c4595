import { selectUserKey } from './slices/currentUser.ts';
import { reduxStore } from './store.ts';

/** Returns a check of whether the same user is still signed in, so that her responses never reach the next user. */
export function watchAccount(): () => boolean {
  const { currentUser } = reduxStore.getState();
  const key = selectUserKey(reduxStore.getState());
  return () => !currentUser || selectUserKey(reduxStore.getState()) === key;
}
