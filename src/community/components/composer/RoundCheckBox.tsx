/*
 * Gives the shared check box round icons and a small text on its right. State, click handler and
 * box style pass through unchanged, and `textStyle` comes last so that it can override the
 * defaults.
 */
import { type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { J6CheckBox } from '#components/j6/J6CheckBox.tsx';

interface Props {
  text: string;
  isChecked?: boolean;
  onClick: (isChecked: boolean) => void;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

export function RoundCheckBox({ text, textStyle, ...box }: Props) {
  return (
    <J6CheckBox
      {...box}
      checkedIcon="round-checkbox-checked"
      unCheckedIcon="round-checkbox"
      rightText={text}
      rightTextStyle={[styles.text, textStyle]}
    />
  );
}

const styles = StyleSheet.create({ text: { marginLeft: 2, fontSize: 13 } });
