/*
 * Drives the pager with simulated scroll events under fake timers, on a window 414 wide. The tests
 * keep two movements apart: a swipe, which is reported to `onSelect`, and `goTo`, which is not.
 * The others change the children and check the index and the mounted pages.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { createRef } from 'react';
import { Text } from 'react-native';
import { beforeEach, expect, test, vi } from 'vitest';
import { runOnPhone } from '../../host/testing.tsx';
import { Pager, type PagerHandle } from './Pager.tsx';

beforeEach(() => void vi.useFakeTimers());

function showPager(names: string[]) {
  runOnPhone();
  const pager = createRef<PagerHandle>();
  const onSelect = vi.fn();
  const ui = (pages: string[]) => (
    <Pager ref={pager} initialIndex={1} onSelect={onSelect}>
      {pages.map((name) => (
        <Text key={name}>{name}</Text>
      ))}
    </Pager>
  );
  const { container, rerender } = render(ui(names));
  const view = container.firstElementChild as HTMLElement;
  const scrollTo = (...pages: number[]) => {
    for (const page of pages) {
      view.scrollLeft = page * 414;
      fireEvent.scroll(view);
      // 20 ms is longer than the pager's scroll throttle of 16, so each position gets through.
      act(() => void vi.advanceTimersByTime(20));
    }
  };
  return {
    pager,
    selected: () => onSelect.mock.calls.flat(),
    scrollTo,
    renderAgain: (to: string[]) => rerender(ui(to)),
  };
}

test('reports the page that a swipe reaches, once it is the nearer one', () => {
  const { pager, selected, scrollTo } = showPager(['a', 'b', 'c', 'd']);
  expect(pager.current?.index).toBe(1);
  // 1.3 rounds to the current page 1; 1.6 rounds to 2 and is reported; 1.9 and 2 bring nothing
  // new.
  scrollTo(1.3, 1.6, 1.9, 2);
  expect(selected()).toEqual([2]);
  scrollTo(-0.2);
  expect([pager.current?.index, selected()]).toEqual([0, [2, 0]]);
});

test('does not report the pages that it passes', () => {
  const { pager, selected, scrollTo } = showPager(['a', 'b', 'c', 'd']);
  pager.current?.goTo(3);
  // `goTo` has already selected page 3, so 1.2 and 2 pass silently. At 2.8, which rounds to 3, the
  // movement counts as finished.
  scrollTo(1.2, 2, 2.8, 3);
  expect([pager.current?.index, selected()]).toEqual([3, []]);
  // With that movement over, leaving page 3 counts as a swipe again.
  scrollTo(2);
  expect(selected()).toEqual([2]);
});

test('shows the new last page when the last one goes', () => {
  const { pager, renderAgain } = showPager(['a', 'b']);
  // The selected index 1 no longer exists, so it is clamped to 0.
  renderAgain(['a']);
  expect(pager.current?.index).toBe(0);
});

test('a page that moves stays mounted', () => {
  const { renderAgain } = showPager(['a', 'b']);
  const page = screen.getByText('b');
  renderAgain(['new', 'a', 'b']);
  // `toBe` compares the DOM nodes themselves, so a remounted page with the same text would fail.
  expect(screen.getByText('b')).toBe(page);
});
