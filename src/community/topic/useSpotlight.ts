import { useRef, useState } from 'react';
import { Animated } from 'react-native';
import { flashHighlight } from '#community/cells/comments/CommentRow.tsx';

interface Spotlight {
  /** The comment to show; an empty string or "0" means none. */
  replyId: string;
  /** The row to scroll to the top: the comment, or the sort bar. */
  scrollTo: 'reply' | 'sortBar';
}

/** Scrolls to the comment that the page was opened for, or that was just written, and flashes it once. */
export function useSpotlight(replyId: string) {
  const [spotlight, setSpotlight] = useState<Spotlight>({ replyId, scrollTo: 'sortBar' });
  const [flash] = useState(() => new Animated.Value(0));
  const progress = useRef({ scrolled: false, flashed: false });
  return {
    ...spotlight,
    /** The opacity of the highlight over the comment. */
    flash,
    pointAt(next: Spotlight): void {
      progress.current = { scrolled: false, flashed: false };
      setSpotlight(next);
    },
    /** Once the user scrolls, the list stops scrolling by itself. */
    onScroll(): void {
      progress.current.scrolled = true;
    },
    wantsScroll: () => !progress.current.scrolled && Number(spotlight.replyId) > 0,
    flashOnce(): void {
      if (progress.current.flashed) return;
      progress.current.flashed = true;
      flashHighlight(flash);
    },
  };
}
