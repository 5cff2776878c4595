/*
 * Renders the text of react-native-web, and for `adjustsFontSizeToFit` measures the element and
 * zooms it down.
 */
import { useLayoutEffect, useRef } from 'react';
import type { Text as PhoneText, TextProps } from 'react-native';
import { Text as WebText } from 'react-native-web';

/** As on a phone, a text with `adjustsFontSizeToFit` shrinks until its line fits. */
export function Text({ adjustsFontSizeToFit, ...props }: TextProps) {
  return adjustsFontSizeToFit ? <FittedText {...props} /> : <WebText {...props} />;
}

function FittedText(props: TextProps) {
  const text = useRef<PhoneText & HTMLElement>(null);
  // Without a dependency list this runs after every render, before the browser paints, so a
  // changed text is measured again.
  useLayoutEffect(() => {
    const element = text.current;
    if (!element) return;
    // An earlier zoom would distort the measurement, so it goes first.
    element.style.zoom = '';
    const { clientWidth, scrollWidth } = element;
    // A width of 200 for a text of 249 gives 200 / 250 = 0.8.
    if (scrollWidth > clientWidth) element.style.zoom = String(clientWidth / (scrollWidth + 1));
  });
  return <WebText {...props} ref={text} />;
}
