/*
 * Checks how `Swiper` advances by itself, counts hidden pages, copes with a page that throws and
 * jumps off a loop's copied page. The current page is read from the dots' accessibility label,
 * which exists only while at least two pages are shown.
 */
import { act, cleanup, fireEvent, render, screen } from '@testing-library/react';
import { Text } from 'react-native';
import { afterEach, expect, test, vi } from 'vitest';
import { PagerPage } from './Pager.tsx';
import { Swiper, type SwiperProps } from './Swiper.tsx';

afterEach(cleanup);

const swiper = (props: Partial<SwiperProps>, hidden = false) => (
  <Swiper height={100} autoplay autoplayTimeout={5} {...props}>
    <Text>a</Text>
    <Text>b</Text>
    <PagerPage hidden={hidden}>
      <Text>c</Text>
    </PagerPage>
  </Swiper>
);
const page = () => screen.getByLabelText(/^Page/).getAttribute('aria-label');

// `stopIndex` counts from zero, so 1 stops at page 2. In the loop, the step after page 3 reaches
// place 4, the copy of the first page: (4 - 1 + 3) % 3 = 0, shown as page 1.
test.each([
  [{}, [2, 3, 3, 3]],
  [{ loop: true }, [2, 3, 1, 2]],
  [{ stopIndex: 1 }, [2, 2, 2, 2]],
  [{ autoplay: false }, [1, 1, 1, 1]],
])('with %o it advances through the pages %o', (props, pages) => {
  vi.useFakeTimers();
  render(swiper(props));
  // One `act` for each interval: the next timer is set by an effect that runs after the page
  // change has rendered.
  for (const expected of pages) {
    act(() => vi.advanceTimersByTime(5000));
    expect(page()).toBe(`Page ${expected} of 3`);
  }
});

test('a hidden page is mounted without a dot, and joins without being mounted anew', () => {
  const { rerender } = render(swiper({}, true));
  const hidden = screen.getByText('c');
  expect(page()).toBe('Page 1 of 2');
  rerender(swiper({}));
  expect(page()).toBe('Page 1 of 3');
  // The same DOM node proves that the page was not remounted.
  expect(screen.getByText('c')).toBe(hidden);
});

test('a page that throws is left blank', () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const Broken = () => {
    throw new Error('broken');
  };
  render(
    <Swiper height={100}>
      <Broken />
      <Text>b</Text>
    </Swiper>,
  );
  expect(document.body.textContent).toBe('b');
});

test('a swipe back from the first page of a loop lands on the last one', () => {
  render(swiper({ loop: true, autoplay: false }));
  const scroller = screen.getByText('b').closest('[class*="scrollSnapType"]') as HTMLElement;
  scroller.scroll = vi.fn();
  // Offset 0 is the copy of the last page: (0 - 1 + 3) % 3 = 2, so the original is at place 3.
  fireEvent.scroll(scroller, { target: { scrollLeft: 0 } });
  expect(page()).toBe('Page 3 of 3');
  expect(scroller.scroll).toHaveBeenLastCalledWith({ left: 3 * 414, top: 0, behavior: 'auto' });
});
