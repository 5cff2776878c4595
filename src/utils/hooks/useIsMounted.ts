import { useCallback, useLayoutEffect, useRef } from 'react';

/** For code after an `await` that must not navigate once its page has closed. */
export function useIsMounted(): () => boolean {
  const mounted = useRef(true);
  useLayoutEffect(() => {
    mounted.current = true;
    return () => {
      mounted.current = false;
    };
  }, []);
  return useCallback(() => mounted.current, []);
}
