import type { ReactNode, Ref } from 'react';
import { Pressable, type PressableProps, type StyleProp, type View, type ViewStyle } from 'react-native';

interface TouchableProps extends Omit<PressableProps, 'style'> {
  activeOpacity?: number;
  style?: StyleProp<ViewStyle>;
  ref?: Ref<View>;
}

/**
 * A pressable that dims while pressed. Unlike `TouchableOpacity` it creates no animated value, which saves time in long
 * lists.
 */
export function Touchable({ activeOpacity = 0.2, style, ...props }: TouchableProps): ReactNode {
  return <Pressable {...props} style={({ pressed }) => (pressed ? [style, { opacity: activeOpacity }] : style)} />;
}
