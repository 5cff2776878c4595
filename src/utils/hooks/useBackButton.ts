import { useEffect, useState } from 'react';
import { BackHandler } from 'react-native';

/**
 * Android's back key while the component is mounted; the handler returns true when it has taken the press. The first
 * render's handler stays.
 */
export function useBackButton(handler: () => boolean): void {
  const [first] = useState(() => handler);
  useEffect(() => {
    const listener = BackHandler.addEventListener('hardwareBackPress', first);
    return () => listener.remove();
  }, [first]);
}
