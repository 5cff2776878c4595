/*
 * Presses the buttons on simulated phones to check page opening, the filter for quick repeated
 * presses, the default text and accessibility.
 */
import { fireEvent, render } from '@testing-library/react';
import { createRef } from 'react';
import type { View } from 'react-native';
import { expect, test, vi } from 'vitest';
import { J6Button as KitButton } from '#nivo-ui/J6Button.tsx';
import { runOnPhone } from '../../../host/testing.tsx';
import { BackButton, J6Button } from './J6Button.tsx';

test('shows its page after onPress', () => {
  const host = runOnPhone();
  const containers: number[] = [];
  // Records how many pages are open at the moment of the press, so 0 proves that `onPress` ran
  // before the page was shown.
  const onPress = () => containers.push(host.containers.length);
  const { getByText } = render(<J6Button text="Go" href="/community" onPress={onPress} />);
  fireEvent.click(getByText('Go'));
  expect(containers).toEqual([0]);
  expect(host.containers.map(({ url }) => url)).toEqual(['/community']);
});

test.each([
  { phone: 'android', presses: ['A', 'B'] },
  { phone: 'ios', presses: ['A', 'A', 'B'] },
] as const)('presses of A, A and B, 300 ms apart, arrive on $phone as $presses', ({ phone, presses }) => {
  // Fake timers make the 300 ms gaps exact and start the clock at a fixed time.
  vi.useFakeTimers({ now: 1e12 });
  runOnPhone({ phone });
  const pressed: string[] = [];
  const { getByText } = render(
    ['A', 'B'].map((text) => <J6Button key={text} text={text} onPress={() => pressed.push(text)} />),
  );
  // On Android the second A comes 300 ms after the first and is dropped, while B at 600 ms counts.
  // iOS takes all three.
  for (const text of ['A', 'A', 'B']) {
    fireEvent.click(getByText(text));
    vi.advanceTimersByTime(300);
  }
  expect(pressed).toEqual(presses);
});

test("the kit's buttons keep their own record of quick presses", () => {
  // The clock starts later than in the test above, so a press time kept from there can't count as
  // recent.
  vi.useFakeTimers({ now: 2e12 });
  runOnPhone({ phone: 'android' });
  const pressed: string[] = [];
  const { getByText } = render([
    <J6Button key="ours" text="ours" onPress={() => pressed.push('ours')} />,
    <KitButton key="kit" text="kit" onPress={() => pressed.push('kit')} />,
  ]);
  // No time passes between these presses: the second `ours` is dropped, yet `kit` gets through
  // because its record is separate.
  for (const text of ['ours', 'kit', 'ours']) fireEvent.click(getByText(text));
  expect(pressed).toEqual(['ours', 'kit']);
});

test('a back button says "Back" unless it is given a text, even an empty one', () => {
  runOnPhone();
  const { container, rerender } = render(<BackButton />);
  expect(container.textContent).toBe('Back');
  // An empty string counts as a given text, so the default must not replace it.
  rerender(<BackButton text="" />);
  expect(container.textContent).toBe('');
});

test.each(['ios', 'android'] as const)('on %s it passes its ref on and exposes its label and state', (phone) => {
  runOnPhone({ phone });
  const ref = createRef<View>();
  // With an image and no text, the button takes its name from the label.
  const { getByRole } = render(<J6Button ref={ref} image="thumbsdown" accessibilityLabel="Downvote" selected />);
  const button = getByRole('button', { name: 'Downvote' });
  expect(ref.current).toBe(button);
  expect(button.getAttribute('aria-selected')).toBe('true');
});
