import { useRef, useState } from 'react';
import { Animated } from 'react-native';
import { useDebouncedCallback } from '#utils/hooks/useDebounce.ts';

const SLIDE_MS = 300;
const RETURN_AFTER_MS = 500;

interface Options {
  /** How far the bar moves down. */
  animOffset?: number;
  /** Keeps the bar in place during the first scroll step from the top. */
  staysOnFirstStep?: boolean;
}

/** Slides a bar away while a list scrolls down, and back when the list scrolls up or rests. */
export function useHideOnScroll({ animOffset = 100, staysOnFirstStep = false }: Options = {}) {
  const [translateY] = useState(() => new Animated.Value(0));
  const target = useRef(0);
  const lastY = useRef(0);

  const slideTo = (toValue: number) => {
    if (toValue === target.current) return;
    target.current = toValue;
    Animated.timing(translateY, { toValue, duration: SLIDE_MS, useNativeDriver: true }).start();
  };
  const returnLater = useDebouncedCallback(() => slideTo(0), RETURN_AFTER_MS);

  const onScrollY = (y: number) => {
    if (y < 0 || y === lastY.current) return;
    returnLater();
    const stays = y < lastY.current || (staysOnFirstStep && lastY.current === 0);
    lastY.current = y;
    slideTo(stays ? 0 : animOffset);
  };
  return { onScrollY, style: { transform: [{ translateY }] } };
}
