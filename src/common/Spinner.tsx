import { ActivityIndicator, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { J6Colors } from '#components/j6/J6Colors.ts';

/** A spinner in the middle of the space that the content will take. */
export function Spinner({ color = J6Colors.darkText, style }: { color?: string; style?: StyleProp<ViewStyle> }) {
  return <ActivityIndicator accessibilityLabel="Loading" color={color} style={[styles.spinner, style]} />;
}

const styles = StyleSheet.create({
  spinner: { flexGrow: 1, padding: 16 },
});
