import { useContext, useEffect, useRef } from 'react';
import { BackHandler } from 'react-native';
import { LifecycleContext } from '../../app/contexts';

/**
 * Android's back key while the component is mounted and its container is the one that the user sees; the handler
 * returns true when it has taken the press.
 */
export function useBackButton(handler: () => boolean): void {
  const covered = useContext(LifecycleContext)?.active === false;
  const latest = useRef(handler);
  latest.current = covered ? () => false : handler;
  useEffect(() => {
    const listener = BackHandler.addEventListener('hardwareBackPress', () => latest.current());
    return () => listener.remove();
  }, []);
}
