/*
 * Draws the navigation bar shared by the tag pages, with a back arrow, a one-line title and a
 * status bar with dark content whatever the background.
 */
import { StyleSheet } from 'react-native';
import { SemiboldText } from '#components/j6/Text.tsx';
import { NavBackBtn } from '#components/NavigationBars/NavBackBtn.tsx';
import { NavigationBarContainer } from '#components/NavigationBars/NavigationBarContainer.tsx';
import { StatusBar } from '#native-modules/StatusBar.tsx';

interface Props {
  title?: string;
  color: string;
  /**
   * Falls back to the title's colour, so a white title on a coloured bar gets a white arrow; the
   * category list passes its own to have the two differ.
   */
  arrowColor?: string;
  bgColor?: string;
}

/** A bar with a centred title and the same colours on both phones. */
export function TagAppBar({ title, color, arrowColor = color, bgColor = 'white' }: Props) {
  return (
    <NavigationBarContainer bgColor={bgColor} hideBottomBorder>
      <StatusBar statusBarStyle="dark-content" />
      <NavBackBtn backBtnMode="back" tintColor={arrowColor} />
      <SemiboldText accessibilityRole="header" numberOfLines={1} style={[styles.title, { color }]}>
        {title}
      </SemiboldText>
    </NavigationBarContainer>
  );
}

const styles = StyleSheet.create({
  // The margin balances the arrow.
  title: { flex: 1, marginRight: 24, paddingHorizontal: 8, fontSize: 18, textAlign: 'center' },
});
