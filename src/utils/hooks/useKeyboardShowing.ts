import { useEffect, useState } from 'react';
import { Keyboard, Platform } from 'react-native';

export function useKeyboardShowing(): boolean {
  const [keyboardShowing, setKeyboardShowing] = useState(false);
  useEffect(() => {
    // Android reports the keyboard only after it has moved.
    const when = Platform.OS === 'ios' ? 'Will' : 'Did';
    const shown = Keyboard.addListener(`keyboard${when}Show`, () => setKeyboardShowing(true));
    const hidden = Keyboard.addListener(`keyboard${when}Hide`, () => setKeyboardShowing(false));
    return () => {
      shown.remove();
      hidden.remove();
    };
  }, []);
  return keyboardShowing;
}
