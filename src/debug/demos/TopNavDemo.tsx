/*
 * Stacks five variants of the root navigation bar, from search bars to a title long enough to test
 * how it is fitted, above a white area that fills the remaining height.
 */
import { StyleSheet, View } from 'react-native';
import { RootPageNavigationBar } from '#common/RootPageNavigationBar.tsx';

export function TopNavDemo() {
  return (
    <View style={styles.page}>
      <RootPageNavigationBar hasSearchInput />
      <RootPageNavigationBar hasCloseBtn hasSearchInput />
      <RootPageNavigationBar hasSearchInput hasCommunityFilterBtn />
      <RootPageNavigationBar hasCurrUserAvatar={false} title="Notifications" hasNtfSettingsBtn />
      <RootPageNavigationBar
        hasCurrUserAvatar={false}
        title="Long topic title long topic title long topic title"
        hasNtfSettingsBtn
      />
      <View style={styles.rest} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  rest: { flex: 1, backgroundColor: 'white' },
});
