import type { ReactNode } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { useHideOnScroll } from './useHideOnScroll.ts';

interface Props {
  bar: ReactNode;
  /** The lists report their vertical offset to `onScrollY`. */
  children: (onScrollY: (y: number) => void) => ReactNode;
}

/** Renders a bar over the bottom edge of lists. The bar hides while they scroll down. */
export function WithBottomBar({ bar, children }: Props) {
  const { onScrollY, style } = useHideOnScroll();
  return (
    <View style={styles.frame}>
      {children(onScrollY)}
      <Animated.View style={[styles.bar, style]}>{bar}</Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { flex: 1, overflow: 'hidden' },
  bar: { position: 'absolute', left: 0, right: 0, bottom: 0 },
});
