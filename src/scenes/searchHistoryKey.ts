/** The storage key of the global search's history. It names no user, so the shell removes it at an account switch. */
export const SEARCH_HISTORY_KEY = 'global-search-history';
