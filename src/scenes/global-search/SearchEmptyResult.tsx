/*
 * Tells the user that a search found nothing. It quotes the text that was searched and not the one
 * in the field, so the message still fits the results when they are shown again after an empty
 * submit.
 */
import { StyleSheet, View } from 'react-native';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { Text } from '#components/j6/Text.tsx';
import { EmptySearch } from './img/empty_search.tsx';
import type { SearchManager } from './SearchManager.ts';

export function SearchEmptyResult({ searchManager }: { searchManager: SearchManager }) {
  return (
    <View style={styles.view}>
      <EmptySearch />
      <Text style={styles.text}>{`We couldn’t find anything to show for “${searchManager.searchedText}”.`}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  view: { alignItems: 'center', paddingTop: 100, paddingHorizontal: 40 },
  text: { maxWidth: '100%', marginTop: 24, fontSize: 18, color: J6Colors.grey, textAlign: 'center' },
});
