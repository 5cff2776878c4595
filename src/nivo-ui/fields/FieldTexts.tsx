/*
 * Provides the label and the value text for fields that do not take typing directly, along with
 * the faint look of a placeholder. An empty label renders nothing, so it leaves no gap above the
 * field.
 */
import { StyleSheet } from 'react-native';
import { Color } from '#nivo-ui/Color.ts';
import { SemiboldText, Text } from '#nivo-ui/Text.tsx';

export function FieldLabel({ text }: { text?: string }) {
  return text ? <Text style={styles.label}>{text}</Text> : null;
}

interface FieldValueProps {
  text?: string;
  placeholder?: string;
  disabled?: boolean;
}

/** The text of a field that is filled through a picker. */
export function FieldValue({ text, placeholder, disabled }: FieldValueProps) {
  // Only an undefined `text` brings in the placeholder; an empty string counts as a value and
  // shows as blank. A disabled field is faint even when it has a value.
  return (
    <SemiboldText numberOfLines={1} style={[styles.value, (disabled || text === undefined) && styles.faint]}>
      {text ?? placeholder}
    </SemiboldText>
  );
}

const styles = StyleSheet.create({
  label: { marginBottom: 8, fontSize: 16, color: Color.Steel },
  value: { flex: 1, fontSize: 16, lineHeight: 24, letterSpacing: 0.04, color: Color.DarkText },
  faint: { color: Color.Black30 },
});
