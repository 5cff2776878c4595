import { useState } from 'react';
import { Dimensions, type LayoutChangeEvent } from 'react-native';

/** A root view that comes out taller than the window is mounted anew, once, which lays it out afresh. */
export function useLayoutFix() {
  const [windowHeight] = useState(() => Dimensions.get('window').height);
  const [wasTooTall, setWasTooTall] = useState(false);
  return {
    key: wasTooTall ? 'second' : 'first',
    onLayout({ nativeEvent }: LayoutChangeEvent): void {
      if (nativeEvent.layout.height > windowHeight) setWasTooTall(true);
    },
  };
}
