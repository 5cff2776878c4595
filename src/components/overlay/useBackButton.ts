import { useEffect, useRef } from 'react';
import { BackHandler } from 'react-native';

/** Android's back key while the component is mounted; the handler returns true when it has taken the press. */
export function useBackButton(handler: () => boolean): void {
  const latest = useRef(handler);
  latest.current = handler;
  useEffect(() => {
    const listener = BackHandler.addEventListener('hardwareBackPress', () => latest.current());
    return () => listener.remove();
  }, []);
}
