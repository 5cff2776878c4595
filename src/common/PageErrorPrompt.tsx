/*
 * Shows an error heading, a message and a button that leaves the page. Unlike NetworkErrorView it
 * offers no retry, so going back is its only action.
 */
import { StyleSheet, View } from 'react-native';
import { PillButton } from '#components/j6/J6Button.tsx';
import { SemiboldText, Text } from '#components/j6/Text.tsx';
import { NativeNavigator } from '#native-modules/NativeNavigator.ts';

/** Replaces a whole page that cannot be shown. */
export function PageErrorPrompt({ prompt = 'Render this page failed.' }: { prompt?: string }) {
  // Leaving goes through popOrDismiss, the same call that NetworkErrorView's close button makes.
  return (
    <View style={styles.page}>
      <SemiboldText accessibilityRole="header" style={styles.title}>
        Error
      </SemiboldText>
      <Text style={styles.prompt}>{prompt}</Text>
      <PillButton text="Go Back" highlighted onPress={NativeNavigator.popOrDismiss} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 32, backgroundColor: 'white' },
  title: { fontSize: 32 },
  prompt: { marginTop: 10, marginBottom: 30, fontSize: 18, textAlign: 'center' },
});
