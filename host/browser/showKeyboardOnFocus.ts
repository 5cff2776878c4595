import { setKeyboardHeight } from '../platform/keyboard.tsx';

const KEYBOARD_HEIGHT = 336;

const isTextField = (target: EventTarget | null) =>
  target instanceof Element && target.matches(':is(textarea, input:not([type="date"], [type="checkbox"])):read-write');

/** Covers the lower part of the screen while a text field has the focus. A click on the keyboard dismisses it. */
export function showKeyboardOnFocus(): void {
  const root = document.documentElement;
  root.style.setProperty('--keyboard-height', `${KEYBOARD_HEIGHT}px`);
  const update = () => {
    const isShown = root.classList.toggle('keyboard', isTextField(document.activeElement));
    setKeyboardHeight(isShown ? KEYBOARD_HEIGHT : 0);
  };
  document.addEventListener('focusin', update);
  // The next field, if there is one, has the focus only after this event.
  document.addEventListener('focusout', () => setTimeout(update));
  // On a phone, pressing a button does not take the focus from the field.
  document.addEventListener('mousedown', (event) => {
    if (root.classList.contains('keyboard') && event.target !== root && !isTextField(event.target)) {
      event.preventDefault();
    }
  });
}
