/*
 * Pairs each kind's load subject with the component that draws its rows, so that the summary and
 * the full pane show a kind alike. Each function builds a new object per call, but the subject in
 * it is the manager's own.
 */
import type { ReactElement } from 'react';
import type { ArticleRecord } from '#api/articles.ts';
import type { GroupRecord, TopicRecord } from '#api/records.ts';
import type { GoodsWithItems } from '#baby-registry/data/registryThunks.ts';
import { SearchArticleCell } from '#common/SearchArticleCell.tsx';
import { SearchGroupRow, SearchTopicRow } from '#community/cells/searchCells.tsx';
import { SearchGoodsCell } from './SearchGoodsCell.tsx';
import type { SearchLoadSubject } from './SearchLoadSubject.ts';
import type { SearchManager } from './SearchManager.ts';

/** The props that a kind's section in the summary and its own pane share. */
export interface Results<Row> {
  /**
   * Shared by both views: a page that one of them loads or retries shows up in the other.
   */
  reqSubject: SearchLoadSubject<Row>;
  renderItem(row: Row, index: number): ReactElement;
}

export const topicResults = (manager: SearchManager): Results<TopicRecord> => ({
  reqSubject: manager.searchTopicLoadSubject,
  renderItem: (topic) => <SearchTopicRow topic={topic} showActions={false} />,
});

export const groupResults = (manager: SearchManager): Results<GroupRecord> => ({
  reqSubject: manager.searchGroupsLoadSubject,
  renderItem: (group) => <SearchGroupRow group={group} />,
});

export const productResults = (manager: SearchManager): Results<GoodsWithItems> => ({
  reqSubject: manager.searchGoodsLoadSubject,
  // The cell gets the keyword as it was published, spaces included, and it is read when the row
  // renders, not when the results object is built.
  renderItem: (goods, index) => <SearchGoodsCell goods={goods} idx={index} searchKeywords={manager.searchedText} />,
});

export const articleResults = (manager: SearchManager): Results<ArticleRecord> => ({
  reqSubject: manager.searchArticleLoadSubject,
  renderItem: (article) => <SearchArticleCell article={article} />,
});
