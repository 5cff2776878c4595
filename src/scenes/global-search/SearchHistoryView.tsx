/*
 * Offers earlier keywords as chips while the search field is empty. A tap on a chip repeats that
 * search through the manager, and "Clear" empties the history once the user has confirmed it. Both
 * the history and the input are read from the manager's subjects, so the section comes and goes as
 * they change.
 */
import { Keyboard, StyleSheet, View } from 'react-native';
import { askToDeleteSearchHistory } from '#common/askToDeleteSearchHistory.ts';
import { Touchable } from '#components/base/Touchable.tsx';
import { touchArea } from '#components/base/touchArea.ts';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { SemiboldText } from '#components/j6/Text.tsx';
import type { SearchManager } from './SearchManager.ts';
import { useSubject } from './useSubject.ts';

export function SearchHistoryView({ searchManager }: { searchManager: SearchManager }) {
  const history = useSubject(searchManager.searchHistorySubject);
  const input = useSubject(searchManager.searchInputChangeSubject);
  // This return has to follow the hooks, which must run in the same order on each render. Even a
  // single space in the field hides the history.
  if (!history?.length || input) return null;

  const askToClear = () => askToDeleteSearchHistory(() => searchManager.clearSearchHistory());
  // The page's scroll view leaves the keyboard open on a tap, so it is closed here before the
  // results appear.
  const search = (keyword: string) => {
    Keyboard.dismiss();
    searchManager.applyHistoryOrSuggestion(keyword);
  };

  // Each keyword is the key of its chip, so the history must not hold the same one twice.
  return (
    <View style={styles.section}>
      <View style={styles.header}>
        <SemiboldText accessibilityRole="header" style={styles.title}>
          Search History
        </SemiboldText>
        <Touchable accessibilityRole="button" hitSlop={touchArea(24)} onPress={askToClear}>
          <SemiboldText style={styles.clear}>Clear</SemiboldText>
        </Touchable>
      </View>
      <View style={styles.chips}>
        {history.map((keyword) => (
          <Touchable key={keyword} accessibilityRole="button" style={styles.chip} onPress={() => search(keyword)}>
            <SemiboldText numberOfLines={1} style={styles.keyword}>
              {keyword}
            </SemiboldText>
          </Touchable>
        ))}
      </View>
    </View>
  );
}

/**
 * A long keyword is cut off at the width of the row, thanks to the chip's maxWidth and the single
 * line of text.
 */
const styles = StyleSheet.create({
  section: { paddingHorizontal: 16, paddingTop: 24 },
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  title: { fontSize: 20 },
  clear: { fontSize: 18, color: J6Colors.nivoPurple },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 12, marginTop: 16 },
  chip: {
    maxWidth: '100%',
    minHeight: 32,
    justifyContent: 'center',
    paddingHorizontal: 16,
    borderRadius: 16,
    backgroundColor: J6Colors.grayBg,
  },
  keyword: { fontSize: 18 },
});
