import { useContext, useEffect, useState } from 'react';
import { LifecycleContext, PageContext } from '#app/contexts.ts';
import { Modal } from '#components/modal/Modal.tsx';
import { usePageEvent } from '#components/overlay/PageLists.ts';
import { DATA } from '#components/tooltip/Tooltip.ts';
import { J6PubSubEvents } from '#native-modules/J6PubSubEvents.ts';

/** Long enough for a tooltip to appear, and for the page or modal that a tooltip's button has opened. */
const QUIET_MS = 600;

/**
 * Returns a function that waits until the user sees the page without a tooltip or a modal. Its promise never settles
 * after unmount.
 */
export function useQuietMoment(): () => Promise<void> {
  const page = useContext(PageContext);
  const isCovered = useContext(LifecycleContext)?.active === false;
  const [hasOverlay, setHasOverlay] = useState(false);
  const [proceed, setProceed] = useState<() => void>();
  const look = () => setHasOverlay(Boolean(DATA.of(page)?.length) || Modal.haveModal(page));
  usePageEvent(J6PubSubEvents.SHOW_TOOLTIP, page.pageId, look);
  usePageEvent(J6PubSubEvents.DISMISS_TOOLTIP, page.pageId, look);
  usePageEvent(J6PubSubEvents.SHOW_MODAL, page.pageId, look);
  usePageEvent(J6PubSubEvents.POPUP_MODAL, page.pageId, look);

  useEffect(() => {
    if (!proceed || isCovered || hasOverlay) return undefined;
    const timer = setTimeout(proceed, QUIET_MS);
    return () => clearTimeout(timer);
  }, [proceed, isCovered, hasOverlay]);

  return () => new Promise((resolve) => setProceed(() => resolve));
}
