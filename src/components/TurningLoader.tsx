import { useEffect, useState } from 'react';
import { Animated, Easing } from 'react-native';
import { LoadingPicture } from '#img/loading.tsx';

interface Props {
  size?: number;
  color?: string;
  /** Milliseconds for one full turn. */
  turnDuration: number;
}

/** The loading image, turning steadily. */
export function TurningLoader({ size, color, turnDuration: duration }: Props) {
  const [turn] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const turning = Animated.loop(
      Animated.timing(turn, { toValue: 1, duration, easing: Easing.linear, useNativeDriver: true }),
    );
    turning.start();
    return () => turning.stop();
  }, [turn, duration]);
  const rotate = turn.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '360deg'] });
  return (
    <Animated.View accessibilityLabel="Loading" style={{ transform: [{ rotate }] }}>
      <LoadingPicture width={size} height={size} color={color} />
    </Animated.View>
  );
}
