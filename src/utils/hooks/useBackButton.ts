import { useContext, useEffect, useState } from 'react';
import { BackHandler } from 'react-native';
import { LifecycleContext } from '#app/contexts.ts';
import { useLatest } from './useLatest.ts';

/**
 * Handles Android's back key while the component is mounted and its container is visible. The handler returns true to
 * consume the press. Only the first render's handler is used.
 */
export function useBackButton(handler: () => boolean): void {
  const [first] = useState(() => handler);
  const covered = useLatest(useContext(LifecycleContext)?.active === false);
  useEffect(() => {
    const listener = BackHandler.addEventListener('hardwareBackPress', () => !covered.current && first());
    return () => listener.remove();
  }, [covered, first]);
}
