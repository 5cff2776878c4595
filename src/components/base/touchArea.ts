import { type DimensionValue, type Insets, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

const MIN_TOUCH_SIZE = 44;

/** The `hitSlop` that grows a control of this size to 44 points each way. */
export function touchArea(width: number, height = width): Insets {
  const x = Math.max(0, (MIN_TOUCH_SIZE - width) / 2);
  const y = Math.max(0, (MIN_TOUCH_SIZE - height) / 2);
  return { top: y, bottom: y, left: x, right: x };
}

function sideOf(size: DimensionValue | undefined, padding: DimensionValue | undefined, content: number): number {
  return typeof size === 'number' ? size : content + 2 * (Number(padding) || 0);
}

/**
 * The `hitSlop` of a control whose caller styles it. The content's size is an estimate, and without a width the content
 * is a label, which is wide enough. A control that flexes gets none: it would steal its neighbours' touches.
 */
export function touchAreaOf(
  style: StyleProp<ViewStyle>,
  content: { width?: number; height: number },
): Insets | undefined {
  const { flex, width, height, padding, paddingHorizontal, paddingVertical } = StyleSheet.flatten(style) ?? {};
  if (flex) return undefined;
  return touchArea(
    sideOf(width, paddingHorizontal ?? padding, content.width ?? MIN_TOUCH_SIZE),
    sideOf(height, paddingVertical ?? padding, content.height),
  );
}
