/*
 * Drives the tabs through label presses, simulated scrolling and the ref handle, and checks the
 * active label together with the callbacks in the order they fired. A shared helper renders three
 * panes and records each callback as a string such as `press c`. The centring arithmetic is tested
 * separately, without rendering.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { createRef } from 'react';
import { Text } from 'react-native';
import { beforeEach, expect, test, vi } from 'vitest';
import { runOnPhone } from '../../../host/testing.tsx';
import { QXTabPane, QXTabs, type QXTabsHandle } from './QXTabs.tsx';
import { centringOffset } from './TabStrip.tsx';

beforeEach(() => {
  vi.useFakeTimers();
  runOnPhone();
});

/**
 * The panes are nested in arrays with null and false among them, so each test also covers the
 * flattening of children.
 */
function showTabs(initActiveKey?: string) {
  const tabs = createRef<QXTabsHandle>();
  const calls: string[] = [];
  const record = (name: string) => (key: string) => calls.push(`${name} ${key}`);
  const pane = (key: string) => (
    <QXTabPane key={key} tab={key.toUpperCase()} hasRedDot={key === 'c'}>
      <Text>pane {key}</Text>
    </QXTabPane>
  );
  const { container } = render(
    <QXTabs
      ref={tabs}
      initActiveKey={initActiveKey}
      onPressTabItem={record('press')}
      onScrollToTab={record('swipe')}
      onActiveTab={record('active')}
    >
      {pane('a')}
      {[null, [pane('b'), false], pane('c')]}
    </QXTabs>,
  );
  // The strip is the first child of the tabs' root and the pager the last.
  const pager = container.firstElementChild?.lastElementChild as HTMLElement;
  // Takes positions in pages: 0.6 scrolls to 248.4 of a page width of 414. Fake time advances
  // after each event inside `act`, so that resulting updates are rendered.
  const scrollTo = (...pages: number[]) => {
    for (const page of pages) {
      pager.scrollLeft = page * 414;
      fireEvent.scroll(pager);
      act(() => void vi.advanceTimersByTime(20));
    }
  };
  return { tabs, calls, scrollTo };
}

const activeLabel = () => screen.getByRole('tab', { selected: true }).textContent;

test.each([
  ['b', 'B'],
  [undefined, 'A'],
  ['unknown', 'A'],
])('with the start key %s, %s is active and no callback fires', (key, label) => {
  const { calls } = showTabs(key);
  expect(screen.getAllByRole('tab').map((tab) => tab.textContent)).toEqual(['A', 'B', 'C']);
  expect(screen.getAllByText(/^pane/)).toHaveLength(3);
  expect(screen.getByTestId('red-dot').closest('[role=tab]')?.textContent).toBe('C');
  expect([activeLabel(), calls]).toEqual([label, []]);
});

// The scroll positions imitate the pager's travel from A to C; passing B must not report `swipe
// b`.
test('a press switches, also to the active pane, and the panes that it passes do not count', () => {
  const { tabs, calls, scrollTo } = showTabs();
  fireEvent.click(screen.getByText('C'));
  scrollTo(0.6, 1, 1.6, 2);
  fireEvent.click(screen.getByText('C'));
  expect(calls).toEqual(['press c', 'active c', 'press c', 'active c']);
  expect([activeLabel(), tabs.current?.activeKey]).toEqual(['C', 'c']);
});

// At 0.4 the first pane is still the nearest; 0.6 selects B, and arriving at 1 reports nothing
// more.
test('a swipe switches once it is past the middle', () => {
  const { calls, scrollTo } = showTabs();
  scrollTo(0.4, 0.6, 1);
  expect([activeLabel(), calls]).toEqual(['B', ['swipe b', 'active b']]);
});

test('its owner can switch, but only to a pane that exists', () => {
  const { tabs, calls } = showTabs();
  act(() => tabs.current?.makeTabActiveByTabKey('b'));
  act(() => tabs.current?.makeTabActiveByTabKey('unknown'));
  // The indexes are 0 to 2, so 3 is just past the end.
  act(() => tabs.current?.makeTabActiveByIdx(3));
  expect([activeLabel(), calls]).toEqual(['B', ['active b']]);
});

test('it needs a pane', () => {
  // React logs errors thrown in a render, which would clutter the output.
  vi.spyOn(console, 'error').mockImplementation(() => {});
  expect(() => render(<QXTabs>{[]}</QXTabs>)).toThrow('QXTabs: tabs count can not be 0');
});

// The offset is x minus 150, limited to the scrollable range: 900 gives 750, cut to 600, and a
// strip that fits stays at 0.
test.each([
  [0, 1000, 0],
  [450, 1000, 300],
  [900, 1000, 600],
  [300, 400, 0],
])('a label at %i in a strip of %i is centred at the offset %i', (x, contentWidth, offset) => {
  expect(centringOffset({ x, width: 100 }, 400, contentWidth)).toBe(offset);
});
