import { Children, createElement, isValidElement, type ReactElement, type ReactNode } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

type Props = { children?: ReactNode; ref?: unknown };
type Shape = new (props: Props) => { render(): ReactNode };

/** Renders the shapes of an image, down to the native views that React would mount for them. */
function toNativeViews(node: ReactNode): ReactNode {
  if (!isValidElement<Props>(node)) return node;
  const { type, props } = node;
  if (typeof type !== 'function') {
    const { children, ref: _ref, ...rest } = props;
    return createElement(type, rest, ...Children.toArray(children).map(toNativeViews));
  }
  if (!type.prototype?.isReactComponent) return toNativeViews((type as (props: Props) => ReactNode)(props));
  const { defaultProps = {} } = type as { defaultProps?: object };
  const missing = Object.entries(defaultProps).filter(([name]) => props[name as keyof Props] === undefined);
  return toNativeViews(new (type as unknown as Shape)({ ...props, ...Object.fromEntries(missing) }).render());
}

/**
 * Makes an SVG component that runs `render` once for each set of props: the classes of react-native-svg are slow to
 * construct, and a page shows dozens of images. Props that change with every frame don't suit it, nor do hooks inside the
 * image. Look here when react-native-svg is updated: of its classes, only constructors and `render` run.
 */
export function staticImage<Given extends { style?: StyleProp<ViewStyle> }>(
  render: (props: Given) => ReactElement,
): (props: Given) => ReactNode {
  const images = new Map<string, ReactNode>();
  return (props) => {
    const key = JSON.stringify({ ...props, style: StyleSheet.flatten(props.style) });
    if (!images.has(key)) images.set(key, toNativeViews(render(props)));
    return images.get(key);
  };
}
