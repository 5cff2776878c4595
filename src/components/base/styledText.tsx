import type { ComponentType, RefAttributes } from 'react';
import type { Text, TextProps } from 'react-native';

export type TextElement = ComponentType<TextProps & RefAttributes<Text>>;

/** Makes a text component with base styles under the caller's style. They are read at each render. */
export function styledText<Props extends { style?: unknown }>(
  Element: ComponentType<Props>,
  baseStyles: () => unknown[],
  defaults?: Partial<Props>,
): ComponentType<Props> {
  return function StyledText(props) {
    return <Element {...defaults} {...props} style={[...baseStyles(), props.style]} />;
  };
}
