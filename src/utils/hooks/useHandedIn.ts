import { type Dispatch, type SetStateAction, useState } from 'react';

/** The text of a field. One that the field's owner hands in is taken over when it changes, not at every draw. */
export function useHandedIn(text: string): [string, Dispatch<SetStateAction<string>>] {
  const [handedIn, setHandedIn] = useState(text);
  const [shown, setShown] = useState(text);
  if (handedIn !== text) {
    setHandedIn(text);
    setShown(text);
  }
  return [shown, setShown];
}
