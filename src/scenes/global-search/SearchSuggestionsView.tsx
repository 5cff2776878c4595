/*
 * Offers searches while the user types: suggestions that begin with the input, then a row that
 * searches for the input itself. The input comes from the manager's stream, so a change published
 * elsewhere updates the list too. Tapping either kind of row goes through
 * applyHistoryOrSuggestion, which publishes the search, copies the keyword into the input and
 * reveals the results.
 */
import { Keyboard, StyleSheet, View } from 'react-native';
import { Spinner } from '#common/Spinner.tsx';
import { Touchable } from '#components/base/Touchable.tsx';
import { Icon } from '#components/Icon.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { BoldText, SemiboldText, Text } from '#components/j6/Text.tsx';
import type { SearchManager } from './SearchManager.ts';
import { useSubject } from './useSubject.ts';
import { useSuggestions } from './useSuggestions.ts';

const MAX_SUGGESTIONS = 10;

export function SearchSuggestionsView({ searchManager }: { searchManager: SearchManager }) {
  const input = useSubject(searchManager.searchInputChangeSubject);
  const { suggestions, isLoading } = useSuggestions();
  if (isLoading) return <Spinner />;

  // Used for matching only; the last row shows and searches the input as typed. An empty query is
  // a prefix of everything, so the first ten suggestions appear.
  const query = input.trim().toLowerCase();
  // Duplicates are removed before the cut, so they take up none of the ten places, and because the
  // text is the React key.
  const matches = [...new Set(suggestions)]
    .filter((keywords) => keywords.toLowerCase().startsWith(query))
    .slice(0, MAX_SUGGESTIONS);
  const search = (keyword: string) => {
    Keyboard.dismiss();
    searchManager.applyHistoryOrSuggestion(keyword);
  };

  // The bold part is cut from the suggestion itself by the length of the query, which preserves
  // its capitals: for the input sle, Sleep sack shows Sle in bold and then ep sack. The heading
  // appears only while the input is empty.
  return (
    <View style={styles.section}>
      {!input && matches.length > 0 && (
        <SemiboldText accessibilityRole="header" style={styles.title}>
          Suggested for you
        </SemiboldText>
      )}
      {matches.map((keywords) => (
        <Touchable key={keywords} accessibilityRole="button" style={styles.row} onPress={() => search(keywords)}>
          <Icon name="search" size={24} color={J6Colors.grey} />
          <Text numberOfLines={1} style={styles.text}>
            {query ? <BoldText style={styles.size}>{keywords.slice(0, query.length)}</BoldText> : null}
            {keywords.slice(query.length)}
          </Text>
        </Touchable>
      ))}
      {input ? (
        <Touchable accessibilityRole="button" style={styles.row} onPress={() => search(input)}>
          <Text style={[styles.text, styles.link]}>
            See results for <BoldText style={[styles.size, styles.link]}>{input}</BoldText>
          </Text>
        </Touchable>
      ) : null}
    </View>
  );
}

/**
 * The nested bold parts use size rather than text: the same 18 points, without the flex that the
 * row's outer text needs.
 */
const styles = StyleSheet.create({
  section: { paddingHorizontal: 16, paddingTop: 8 },
  title: { marginTop: 16, marginBottom: 8, fontSize: 20 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 12 },
  text: { flex: 1, fontSize: 18 },
  size: { fontSize: 18 },
  link: { color: J6Colors.nivoPurple },
});
