import { useRef } from 'react';
import { BR_APIClient } from '#baby-registry/data/BR_APIClient.ts';
import { useDebounce } from '#utils/hooks/useDebounce.ts';
import { useLoad } from '#utils/hooks/useLoad.ts';

async function loadSuggestions(keyword: string): Promise<string[]> {
  if (!keyword) return [];
  const { result } = await BR_APIClient.searchGoodsAutoComplete(keyword, 20);
  const texts = Array.isArray(result) ? result.flatMap((entry) => entry?.suggestion_display_text || []) : [];
  return [...new Set(texts)];
}

/** The completions of a typed text, once it has stopped changing. The last ones stay until the next arrive. */
export function useSuggestions(text: string): string[] {
  const keyword = useDebounce(text, 300).trim();
  const { status, data = [] } = useLoad(() => loadSuggestions(keyword), keyword);
  const latest = useRef(data);
  if (status !== 'loading') latest.current = data;
  return latest.current;
}
