import { useContext, useEffect, useState } from 'react';
import { BackHandler } from 'react-native';
import { LifecycleContext } from '#app/contexts.ts';
import { useLatest } from './useLatest.ts';

/**
 * Android's back key while the component is mounted and its container is the one that the user sees; the handler
 * returns true when it has taken the press. The first draw's handler stays.
 */
export function useBackButton(handler: () => boolean): void {
  const [first] = useState(() => handler);
  const covered = useLatest(useContext(LifecycleContext)?.active === false);
  useEffect(() => {
    const listener = BackHandler.addEventListener('hardwareBackPress', () => !covered.current && first());
    return () => listener.remove();
  }, [covered, first]);
}
