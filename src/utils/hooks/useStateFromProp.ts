import { type Dispatch, type SetStateAction, useState } from 'react';

/** State that is initialised from the parent's `value`, and reset whenever that changes. */
export function useStateFromProp<Value>(value: Value): [Value, Dispatch<SetStateAction<Value>>] {
  const [lastValue, setLastValue] = useState(value);
  const [shown, setShown] = useState(value);
  if (lastValue !== value) {
    setLastValue(value);
    setShown(value);
  }
  return [shown, setShown];
}
