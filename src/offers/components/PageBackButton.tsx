import { StyleSheet } from 'react-native';
import { BackButton } from '#components/j6/J6Button.tsx';
import { NAV_THEME } from '#components/NavigationBars/theme.ts';
import { NativeNavigator } from '#native-modules/NativeNavigator.ts';
import { iosStatusBarHeight } from '#utils/screen.ts';

/** Closes a page that has no title bar; it floats where the bar's button would be. */
export function PageBackButton({ tintColor }: { tintColor?: string }) {
  return (
    <BackButton
      text=""
      tintColor={tintColor}
      style={[styles.button, { top: iosStatusBarHeight(), height: NAV_THEME.height }]}
      onPress={NativeNavigator.popOrDismiss}
    />
  );
}

const styles = StyleSheet.create({ button: { position: 'absolute', left: 0, minWidth: 48 } });
