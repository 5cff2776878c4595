/*
 * Makes a text pressable, with the accessibility role of a button.
 */
import type { ReactNode } from 'react';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import { Touchable } from '#components/base/Touchable.tsx';
import { touchAreaOf } from '#components/base/touchArea.ts';
import { Text } from './Text.tsx';

/**
 * Stands for the text's height when the touch area is computed. The text isn't measured, so a
 * larger font in textStyle doesn't change this figure.
 */
const LINE_HEIGHT = 18;

interface Props {
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  accessibilityLabel?: string;
  onPress?: () => void;
  children?: ReactNode;
}

export function ClickableText({ style, textStyle, accessibilityLabel, onPress, children }: Props) {
  return (
    <Touchable
      accessibilityRole="button"
      accessibilityLabel={accessibilityLabel}
      hitSlop={touchAreaOf(style, { height: LINE_HEIGHT })}
      style={style}
      onPress={onPress}
    >
      <Text style={textStyle}>{children}</Text>
    </Touchable>
  );
}
