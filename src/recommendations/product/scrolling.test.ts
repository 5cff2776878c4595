/*
 * Drives the two scrolling hooks with made-up events, without rendering the page. The Animated
 * functions are replaced by spies, so the bar's moves are read from the targets given to spring.
 * The scroll view is an object that only records the offsets it is sent to.
 */
import { renderHook } from '@testing-library/react';
import { Animated, type LayoutChangeEvent, type ScrollView } from 'react-native';
import { afterEach, expect, test, vi } from 'vitest';
import { useBarShift } from './useBarShift.ts';
import { useReviewScroll } from './useReviewScroll.ts';

// Spies and fake timers outlive a test, so the first test's clock would otherwise reach the
// second.
afterEach(() => {
  vi.restoreAllMocks();
  vi.useRealTimers();
});

const idle = { start() {}, stop() {}, reset() {} };

test('the bar hides on the way down, and returns on the way up or 500 ms after the last drag', () => {
  vi.useFakeTimers();
  const spring = vi.spyOn(Animated, 'spring').mockReturnValue(idle);
  const targets = () => spring.mock.calls.map(([, { toValue }]) => toValue);
  const { scrollProps } = renderHook(() => useBarShift(80)).result.current;
  const scrollTo = (y: number) => scrollProps.onScroll({ nativeEvent: { contentOffset: { y } } } as never);

  // At -20 and 0 nothing moves. 10 hides the bar, 50 keeps the same target and starts no spring,
  // 40 brings the bar back and 60 hides it again.
  for (const y of [-20, 0, 10, 50, 40, 60]) scrollTo(y);
  expect(targets()).toEqual([80, 0, 80]);
  scrollProps.onScrollEndDrag();
  vi.advanceTimersByTime(499);
  // A new drag 1 ms before the bar is due cancels its return, so the next second adds no fourth
  // spring.
  scrollProps.onScrollBeginDrag();
  vi.advanceTimersByTime(1000);
  expect(targets()).toHaveLength(3);
  scrollProps.onScrollEndDrag();
  vi.advanceTimersByTime(500);
  // The last offset was 60, so 70 still counts as going down and hides the bar that has just
  // returned.
  scrollTo(70);
  expect(targets().slice(3)).toEqual([0, 80]);
});

test('the page follows the highlighted review as the layout moves, until the user moves the section herself', () => {
  vi.spyOn(Animated, 'timing').mockReturnValue(idle);
  // The highlight is a string while the layouts report the number 7; they must still match.
  const scroll = renderHook(() => useReviewScroll('7')).result.current;
  const offsets: number[] = [];
  scroll.scrollView.current = { scrollTo: ({ y }: { y: number }) => offsets.push(y) } as unknown as ScrollView;
  const at = (y: number) => ({ nativeEvent: { layout: { y } } }) as LayoutChangeEvent;

  scroll.onReviewLayout(7, at(60));
  scroll.onReviewLayout(8, at(300));
  // Reviews may be laid out before their section; until its top is known, nothing scrolls.
  expect(offsets).toEqual([]);
  scroll.onSectionLayout(at(900));
  scroll.onSectionLayout(at(1000));
  scroll.onSectionLayout(at(1000));
  scroll.stopFollowing();
  scroll.onSectionLayout(at(1100));
  // 900 + 60 and 1000 + 60. The repeated 1000 is ignored, and 1100 comes after following has
  // stopped.
  expect(offsets).toEqual([960, 1060]);
  scroll.onReviewLayout(7, at(70));
  scroll.scrollToAnswerReview(8);
  scroll.scrollToAnswerReview(9);
  // 1100 was stored all the same: 1100 + 70 and 1100 + 300. Review 9 has no layout, so it scrolls
  // nowhere.
  expect(offsets.slice(2)).toEqual([1170, 1400]);
});
