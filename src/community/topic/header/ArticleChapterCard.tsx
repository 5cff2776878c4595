/*
 * Loads the chapter of one article and shows it as a tappable row with cover, title and article
 * count. The topic id goes to the API through `useLoad`; the record that comes back fills the row,
 * and its `chapter` value opens the chapter page.
 */
import { Image, StyleSheet, View } from 'react-native';
import { articleGetChapterByTopicId } from '#api/articles.ts';
import type { Id } from '#api/records.ts';
import { UnilogInfoManager, useAnalyticsComponent } from '#app/UnilogInfoManager.ts';
import { Touchable } from '#components/base/Touchable.tsx';
import { Icon } from '#components/Icon.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { SemiboldText, Text } from '#components/j6/Text.tsx';
import { PageNav } from '#native-modules/PageNav.ts';
import { useLoad } from '#utils/hooks/useLoad.ts';

/** The chapter that an article belongs to; renders nothing until it has loaded. */
export function ArticleChapterCard({ topicId }: { topicId: Id }) {
  const component = useAnalyticsComponent();
  const { data: chapter } = useLoad(() => articleGetChapterByTopicId(topicId));
  // Stays below both hooks, because React needs the same hooks in the same order on every render.
  if (!chapter) return null;
  const open = () =>
    PageNav.openArticleChapterDetailPage(chapter.chapter, UnilogInfoManager.genPageSource(component, 'article-card'));
  // An empty `portrait_cover` also falls back to `thumbnail`, because `||` skips empty strings.
  // The count uses `??`, so a missing count reads "0 articles".
  return (
    <Touchable accessibilityRole="button" style={styles.card} onPress={open}>
      <Image source={{ uri: chapter.portrait_cover || chapter.thumbnail }} style={styles.picture} />
      <View style={styles.texts}>
        <SemiboldText numberOfLines={1} style={styles.title}>
          {chapter.title}
        </SemiboldText>
        <View style={styles.row}>
          <Icon name="book" size={12} color={J6Colors.lightText} />
          <Text style={styles.count}>{chapter.article_count ?? 0} articles</Text>
        </View>
      </View>
      <Icon name="chevron-right" size={20} color={J6Colors.grey} />
    </Touchable>
  );
}

/**
 * `texts` takes the width left between picture and chevron, so a long title is cut to one line
 * instead of pushing the chevron out.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 60,
    paddingHorizontal: 12,
    borderRadius: 8,
    backgroundColor: J6Colors.grayBg,
  },
  picture: { width: 32, height: 32, borderRadius: 4 },
  texts: { flex: 1, marginHorizontal: 12 },
  title: { fontSize: 14, lineHeight: 18 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  count: { fontSize: 12, lineHeight: 16, color: J6Colors.lightText },
});
