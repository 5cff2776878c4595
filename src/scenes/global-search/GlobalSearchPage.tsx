/*
 * Builds the search page around one SearchManager, whose subjects carry the text, the history and
 * the loaded topics to the views. The bar stays on top, and showingResultSubject decides whether
 * the result tabs or the history and suggestions stand below it. A search with a keyword is logged
 * and counted, and the count is the key of the tabs, so a new search builds them afresh.
 */
import { useEffect, useState } from 'react';
import { Keyboard, ScrollView, StyleSheet, View } from 'react-native';
import { useAnalyticsComponent } from '#app/UnilogInfoManager.ts';
import { useRecordUpdates } from '#community/components/recordUpdates.ts';
import { useTopicRemovals } from '#community/components/useTopicRemovals.ts';
import { Unilog } from '#logging/Unilog.ts';
import { appHas } from '#utils/apps.ts';
import { useOnAccountSwitch } from '#utils/hooks/useOnAccountSwitch.ts';
import { iosSafeBottomPaddingV2 } from '#utils/screen.ts';
import { GlobalSearchBar } from './GlobalSearchBar.tsx';
import { SearchHistoryView } from './SearchHistoryView.tsx';
import { SearchManager } from './SearchManager.ts';
import { SearchResultTabs } from './SearchResultTabs.tsx';
import { SearchSuggestionsView } from './SearchSuggestionsView.tsx';
import { useSubject } from './useSubject.ts';

interface Props {
  pageSource?: string;
  /** Values of `SearchPageTabTypes`, in the order of the panes. */
  tabs?: readonly string[];
}

/** Searches topics, groups, products and articles with one keyword. */
export function GlobalSearchPage({ tabs }: Props) {
  const component = useAnalyticsComponent();
  // The initializer runs once, so later renders keep the same manager with its subjects.
  const [searchManager] = useState(() => new SearchManager(appHas('articleSearch')));
  const showingResult = useSubject(searchManager.showingResultSubject);
  const [searchCount, setSearchCount] = useState(0);
  // Removals and updates are applied to the loaded topics themselves, so they outlast the tabs,
  // which are built again.
  useTopicRemovals(searchManager.searchTopicLoadSubject);
  useRecordUpdates(searchManager.searchTopicLoadSubject, (topic, updated) => updated.topic(topic));

  useEffect(() => {
    const searches = searchManager.searchEventSubject.subscribe((keyword) => {
      // An empty keyword is neither logged nor counted, so the key of the tabs stays as it is.
      if (!keyword) return;
      Unilog.logButtonClickCommunityBrClickSearch(component, { keyword, button_text: '' });
      setSearchCount((count) => count + 1);
    });
    return () => searches.unsubscribe();
  }, [searchManager, component]);
  // The manager never changes, so this cleanup runs when the page goes away.
  useEffect(() => () => searchManager.unsubAll(), [searchManager]);
  useOnAccountSwitch(() => searchManager.refresh());

  // Without keyboardShouldPersistTaps the first tap on a keyword would only close the keyboard.
  return (
    <View style={styles.page}>
      <GlobalSearchBar searchManager={searchManager} />
      {showingResult ? (
        <SearchResultTabs key={searchCount} searchManager={searchManager} tabs={tabs} />
      ) : (
        <ScrollView
          automaticallyAdjustKeyboardInsets
          keyboardDismissMode="on-drag"
          keyboardShouldPersistTaps="always"
          onScrollBeginDrag={Keyboard.dismiss}
          contentContainerStyle={{ paddingBottom: iosSafeBottomPaddingV2(20) }}
        >
          <SearchHistoryView searchManager={searchManager} />
          <SearchSuggestionsView searchManager={searchManager} />
        </ScrollView>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
});
