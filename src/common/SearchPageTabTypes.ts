/** The kinds of results of the global search, each a tab of its page. */
export const SearchPageTabTypes = {
  Articles: 'articles',
  Topics: 'topics',
  Groups: 'groups',
  Products: 'products',
} as const;
