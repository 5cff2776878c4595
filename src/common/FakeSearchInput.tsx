/*
 * Renders a pill that looks like a search field but takes no typing: a tap logs the click and
 * opens the native search page. The suggestions roll inside it through RollingKeywords, which also
 * supplies the row height used for the pill and its touch area.
 */
import type { ReactNode } from 'react';
import { Pressable, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { UnilogInfoManager, useAnalyticsComponent } from '#app/UnilogInfoManager.ts';
import { touchAreaOf } from '#components/base/touchArea.ts';
import { Icon } from '#components/Icon.tsx';
import { Unilog } from '#logging/Unilog.ts';
import { PageNav } from '#native-modules/PageNav.ts';
import { ROW_HEIGHT, RollingKeywords } from './RollingKeywords.tsx';

interface Props {
  /** Suggestions that are shown in turn. */
  keywords?: string[];
  /** The result tabs of the search page. */
  searchPageTabs?: string[];
  style?: StyleProp<ViewStyle>;
}

/** Looks like a search field, and opens the global search. */
export function FakeSearchInput({ keywords = [], searchPageTabs, style }: Props): ReactNode {
  const component = useAnalyticsComponent();
  // The page source is built once for each tap and given to both the log and the search page, so
  // the two carry the same value.
  const openSearch = () => {
    const pageSource = UnilogInfoManager.genPageSource(component, 'top-nav');
    Unilog.logButtonClickCommunityBrSearch(component, { page_source: pageSource, button_text: '' });
    PageNav.openGlobalSearchPage(pageSource, searchPageTabs);
  };
  // The default in the signature covers only a missing list, so an empty one is caught here. The
  // joined texts also serve as the key below: changed suggestions remount RollingKeywords, which
  // then starts afresh.
  const shown = keywords.length ? keywords : ['Search for products to add'];
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel="Search"
      hitSlop={touchAreaOf(style, { height: ROW_HEIGHT })}
      onPress={openSearch}
      style={[styles.pill, style]}
    >
      <Icon name="search" size={20} color="#999999" style={styles.icon} />
      <RollingKeywords key={shown.join('\n')} keywords={shown} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    width: '100%',
    height: ROW_HEIGHT,
    paddingLeft: 4,
    borderRadius: 18,
    backgroundColor: '#f3f3f5',
    overflow: 'hidden',
  },
  icon: { alignSelf: 'center', marginHorizontal: 4 },
});
