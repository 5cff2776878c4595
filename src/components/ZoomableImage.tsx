import { useState } from 'react';
import {
  Animated,
  type GestureResponderEvent,
  type ImageURISource,
  type NativeTouchEvent,
  PanResponder,
  StyleSheet,
  useWindowDimensions,
  View,
} from 'react-native';
import { useLatest } from '#utils/hooks/useLatest.ts';
import { clamp } from '#utils/numbers.ts';

interface Point {
  x: number;
  y: number;
}

/** The image's scale, and the offset of its centre from the window's. */
interface Place extends Point {
  scale: number;
}

interface Props {
  source: ImageURISource;
  maximumZoom: number;
  /** Called when the image is zoomed in, and when it returns to its natural size. */
  onZoom?: (zoomed: boolean) => void;
}

const UNZOOMED: Place = { scale: 1, x: 0, y: 0 };

const within = (value: number, limit: number) => clamp(value, -limit, limit);

/** The midpoint of the fingers and their distance; one finger is its own midpoint. */
function fingersOf([first, second = first]: NativeTouchEvent[], centre: Point) {
  if (!first || !second) return undefined;
  return {
    x: (first.pageX + second.pageX) / 2 - centre.x,
    y: (first.pageY + second.pageY) / 2 - centre.y,
    distance: Math.hypot(first.pageX - second.pageX, first.pageY - second.pageY),
  };
}

/** An image that fills the window. Two fingers enlarge it, one moves it while it is enlarged. */
export function ZoomableImage({ source, maximumZoom, onZoom }: Props) {
  const { width, height } = useWindowDimensions();
  const latest = useLatest({ width, height, maximumZoom, onZoom });

  const [{ transform, panHandlers }] = useState(() => {
    const scale = new Animated.Value(1);
    const x = new Animated.Value(0);
    const y = new Animated.Value(0);
    let place = UNZOOMED;
    let from = { place, fingers: undefined as ReturnType<typeof fingersOf>, count: 0 };

    const moveTo = (next: Place) => {
      if (next.scale > 1 !== place.scale > 1) latest.current.onZoom?.(next.scale > 1);
      place = next;
      scale.setValue(next.scale);
      x.setValue(next.x);
      y.setValue(next.y);
    };

    const follow = ({ nativeEvent: { touches } }: GestureResponderEvent) => {
      const { width, height, maximumZoom } = latest.current;
      const fingers = fingersOf(touches, { x: width / 2, y: height / 2 });
      if (!fingers) return;
      if (!from.fingers || touches.length !== from.count) from = { place, fingers, count: touches.length };
      const { place: start, fingers: first = fingers } = from;
      const stretch = touches.length > 1 ? fingers.distance / (first.distance || 1) : 1;
      const zoom = clamp(start.scale * stretch, 1, maximumZoom);
      // Keeps the point under the fingers in place, as far as the image's edges allow.
      const growth = zoom / start.scale;
      moveTo({
        scale: zoom,
        x: within(fingers.x - (first.x - start.x) * growth, (width * (zoom - 1)) / 2),
        y: within(fingers.y - (first.y - start.y) * growth, (height * (zoom - 1)) / 2),
      });
    };

    const shouldRespond = ({ nativeEvent: { touches } }: GestureResponderEvent) =>
      touches.length > 1 || place.scale > 1;
    const { panHandlers } = PanResponder.create({
      onStartShouldSetPanResponderCapture: shouldRespond,
      onMoveShouldSetPanResponderCapture: shouldRespond,
      onPanResponderGrant: (event) => {
        from = { place, fingers: undefined, count: 0 };
        follow(event);
      },
      onPanResponderMove: follow,
      onPanResponderTerminationRequest: () => false,
    });
    return { transform: [{ translateX: x }, { translateY: y }, { scale }], panHandlers };
  });

  return (
    <View style={{ width, height }} {...panHandlers}>
      <Animated.Image source={source} resizeMode="contain" style={[StyleSheet.absoluteFill, { transform }]} />
    </View>
  );
}
