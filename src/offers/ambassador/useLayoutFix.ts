import { useState } from 'react';
import { Dimensions, type LayoutChangeEvent } from 'react-native';

/** If the root view comes out taller than the window, it is remounted once to get a new layout. */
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
