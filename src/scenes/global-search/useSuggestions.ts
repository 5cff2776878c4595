/*
 * Loads the search suggestions and reduces each one to its keywords, leaving out those that are
 * empty or not strings, so callers can show the list as it is.
 */
import { getSearchSuggestions } from '#api/search.ts';
import { listOf } from '#utils/collections.ts';
import { useLoad } from '#utils/hooks/useLoad.ts';

/** The suggested keywords; none when the request has failed. */
export function useSuggestions(): { suggestions: string[]; isLoading: boolean } {
  const { data, status } = useLoad(getSearchSuggestions);
  const suggestions = listOf(data).map(({ keywords }) => keywords);
  return {
    suggestions: suggestions.filter((keywords) => keywords && typeof keywords === 'string'),
    isLoading: status === 'loading',
  };
}
