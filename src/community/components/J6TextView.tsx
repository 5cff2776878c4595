/*
 * Holds the typed text itself, starting from the `text` prop, and leaves scrolling off so that the
 * field takes the height of its content. A parent that has to make room for it listens to
 * `onHeightChange`.
 */
import { useRef } from 'react';
import { StyleSheet, type TextInputProps } from 'react-native';
import { TextInput } from '#components/j6/TextInput.tsx';
import { useStateFromProp } from '#utils/hooks/useStateFromProp.ts';

interface J6TextViewProps
  extends Pick<
    TextInputProps,
    | 'placeholder'
    | 'placeholderTextColor'
    | 'autoFocus'
    | 'onFocus'
    | 'onBlur'
    | 'onSelectionChange'
    | 'onLayout'
    | 'onChange'
    | 'style'
  > {
  text?: string;
  minHeight?: number;
  /**
   * `previous` is 0 in the first report, before anything was measured.
   */
  onHeightChange?: (previous: number, height: number) => void;
}

/** A multiline text input that grows with its text. */
export function J6TextView({ text = '', minHeight = 32, onHeightChange, onChange, style, ...input }: J6TextViewProps) {
  const [shown, setShown] = useStateFromProp(text);
  // A ref, because a new height needs no render here.
  const height = useRef(0);
  return (
    <TextInput
      {...input}
      multiline
      scrollEnabled={false}
      underlineColorAndroid="transparent"
      value={shown}
      onChange={(event) => {
        setShown(event.nativeEvent.text);
        onChange?.(event);
      }}
      onContentSizeChange={({ nativeEvent }) => {
        const previous = height.current;
        height.current = Math.ceil(nativeEvent.contentSize.height);
        // Heights are compared after rounding up: going from 40.3 to 40.8 stays at 41 and reports
        // nothing.
        if (height.current !== previous) onHeightChange?.(previous, height.current);
      }}
      style={[styles.input, { minHeight }, style]}
    />
  );
}

const styles = StyleSheet.create({
  input: { paddingVertical: 0, fontSize: 18, textAlignVertical: 'top' },
});
