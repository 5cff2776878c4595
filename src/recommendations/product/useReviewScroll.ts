/*
 * Remembers where the review section and its reviews lie, and scrolls to a review by adding the
 * two positions. They arrive through layout events in no fixed order, so each arrival tries the
 * scroll again for the highlighted review. They are kept outside of rendering, so storing one
 * causes no render.
 */
import { useRef, useState } from 'react';
import { Animated, type LayoutChangeEvent, type ScrollView } from 'react-native';
import type { Id } from '#api/records.ts';
import { flashHighlight } from '#community/cells/comments/CommentRow.tsx';
import { isSameId } from '#utils/ids.ts';

/** Scrolls to reviews, and keeps the highlighted one in view while the layout above it settles. */
export function useReviewScroll(highlightedReplyId?: Id) {
  const scrollView = useRef<ScrollView>(null);
  const [flash] = useState(() => new Animated.Value(0));
  // Tops within the section, keyed by the id as a string, so that 7 and "7" share an entry.
  const [reviewTops] = useState(() => new Map<string, number>());
  const sectionTop = useRef(0);
  const followsSection = useRef(true);

  const scrollToAnswerReview = (replyId: Id) => {
    const reviewTop = reviewTops.get(String(replyId));
    // Needs both positions. With the section at 900 and the review at 60, the page scrolls to 960.
    if (sectionTop.current && reviewTop) {
      scrollView.current?.scrollTo({ y: sectionTop.current + reviewTop, animated: true });
    }
  };
  const spotlight = (replyId: Id) => {
    scrollToAnswerReview(replyId);
    flashHighlight(flash);
  };

  return {
    scrollView,
    flash,
    scrollToAnswerReview,
    /** Stops following the section once the user has moved it by toggling the deals above. */
    stopFollowing(): void {
      followsSection.current = false;
    },
    onSectionLayout({ nativeEvent }: LayoutChangeEvent): void {
      const { y } = nativeEvent.layout;
      // A repeated event with the same top would scroll and flash again for nothing.
      if (y === sectionTop.current) return;
      // Stored even after following has stopped, because scrollToAnswerReview still needs the
      // current top.
      sectionTop.current = y;
      if (highlightedReplyId && followsSection.current) spotlight(highlightedReplyId);
    },
    onReviewLayout(replyId: Id, { nativeEvent }: LayoutChangeEvent): void {
      reviewTops.set(String(replyId), nativeEvent.layout.y);
      // Doesn't depend on followsSection: a new layout of the highlighted review itself still
      // scrolls to it.
      if (isSameId(replyId, highlightedReplyId)) spotlight(replyId);
    },
  };
}

export type ReviewScroll = ReturnType<typeof useReviewScroll>;
