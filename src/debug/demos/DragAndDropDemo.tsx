/*
 * Shows a circle that follows the finger and, when let go, springs to the nearer side edge. One
 * `Animated.ValueXY` holds its position, and the pan handlers write to it directly, so dragging
 * does not render the component again. Each gesture splits the position into an offset and a
 * movement, then merges them before the spring.
 */
import { useState } from 'react';
import { Animated, Dimensions, PanResponder, StyleSheet, View } from 'react-native';
import { circle } from '#components/base/circle.ts';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { Text } from '#components/j6/Text.tsx';
import { StatusBar } from '#native-modules/StatusBar.tsx';

const RADIUS = 36;

function draggableCircle() {
  const { width, height } = Dimensions.get('window');
  // The position is the circle's top left corner, so the radius is subtracted to centre it. A
  // window of 400 by 800 gives 164 and 364.
  const position = new Animated.ValueXY({ x: width / 2 - RADIUS, y: height / 2 - RADIUS });
  const { panHandlers } = PanResponder.create({
    onStartShouldSetPanResponder: () => true,
    onPanResponderGrant() {
      // A spring that is still running must stop first, or it would go on changing the value
      // during the drag.
      position.stopAnimation();
      // Moves the current position into the offset and sets the value to 0. Without this the
      // circle would jump to the corner, because the moves below are distances from the start of
      // the gesture.
      position.extractOffset();
    },
    onPanResponderMove: (_, { dx, dy }) => position.setValue({ x: dx, y: dy }),
    onPanResponderRelease(_, { x0, y0, dx, dy }) {
      // Adds the offset back into the value, so the spring's target is a position on the page.
      position.flattenOffset();
      // The side depends on where the finger was lifted, and half of the circle ends up outside.
      // With a width of 400, lifting at 250 gives 364, and at 150 gives -36.
      const x = x0 + dx > width / 2 ? width - RADIUS : -RADIUS;
      Animated.spring(position, { toValue: { x, y: y0 + dy }, useNativeDriver: true }).start();
    },
  });
  return { position, panHandlers };
}

export function DragAndDropDemo() {
  // The initializer runs once, so the position and its handlers survive later renders.
  const [{ position, panHandlers }] = useState(draggableCircle);
  return (
    <View style={styles.page}>
      <StatusBar statusBarStyle="light-content" />
      <View style={styles.band}>
        <Text style={styles.label}>Drop me here!</Text>
      </View>
      <Animated.View {...panHandlers} style={[styles.circle, { transform: position.getTranslateTransform() }]}>
        <Text style={styles.label}>Drag me!</Text>
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
  band: { height: 100, justifyContent: 'flex-end', paddingBottom: 20, backgroundColor: J6Colors.nivoPurple },
  circle: {
    position: 'absolute',
    top: 0,
    left: 0,
    ...circle(2 * RADIUS),
    justifyContent: 'center',
    backgroundColor: J6Colors.nivoGreen,
  },
  label: { color: 'white', textAlign: 'center' },
});
