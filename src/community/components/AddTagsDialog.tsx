/*
 * Lets the user type tags, or pick them from a loaded list, in one text field on a slide-up sheet.
 * The text is the only state of its own: picking a tag rewrites it through `withTag`, and Save
 * hands it on as typed. Both buttons leave through the sheet's `close`, so the caller hears about
 * it once the sheet is done. `splitTags` is the counterpart that turns such a text into separate
 * names.
 */
import { useContext, useState } from 'react';
import { KeyboardAvoidingView, Platform, ScrollView, StyleSheet, View } from 'react-native';
import { getAllCategoryTags } from '#api/recommendations.ts';
import { ContainerTopContext } from '#app/contexts.ts';
import { Touchable } from '#components/base/Touchable.tsx';
import { J6Button, PillButton } from '#components/j6/J6Button.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { SemiboldText, Text } from '#components/j6/Text.tsx';
import { TextInput } from '#components/j6/TextInput.tsx';
import { SlideUpSheet, sheetTop } from '#components/overlay/SlideUpSheet.tsx';
import { Toast } from '#native-modules/Toast.ts';
import { opacityColor } from '#utils/colors.ts';
import { useLoad } from '#utils/hooks/useLoad.ts';

interface Props {
  onPressClose: () => void;
  /** Called with the text as typed, instead of `onPressClose`. */
  onAddTag: (text: string) => void;
}

/**
 * Trims the text and appends the tag, adding a comma unless a separator already ends it. "night
 * crib" with Bath becomes "night crib, Bath", while " crib; " becomes "crib; Bath". Blank text
 * gives just the tag, without a leading comma. Names already in the text are not looked at, so a
 * tag picked twice appears twice.
 */
export function withTag(text: string, tag: string): string {
  const typed = text.trim();
  if (!typed) return tag;
  return `${typed}${/[,;]$/.test(typed) ? '' : ','} ${tag}`;
}

/**
 * An empty name becomes an empty array, which `flatMap` flattens to nothing. So "crib,; night crib
 * " gives "crib" and "night crib": double or closing separators leave no blank names, and spaces
 * inside a name stay.
 */
export const splitTags = (text: string): string[] => text.split(/[,;]/).flatMap((name) => name.trim() || []);

/** A dialog in which the user types or picks tags. */
export function AddTagsDialog({ onPressClose, onAddTag }: Props) {
  const [text, setText] = useState('');
  // KeyboardAvoidingView knows its position only within its parent, so it has to be told how far
  // down the screen the sheet begins: the container's top plus the sheet's own.
  const containerTop = useContext(ContainerTopContext);
  // Until the tags have loaded the list is empty and the user can already type. Records without a
  // name are dropped, as they would show up as blank buttons.
  const tags = useLoad(getAllCategoryTags).data?.filter(({ tag_name }) => tag_name) ?? [];
  return (
    <SlideUpSheet movesWithDim duration={700} onClosed={onPressClose}>
      {(close) => (
        <View style={styles.sheet}>
          <View style={styles.header}>
            <J6Button text="Cancel" textStyle={styles.cancel} onPress={() => close()} />
            <SemiboldText accessibilityRole="header" style={styles.title}>
              Add tags
            </SemiboldText>
            <PillButton
              highlighted
              text="Save"
              onPress={() => {
                // The trimmed text is only tested; what is handed on keeps its spaces. Blank text
                // leaves the sheet open. The function given to `close` takes the place of
                // `onClosed`, so after Save the caller gets `onAddTag` and not `onPressClose` as
                // well.
                if (text.trim()) close(() => onAddTag(text));
                else Toast.showSuccessMessage('Sorry, the content is too short.', 3000);
              }}
            />
          </View>
          <KeyboardAvoidingView
            behavior={Platform.OS === 'ios' ? 'padding' : undefined}
            keyboardVerticalOffset={containerTop + sheetTop()}
            style={styles.body}
          >
            <TextInput
              multiline
              autoFocus
              value={text}
              placeholder="Add tags to make their content visible to more people. Add tags, use “,” or “;” to separate two tags."
              style={styles.input}
              onChangeText={setText}
            />
            <Text style={styles.hint}>You can pick one of the main tag below:</Text>
            <ScrollView
              keyboardShouldPersistTaps="handled"
              keyboardDismissMode="on-drag"
              contentContainerStyle={styles.tags}
            >
              {tags.map(({ uuid, tag_name }) => (
                <View key={uuid} style={styles.half}>
                  <Touchable
                    accessibilityRole="button"
                    style={styles.tag}
                    onPress={() => setText(withTag(text, tag_name))}
                  >
                    <SemiboldText numberOfLines={1} style={styles.tagText}>
                      {tag_name}
                    </SemiboldText>
                  </Touchable>
                </View>
              ))}
            </ScrollView>
          </KeyboardAvoidingView>
        </View>
      )}
    </SlideUpSheet>
  );
}

/**
 * `half` puts two tags in a row. Its padding of 6 and the 10 of `tags` add up to 16, which lines
 * the buttons up with the header, the input and the hint.
 */
const styles = StyleSheet.create({
  sheet: {
    flex: 1,
    borderTopLeftRadius: 14,
    borderTopRightRadius: 14,
    backgroundColor: 'white',
    overflow: 'hidden',
  },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: 56,
    paddingHorizontal: 16,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: J6Colors.border,
  },
  cancel: { fontSize: 16 },
  title: { fontSize: 18 },
  body: { flex: 1 },
  input: { height: 94, padding: 16, fontSize: 16, lineHeight: 20, textAlignVertical: 'top', color: J6Colors.darkText },
  hint: { marginVertical: 12, marginHorizontal: 16, fontSize: 14, color: J6Colors.lightText },
  tags: { flexDirection: 'row', flexWrap: 'wrap', paddingHorizontal: 10, paddingBottom: 34 },
  half: { width: '50%', padding: 6 },
  tag: {
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 12,
    borderRadius: 22,
    backgroundColor: opacityColor(J6Colors.nivoPurple, 0.15),
  },
  tagText: { fontSize: 14, color: J6Colors.nivoPurple },
});
