import { useState } from 'react';
import { Platform, type ViewStyle } from 'react-native';

/** The browser's window. It exists only where `Platform.OS` is "web". */
declare const window: {
  addEventListener(type: 'popstate', listener: () => void): void;
  removeEventListener(type: 'popstate', listener: () => void): void;
  history: { pushState(state: null, title: string, url: string): void };
  location: { href: string };
};

/** Listens to the browser's back button, and returns the function that stops listening. */
export function onBrowserBack(listener: () => void): () => void {
  if (Platform.OS !== 'web') return () => {};
  window.addEventListener('popstate', listener);
  return () => window.removeEventListener('popstate', listener);
}

export function pushCurrentAddress(): void {
  window.history.pushState(null, '', window.location.href);
}

export const pointerCursor = (): ViewStyle | undefined => (Platform.OS === 'web' ? { cursor: 'pointer' } : undefined);

/** On a phone there are no handlers, and nothing is ever hovered. */
export function useHover(onHoverChanged?: (hovered: boolean) => void) {
  const [isHovered, setIsHovered] = useState(false);
  const changeTo = (hovered: boolean) => () => {
    setIsHovered(hovered);
    onHoverChanged?.(hovered);
  };
  const hoverHandlers = Platform.OS === 'web' ? { onMouseEnter: changeTo(true), onMouseLeave: changeTo(false) } : {};
  return { isHovered, hoverHandlers };
}
