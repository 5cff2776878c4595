/*
 * Wraps `InputLine` with a mask that starts on and flips when the icon is pressed;
 * `secureTextEntry` and the icon props follow the spread, so a caller can't override them.
 */
import { useState } from 'react';
import { InputLine, type InputLineProps } from '#nivo-ui/InputLine.tsx';

export function PasswordInput({ messageFixed = true, ...props }: InputLineProps) {
  const [isMasked, setIsMasked] = useState(true);
  return (
    <InputLine
      autoCapitalize="none"
      autoCorrect={false}
      {...props}
      messageFixed={messageFixed}
      secureTextEntry={isMasked}
      icon={isMasked ? 'eye-off' : 'eye'}
      iconLabel={isMasked ? 'Show password' : 'Hide password'}
      onPressIcon={() => setIsMasked(!isMasked)}
    />
  );
}
