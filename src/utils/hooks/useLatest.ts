import { type RefObject, useRef } from 'react';

/** The value of the latest draw, for what outlives the draw that made it. */
export function useLatest<Value>(value: Value): RefObject<Value> {
  const latest = useRef(value);
  latest.current = value;
  return latest;
}
