/*
 * Builds a touchable area whose hover state comes from `useHover`. The hover handlers sit on a
 * separate view, rendered on the web alone, which fills the area and follows the children, so it
 * lies over them and gets the mouse events in their place.
 */
import { Platform, StyleSheet, View } from 'react-native';
import { Touchable } from '#components/base/Touchable.tsx';
import { Color } from '#nivo-ui/Color.ts';
import { useHover } from '#nivo-ui/web.ts';
import type { HoverableViewProps } from './HoverableView.tsx';

interface Props extends HoverableViewProps {
  hoverColor?: string;
}

/** While the mouse is over it, `hoverColor` and `hoverStyle` are added to `style`. */
export function HoverView({
  style,
  hoverStyle,
  hoverColor = Color.PurpleTertiary,
  onHoverChanged,
  children,
  ...props
}: Props) {
  const { isHovered, hoverHandlers } = useHover(onHoverChanged);
  return (
    <Touchable
      accessibilityRole="button"
      {...props}
      style={[style, isHovered && [{ backgroundColor: hoverColor }, hoverStyle]]}
    >
      {children}
      {Platform.OS === 'web' && <View {...hoverHandlers} style={StyleSheet.absoluteFill} />}
    </Touchable>
  );
}
