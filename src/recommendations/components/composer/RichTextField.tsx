/*
 * Joins a rich text editor and its row of insert buttons around one RichText object. The editor
 * attaches to that object's ref and reports changes to it, and the buttons act through its
 * handlers, so both work on the same text.
 */
import { StyleSheet, View } from 'react-native';
import { J6RichEditor } from '#community/components/composer/editor/J6RichEditor.tsx';
import { InsertButtons, type InsertButtonsProps } from '#community/components/composer/InsertButtons.tsx';
import type { RichText } from './useRichText.ts';

interface Props extends Pick<InsertButtonsProps, 'photo' | 'onInsertImage'> {
  /**
   * Belongs to the caller, which reads the content from it; this component holds no state.
   */
  text: RichText;
  placeholder: string;
  placeholderColor?: string;
  autoFocus?: boolean;
}

/** An editor with its row of tools. */
export function RichTextField({ text, placeholder, placeholderColor, autoFocus = false, ...photoButton }: Props) {
  return (
    <>
      <J6RichEditor
        ref={text.editor}
        placeholder={placeholder}
        placeholderColor={placeholderColor}
        autoFocus={autoFocus}
        minHeight={96}
        onChange={text.onChange}
      />
      <View style={styles.tools}>
        <InsertButtons {...text.handlers} {...photoButton} />
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  tools: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: 8,
    height: 46,
    paddingRight: 10,
  },
});
