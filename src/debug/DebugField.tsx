/*
 * Wraps the app's `TextInput` for technical values, with capitalization and correction off; props
 * are spread last, so a caller's `style` replaces the default one entirely.
 */
import { StyleSheet, type TextInputProps } from 'react-native';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { TextInput } from '#components/j6/TextInput.tsx';

export function DebugField(props: TextInputProps) {
  return <TextInput autoCapitalize="none" autoCorrect={false} style={styles.field} {...props} />;
}

const styles = StyleSheet.create({
  field: {
    height: 44,
    margin: 16,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: J6Colors.border,
  },
});
