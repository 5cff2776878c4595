import { type DimensionValue, type Insets, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

const MIN_TOUCH_SIZE = 44;

/** The `hitSlop` that grows a control of this size to 44 points each way. */
export function touchArea(width: number, height = width): Insets {
  const x = Math.max(0, (MIN_TOUCH_SIZE - width) / 2);
  const y = Math.max(0, (MIN_TOUCH_SIZE - height) / 2);
  return { top: y, bottom: y, left: x, right: x };
}

type Length = DimensionValue | undefined;

function sideOf(size: Length, minimum: Length, padding: Length, content: number): number {
  return typeof size === 'number' ? size : Math.max(Number(minimum) || 0, content + 2 * (Number(padding) || 0));
}

/** An estimate on the narrow side, for `touchAreaOf`. */
export const labelWidth = (text: string, fontSize: number): number => text.length * fontSize * 0.45;

/**
 * The `hitSlop` of a control whose caller styles it. The content's size is an estimate, and without a width the content
 * is wide enough. A control that flexes gets none: it would steal its neighbours' touches.
 */
export function touchAreaOf(
  style: StyleProp<ViewStyle>,
  content: { width?: number; height: number },
): Insets | undefined {
  const box = StyleSheet.flatten(style) ?? {};
  if (box.flex) return undefined;
  const { padding, paddingHorizontal = padding, paddingVertical = padding } = box;
  return touchArea(
    sideOf(box.width, box.minWidth, paddingHorizontal, content.width ?? MIN_TOUCH_SIZE),
    sideOf(box.height, box.minHeight, paddingVertical, content.height),
  );
}
