import type { ComponentType, RefAttributes } from 'react';
import type { Text, TextInput, TextInputProps, TextProps } from 'react-native';

export type TextElement = ComponentType<TextProps & RefAttributes<Text>>;
export type TextInputElement = ComponentType<TextInputProps & RefAttributes<TextInput>>;

/** A text element with a look of its own under the caller's style. The look is read at each draw. */
export function styledText<Props extends { style?: unknown }>(
  Element: ComponentType<Props>,
  look: () => unknown[],
  defaults?: Partial<Props>,
): ComponentType<Props> {
  return function StyledText(props) {
    return <Element {...defaults} {...props} style={[...look(), props.style]} />;
  };
}
