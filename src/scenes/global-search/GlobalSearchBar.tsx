import { useRef } from 'react';
import { type TextInput as NativeTextInput, Platform, StatusBar, StyleSheet, View } from 'react-native';
import { Touchable } from '#components/base/Touchable.tsx';
import { Icon } from '#components/Icon.tsx';
import { TextInput } from '#components/j6/TextInput.tsx';
import { NavBackBtn } from '#components/NavigationBars/NavBackBtn.tsx';
import { NavigationBarContainer } from '#components/NavigationBars/NavigationBarContainer.tsx';
import type { SearchManager } from './SearchManager.ts';
import { useSubject } from './useSubject.ts';
import { useSuggestions } from './useSuggestions.ts';

export function GlobalSearchBar({ searchManager }: { searchManager: SearchManager }) {
  const { searchInputChangeSubject, showingResultSubject } = searchManager;
  const searchInput = useSubject(searchInputChangeSubject);
  const { suggestions } = useSuggestions();
  const input = useRef<NativeTextInput>(null);

  const clear = () => {
    showingResultSubject.next(false);
    searchInputChangeSubject.next('');
    input.current?.focus();
  };

  return (
    <NavigationBarContainer>
      <StatusBar barStyle="dark-content" />
      <NavBackBtn />
      <View style={styles.field}>
        <TextInput
          ref={input}
          accessibilityLabel="Search"
          value={searchInput}
          placeholder={suggestions[0] ?? ''}
          autoFocus
          autoCorrect={false}
          autoCapitalize="none"
          returnKeyType="search"
          clearButtonMode="always"
          underlineColorAndroid="transparent"
          style={styles.input}
          onFocus={() => showingResultSubject.next(false)}
          onChangeText={(text) => searchInputChangeSubject.next(text)}
          onSubmitEditing={() => searchManager.submitInput()}
        />
        {Platform.OS === 'android' && searchInput !== '' && (
          <Touchable accessibilityRole="button" accessibilityLabel="Clear text" style={styles.clear} onPress={clear}>
            <Icon name="close" size={16} />
          </Touchable>
        )}
      </View>
    </NavigationBarContainer>
  );
}

const styles = StyleSheet.create({
  field: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    height: 32,
    marginLeft: 8,
    marginRight: 4,
    borderRadius: 16,
    backgroundColor: '#f3f3f5',
  },
  input: { flex: 1, height: 32, paddingVertical: 0, paddingLeft: 16, paddingRight: 4, fontSize: 16 },
  clear: { width: 36, height: 36, alignItems: 'center', justifyContent: 'center' },
});
