/*
 * Shows pages in an endless row, with optional backgrounds and a dot for each page. `useCarousel`
 * supplies the current slot, an animated position and the touch handlers. Slots are whole numbers
 * that run on past the ends of the list, and `pageAt` maps them back to pages. Each slot's offset,
 * scale and opacity derive from the one position, so backgrounds, pages and gestures stay in step.
 */
import type { ReactNode } from 'react';
import { Animated, type StyleProp, StyleSheet, useWindowDimensions, View, type ViewStyle } from 'react-native';
import { inOrder } from '#components/base/inOrder.ts';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { useCarousel } from './useCarousel.ts';

interface Props extends Pick<ViewStyle, 'paddingTop' | 'paddingRight' | 'paddingBottom' | 'paddingLeft'> {
  /** The pages. They shrink and fade as they leave. */
  frontends: readonly ReactNode[];
  /** One background for each page. They move, but neither shrink nor fade. */
  backgrounds?: readonly ReactNode[];
  width?: number;
  height?: number;
  /**
   * May lie outside the list, as it is a slot: 5 opens the third of three pages.
   */
  initIdx?: number;
  autoPlay?: boolean;
  /** The pause between two automatic moves. */
  autoPlayIntervalMs?: number;
  durationMs?: number;
  /** Whether the carousel handles touches. If not, they reach the pages. */
  enablePanRes?: boolean;
  onPress?: (index: number) => void;
  dotStyle?: StyleProp<ViewStyle>;
  dotActiveStyle?: StyleProp<ViewStyle>;
  dotsPosStyle?: StyleProp<ViewStyle>;
}

/** An endless carousel that mounts three pages: the previous, the current and the next. */
export function Swiper(props: Props) {
  const window = useWindowDimensions();
  const { frontends, backgrounds, width = window.width, height, initIdx = 0, enablePanRes = true } = props;
  const { autoPlay = true, autoPlayIntervalMs = 3000, durationMs = 500 } = props;
  const { paddingTop, paddingRight, paddingBottom, paddingLeft } = props;
  // The remainder keeps the sign of `slot` in JavaScript, hence the added length: with four pages,
  // slot -1 gives (-1 + 4) % 4 = 3, and slot 4 gives 0. Backgrounds use the same index, so they
  // need the order and number of the frontends.
  const pageAt = (slot: number) => ((slot % frontends.length) + frontends.length) % frontends.length;
  const { current, position, panHandlers } = useCarousel({
    firstSlot: initIdx,
    width,
    autoPlay,
    autoPlayIntervalMs,
    durationMs,
    onTap: (slot) => props.onPress?.(pageAt(slot)),
  });

  // The key is the slot, not the page. A neighbour thus keeps its view when it becomes current,
  // and keys stay unique when one or two pages fill three slots.
  const renderStrip = (pages: readonly ReactNode[], fades: boolean) =>
    [current - 1, current, current + 1].map((slot) => {
      // The position counts in slots. With a width of 400, slot 3 stands at 0 when the position is
      // 3, at 400 when it is 2, and at -200 when it is 3.5.
      const inputRange = [slot - 1, slot, slot + 1];
      const translateX = position.interpolate({ inputRange, outputRange: [width, 0, -width] });
      // Halfway to a neighbour the factor is 0.6. Clamping holds it at 0.2 further out; without
      // that, a page two slots away would get -0.6 and be drawn mirrored.
      const factor = fades ? position.interpolate({ inputRange, outputRange: [0.2, 1, 0.2], extrapolate: 'clamp' }) : 1;
      return (
        <Animated.View
          key={slot}
          aria-hidden={slot !== current}
          pointerEvents="box-none"
          style={[styles.slot, { opacity: factor, transform: [{ translateX }, { scale: factor }] }]}
        >
          {pages[pageAt(slot)]}
        </Animated.View>
      );
    });

  const viewport = { width, height, paddingTop, paddingRight, paddingBottom, paddingLeft };
  // The touch layer comes last and so lies over the pages, which get no touches while it is there.
  // Without it, autoplay still turns the pages. If no height is given, the viewport grows to fill
  // its parent.
  return (
    <View style={[styles.viewport, viewport, height === undefined && styles.fill]}>
      <View style={styles.fill}>
        {backgrounds && renderStrip(backgrounds, false)}
        {renderStrip(frontends, true)}
      </View>
      <View pointerEvents="none" style={[styles.dots, props.dotsPosStyle]}>
        {inOrder(frontends, (_, page) => (
          <View
            style={[styles.dot, props.dotStyle, page === pageAt(current) && [styles.activeDot, props.dotActiveStyle]]}
          />
        ))}
      </View>
      {enablePanRes && <View style={StyleSheet.absoluteFill} {...panHandlers} />}
    </View>
  );
}

/**
 * The slots lie on top of each other and are set apart by their transforms alone.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  viewport: { overflow: 'hidden' },
  slot: { ...StyleSheet.absoluteFill, justifyContent: 'center' },
  dots: { position: 'absolute', top: '80%', left: 0, right: 0, flexDirection: 'row', justifyContent: 'center' },
  dot: { width: 8, height: 8, marginHorizontal: 6, borderRadius: 4, backgroundColor: J6Colors.border },
  activeDot: { backgroundColor: J6Colors.nivoGreen },
});
