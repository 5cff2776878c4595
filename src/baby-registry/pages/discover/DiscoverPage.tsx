/*
 * Lays out a back button and a search pill in a bar, with the shop content below it. The page
 * keeps no state of its own: the back button leaves through the native navigator, and the pill
 * hands over to the registry search. One page name goes both to the search and to the content, so
 * the two report the same source.
 */
import { Keyboard, StyleSheet, View } from 'react-native';
import { BRPageNames } from '#app/BRPageNames.ts';
import { Touchable } from '#components/base/Touchable.tsx';
import { touchArea } from '#components/base/touchArea.ts';
import { Icon } from '#components/Icon.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { Text } from '#components/j6/Text.tsx';
import { NativeNavigator } from '#native-modules/NativeNavigator.ts';
import { PageNav } from '#native-modules/PageNav.ts';
import { StatusBar } from '#native-modules/StatusBar.tsx';
import { DiscoverContent } from '#recommendations/components/shop/DiscoverContent.tsx';
import { useStatusBarInset } from '#utils/hooks/useStatusBarInset.ts';

function goBack(): void {
  // The keyboard is dismissed first, so a field that still has focus lets go of it before the page
  // leaves the screen.
  Keyboard.dismiss();
  NativeNavigator.popOrDismiss();
}

/** The content of the home's Add Items tab, under a pill that opens the product search. */
export function DiscoverPage() {
  const pageSource = BRPageNames.BrDiscoverPage;
  // The inset is padding on the page itself, so the white background reaches up behind the status
  // bar and its dark text, while the back button and pill start below it.
  const paddingTop = useStatusBarInset();
  return (
    <View style={[styles.page, { paddingTop }]}>
      <StatusBar statusBarStyle="dark-content" />
      <View style={styles.bar}>
        <Touchable accessibilityRole="button" accessibilityLabel="Back" style={styles.back} onPress={goBack}>
          <Icon name="arrow-left" color={J6Colors.nivoPurple} />
        </Touchable>
        <Touchable
          accessibilityRole="button"
          hitSlop={touchArea(44, 36)}
          style={styles.pill}
          onPress={() => PageNav.openRegistrySearch({ pageSource })}
        >
          <Icon name="search" size={20} color={J6Colors.lightText} />
          <Text numberOfLines={1} style={styles.hint}>
            Search any Items from any store
          </Text>
        </Touchable>
      </View>
      <DiscoverContent pageSource={pageSource} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
  bar: { flexDirection: 'row', alignItems: 'center', paddingVertical: 4, paddingLeft: 4, paddingRight: 16 },
  back: { padding: 10 },
  pill: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    height: 36,
    paddingHorizontal: 10,
    borderRadius: 18,
    backgroundColor: '#f3f3f5',
  },
  hint: { flex: 1, fontSize: 15, color: J6Colors.lightText },
});
