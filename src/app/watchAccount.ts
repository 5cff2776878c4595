import { reduxStore } from './ConfigureStore';

/** Tells later whether nobody else has signed in since: what one person asked for concerns no other. */
export function watchAccount(): () => boolean {
  const { currentUser } = reduxStore.getState();
  return () => !currentUser || String(reduxStore.getState().currentUser?.id) === String(currentUser.id);
}
