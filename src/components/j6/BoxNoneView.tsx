import type { ComponentProps } from 'react';
import { Animated, View } from 'react-native';

/** A view that lets touches outside its children pass through. */
export function BoxNoneView(props: ComponentProps<typeof View>) {
  return <View pointerEvents="box-none" {...props} />;
}

export function AnimatedBoxNoneView(props: ComponentProps<typeof Animated.View>) {
  return <Animated.View pointerEvents="box-none" {...props} />;
}
