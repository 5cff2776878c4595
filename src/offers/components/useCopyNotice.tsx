/*
 * Gives a page a copy function and a matching "Copied" notice, joined by one `isShown` state:
 * copying turns it on, and a timer turns it off after three seconds.
 */
import Clipboard from '@react-native-clipboard/clipboard';
import { type ReactNode, useState } from 'react';
import { J6Alert } from '#components/j6/J6Alert.tsx';
import { useTimers } from '#utils/hooks/useTimers.ts';

const NOTICE_MS = 3000;

/** Copies a code and confirms it. Render the notice at the page's root. */
export function useCopyNotice(): [copy: (code: string) => void, notice: ReactNode] {
  const [isShown, setShown] = useState(false);
  const timers = useTimers();
  const copy = (code: string) => {
    Clipboard.setString(code);
    setShown(true);
    timers.after(NOTICE_MS, () => setShown(false));
  };
  // The element exists even while hidden, so the page can render it unconditionally.
  const notice = <J6Alert showAlert={isShown} iconUrl="check" copyCodeText="Copied" />;
  return [copy, notice];
}
