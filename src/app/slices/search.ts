/*
 * Holds the default keyword, the trending searches and the user's own search history. The first
 * two come in through the configuration update, while the history grows by one keyword per search
 * and can be cleared alone. Selectors expose the parts singly, so a component can follow one of
 * them.
 */
import { ActionConstants } from '#app/ActionConstants.ts';
import type { StoreState } from '#app/store.ts';

/** The community search. Saved with the store. */
export interface SearchState {
  defaultKeyword: string;
  trending: string[];
  /** The latest search comes first. */
  history: string[];
}

const MAX_KEYWORDS = 10;

const initialState: SearchState = { defaultKeyword: '', trending: [], history: [] };

export const updateSearchConfig = (data?: Partial<SearchState>) => ({
  type: ActionConstants.UPDATE_SEARCH_CONFIG,
  data,
});
export const addSearchHistory = (keyword: unknown) => ({ type: ActionConstants.ADD_SEARCH_HISTORY, data: keyword });
export const clearSearchHistory = () => ({ type: ActionConstants.CLEAR_SEARCH_HISTORY });

export function searchReducer(
  state = initialState,
  action: ReturnType<typeof updateSearchConfig | typeof addSearchHistory | typeof clearSearchHistory>,
): SearchState {
  switch (action.type) {
    case ActionConstants.UPDATE_SEARCH_CONFIG:
      // Fields left out keep their values, and spreading undefined data changes none.
      return { ...state, ...action.data };
    case ActionConstants.ADD_SEARCH_HISTORY: {
      const keyword = action.data;
      // The creator accepts any value, so this check keeps non-strings and empty strings out of
      // the saved history.
      if (typeof keyword !== 'string' || !keyword) return state;
      // Removing the keyword first moves a repeated search to the front. The comparison is exact,
      // so 'Crib' and 'crib' are two entries.
      const older = state.history.filter((each) => each !== keyword);
      return { ...state, history: [keyword, ...older].slice(0, MAX_KEYWORDS) };
    }
    case ActionConstants.CLEAR_SEARCH_HISTORY:
      return { ...state, history: [] };
    default:
      return state;
  }
}

export const selectAllSearchState = (state: StoreState) => state.search;
export const selectSearchDefaultKeyword = (state: StoreState) => state.search.defaultKeyword;
export const selectSearchTrending = (state: StoreState) => state.search.trending;
export const selectSearchHistory = (state: StoreState) => state.search.history;
