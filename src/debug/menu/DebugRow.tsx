/*
 * Draws one full-width text row that acts as a button, used for the entries of the debug menu
 * pages.
 */
import { StyleSheet } from 'react-native';
import { Touchable } from '#components/base/Touchable.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { Text } from '#components/j6/Text.tsx';

/**
 * The handler is called without the press event, so a callback with optional parameters cannot
 * mistake the event for an argument.
 */
export function DebugRow({ title, onPress }: { title: string; onPress: () => void }) {
  return (
    <Touchable accessibilityRole="button" style={styles.row} onPress={() => onPress()}>
      <Text style={styles.title}>{title}</Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: {
    minHeight: 46,
    justifyContent: 'center',
    paddingHorizontal: 24,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: J6Colors.border,
  },
  title: { fontSize: 16, color: J6Colors.darkText },
});
