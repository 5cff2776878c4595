import { type ReactNode, useDeferredValue, useEffect, useState } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { MAX_LABEL_SCALE } from '#components/base/fonts.ts';
import { inOrder } from '#components/base/inOrder.ts';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { Text } from '#components/j6/Text.tsx';

export const ROW_HEIGHT = 32;
const REST_MS = 5000;
const ROLL_MS = 500;

const rollTo = (value: Animated.Value, toValue: number) =>
  Animated.timing(value, { toValue, duration: ROLL_MS, useNativeDriver: true, isInteraction: false });

/** The style for a row's offset on the wheel: 0 is the front, and 32 points up or down is the edge. */
const wheelStyle = (value: Animated.Value) => {
  const inputRange = [-ROW_HEIGHT, ROW_HEIGHT];
  const part = (outputRange: number[] | string[]) =>
    value.interpolate({ inputRange, outputRange, extrapolate: 'clamp' });
  return {
    transform: [{ translateY: part([-ROW_HEIGHT / 2, ROW_HEIGHT / 2]) }, { rotateX: part(['-90deg', '90deg']) }],
  };
};

/** Moves the rows up one by one. The last row duplicates the first, so the jump back is invisible. */
class Wheel {
  readonly offset = new Animated.Value(0);
  readonly rows: Animated.Value[];
  private timer?: ReturnType<typeof setTimeout>;
  private running?: Animated.CompositeAnimation;

  constructor(count: number) {
    this.rows = Array.from({ length: count }, () => new Animated.Value(0));
  }

  start = () => {
    this.stop();
    this.roll(0);
  };

  stop = () => {
    clearTimeout(this.timer);
    this.running?.stop();
  };

  private roll(index: number): void {
    const [shown, next] = this.rows.slice(index);
    if (!shown || !next) return;
    this.offset.setValue(-index * ROW_HEIGHT);
    shown.setValue(0);
    next.setValue(-ROW_HEIGHT);
    this.timer = setTimeout(() => {
      const steps = [rollTo(this.offset, -(index + 1) * ROW_HEIGHT), rollTo(shown, ROW_HEIGHT), rollTo(next, 0)];
      this.running = Animated.parallel(steps);
      this.running.start(({ finished }) => {
        if (!finished) return;
        shown.setValue(0);
        this.roll(index + 2 < this.rows.length ? index + 1 : 0);
      });
    }, REST_MS);
  }
}

/** Shows the keywords in turn. The parent must clip it to one row. */
export function RollingKeywords({ keywords }: { keywords: string[] }): ReactNode {
  const [allRows] = useState(keywords.length > 1 ? [...keywords, keywords[0]] : keywords);
  // The others appear seconds later, so they render after everything more urgent.
  const rows = useDeferredValue(allRows, allRows.slice(0, 1));
  const [wheel] = useState(() => new Wheel(allRows.length));
  useEffect(() => wheel.stop, [wheel]);
  return (
    <Animated.View onLayout={wheel.start} style={[styles.column, { transform: [{ translateY: wheel.offset }] }]}>
      {inOrder(rows, (keyword, index) => (
        <Animated.View style={[styles.row, wheelStyle(wheel.rows[index] as Animated.Value)]}>
          <Text maxFontSizeMultiplier={MAX_LABEL_SCALE} numberOfLines={1} style={styles.text}>
            {keyword}
          </Text>
        </Animated.View>
      ))}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  column: { flex: 1 },
  row: { height: ROW_HEIGHT, justifyContent: 'center' },
  text: { fontSize: 14, lineHeight: 20, color: J6Colors.lightText },
});
