/*
 * Draws the search bar, with one layout for Android and another for the other platforms, over the
 * same input settings. Two states feed the field: what the user typed, and the text prop, which
 * shows only while nothing is typed. Typing, the Android clear button and the ref's type() go
 * through one function, which keeps the two in step and tells the parent.
 */
import { type Ref, useImperativeHandle, useState } from 'react';
import {
  Keyboard,
  Platform,
  type StyleProp,
  StyleSheet,
  type TextInputProps,
  View,
  type ViewStyle,
} from 'react-native';
import { Icon } from '#components/Icon.tsx';
import { NativeNavigator } from '#native-modules/NativeNavigator.ts';
import { useStateFromProp } from '#utils/hooks/useStateFromProp.ts';
import { BackButton, J6Button } from './J6Button.tsx';
import { J6Colors } from './J6Colors.ts';
import { TextInput } from './TextInput.tsx';

export interface J6SearchHandle {
  /** Replaces the text, as if the user had typed it. */
  type(text: string): void;
}

interface J6SearchProps {
  ref?: Ref<J6SearchHandle>;
  /** Shown until the user types. The search key does not submit it. */
  text?: string;
  /**
   * Also the field's accessibility label, so a screen reader has a name for it when text is filled
   * in.
   */
  placeholder?: string;
  /**
   * Gets the typed keyword, which is empty when nothing was typed; the receiver has to expect
   * that.
   */
  onSearch?: (keyword: string) => void;
  onChangeText?: (text: string) => void;
  autoFocus?: boolean;
  style?: StyleProp<ViewStyle>;
}

/**
 * The keyboard is put away first, then the page is closed.
 */
const closePage = () => {
  Keyboard.dismiss();
  NativeNavigator.popOrDismiss();
};

/** The bar at the top of a search page, with the button that closes the page. */
export function J6Search(props: J6SearchProps) {
  const { text = '', placeholder = 'Search', onSearch, onChangeText, autoFocus = false, style } = props;
  // Typed text only. It starts empty even when the text prop is set, and this is what the search
  // key submits.
  const [keyword, setKeyword] = useState('');
  // Follows the prop: a new value replaces this state, while rendering with the same value leaves
  // it alone.
  const [inputKeyword, setInputKeyword] = useStateFromProp(text);
  const change = (typed: string) => {
    setKeyword(typed);
    // Without this, clearing the field would bring the prop's text back, because an empty keyword
    // lets inputKeyword show. With "names" given and "cots" typed, clearing leaves both states
    // empty.
    setInputKeyword('');
    onChangeText?.(typed);
  };
  // Gives the ref the same function that typing uses, so onChangeText is called for text set by
  // the parent as well.
  useImperativeHandle(props.ref, () => ({ type: change }));
  // Shared by both layouts, so value and handlers cannot differ between platforms; each layout
  // adds only its own look and clear button.
  const input: TextInputProps = {
    value: keyword || inputKeyword,
    placeholder,
    autoFocus,
    returnKeyType: 'search',
    accessibilityLabel: placeholder,
    onChangeText: change,
    onSubmitEditing: () => onSearch?.(keyword),
  };
  return Platform.OS === 'android' ? (
    <View style={[styles.barAndroid, style]}>
      <BackButton text="" onPress={closePage} />
      <TextInput {...input} underlineColorAndroid="transparent" style={styles.inputAndroid} />
      <J6Button
        image="close-circle"
        tintColor={J6Colors.lightText}
        accessibilityLabel="Clear"
        onPress={() => change('')}
        style={styles.clear}
      />
    </View>
  ) : (
    <View style={[styles.bar, style]}>
      <View style={styles.field}>
        <Icon name="search" size={16} color={J6Colors.lightText} />
        <TextInput {...input} clearButtonMode="always" style={styles.input} />
      </View>
      <J6Button text="Cancel" textStyle={styles.cancelText} onPress={closePage} style={styles.cancel} />
    </View>
  );
}

/**
 * Used for both the rounded box and the input inside it, so that no edge shows between them.
 */
const FIELD_COLOR = '#E2E3E6';

const styles = StyleSheet.create({
  barAndroid: { flexDirection: 'row', alignItems: 'center', height: 56, elevation: 2, backgroundColor: 'white' },
  inputAndroid: { flex: 1, fontSize: 18 },
  clear: { padding: 16 },
  bar: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: 8 },
  field: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 8,
    borderRadius: 5,
    backgroundColor: FIELD_COLOR,
  },
  input: { flex: 1, height: 28, marginLeft: 6, padding: 0, fontSize: 17, backgroundColor: FIELD_COLOR },
  cancel: { marginLeft: 10 },
  cancelText: { fontSize: 17 },
});
