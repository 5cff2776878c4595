import { useRef, useState } from 'react';
import { Animated } from 'react-native';

interface Spotlight {
  /** The comment to show; none for an empty text or "0". */
  replyId: string;
  /** What comes to the top of the list: the comment, or the bar over all comments. */
  scrollTo: 'reply' | 'sortBar';
}

const FLASH_MS = 3000;

/** The comment that a page was opened for, or that has just been written: the list goes there, and it flashes once. */
export function useSpotlight(replyId: string) {
  const [spotlight, setSpotlight] = useState<Spotlight>({ replyId, scrollTo: 'sortBar' });
  const [flash] = useState(() => new Animated.Value(0));
  const progress = useRef({ scrolled: false, flashed: false });
  return {
    ...spotlight,
    /** The opacity of what lies over the comment. */
    flash,
    pointAt(next: Spotlight): void {
      progress.current = { scrolled: false, flashed: false };
      setSpotlight(next);
    },
    /** The user decides from now on what she sees. */
    onScroll(): void {
      progress.current.scrolled = true;
    },
    wantsScroll: () => !progress.current.scrolled && Number(spotlight.replyId) > 0,
    flashOnce(): void {
      if (progress.current.flashed) return;
      progress.current.flashed = true;
      flash.setValue(0.5);
      Animated.timing(flash, { toValue: 0, duration: FLASH_MS, useNativeDriver: true, isInteraction: false }).start();
    },
  };
}
