/*
 * Shows the back button and the keyword field at the top of the search page. The field's text
 * lives in the search manager's subject and not in this component, so the other views of the page
 * follow it as the user types. Focusing or clearing the field hides the results, and submitting
 * leaves the search to the manager.
 */
import { StyleSheet } from 'react-native';
import { SearchField } from '#common/SearchField.tsx';
import { NavBackBtn } from '#components/NavigationBars/NavBackBtn.tsx';
import { NavigationBarContainer } from '#components/NavigationBars/NavigationBarContainer.tsx';
import { StatusBar } from '#native-modules/StatusBar.tsx';
import type { SearchManager } from './SearchManager.ts';
import { useSubject } from './useSubject.ts';
import { useSuggestions } from './useSuggestions.ts';

export function GlobalSearchBar({ searchManager }: { searchManager: SearchManager }) {
  const { searchInputChangeSubject, showingResultSubject } = searchManager;
  const searchInput = useSubject(searchInputChangeSubject);
  const { suggestions } = useSuggestions();

  // The page chooses its view by showingResultSubject, so this leads back to the history and the
  // suggestions, which then find an empty input.
  const clear = () => {
    showingResultSubject.next(false);
    searchInputChangeSubject.next('');
  };

  return (
    <NavigationBarContainer>
      <StatusBar statusBarStyle="dark-content" />
      <NavBackBtn />
      <SearchField
        value={searchInput}
        placeholder={suggestions[0] ?? ''}
        autoFocus
        style={styles.field}
        onFocus={() => showingResultSubject.next(false)}
        onChangeText={(text) => searchInputChangeSubject.next(text)}
        onSubmitEditing={() => searchManager.submitInput()}
        onClear={clear}
      />
    </NavigationBarContainer>
  );
}

const styles = StyleSheet.create({
  field: { flex: 1, marginLeft: 8, marginRight: 4 },
});
