import { reduxStore } from '../../app/ConfigureStore';

const signedInId = () => String(reduxStore.getState().currentUser?.id ?? '');

/** Tells later whether the person who is signed in now still is: what she asked for concerns nobody else. */
export function watchAccount(): () => boolean {
  const asking = signedInId();
  return () => signedInId() === asking;
}
