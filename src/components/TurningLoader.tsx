/*
 * Spins the loading picture for as long as it is mounted, by mapping a looping value from 0 to 1
 * onto a rotation.
 */
import { Animated, Easing } from 'react-native';
import { LoadingPicture } from '#img/loading.tsx';
import { useLoopingValue } from '#utils/hooks/useLoopingValue.ts';

interface Props {
  size?: number;
  color?: string;
  /** Milliseconds for one full turn. */
  turnDuration: number;
}

export function TurningLoader({ size, color, turnDuration }: Props) {
  // Linear easing keeps the speed constant, and 0 and 360 degrees look alike, so the restart is
  // not visible.
  const turn = useLoopingValue(1, turnDuration, Easing.linear);
  const rotate = turn.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '360deg'] });
  return (
    <Animated.View accessibilityLabel="Loading" style={{ transform: [{ rotate }] }}>
      <LoadingPicture width={size} height={size} color={color} />
    </Animated.View>
  );
}
