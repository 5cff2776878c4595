import { getSearchSuggestions } from '#api/search.ts';
import { useLoad } from '#utils/hooks/useLoad.ts';

/** The suggested keywords; none when the request has failed. */
export function useSuggestions(): { suggestions: string[]; isLoading: boolean } {
  const { data = [], status } = useLoad(getSearchSuggestions);
  return { suggestions: data.flatMap(({ keywords }) => keywords || []), isLoading: status === 'loading' };
}
