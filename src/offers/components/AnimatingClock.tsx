/*
 * Rings an alarm clock by turning its two bells and its hammer with one looping value, while the
 * face and the shadow stand still. As decoration, it is hidden from screen readers.
 */
import { Animated, Easing, StyleSheet, View } from 'react-native';
import { ClockBellLeft, ClockBellRight, ClockFace, ClockHammer, ClockShadow } from '#offers/img/clock.tsx';
import { useLoopingValue } from '#utils/hooks/useLoopingValue.ts';

const EASE_IN_OUT = Easing.inOut(Easing.ease);

/** A decorative alarm clock that keeps ringing. */
export function AnimatingClock() {
  const ring = useLoopingValue(0.3, 200, EASE_IN_OUT);
  // Turns the loop's value into an angle: swing(7) gives 0, 7, 0 and -7 degrees at 0, 0.1, 0.2 and
  // 0.3, so 3.5 degrees at 0.05. The bells use opposite signs and tilt in opposite directions.
  const swing = (degrees: number) => {
    const outputRange = [0, degrees, 0, -degrees].map((angle) => `${angle}deg`);
    return { transform: [{ rotate: ring.interpolate({ inputRange: [0, 0.1, 0.2, 0.3], outputRange }) }] };
  };
  // The face comes last, so it is drawn over the other parts where they overlap.
  return (
    <View aria-hidden style={styles.box}>
      <Animated.View style={[styles.leftBell, swing(-3)]}>
        <ClockBellLeft />
      </Animated.View>
      <Animated.View style={[styles.rightBell, swing(3)]}>
        <ClockBellRight />
      </Animated.View>
      <Animated.View style={[styles.hammer, swing(7)]}>
        <ClockHammer />
      </Animated.View>
      <ClockShadow style={styles.shadow} />
      <ClockFace style={styles.face} />
    </View>
  );
}

const styles = StyleSheet.create({
  box: { width: 110, height: 125 },
  leftBell: { position: 'absolute', left: 19, bottom: 69 },
  rightBell: { position: 'absolute', right: 19, bottom: 69 },
  hammer: { position: 'absolute', left: 50, bottom: 20 },
  shadow: { position: 'absolute', left: 11, bottom: 0 },
  face: { position: 'absolute', left: 17, bottom: 14 },
});
