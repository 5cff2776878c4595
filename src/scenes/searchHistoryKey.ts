/** The storage key of the global search's history. It is not per user, so the shell clears it at an account switch. */
export const SEARCH_HISTORY_KEY = 'global-search-history';
