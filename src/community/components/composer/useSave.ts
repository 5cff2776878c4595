import { useContext, useRef } from 'react';
import { LifecycleContext } from '#app/contexts.ts';
import { NativeNavigator } from '#native-modules/NativeNavigator.ts';
import { useAction } from '#utils/hooks/useAction.ts';
import { useClosePage } from '#utils/hooks/useClosePage.ts';
import { useIsMounted } from '#utils/hooks/useIsMounted.ts';
import { useLatest } from '#utils/hooks/useLatest.ts';

/**
 * Ends a successful save by closing the composer, and returns the function that opens the next page. Both act in the
 * same step, but wait while another page covers the composer. If the host has closed it meanwhile, nothing opens.
 */
export type CloseComposer = () => (openNext: () => void) => void;

interface Options {
  onSaved?: () => void;
  closePage?: () => void;
}

/** Runs one save at a time, and none after a successful one, while the page is still sliding away. */
export function useSave<Values>(
  send: (values: Values, close: CloseComposer) => Promise<void>,
  { onSaved, closePage = NativeNavigator.dismiss }: Options = {},
): [save: (values: Values) => void, saving: boolean] {
  const isMounted = useIsMounted();
  const isCovered = useLatest(useContext(LifecycleContext)?.active === false);
  const isSaved = useRef(false);
  const next = useRef<() => void>(undefined);
  const closeOnceSeen = useClosePage(() => {
    closePage();
    next.current?.();
  });
  const [run, saving] = useAction((values: Values) =>
    send(values, () => {
      isSaved.current = true;
      onSaved?.();
      if (!isMounted()) return () => {};
      if (isCovered.current) {
        closeOnceSeen();
        return (openNext) => {
          next.current = openNext;
        };
      }
      closePage();
      return (openNext) => openNext();
    }),
  );
  return [(values) => void (isSaved.current || run(values)), saving];
}
