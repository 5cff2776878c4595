/*
 * Draws a touchable icon and passes its own view to `onPress`, so that the caller can place a menu
 * beside it.
 */
import { useRef } from 'react';
import type { StyleProp, View, ViewStyle } from 'react-native';
import { Touchable } from '#components/base/Touchable.tsx';
import { touchAreaOf } from '#components/base/touchArea.ts';
import { Icon } from '#components/Icon.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';

interface Props {
  /** Called with the button's view, to anchor a menu. */
  onPress: (anchor: View | null) => void;
  /**
   * Sets the icon's width and height, and counts towards the touch area.
   */
  size?: number;
  color?: string;
  /**
   * Used twice: on the button itself and in working out how far touches reach beyond it.
   */
  style?: StyleProp<ViewStyle>;
}

/** The three-dot button that opens a menu. */
export function MoreButton({ onPress, size = 20, color = J6Colors.lightText, style }: Props) {
  const anchor = useRef<View>(null);
  return (
    <Touchable
      ref={anchor}
      accessibilityRole="button"
      accessibilityLabel="More"
      hitSlop={touchAreaOf(style, { width: size, height: size })}
      onPress={() => onPress(anchor.current)}
      style={style}
    >
      <Icon name="more" size={size} color={color} />
    </Touchable>
  );
}
