/*
 * Draws the navigation bar that holds the search field. The field is controlled: changes go out
 * through `onEdit` and return as `text`. The same callback also leaves the results, so typing,
 * clearing, focusing and going back from results share one path. Submitting carries no text,
 * leaving the caller to decide what an empty field searches for.
 */
import { StyleSheet } from 'react-native';
import { SearchField } from '#common/SearchField.tsx';
import { Touchable } from '#components/base/Touchable.tsx';
import { touchArea } from '#components/base/touchArea.ts';
import { Icon } from '#components/Icon.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { SemiboldText } from '#components/j6/Text.tsx';
import { NavBackBtn } from '#components/NavigationBars/NavBackBtn.tsx';
import { NavigationBarContainer } from '#components/NavigationBars/NavigationBarContainer.tsx';
import { StatusBar } from '#native-modules/StatusBar.tsx';

interface Props {
  text: string;
  placeholder: string;
  /**
   * Changes three things: what the back button does, whether focusing the field leaves the
   * results, and whether the Search button is shown.
   */
  showingResults: boolean;
  /** Leaves the results, with this text in the field. */
  onEdit: (text: string) => void;
  onSubmit: () => void;
}

/**
 * Focusing the field over results calls `onEdit` with the unchanged text, which brings back the
 * suggestions for it. While results show, the back button clears the field and so returns to the
 * start view; otherwise it gets no handler and keeps its own behaviour. `autoFocus` applies on
 * mount, so a page opened with a keyword does not raise the keyboard over its results.
 */
export function SearchBar({ text, placeholder, showingResults, onEdit, onSubmit }: Props) {
  const clear = () => onEdit('');
  return (
    <NavigationBarContainer bgColor="white" hideBottomBorder>
      <StatusBar statusBarStyle="dark-content" />
      <NavBackBtn backBtnMode="back" tintColor={J6Colors.darkText} onPressClose={showingResults ? clear : undefined} />
      <SearchField
        value={text}
        placeholder={placeholder}
        autoFocus={!text}
        style={styles.field}
        onFocus={() => showingResults && onEdit(text)}
        onChangeText={onEdit}
        onSubmitEditing={onSubmit}
        onClear={clear}
      >
        <Touchable
          accessibilityRole="button"
          accessibilityLabel="Start search"
          hitSlop={touchArea(18)}
          onPress={onSubmit}
        >
          <Icon name="search" size={18} color={J6Colors.grey} />
        </Touchable>
      </SearchField>
      {!showingResults && (
        <Touchable accessibilityRole="button" hitSlop={touchArea(70, 32)} style={styles.button} onPress={onSubmit}>
          <SemiboldText style={styles.buttonText}>Search</SemiboldText>
        </Touchable>
      )}
    </NavigationBarContainer>
  );
}

/**
 * A radius of 16 on a height of 32 gives the button fully rounded ends.
 */
const styles = StyleSheet.create({
  field: { flex: 1, marginHorizontal: 8, paddingLeft: 10 },
  button: {
    height: 32,
    justifyContent: 'center',
    paddingHorizontal: 14,
    borderRadius: 16,
    backgroundColor: J6Colors.nivoPurple,
  },
  buttonText: { fontSize: 14, color: 'white' },
});
