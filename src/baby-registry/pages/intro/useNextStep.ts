import { type ReactNode, useState } from 'react';
import { useClosePage } from '#utils/hooks/useClosePage.ts';
import { NextUrlUtil } from './NextUrlUtil.ts';

export interface StepProps {
  pageSource?: string;
  /** The page that follows this step of the onboarding. */
  next_url?: string;
}

/** Ends an onboarding step. Once `nextPage` is set, the step renders it instead of its own content. */
export function useNextStep({ next_url, pageSource }: StepProps) {
  const [nextPage, setNextPage] = useState<ReactNode>();
  const closePage = useClosePage();
  const closeAndOpenNext = useClosePage(() => NextUrlUtil.openNext(next_url));

  /** Goes on to `next_url`. Without one it shows `fallback` in place, or else closes the page. */
  const proceed = (fallback?: ReactNode) => {
    if (NextUrlUtil.canRenderNextUrl(next_url)) {
      setNextPage(NextUrlUtil.renderNextUrl(next_url, pageSource === undefined ? {} : { pageSource }));
    } else if (NextUrlUtil.canOpenNext(next_url)) closeAndOpenNext();
    else if (fallback) setNextPage(fallback);
    else closePage();
  };
  return { nextPage, proceed };
}
