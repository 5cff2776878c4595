import { BehaviorSubject, distinctUntilChanged, filter, Subscription } from 'rxjs';
import type { ArticleRecord } from '#api/articles.ts';
import type { GroupRecord, TopicRecord } from '#api/records.ts';
import { searchArticle } from '#api/search.ts';
import { type GoodsWithItems, searchGoods } from '#baby-registry/data/registryThunks.ts';
import { searchGroupRows, searchTopicRows } from '#community/components/searchRows.ts';
import { keyOfRecord } from '#utils/ids.ts';
import { SearchLoadSubject } from './SearchLoadSubject.ts';
import { addSearchHistory, clearSearchHistory, loadSearchHistory } from './searchHistory.ts';

/** The state of one global search page. Its views communicate only by publishing and subscribing to these streams. */
export class SearchManager {
  /** Each keyword as it was published, not trimmed. */
  readonly searchEventSubject = new BehaviorSubject<string | null>(null);
  readonly searchInputChangeSubject = new BehaviorSubject('');
  /** Null until the stored history has been read. */
  readonly searchHistorySubject = new BehaviorSubject<string[] | null>(null);
  readonly showingResultSubject = new BehaviorSubject(false);

  readonly searchTopicLoadSubject = new SearchLoadSubject<TopicRecord>(searchTopicRows, keyOfRecord);
  readonly searchGroupsLoadSubject = new SearchLoadSubject<GroupRecord>(searchGroupRows, keyOfRecord);
  readonly searchGoodsLoadSubject = new SearchLoadSubject<GoodsWithItems>(
    async (keyword) => ({ items: await searchGoods(keyword)() }),
    ({ uuid }) => uuid,
  );
  readonly searchArticleLoadSubject = new SearchLoadSubject<ArticleRecord>(
    async (keyword, offset) => {
      const { data, next_offset } = await searchArticle(keyword, offset);
      return { items: data?.articles, next_offset };
    },
    ({ reference_id }) => String(reference_id),
  );

  /** The keyword of the latest search, as it was published; a blank event does not change it. */
  searchedText = '';

  private readonly pipelines = new Subscription();

  constructor(readonly articleEnable = false) {
    this.publishHistory(loadSearchHistory());
    const keywords = this.searchEventSubject.pipe(filter(Boolean));
    this.pipelines.add(
      keywords.pipe(distinctUntilChanged()).subscribe((keyword) => this.publishHistory(addSearchHistory(keyword))),
    );
    this.pipelines.add(keywords.subscribe((keyword) => this.doSearch(keyword)));
  }

  /** The trimmed keyword of the latest search; empty before the first. */
  get currentKeywords(): string {
    return this.searchedText.trim();
  }

  /** The streams that a search loads. */
  get searchedSubjects() {
    const alwaysSearched = [this.searchTopicLoadSubject, this.searchGroupsLoadSubject, this.searchGoodsLoadSubject];
    return this.articleEnable ? [...alwaysSearched, this.searchArticleLoadSubject] : alwaysSearched;
  }

  submitInput(): void {
    this.searchEventSubject.next(this.searchInputChangeSubject.value.trim());
    this.showResults();
  }

  applyHistoryOrSuggestion(keyword: string): void {
    this.searchEventSubject.next(keyword);
    this.searchInputChangeSubject.next(keyword);
    this.showResults();
  }

  loadMoreTopics = this.searchTopicLoadSubject.loadMore;
  loadMoreArticles = this.searchArticleLoadSubject.loadMore;

  /** Loads the history and the results again, without a search event. */
  refresh(): void {
    this.publishHistory(loadSearchHistory());
    if (this.currentKeywords) for (const subject of this.searchedSubjects) subject.refresh();
  }

  clearSearchHistory(): void {
    this.publishHistory(clearSearchHistory());
  }

  unsubAll(): void {
    this.pipelines.unsubscribe();
  }

  private doSearch(text: string): void {
    if (!text.trim()) return;
    this.searchedText = text;
    for (const subject of this.searchedSubjects) subject.search(this.currentKeywords);
  }

  /** The results stay hidden before the first search, when the tabs would show only spinners. */
  private showResults(): void {
    if (this.currentKeywords) this.showingResultSubject.next(true);
  }

  /** A failure of the storage leaves the shown history as it is. */
  private publishHistory(history: Promise<string[]>): void {
    history.then(
      (keywords) => this.searchHistorySubject.next(keywords),
      () => {},
    );
  }
}
