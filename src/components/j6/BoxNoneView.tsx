import type { ComponentProps } from 'react';
import { Animated, View } from 'react-native';

/** Touches beside its children reach what lies behind it. */
export function BoxNoneView(props: ComponentProps<typeof View>) {
  return <View pointerEvents="box-none" {...props} />;
}

export function AnimatedBoxNoneView(props: ComponentProps<typeof Animated.View>) {
  return <Animated.View pointerEvents="box-none" {...props} />;
}
