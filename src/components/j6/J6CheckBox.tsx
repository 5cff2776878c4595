/*
 * Renders a checkbox row with optional texts or elements on either side. It stores no checked
 * flag: it keeps the props object that was toggled, and shows the opposite of `isChecked` while
 * that object is still the current one. New props from the parent end the match, so the box
 * follows `isChecked` again without an effect.
 */
import { type ReactNode, useState } from 'react';
import { Pressable, type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { type PictureSource, PictureView } from '#components/base/PictureView.tsx';
import { touchAreaOf } from '#components/base/touchArea.ts';
import { ICON_SIZE } from '#components/Icon.tsx';
import { Text } from './Text.tsx';

interface J6CheckBoxProps {
  isChecked?: boolean;
  onClick: (isChecked: boolean) => void;
  leftText?: string;
  rightText?: string;
  leftTextStyle?: StyleProp<TextStyle>;
  rightTextStyle?: StyleProp<TextStyle>;
  /** Elements that replace the texts. */
  leftTextView?: ReactNode;
  /**
   * Null or undefined falls back to the text.
   */
  rightTextView?: ReactNode;
  checkedIcon?: PictureSource;
  unCheckedIcon?: PictureSource;
  tintColor?: string;
  /** The accessibility label of a checkbox without a text. */
  accessibilityLabel?: string;
  style?: StyleProp<ViewStyle>;
}

/** Toggles itself when pressed, and follows its props again at the parent's next render. */
export function J6CheckBox(props: J6CheckBoxProps) {
  const { isChecked = false, onClick, checkedIcon, unCheckedIcon, tintColor } = props;
  // The props object keeps its identity until the parent renders again.
  const [flipped, setFlipped] = useState<J6CheckBoxProps>();
  // With `isChecked` false, the first press shows and reports true; the second clears the flip and
  // reports false.
  const shown = flipped === props ? !isChecked : isChecked;
  // The custom icons count only if `checkedIcon` is set; with that one alone, the unchecked state
  // draws no icon.
  const icon = checkedIcon ? (shown ? checkedIcon : unCheckedIcon) : shown ? 'checkbox-checked' : 'checkbox';
  const text = (value: string | undefined, style: StyleProp<TextStyle>) => value && <Text style={style}>{value}</Text>;
  return (
    <Pressable
      accessibilityRole="checkbox"
      accessibilityLabel={props.accessibilityLabel}
      aria-checked={shown}
      hitSlop={touchAreaOf(props.style, { width: ICON_SIZE, height: ICON_SIZE })}
      onPress={() => {
        setFlipped(flipped === props ? undefined : props);
        // `shown` still holds the state from before the press, so its opposite is the new one.
        onClick(!shown);
      }}
      style={[styles.row, props.style]}
    >
      {props.leftTextView ?? text(props.leftText, [styles.left, props.leftTextStyle])}
      {icon && <PictureView source={icon} style={tintColor ? { tintColor } : undefined} />}
      {props.rightTextView ?? text(props.rightText, [styles.right, props.rightTextStyle])}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  left: { marginRight: 10 },
  right: { marginLeft: 10 },
});
