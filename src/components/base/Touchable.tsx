import type { ReactNode, Ref } from 'react';
import { Pressable, type PressableProps, type StyleProp, type View, type ViewStyle } from 'react-native';

interface TouchableProps extends Omit<PressableProps, 'style'> {
  /** The opacity while pressed. */
  activeOpacity?: number;
  style?: StyleProp<ViewStyle>;
  ref?: Ref<View>;
}

/** Dims while pressed. Unlike `TouchableOpacity` it needs no animated value, which adds up in a list. */
export function Touchable({ activeOpacity = 0.2, style, ...props }: TouchableProps): ReactNode {
  return <Pressable {...props} style={({ pressed }) => (pressed ? [style, { opacity: activeOpacity }] : style)} />;
}
