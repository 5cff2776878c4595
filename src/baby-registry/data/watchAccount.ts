import { reduxStore } from '../../app/ConfigureStore';

/** Tells later whether nobody else has signed in since: what one person asked for concerns no other. */
export function watchAccount(): () => boolean {
  const { lastUserId } = reduxStore.getState();
  return () => reduxStore.getState().lastUserId === lastUserId;
}
