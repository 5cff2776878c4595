import { setKeyboardHeight } from '../platform/keyboard.tsx';

const KEYBOARD_HEIGHT = 336;

const isTextField = (target: EventTarget | null) =>
  target instanceof Element && target.matches(':is(textarea, input:not([type="date"], [type="checkbox"])):read-write');

/** The browser scrolls to the field that the user types into, and a scroll view would take that for a drag. */
function hideScrollsOfTyping(): void {
  const capture = { capture: true };
  let isTyping = false;
  const update = ({ type }: Event) => {
    isTyping = type === 'focusin' || type === 'keydown';
  };
  for (const type of ['focusin', 'keydown', 'mousedown', 'touchmove', 'wheel']) {
    window.addEventListener(type, update, capture);
  }
  const hide = (event: Event) => {
    const isAroundField = event.target instanceof Element && event.target.contains(document.activeElement);
    if (isTyping && isAroundField) event.stopImmediatePropagation();
  };
  window.addEventListener('scroll', hide, capture);
}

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
  hideScrollsOfTyping();
  // On a phone, pressing a button does not take the focus from the field.
  document.addEventListener('mousedown', (event) => {
    if (root.classList.contains('keyboard') && event.target !== root && !isTextField(event.target)) {
      event.preventDefault();
    }
  });
}
