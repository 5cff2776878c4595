/*
 * Runs the messages through a window one row high, using one looping value for the whole motion.
 * marqueeTimeline turns the texts into rows and into ranges that map this value to offsets. The
 * column's ranges move it vertically, and a row with sideways ranges of its own also moves
 * horizontally.
 */
import { memo } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';
import { inOrder } from '#components/base/inOrder.ts';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { Text } from '#components/j6/Text.tsx';
import { areArraysEqual } from '#utils/collections.ts';
import { useLoopingValue } from '#utils/hooks/useLoopingValue.ts';
import { MARQUEE_ROW_HEIGHT, marqueeTimeline } from './marqueeTimeline.ts';

interface Props {
  messages: readonly string[];
}

/** The machine's marquee. It starts over only when the texts change. */
export const LuckySpinBroadcast = memo(
  function LuckySpinBroadcast({ messages }: Props) {
    // Without messages the window stays as an empty box. The key is built from the texts, so other
    // texts mount a new Marquee instead of changing the distance of a running loop.
    return (
      <View style={styles.window}>
        {messages.length > 0 && <Marquee key={JSON.stringify(messages)} messages={messages} />}
      </View>
    );
  },
  (before, after) => areArraysEqual(before.messages, after.messages),
);

function Marquee({ messages }: Props) {
  const { rows, column, distance, duration } = marqueeTimeline(messages);
  const position = useLoopingValue(distance, duration, Easing.linear);
  // Clamping holds an offset at its end values outside its own ranges, so a row rests while the
  // shared position is elsewhere in the loop.
  const offsetOf = (ranges: typeof column) => position.interpolate({ ...ranges, extrapolate: 'clamp' });
  return (
    <Animated.View style={{ transform: [{ translateY: offsetOf(column) }] }}>
      {inOrder(rows, ({ text, width, sideways }) => (
        <Animated.View style={[{ width }, sideways && { transform: [{ translateX: offsetOf(sideways) }] }]}>
          <Text allowFontScaling={false} numberOfLines={1} style={styles.text}>
            {text}
          </Text>
        </Animated.View>
      ))}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  window: { position: 'absolute', top: 49, left: 85, width: 188, height: MARQUEE_ROW_HEIGHT, overflow: 'hidden' },
  text: { height: MARQUEE_ROW_HEIGHT, fontSize: 14.7, lineHeight: MARQUEE_ROW_HEIGHT, color: J6Colors.lightText },
});
