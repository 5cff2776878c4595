/*
 * Wraps its children in a view that moves from one window height below its place to its final
 * position in 200 ms, once per mount.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { Animated, Easing, type StyleProp, useWindowDimensions, type ViewStyle } from 'react-native';

/** Slides up from below the window on mount. */
export function PresentView({ style, children }: { style?: StyleProp<ViewStyle>; children?: ReactNode }) {
  const { height } = useWindowDimensions();
  // The initializer runs only on the first render, so a later change of the window's height does
  // not restart the slide.
  const [translateY] = useState(() => new Animated.Value(height));
  useEffect(() => {
    const easing = Easing.inOut(Easing.ease);
    Animated.timing(translateY, { toValue: 0, duration: 200, easing, useNativeDriver: true }).start();
  }, [translateY]);
  return <Animated.View style={[style, { transform: [{ translateY }] }]}>{children}</Animated.View>;
}
