/*
 * Lists completions of the typed text as rows, each of which starts a search for its text when
 * tapped. It holds no state and renders nothing of its own for an empty list.
 */
import { FlatList, StyleSheet } from 'react-native';
import { Touchable } from '#components/base/Touchable.tsx';
import { Icon } from '#components/Icon.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { Text } from '#components/j6/Text.tsx';
import { ListSeparator } from '#components/list/ListSeparator.tsx';

/**
 * The texts must be distinct because each is its row's key; `useSuggestions` removes duplicates
 * before they get here. `keyboardShouldPersistTaps="handled"` lets the first tap reach a row while
 * the keyboard is up. Without it, that tap would only dismiss the keyboard.
 */
export function SuggestionList({ texts, onSearch }: { texts: string[]; onSearch: (keyword: string) => void }) {
  return (
    <FlatList
      data={texts}
      keyExtractor={(text) => text}
      initialNumToRender={20}
      keyboardDismissMode="on-drag"
      keyboardShouldPersistTaps="handled"
      ItemSeparatorComponent={ListSeparator}
      renderItem={({ item }) => (
        <Touchable accessibilityRole="button" style={styles.row} onPress={() => onSearch(item)}>
          <Icon name="search" size={18} color={J6Colors.grey} />
          <Text numberOfLines={1} style={styles.text}>
            {item}
          </Text>
        </Touchable>
      )}
    />
  );
}

/**
 * The fixed height keeps rows equal, and `flex: 1` gives the text the width left by the icon, so a
 * long one is cut to a single line.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10, height: 48, paddingHorizontal: 16 },
  text: { flex: 1, fontSize: 16 },
});
