/*
 * Shows the tags of a new post in a composer form. With an empty list it is a single prompt, and
 * otherwise a wrapping line of chips that ends in a button for more. The tag state belongs to the
 * page, so presses here go through the functions in `tags`, and the dialog they open is rendered
 * by the page.
 */
import { StyleSheet, View } from 'react-native';
import { J6Button } from '#components/j6/J6Button.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { SemiboldText } from '#components/j6/Text.tsx';
import { FilledRow, PromptRow } from './FormRow.tsx';
import type { Tags } from './useTags.tsx';

export function TagRow({ tags, isRequired }: { tags: Tags; isRequired: boolean }) {
  if (tags.list.length === 0) {
    return (
      <PromptRow icon="tag" text={isRequired ? 'Add tags (←required)' : 'Add tags (optional)'} onPress={tags.ask} />
    );
  }
  // The tag itself serves as the key, which works because the list is kept free of repeats.
  return (
    <FilledRow icon="tag">
      <View style={styles.chips}>
        {tags.list.map((tag) => (
          <View key={tag} style={[styles.chip, styles.tag]}>
            <SemiboldText numberOfLines={1} style={styles.text}>
              {tag}
            </SemiboldText>
            <J6Button
              image="close"
              accessibilityLabel={`Remove ${tag}`}
              imageStyle={styles.icon}
              onPress={() => tags.remove(tag)}
            />
          </View>
        ))}
        <J6Button
          text="Tags"
          image="plus"
          style={[styles.chip, styles.add]}
          textStyle={styles.text}
          imageStyle={styles.icon}
          onPress={tags.ask}
        />
      </View>
    </FilledRow>
  );
}

/**
 * A chip is at most as wide as the row and its text may shrink, so a long tag is cut off and its
 * remove button stays visible.
 */
const styles = StyleSheet.create({
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  chip: { maxWidth: '100%', height: 30, gap: 4, paddingHorizontal: 12, borderRadius: 15 },
  tag: { flexDirection: 'row', alignItems: 'center', paddingRight: 6, backgroundColor: J6Colors.nivoPurple3 },
  add: { borderWidth: 1, borderColor: J6Colors.nivoPurple40 },
  text: { flexShrink: 1, fontSize: 14, color: J6Colors.nivoPurple },
  icon: { width: 14, height: 14 },
});
