/*
 * Lays its children side by side, centred vertically and pushed towards both ends; the caller's
 * `style` wins.
 */
import { StyleSheet, View, type ViewProps } from 'react-native';

export function Row({ style, children }: Pick<ViewProps, 'style' | 'children'>) {
  return <View style={[styles.row, style]}>{children}</View>;
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
});
