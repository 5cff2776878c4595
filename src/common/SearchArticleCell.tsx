/*
 * Renders an article as a pressable row: the title on top, then the text beside an optional
 * thumbnail, with an optional line of view and like counts. Title and text prefer the highlighted
 * versions in the record and fall back to the plain ones. Pressing anywhere on the row opens the
 * article's topic, with a page source that names this cell.
 */
import type { ReactNode } from 'react';
import { Image, Pressable, StyleSheet, View } from 'react-native';
import type { ArticleRecord } from '#api/articles.ts';
import { UnilogInfoManager, useAnalyticsComponent } from '#app/UnilogInfoManager.ts';
import { Icon } from '#components/Icon.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { PageNav } from '#native-modules/PageNav.ts';
import { HighlightText } from '#nivo-ui/HighlightText.tsx';
import { Text } from '#nivo-ui/Text.tsx';

/**
 * Shared by title and text so that matches look the same in both. It is spread last, so it wins
 * over props of the same name.
 */
const highlight = { highlightFont: 'semibold', highlightColor: J6Colors.highlightRed } as const;

interface Props {
  article: ArticleRecord;
  /**
   * The count row takes the place of one line of text: two lines are shown with it, three without.
   */
  shouldShowCountRow?: boolean;
}

/** An article in a list; a tap opens its topic. */
export function SearchArticleCell({ article, shouldShowCountRow = false }: Props): ReactNode {
  const component = useAnalyticsComponent();
  // The fallbacks below use `||`, so an empty highlight gives way to the plain text just as a
  // missing one does.
  const { title, introduction, highlight_title, highlight_content, thumbnail_url } = article;
  const openTopic = () =>
    PageNav.openTopicWithProps(article.topic_id, UnilogInfoManager.genPageSource(component, 'article-cell'));
  return (
    <Pressable accessibilityRole="link" onPress={openTopic} style={styles.cell}>
      <HighlightText
        text={highlight_title || title}
        numberOfLines={1}
        textFont="semibold"
        textStyle={styles.title}
        {...highlight}
      />
      <View style={styles.body}>
        <View style={styles.words}>
          <HighlightText
            text={highlight_content || introduction}
            numberOfLines={shouldShowCountRow ? 2 : 3}
            textStyle={styles.content}
            {...highlight}
          />
          {shouldShowCountRow && (
            <View style={styles.counts}>
              <Icon name="eye" size={16} color={J6Colors.lightText} />
              <Text style={[styles.count, styles.views]}>{article.count_views ?? 0}</Text>
              <Icon name="like" size={16} color={J6Colors.lightText} />
              <Text style={styles.count}>{article.count_likes ?? 0}</Text>
            </View>
          )}
        </View>
        {thumbnail_url ? <Image source={{ uri: thumbnail_url }} style={styles.thumbnail} /> : null}
      </View>
    </Pressable>
  );
}

/**
 * Three lines of content at 22 points take 66, which fits beside the 88-point thumbnail.
 */
const styles = StyleSheet.create({
  cell: { padding: 16 },
  title: { fontSize: 18, lineHeight: 22, color: '#333333' },
  body: { flexDirection: 'row', marginTop: 8 },
  words: { flex: 1 },
  content: { fontSize: 16, lineHeight: 22, color: '#999999' },
  counts: { flexDirection: 'row', alignItems: 'center', marginTop: 16 },
  count: { marginLeft: 4, fontSize: 14, color: J6Colors.lightText },
  views: { marginRight: 16 },
  thumbnail: {
    width: 132,
    height: 88,
    marginLeft: 8,
    borderRadius: 8,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: J6Colors.border,
  },
});
