/*
 * Renders a single `Pressable` that carries the hover handlers itself. Since the two styles are
 * never merged, `hoverStyle` has to repeat whatever should stay, such as a width; without it a
 * hovered area has no style.
 */
import { Pressable, type StyleProp, type ViewProps, type ViewStyle } from 'react-native';
import { useHover } from '#nivo-ui/web.ts';

export interface HoverableViewProps extends Pick<ViewProps, 'style' | 'children' | 'aria-selected'> {
  hoverStyle?: StyleProp<ViewStyle>;
  onPress?: () => void;
  onHoverChanged?: (hovered: boolean) => void;
}

/** While the mouse is over it, `hoverStyle` replaces `style`. */
export function HoverableView({ style, hoverStyle, onHoverChanged, ...props }: HoverableViewProps) {
  const { isHovered, hoverHandlers } = useHover(onHoverChanged);
  return <Pressable accessibilityRole="button" {...props} {...hoverHandlers} style={isHovered ? hoverStyle : style} />;
}
