import { useClosePage } from '#utils/hooks/useClosePage.ts';
import { useOnMount } from '#utils/hooks/useOnMount.ts';

/** Takes the place of a page that has nothing left to show, and closes it. */
export function ClosePage(): null {
  const closePage = useClosePage();
  useOnMount(() => void closePage());
  return null;
}
