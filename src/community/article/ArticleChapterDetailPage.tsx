/*
 * Shows a chapter's title in the navigation bar and its articles in a list below. The two are
 * loaded by separate requests for the same id, so the list does not wait for the title.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { articleGetArticlesByChapterId, articleGetChapterById } from '#api/articles.ts';
import type { Id } from '#api/records.ts';
import { SearchArticleCell } from '#common/SearchArticleCell.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { PagedList } from '#components/list/PagedList.tsx';
import { NavigationBarVSimple } from '#components/NavigationBars/NavigationBarVSimple.tsx';
import { useLoad } from '#utils/hooks/useLoad.ts';

interface Props {
  chapterId: Id;
  pageSource?: string;
}

/** All articles of one chapter. */
export function ArticleChapterDetailPage({ chapterId }: Props): ReactNode {
  // Until the chapter arrives `data` has no title, and the bar renders without one. The fetcher
  // below gets every article in a single request, so it returns -1 instead of an offset for
  // another page.
  const chapter = useLoad(() => articleGetChapterById(chapterId), chapterId);

  return (
    <View style={styles.page}>
      <NavigationBarVSimple title={chapter.data?.title} />
      <PagedList
        style={styles.page}
        dataFetcher={async () => ({ items: await articleGetArticlesByChapterId(chapterId), next_offset: -1 })}
        keyExtractor={({ reference_id }) => String(reference_id)}
        renderItem={({ item }) => <SearchArticleCell article={item} shouldShowCountRow />}
        ItemSeparatorComponent={Line}
      />
    </View>
  );
}

/**
 * Defined outside the page to stay the same component between renders; an inline one would make
 * React remount every separator.
 */
const Line = () => <View style={styles.line} />;

/**
 * `page` serves both the outer view and the list, so the list takes the height that the bar
 * leaves.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  line: { height: 1, marginHorizontal: 16, backgroundColor: J6Colors.border },
});
