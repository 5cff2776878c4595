import { type ReactNode, useMemo, useState } from 'react';
import { Animated, type LayoutChangeEvent, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { AnimatedBoxNoneView } from '#components/j6/BoxNoneView.tsx';

export type HeaderCollapse = ReturnType<typeof useCollapsingHeader>;

/** The state of a header that slides up with its lists, until only its lowest `pinnedHeight` points are left. */
export function useCollapsingHeader(pinnedHeight: number) {
  const [scrollY] = useState(() => new Animated.Value(0));
  const [height, setHeight] = useState(0);
  return {
    /** The lists drive this value, through `Animated.event` or `useEasedScroll`. */
    scrollY,
    /** 0 until the header has been measured. */
    height,
    /** How far the header slides. */
    distance: Math.max(0, height - pinnedHeight),
    onHeaderLayout: ({ nativeEvent }: LayoutChangeEvent) => setHeight(nativeEvent.layout.height),
  };
}

/** Rises from 0 to 1 while the offset goes from `from` to `to`. */
export const useScrollFade = (scrollY: Animated.Value, from: number, to: number) =>
  useMemo(
    () => scrollY.interpolate({ inputRange: [from, to], outputRange: [0, 1], extrapolate: 'clamp' }),
    [scrollY, from, to],
  );

interface Props {
  collapse: HeaderCollapse;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/**
 * A header that floats over the lists, which start with a spacer. A drag on a child that ignores touches scrolls the
 * list.
 */
export function CollapsingHeader({ collapse: { scrollY, distance, onHeaderLayout }, style, children }: Props) {
  const translateY = useMemo(
    () => scrollY.interpolate({ inputRange: [0, distance || 1], outputRange: [0, -distance], extrapolate: 'clamp' }),
    [scrollY, distance],
  );
  return (
    <AnimatedBoxNoneView style={[styles.header, style, { transform: [{ translateY }] }]} onLayout={onHeaderLayout}>
      {children}
    </AnimatedBoxNoneView>
  );
}

const styles = StyleSheet.create({ header: { position: 'absolute', top: 0, left: 0, right: 0 } });
