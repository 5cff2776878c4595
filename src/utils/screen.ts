import { Dimensions, Platform } from 'react-native';
import { initialWindowMetrics } from 'react-native-safe-area-context';
import { type IosDimension, IosDimensions } from './IosDimensions.ts';

interface Size {
  width: number;
  height: number;
}

const NOTCHED_SIZES: Size[] = [
  { width: 375, height: 812 },
  { width: 414, height: 896 },
  { width: 360, height: 780 },
  { width: 390, height: 844 },
  { width: 428, height: 926 },
];

const HOME_INDICATOR_HEIGHT = 34;

function isWindowSize({ width, height }: Size): boolean {
  const window = Dimensions.get('window');
  return window.width === width && window.height === height;
}

export const isIPhoneX = (): boolean => Platform.OS === 'ios' && NOTCHED_SIZES.some(isWindowSize);

export function getIosDimension(): IosDimension | null {
  return (Platform.OS === 'ios' && IosDimensions.find(({ size }) => isWindowSize(size))) || null;
}

/** The insets that the platform reports, for iOS devices newer than the tables. */
function reportedInsets() {
  if (Platform.OS !== 'ios' || isIPhoneX() || getIosDimension()) return undefined;
  return initialWindowMetrics?.insets;
}

export function iosSafeBottomPadding(minimum = 0): number {
  return Math.max(isIPhoneX() ? HOME_INDICATOR_HEIGHT : (reportedInsets()?.bottom ?? 0), minimum);
}

export const iosSafeBottomPaddingThin = (): number => (isIPhoneX() || reportedInsets()?.bottom ? 13 : 0);

export function iosStatusBarHeight(): number {
  if (Platform.OS !== 'ios') return 0;
  return isIPhoneX() ? 44 : (reportedInsets()?.top ?? 20);
}

const safeArea = () => getIosDimension()?.safeArea ?? reportedInsets();

export const iosStatusBarHeightV2 = (): number => safeArea()?.top ?? 0;

/** How far a presented page lies below the top of the screen. */
export const iosPresentTopGapHeight = (): number => (Platform.OS === 'ios' ? iosStatusBarHeightV2() + 10 : 0);

export const iosSafeBottomPaddingV2 = (minimum = 0): number => Math.max(safeArea()?.bottom ?? 0, minimum);
