import { type Dispatch, type SetStateAction, useState } from 'react';

/** The state of a field's text, which follows the owner's `text` only when that changes. */
export function useHandedIn(text: string): [string, Dispatch<SetStateAction<string>>] {
  const [handedIn, setHandedIn] = useState(text);
  const [shown, setShown] = useState(text);
  if (handedIn !== text) {
    setHandedIn(text);
    setShown(text);
  }
  return [shown, setShown];
}
