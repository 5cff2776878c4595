/*
 * Draws a line in the border colour, as thin as the device can show.
 */
import { StyleSheet, View } from 'react-native';
import { J6Colors } from '#components/j6/J6Colors.ts';

export const ListSeparator = () => <View style={styles.line} />;

const styles = StyleSheet.create({
  line: { height: StyleSheet.hairlineWidth, backgroundColor: J6Colors.border },
});
