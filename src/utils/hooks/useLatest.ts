import { type RefObject, useRef } from 'react';

/** A ref to the latest render's value, for callbacks that outlive their render. */
export function useLatest<Value>(value: Value): RefObject<Value> {
  const latest = useRef(value);
  latest.current = value;
  return latest;
}
