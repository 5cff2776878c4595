/*
 * Checks how `FadeOverlayModal` treats taps and Android's back key, on a simulated phone.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { Text } from 'react-native';
import { expect, test, vi } from 'vitest';
import { pressBackKey } from '../../../host/platform/react-native.ts';
import { runOnPhone } from '../../../host/testing.tsx';
import { FadeOverlayModal } from './FadeOverlayModal.tsx';

test('only a tap outside the content is reported, and the back key is consumed', () => {
  const host = runOnPhone({ phone: 'android' });
  const closePage = vi.spyOn(host, 'close');
  const onPress = vi.fn();
  render(
    <FadeOverlayModal onPress={onPress}>
      <Text>Content</Text>
    </FadeOverlayModal>,
  );
  const content = screen.getByText('Content');
  fireEvent.click(content);
  pressBackKey();
  // Neither the tap on the content reached the mask, nor did the back key close the page.
  expect([onPress, closePage].map((call) => call.mock.calls.length)).toEqual([0, 0]);
  // The mask has no text to find it by: it is the first child of the layer before the content's.
  fireEvent.click(content.parentElement?.previousElementSibling?.firstElementChild as Element);
  expect(onPress).toHaveBeenCalledOnce();
});
