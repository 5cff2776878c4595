import { type Dispatch, type SetStateAction, useState } from 'react';

/** State that starts from the owner's `value`, and follows it only when that changes. */
export function useHandedIn<Value>(value: Value): [Value, Dispatch<SetStateAction<Value>>] {
  const [handedIn, setHandedIn] = useState(value);
  const [shown, setShown] = useState(value);
  if (handedIn !== value) {
    setHandedIn(value);
    setShown(value);
  }
  return [shown, setShown];
}
