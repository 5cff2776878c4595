import { type ReactNode, useEffect, useState } from 'react';
import { Animated, Easing, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

const STEP_EVERY_MS = 3500;
const MOVE_MS = 300;
/** The rendered entries, counted from the one in the middle. */
const WINDOW = [-1, 0, 1, 2];

interface Props<Item> {
  /** Read once, on mount. */
  data: readonly Item[];
  renderItem: (item: Item, index: number) => ReactNode;
  itemHeight: number;
  dividerHeight?: number;
  keyExtractor?: (item: Item, index: number) => string;
  /** Its height is the visible part. */
  style?: StyleProp<ViewStyle>;
}

const padded = <Item,>(data: readonly Item[]) =>
  Array.from(
    { length: data.length && Math.max(data.length, WINDOW.length) },
    (_, at) => data[at % data.length] as Item,
  );

/** A ticker that rolls its entries upwards, one at a time and without end. */
export function RollingBar<Item>({
  data,
  renderItem,
  itemHeight,
  dividerHeight = 0,
  keyExtractor,
  style,
}: Props<Item>) {
  const [entries] = useState(() => padded(data));
  const [translateY] = useState(() => new Animated.Value(0));
  const [frameHeight, setFrameHeight] = useState(0);
  const [index, setIndex] = useState(0);
  const slot = itemHeight + dividerHeight;

  useEffect(() => {
    if (!frameHeight) return;
    let steps = 0;
    const timer = setInterval(() => {
      const step = ++steps;
      Animated.timing(translateY, {
        toValue: -step * slot,
        duration: MOVE_MS,
        easing: Easing.inOut(Easing.ease),
        useNativeDriver: true,
        isInteraction: false,
      }).start(() => setIndex(step));
    }, STEP_EVERY_MS);
    return () => clearInterval(timer);
  }, [frameHeight, slot, translateY]);

  // The column's offset is reset through layout, in the render that changes its entries. Resetting the native value
  // instead could reach the screen one frame apart from them.
  const startDistance = 2 * dividerHeight + 1.5 * itemHeight - frameHeight / 2;
  const top = index * slot - startDistance;

  return (
    <View
      style={[styles.frame, style]}
      onLayout={({ nativeEvent: { layout } }) => setFrameHeight((known) => known || layout.height)}
    >
      <Animated.View style={[styles.column, { top, paddingVertical: dividerHeight / 2, transform: [{ translateY }] }]}>
        {entries.length > 0 &&
          WINDOW.map((distance, at) => {
            const item = entries[(index + distance + entries.length) % entries.length] as Item;
            return (
              <View
                key={keyExtractor?.(item, at) ?? index + distance}
                style={{ height: itemHeight, marginVertical: dividerHeight / 2 }}
              >
                {renderItem(item, at)}
              </View>
            );
          })}
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { overflow: 'hidden' },
  column: { position: 'absolute', left: 0, right: 0 },
});
