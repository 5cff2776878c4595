import { StyleSheet } from 'react-native';
import { type AnimatedUpvoteProps, AnimatedUpvote as Burst } from '#components/AnimatedUpvote.tsx';
import { Color } from './Color.ts';

/** The upvote burst in the kit's colour. Here `size` wins over `style`. */
export function AnimatedUpvote({ size = 64, animated, iconStyle, style }: AnimatedUpvoteProps) {
  const box = [style, { width: size, height: size }];
  return <Burst size={size} animated={animated} style={box} iconStyle={[styles.icon, iconStyle]} />;
}

const styles = StyleSheet.create({ icon: { tintColor: Color.Purple } });
