import { type ReactNode, useRef, useState } from 'react';
import { NativeNavigator } from '#native-modules/NativeNavigator.ts';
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
  const opensNext = useRef(false);
  const closePage = useClosePage(() => {
    if (opensNext.current) NextUrlUtil.openNext(next_url);
    else NativeNavigator.popOrDismiss();
  });

  /** Goes on to `next_url`. Without one it shows `fallback` in place, or else closes the page. */
  const proceed = (fallback?: ReactNode): Promise<void> | undefined => {
    if (NextUrlUtil.canRenderNextUrl(next_url)) {
      setNextPage(NextUrlUtil.renderNextUrl(next_url, pageSource === undefined ? {} : { pageSource }));
      return undefined;
    }
    opensNext.current = NextUrlUtil.canOpenNext(next_url);
    if (opensNext.current || !fallback) return closePage();
    setNextPage(fallback);
    return undefined;
  };
  return { nextPage, proceed, closePage };
}
