import { BehaviorSubject } from 'rxjs';
import type { AdConfig } from '#api/records.ts';
import { addRows, type RowsPage } from '#components/list/usePagedLoad.ts';
import { captureException } from '#utils/captureException.ts';

type ResultPage<Row> = RowsPage<Row> & { feed_ad_config?: AdConfig };

export interface SearchLoadState<Row> {
  /** Whether the first page is loading. */
  isLoading: boolean;
  /** The latest response, with the rows of all pages so far. */
  value?: ResultPage<Row> & { items: readonly Row[] };
  isEmpty?: boolean;
  /** Why the first page failed. */
  error?: unknown;
  /** Set while any page loads, and when a further one has failed: the rows stay, and none is requested after them. */
  furtherPage?: 'loading' | 'failed';
}

/** The results of one kind. Responses to an older search are dropped. */
export class SearchLoadSubject<Row> extends BehaviorSubject<SearchLoadState<Row>> {
  private keyword = '';
  private lastRequest = 0;

  constructor(
    private readonly request: (keyword: string, offset: number) => Promise<ResultPage<Row>>,
    readonly keyOf: (row: Row) => string,
  ) {
    super({ isLoading: true });
  }

  search(keyword: string): Promise<void> {
    this.keyword = keyword;
    this.next({ isLoading: true });
    return this.refresh();
  }

  /** Loads the first page again. The rows stay until it arrives, and when it fails. */
  refresh(): Promise<void> {
    return this.loadPage(0);
  }

  /** Requests the next page, if there is one and none is in flight or has failed. */
  loadMore = async (): Promise<void> => {
    if (!this.value.furtherPage) await this.loadFurtherPage();
  };

  /** Requests the page that failed again. */
  retry = async (): Promise<void> => {
    if (this.value.error) await this.search(this.keyword);
    else if (this.value.furtherPage === 'failed') await this.loadFurtherPage();
  };

  getRows = (): readonly Row[] => this.value.value?.items ?? [];

  setRows = (items: readonly Row[]): void => {
    const state = this.value;
    if (state.value) this.next({ ...state, value: { ...state.value, items }, isEmpty: items.length === 0 });
  };

  private async loadFurtherPage(): Promise<void> {
    const offset = this.value.value?.next_offset ?? 0;
    if (offset > 0) await this.loadPage(offset);
  }

  private async loadPage(offset: number): Promise<void> {
    const thisRequest = ++this.lastRequest;
    this.next({ ...this.value, furtherPage: 'loading' });
    let state: SearchLoadState<Row>;
    try {
      const page = await this.request(this.keyword, offset);
      if (!page.items) throw new Error('The search response holds no list');
      const items = addRows(offset === 0 ? [] : this.getRows(), page.items, this.keyOf);
      state = { isLoading: false, value: { ...page, items }, isEmpty: items.length === 0 };
    } catch (error) {
      captureException(error);
      state = this.value.value
        ? { ...this.value, furtherPage: offset > 0 ? 'failed' : undefined }
        : { isLoading: false, error };
    }
    if (thisRequest === this.lastRequest) this.next(state);
  }
}
