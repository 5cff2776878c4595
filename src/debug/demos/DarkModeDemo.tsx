/*
 * Prints the current theme and its dark text colour on a themed page, to check that colours follow
 * the colour scheme.
 */
import { View } from 'react-native';
import { NavigationBar } from '#community/components/bars/NavigationBar.tsx';
import { Colors, Colorz, ThemeStyleSheet } from '#community/inbox/ThemeStyleSheet.ts';
import { type ThemeProps, withColorScheme } from '#community/inbox/withColorScheme.tsx';
import { Text } from '#components/j6/Text.tsx';

export const DarkModeDemo = withColorScheme(({ theme }: ThemeProps) => {
  // The style is selected during render, not once for the module, so each render can pick the one
  // for the current theme.
  const styles = ThemeStyleSheet.selectStyle(sheets);
  return (
    <View style={styles.page}>
      <NavigationBar title="Dark Mode" />
      <Text style={[styles.text, { color: Colors.darkText }]}>{`${theme}/${Colors.darkText}`}</Text>
    </View>
  );
});

const sheets = ThemeStyleSheet.create({
  page: { flex: 1, backgroundColor: Colorz.white },
  text: { margin: 24, fontSize: 17 },
});
