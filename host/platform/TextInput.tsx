import type { SyntheticEvent } from 'react';
import type { TextInputProps } from 'react-native';
import { TextInput as WebTextInput } from 'react-native-web';

const claim = { onClick: (event: SyntheticEvent) => event.stopPropagation() };

/** On a phone, a tap into a text input does not also press what is around it. */
export function TextInput(props: TextInputProps) {
  return <WebTextInput {...props} {...(props.editable !== false && claim)} />;
}
