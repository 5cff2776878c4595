import type { Insets } from 'react-native';

const MIN_TOUCH_SIZE = 44;

/** The `hitSlop` that grows a control of this size to 44 points each way. */
export function touchArea(width: number, height = width): Insets {
  const x = Math.max(0, (MIN_TOUCH_SIZE - width) / 2);
  const y = Math.max(0, (MIN_TOUCH_SIZE - height) / 2);
  return { top: y, bottom: y, left: x, right: x };
}
