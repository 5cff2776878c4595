import type { ComponentType, RefAttributes } from 'react';
import type { Text, TextInput, TextInputProps, TextProps } from 'react-native';

export type TextElement = ComponentType<TextProps & RefAttributes<Text>>;
export type TextInputElement = ComponentType<TextInputProps & RefAttributes<TextInput>>;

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
