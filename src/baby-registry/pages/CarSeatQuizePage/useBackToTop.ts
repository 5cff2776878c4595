/*
 * Turns scroll events into a visibility flag and an animated offset, remembering the last list
 * position and the last target in a ref so that they cause no renders.
 */
import { useRef, useState } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import { Animated, Dimensions } from 'react-native';
import { useDebouncedCallback } from '#utils/hooks/useDebounce.ts';

const SETTLE_MS = 500;
const HIDDEN_OFFSET = 100;

/** The button shows beyond one window height, slides away during a downward scroll and returns when that ends. */
export function useBackToTop() {
  const [showBackToTop, setShowBackToTop] = useState(false);
  const [floatingAnim] = useState(() => new Animated.Value(0));
  const [threshold] = useState(() => Dimensions.get('window').height);
  const offsets = useRef({ list: 0, button: 0 }).current;

  function moveTo(toValue: number) {
    // Scroll events arrive in quick succession; without this check each would restart the 300 ms
    // animation.
    if (toValue === offsets.button) return;
    offsets.button = toValue;
    Animated.timing(floatingAnim, { toValue, duration: 300, useNativeDriver: true }).start();
  }
  const settle = useDebouncedCallback(() => moveTo(0), SETTLE_MS);

  function onScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
    const { y } = nativeEvent.contentOffset;
    if (y < 0 || y === offsets.list) return;
    settle();
    // A stored position of 0 means there is no earlier offset to compare with, so a first jump to
    // 1000 does not hide the button.
    moveTo(offsets.list === 0 || y < offsets.list ? 0 : HIDDEN_OFFSET);
    offsets.list = y;
    setShowBackToTop(y > threshold);
  }

  return { showBackToTop, floatingAnim, onScroll };
}
