import { useOnMount } from '#utils/hooks/useOnMount.ts';
import { useTimers } from '#utils/hooks/useTimers.ts';
import { parseContent } from './parseContent.ts';

/**
 * The delay after which a page's first request has been sent. It waits for the host's token, and loading the parser
 * must not hold that up.
 */
const REQUEST_SENT_MS = 20;

/** Loads the HTML parser and its tables while a page's first request is under way, rather than after the response. */
export function useWarmHtmlParser(): void {
  const timers = useTimers();
  useOnMount(() => timers.after(REQUEST_SENT_MS, () => parseContent('<p>&amp;</p>')));
}
