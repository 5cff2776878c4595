/*
 * Centres a muted text in the space its parent leaves; the gift page hands it to the web view,
 * which shows it when there is no address.
 */
import { StyleSheet, View } from 'react-native';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { Text } from '#components/j6/Text.tsx';

/** Explains why there is no web page to show. */
export function WebNotice({ text }: { text: string }) {
  return (
    <View style={styles.view}>
      <Text style={styles.text}>{text}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  view: { flex: 1, justifyContent: 'center', padding: 32 },
  text: { fontSize: 16, lineHeight: 24, color: J6Colors.lightText, textAlign: 'center' },
});
