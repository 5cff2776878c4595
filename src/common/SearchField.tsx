/*
 * Wraps a text input in a rounded search box with room for content before the text and a clear
 * button after it. The caller owns the text: it passes `value` in and empties it in `onClear`.
 */
import { type ReactNode, useRef } from 'react';
import {
  type TextInput as NativeTextInput,
  Platform,
  type StyleProp,
  StyleSheet,
  type TextInputProps,
  View,
  type ViewStyle,
} from 'react-native';
import { Touchable } from '#components/base/Touchable.tsx';
import { Icon } from '#components/Icon.tsx';
import { TextInput } from '#components/j6/TextInput.tsx';

interface Props extends Omit<TextInputProps, 'style'> {
  /** Called by the clear button, which this component renders itself on Android. The field then takes the focus. */
  onClear: () => void;
  /**
   * Applies to the box around the input; the input's own style is fixed.
   */
  style?: StyleProp<ViewStyle>;
  /** Rendered before the text. */
  children?: ReactNode;
}

/**
 * The remaining props are spread after the defaults, so a caller can override the label, the
 * return key and the like. On Android the clear button depends on `value`, so it is missing while
 * the text is empty or not passed in.
 */
export function SearchField({ onClear, style, children, ...inputProps }: Props) {
  const input = useRef<NativeTextInput>(null);
  const clear = () => {
    // Focused first: an `onFocus` that sets the text must not undo the clearing.
    input.current?.focus();
    onClear();
  };
  return (
    <View style={[styles.field, style]}>
      {children}
      <TextInput
        ref={input}
        accessibilityLabel="Search"
        autoCorrect={false}
        autoCapitalize="none"
        returnKeyType="search"
        clearButtonMode="always"
        underlineColorAndroid="transparent"
        style={styles.input}
        {...inputProps}
      />
      {Platform.OS === 'android' && Boolean(inputProps.value) && (
        <Touchable accessibilityRole="button" accessibilityLabel="Clear text" style={styles.clear} onPress={clear}>
          <Icon name="close" size={16} />
        </Touchable>
      )}
    </View>
  );
}

/**
 * The clear button is 36 points high in a 32-point box, so it reaches 2 points beyond it above and
 * below.
 */
const styles = StyleSheet.create({
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    height: 32,
    paddingLeft: 16,
    borderRadius: 20,
    backgroundColor: '#f3f3f5',
  },
  input: { flex: 1, minWidth: 0, alignSelf: 'stretch', padding: 0, paddingRight: 4, fontSize: 16 },
  clear: { width: 36, height: 36, alignItems: 'center', justifyContent: 'center' },
});
