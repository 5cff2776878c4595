/*
 * Draws one row of a grouped table, with a text that fills the width and an optional icon at its
 * end. The row keeps no state: a caller that passes checked must update it in response to onPress.
 */
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { type PictureSource, PictureView } from '#components/base/PictureView.tsx';
import { Touchable } from '#components/base/Touchable.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { Text } from '#components/j6/Text.tsx';

interface Props {
  text: string;
  image?: PictureSource;
  /** Makes the row a checkbox for screen readers. */
  checked?: boolean;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
}

/**
 * Undefined and false differ for checked: undefined makes a plain button, while false makes an
 * unticked checkbox. The caller's style comes after the row's own and overrides it.
 */
export function TableViewCell({ text, image, checked, onPress, style }: Props) {
  return (
    <Touchable
      accessibilityRole={checked === undefined ? 'button' : 'checkbox'}
      aria-checked={checked}
      style={[styles.row, style]}
      onPress={() => onPress?.()}
    >
      <Text style={styles.text}>{text}</Text>
      {image && (
        <PictureView source={image} iconColor={checked ? J6Colors.nivoPurple : J6Colors.grey} style={styles.image} />
      )}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', height: 40, paddingHorizontal: 15 },
  text: { flex: 1, fontSize: 16 },
  image: { width: 16, height: 16 },
});
