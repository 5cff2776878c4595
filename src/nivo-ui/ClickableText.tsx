import type { ReactNode } from 'react';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import { Touchable } from '#components/base/Touchable.tsx';
import { Text } from './Text.tsx';

interface Props {
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  onPress?: () => void;
  children?: ReactNode;
}

export function ClickableText({ style, textStyle, onPress, children }: Props) {
  return (
    <Touchable accessibilityRole="button" style={style} onPress={onPress}>
      <Text style={textStyle}>{children}</Text>
    </Touchable>
  );
}
