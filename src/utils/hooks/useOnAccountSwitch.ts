import { useContext, useEffect, useRef } from 'react';
import { AccountSwitchesContext } from '#app/contexts.ts';
import { useLatest } from './useLatest.ts';

/** Runs when a guest has signed up over a page that stays mounted, so that its lists become hers. */
export function useOnAccountSwitch(reload: () => void): void {
  const { count } = useContext(AccountSwitchesContext);
  const known = useRef(count);
  const latest = useLatest(reload);
  useEffect(() => {
    if (known.current === count) return;
    known.current = count;
    latest.current();
  }, [count, latest]);
}
