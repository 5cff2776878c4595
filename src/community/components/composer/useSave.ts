import { useRef } from 'react';
import { NativeNavigator } from '#native-modules/NativeNavigator.ts';
import { useAction } from '#utils/hooks/useAction.ts';
import { useIsMounted } from '#utils/hooks/useIsMounted.ts';

/**
 * Ends a successful save: closes the composer at once, so that the next page can open in the same step. Returns
 * false if the host has closed the composer meanwhile; nothing may be opened then.
 */
export type CloseComposer = () => boolean;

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
  const isSaved = useRef(false);
  const [run, saving] = useAction((values: Values) =>
    send(values, () => {
      isSaved.current = true;
      onSaved?.();
      const isOpen = isMounted();
      if (isOpen) closePage();
      return isOpen;
    }),
  );
  return [(values) => void (isSaved.current || run(values)), saving];
}
