/*
 * Renders a checkbox with a text as one pressable row. It keeps no state: the caller owns checked
 * and has to flip it in onPress, which receives no value.
 */
import { type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { Touchable } from '#components/base/Touchable.tsx';
import { Icon } from '#components/Icon.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { Text } from '#components/j6/Text.tsx';

interface Props {
  checked: boolean;
  text: string;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

export function CheckRow({ checked, text, onPress, style, textStyle }: Props) {
  // Both icons are 18 wide, so the text does not move when the box is toggled. The caller's styles
  // come last in their arrays and win over the defaults.
  return (
    <Touchable accessibilityRole="checkbox" aria-checked={checked} style={[styles.row, style]} onPress={onPress}>
      {checked ? (
        <Icon name="round-checkbox-checked" size={18} color={J6Colors.nivoGreen} />
      ) : (
        <Icon name="round-checkbox" size={18} />
      )}
      <Text style={[styles.text, textStyle]}>{text}</Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 44 },
  text: { flex: 1, fontSize: 16 },
});
