/*
 * A boolean state takes the keyboard's visibility on mount, then follows its show and hide events
 * until unmount.
 */
import { useEffect, useState } from 'react';
import { Keyboard } from 'react-native';

/** Android sends only the "did" events. */
const SHOWING_AFTER = [
  ['keyboardWillShow', true],
  ['keyboardDidShow', true],
  ['keyboardWillHide', false],
  ['keyboardDidHide', false],
] as const;

export function useKeyboardShowing(): boolean {
  const [keyboardShowing, setKeyboardShowing] = useState(false);
  useEffect(() => {
    // The state starts as false, and no event reports a keyboard that was already open at mount.
    setKeyboardShowing(Keyboard.isVisible());
    const listeners = SHOWING_AFTER.map(([name, shows]) => Keyboard.addListener(name, () => setKeyboardShowing(shows)));
    return () => {
      for (const listener of listeners) listener.remove();
    };
  }, []);
  return keyboardShowing;
}
