import { Dimensions } from 'react-native';
import { expect, test, vi } from 'vitest';
import { runOnPhone } from '../../host/testing.tsx';
import {
  getIosDimension,
  iosPresentTopGapHeight,
  iosSafeBottomPadding,
  iosSafeBottomPaddingThin,
  iosSafeBottomPaddingV2,
  iosStatusBarHeight,
  iosStatusBarHeightV2,
  isIPhoneX,
} from './screen.ts';

const platform = vi.hoisted(() => ({
  initialWindowMetrics: null as { insets: { top: number; bottom: number } } | null,
}));
vi.mock('react-native-safe-area-context', () => platform);

type Screen = [phone: 'ios' | 'android', width: number, height: number, top?: number, bottom?: number];

function show(...[phone, width, height, top, bottom = 0]: Screen): void {
  runOnPhone({ phone });
  platform.initialWindowMetrics = top === undefined ? null : { insets: { top, bottom } };
  vi.spyOn(Dimensions, 'get').mockReturnValue({ width, height, scale: 3, fontScale: 1 });
}

test.each([
  // What the tables know is exact, whatever the platform reports.
  ['a notched iPhone', ['ios', 375, 812, 50, 34], [44, 44, 34, 34, 13]],
  ['a size of two rows', ['ios', 414, 896], [44, 48, 34, 34, 13]],
  ['an iPhone with a button', ['ios', 375, 667], [20, 20, 0, 0, 0]],
  ['an iPad', ['ios', 820, 1180], [20, 24, 0, 20, 0]],
  ['a size that only one table knows', ['ios', 360, 780, 50, 34], [44, 0, 34, 0, 13]],
  ['a newer iPhone', ['ios', 402, 874, 62, 34], [62, 62, 34, 34, 13]],
  ['a newer iPhone with a button', ['ios', 380, 700, 20, 0], [20, 20, 0, 0, 0]],
  ['an unknown size without a report', ['ios', 393, 852], [20, 0, 0, 0, 0]],
  ['an Android phone', ['android', 414, 896, 30, 48], [0, 0, 0, 0, 0]],
] as [string, Screen, number[]][])('knows the insets of %s', (_, screen, insets) => {
  show(...screen);
  expect([
    iosStatusBarHeight(),
    iosStatusBarHeightV2(),
    iosSafeBottomPadding(),
    iosSafeBottomPaddingV2(),
    iosSafeBottomPaddingThin(),
  ]).toEqual(insets);
  expect(iosSafeBottomPadding(50)).toBe(50);
  expect(iosSafeBottomPaddingV2(50)).toBe(50);
  expect(iosPresentTopGapHeight()).toBe(screen[0] === 'ios' ? (insets[1] ?? 0) + 10 : 0);
});

test('does not take a newer or a turned iPhone for one of its tables', () => {
  show('ios', 402, 874, 62, 34);
  expect([isIPhoneX(), getIosDimension()]).toEqual([false, null]);
  show('ios', 812, 375);
  expect([isIPhoneX(), getIosDimension()]).toEqual([false, null]);
});
