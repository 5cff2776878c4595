/*
 * Draws one option of a select's list and reports its value and position when pressed. The option
 * carries its own `selected` flag, which decides the background, the label's colour and the
 * picture's tint together. Much of the code's meaning lies in the order of the style arrays, where
 * a later entry wins.
 */
import { type ImageStyle, type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { type PictureSource, PictureView } from '#components/base/PictureView.tsx';
import { Color } from '#nivo-ui/Color.ts';
import { HoverableView } from '#nivo-ui/layout/HoverableView.tsx';
import { SemiboldText } from '#nivo-ui/Text.tsx';
import { pointerCursor } from '#nivo-ui/web.ts';

/**
 * The fixed height of a row, so a list's length follows from its count: three options take 108.
 */
export const OPTION_HEIGHT = 36;

export type SelectValue = string | number;

export interface SelectOption {
  value: SelectValue;
  label: string;
  icon?: PictureSource;
}

interface Props {
  /**
   * A missing `selected` counts as false.
   */
  option: SelectOption & { selected?: boolean };
  index: number;
  textStyle?: StyleProp<TextStyle>;
  iconStyle?: StyleProp<ImageStyle>;
  onPress?: (value: SelectValue, index: number) => void;
}

export function SelectOptionView({ option, index, textStyle, iconStyle, onPress }: Props) {
  const { value, label, icon, selected = false } = option;
  // This array also comes after `hovered` in the hover style. A selected row therefore stays
  // purple under the pointer, while an unselected one has no background here and turns grey.
  const row = [styles.row, pointerCursor(), selected && styles.selected];
  return (
    <HoverableView
      aria-selected={selected}
      style={row}
      hoverStyle={[styles.hovered, row]}
      onPress={() => onPress?.(value, index)}
    >
      {icon && <PictureView source={icon} style={[styles.icon, iconStyle, selected && styles.selectedIcon]} />}
      <SemiboldText numberOfLines={1} style={[styles.label, textStyle, selected && styles.selectedLabel]}>
        {label}
      </SemiboldText>
    </HoverableView>
  );
}

/**
 * `selectedLabel` and `selectedIcon` follow the caller's styles, so the white of a selected row
 * overrides a colour or tint given through `textStyle` or `iconStyle`.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', width: '100%', height: OPTION_HEIGHT, paddingHorizontal: 14 },
  hovered: { backgroundColor: Color.GrayBackground },
  selected: { backgroundColor: Color.Purple },
  icon: { width: 24, height: 24, marginRight: 12 },
  selectedIcon: { tintColor: Color.White },
  label: { flexShrink: 1, fontSize: 16, color: Color.Black },
  selectedLabel: { color: Color.White },
});
