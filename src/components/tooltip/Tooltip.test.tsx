/*
 * Checks how a tooltip waits for its anchor, how a page's queue is shown and emptied, and where
 * the bubble and its arrow are drawn. The tests call the real `Tooltip` and, after the first
 * group, render a `TooltipContainer` that hears of changes through `J6PubSub`. Anchors are plain
 * objects with a scripted `measure`, so a test decides what each poll reads, and faked time steps
 * through the 50 ms polls.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { afterEach, beforeAll, beforeEach, describe, expect, test, vi } from 'vitest';
import { J6PubSub } from '#native-modules/J6PubSub.ts';
import { advance, runOnPhone } from '../../../host/testing.tsx';
import { type Anchor, DATA, Tooltip } from './Tooltip.ts';
import { TooltipContainer } from './TooltipContainer.tsx';

const page = { pageId: 7, pageName: 'a-page' };

/** An anchor that measures as each [x, y, width, height] in turn, and then stays at the last. */
function anchorAt(...places: [number, number, number, number][]): Anchor {
  let reading = 0;
  return {
    measure(callback) {
      const [x, y, width, height] = places[Math.min(reading, places.length - 1)] as [number, number, number, number];
      reading += 1;
      // The first two arguments are ignored by `Tooltip`; the position on the screen comes last.
      callback(0, 0, width, height, x, y);
    },
  };
}
const still = anchorAt([100, 200, 40, 20]);

/**
 * The promise is awaited only after time has moved, because the polls inside it wait for the faked
 * clock. A still anchor needs two equal readings, at 50 and 100 ms; the last 10 ms are for the
 * event and the rendering after it.
 */
const show = async (message: string, options?: Parameters<typeof Tooltip.show>[3]) => {
  const shown = Tooltip.show(page, message, () => still, options);
  await advance(110);
  await advance(10);
  return shown;
};

beforeAll(() => J6PubSub.connect());
beforeEach(() => void vi.useFakeTimers());

describe('waiting for the anchor', () => {
  beforeEach(() => void runOnPhone({ phone: 'android' }));
  // No container is mounted in this group to empty the list, and every test uses the same `page`.
  afterEach(() => void DATA.of(page)?.splice(0));

  // Settling means that a reading equals the one before, and the comparison starts from (0, 0). So
  // an anchor in the corner is taken at the first poll, any other at the second or later. The
  // third case is rejected at 50 and 100 ms, read at 150, has moved at 200 and is confirmed at
  // 250.
  test.each([
    { what: 'stands still', anchor: still, time: 100, place: { x: 100, y: 200 } },
    { what: 'is in the corner', anchor: anchorAt([0, 0, 40, 20]), time: 50, place: { x: 0, y: 0 } },
    {
      what: 'first is not laid out, then outside, then moves',
      anchor: anchorAt([0, 0, 0, 0], [500, 10, 40, 20], [100, 10, 40, 20], [100, 60, 40, 20]),
      time: 250,
      place: { x: 100, y: 60 },
    },
  ])('one that $what is taken after $time ms', async ({ anchor, time, place }) => {
    const shown = Tooltip.show(page, 'Look', () => anchor, { key: 'a-key' });
    await advance(time - 1);
    expect(DATA.of(page) ?? []).toEqual([]);
    await advance(1);
    expect(await shown).toBe('a-key');
    expect(DATA.of(page)).toMatchObject([{ key: 'a-key', message: 'Look', layout: place }]);
  });

  // The first call comes at once and the next three at 50, 100 and 150 ms. Measuring then takes
  // two more polls, which makes 250.
  test('one that comes with the fourth call is found', async () => {
    let calls = 0;
    const shown = Tooltip.show(page, 'Look', () => {
      calls += 1;
      return calls < 4 ? null : still;
    });
    await advance(250);
    expect(await shown).toEqual(expect.any(String));
  });

  test.each([
    { what: 'never comes', getAnchor: () => null },
    { what: 'is taken away', getAnchor: () => ({ measure: () => {} }) },
    {
      what: 'keeps moving',
      // Twenty places outlast the eleven polls, so the anchor never repeats one. Its x is 9
      // because a first reading at (0, 0) would count as settled.
      getAnchor: () =>
        anchorAt(...Array.from({ length: 20 }, (_, at): [number, number, number, number] => [9, at, 9, 9])),
    },
  ])('one that $what gives up without an event', async ({ getAnchor }) => {
    const host = runOnPhone();
    const shown = Tooltip.show(page, 'Look', getAnchor);
    // The slowest case is the view that never calls back: each of eleven attempts waits 50 ms and
    // then another 50 for the measurement, 1100 in all.
    await advance(1200);
    expect(await shown).toBeUndefined();
    expect(host.published).toEqual([]);
  });

  test('a context without a page is refused', async () => {
    const noPage = {} as never;
    const refusal = 'showTooltip must set PageContext for Component, example: ';
    // `show` is async and rejects, whereas `dismiss` throws at once.
    await expect(Tooltip.show(noPage, 'Look', () => still)).rejects.toThrow(refusal);
    expect(() => Tooltip.dismiss(noPage)).toThrow(refusal);
  });
});

describe.each([{ phone: 'ios' }, { phone: 'android' }] as const)('on $phone', ({ phone }) => {
  beforeEach(() => void runOnPhone({ phone }));

  test('the page shows one tooltip after the other', async () => {
    const pressed: string[] = [];
    const log = (text: string) => () => void pressed.push(text);
    const { container, unmount } = render(<TooltipContainer {...page} />);
    const options = { action: 'Got it', onPressAction: log('action'), onPressAnchorView: log('anchor') };
    await show('First', { key: 'first', ...options, onDismiss: log('first gone') });
    await show('Second', { onDismiss: log('second gone') });
    // The key is still queued, so the entry is replaced in place: the new text shows, "Second"
    // stays behind it, and the replaced entry's `onDismiss` is not called.
    await show('First, better said', { key: 'first', ...options, onDismiss: log('first gone') });
    expect(container.textContent).toBe('First, better saidGot it');

    fireEvent.click(screen.getByText('Got it'));
    // The layer's last child is the pressable area over the anchor.
    fireEvent.click(container.firstElementChild?.lastElementChild as Element);
    expect(pressed).toEqual(['action', 'anchor']);

    // The press rises from the text to the surface around the bubble, which dismisses the tooltip.
    fireEvent.click(screen.getByText('First, better said'));
    await advance(10);
    expect(container.textContent).toBe('Second');
    // An unknown key removes nothing, but the event is still published and makes the container
    // read the same first entry again.
    Tooltip.dismissTooltipByKey(page, 'unknown');
    await advance(10);
    expect(container.textContent).toBe('Second');

    unmount();
    // "Second" was dropped by unmounting, which does not call `onDismiss`.
    expect(pressed).toEqual(['action', 'anchor', 'first gone']);
    expect(DATA.of(page)).toEqual([]);
  });
});

test.each([
  { where: 'above, left', anchor: [30, 800], bubble: 'bottom', arrow: 'scaleX(1) scaleY(1)' },
  { where: 'above, right', anchor: [350, 800], bubble: 'bottom', arrow: 'scaleX(-1) scaleY(1)' },
  { where: 'below, left', anchor: [30, 50], bubble: 'top', arrow: 'scaleX(1) scaleY(-1)' },
  { where: 'below, right', anchor: [350, 50], bubble: 'top', arrow: 'scaleX(-1) scaleY(-1)' },
])('the bubble is placed $where and its arrow points at the anchor', async ({ anchor, bubble, arrow }) => {
  runOnPhone();
  const [x, y] = anchor as [number, number];
  const { container } = render(<TooltipContainer {...page} />);
  Tooltip.show(page, 'Look', () => anchorAt([x, y, 40, 20]));
  await advance(110);
  await advance(10);
  const pointer = container.querySelector('svg')?.parentElement as HTMLElement;
  expect(pointer.style.transform).toBe(arrow);
  const box = pointer.parentElement as HTMLElement;
  // The arrow is 28 points wide, so 14 leads to its middle, which must meet the middle of the
  // 40-point anchor.
  expect(Number.parseFloat(pointer.style.left) + 14 + Number.parseFloat(box.style.left)).toBe(x + 20);
  // The 30 points are the margin of 10 from `place` and the default `offsetY` of 20.
  expect(Number.parseFloat(box.style[bubble as 'top'])).toBe(bubble === 'top' ? 50 + 20 + 30 : 896 - 800 + 30);
});
