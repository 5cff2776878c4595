import { type Dispatch, type SetStateAction, useState } from 'react';

/** State that is initialised from the parent's `value`, and reset whenever that changes. */
export function useHandedIn<Value>(value: Value): [Value, Dispatch<SetStateAction<Value>>] {
  const [handedIn, setHandedIn] = useState(value);
  const [shown, setShown] = useState(value);
  if (handedIn !== value) {
    setHandedIn(value);
    setShown(value);
  }
  return [shown, setShown];
}
