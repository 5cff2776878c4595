/*
 * Renders the heading text of a topic, preferring the snippets of a search to the record's own
 * title and description. `TopicTitle` serves rows with text and polls, `VideoTitle` the rows with
 * an inline player. Both take the first snippet of a field and ignore further ones.
 */
import { StyleSheet, View } from 'react-native';
import type { TopicRecord } from '#api/records.ts';
import { Snippet } from '#community/cells/HighlightSearchText.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { SemiboldText, Text } from '#components/j6/Text.tsx';
import { stripHtmlTags } from '#utils/html.ts';
import { topicCellStyles } from './topicCellStyles.ts';

const MAX_LINES = 3;

/** A topic's title and description, or the snippets that a search found in them. */
export function TopicTitle({ topic }: { topic: TopicRecord }) {
  const titleSnippet = topic.highlight?.title?.[0];
  const contentSnippet = topic.highlight?.content?.[0];
  const description = stripHtmlTags(topic.desc);
  // With no snippet, title and description are nested in one text element, so they share the three
  // lines: a title that takes two leaves one for the description.
  if (!titleSnippet && !contentSnippet) {
    return (
      <Text numberOfLines={MAX_LINES} style={topicCellStyles.description}>
        <SemiboldText style={topicCellStyles.title}>{topic.title}</SemiboldText>
        {description && `\n${description}`}
      </Text>
    );
  }
  // With a snippet in either field the two are separate elements. The field that has the snippet
  // may run to any length, so that the match is not cut off; the other is limited to three lines
  // of its own.
  return (
    <View>
      <SemiboldText numberOfLines={titleSnippet ? undefined : MAX_LINES} style={topicCellStyles.title}>
        {titleSnippet ? <Snippet snippet={titleSnippet} whole /> : topic.title}
      </SemiboldText>
      {contentSnippet || description ? (
        <Text numberOfLines={contentSnippet ? undefined : MAX_LINES} style={topicCellStyles.description}>
          {contentSnippet ? <Snippet snippet={contentSnippet} /> : description}
        </Text>
      ) : null}
    </View>
  );
}

/**
 * Leaves the description out and keeps to one line. The title takes the remaining width and is cut
 * off there, so "See More" stays in view.
 */
export function VideoTitle({ topic }: { topic: TopicRecord }) {
  const snippet = topic.highlight?.title?.[0];
  return (
    <View style={styles.line}>
      <SemiboldText numberOfLines={1} style={[topicCellStyles.title, topicCellStyles.fill]}>
        {snippet ? <Snippet snippet={snippet} whole /> : topic.title}
      </SemiboldText>
      <Text style={styles.more}>See More</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  more: { fontSize: 14, color: J6Colors.nivoPurple },
});
