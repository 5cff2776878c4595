/*
 * Renders the bar inside a given page route and fixed safe area insets, and checks its look by
 * platform and app, what the back button runs and in which order, and the slot on the right.
 * `runOnPhone` has to come before rendering, since the theme reads the platform and the app during
 * render.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { expect, test, vi } from 'vitest';
import { PageRouteContext } from '#app/contexts.ts';
import { runOnPhone } from '../../../host/testing.tsx';
import { NavigationBarVSimple } from './NavigationBarVSimple.tsx';

function renderBar(isPresented: boolean, props: Parameters<typeof NavigationBarVSimple>[0] = {}) {
  return render(
    <SafeAreaInsetsContext value={{ top: 44, right: 0, bottom: 0, left: 0 }}>
      <PageRouteContext value={{ isRootViewController: false, isPresented }}>
        <NavigationBarVSimple title="Title" {...props} />
      </PageRouteContext>
    </SafeAreaInsetsContext>,
  );
}

// `rgb(51, 51, 51)` is the theme's `#333333`. On Android the colour depends on the app, hence a
// row for each of two apps; a presented page there still says "Back", because the cross is for
// iOS.
test.each([
  { phone: 'ios', app: 'osma', isPresented: false, height: 44, color: 'rgb(51, 51, 51)', button: 'Back' },
  { phone: 'ios', app: 'osma', isPresented: true, height: 48, color: 'rgb(51, 51, 51)', button: 'Close' },
  { phone: 'android', app: 'osma', isPresented: true, height: 56, color: 'rgb(255, 255, 255)', button: 'Back' },
  { phone: 'android', app: 'pelk', isPresented: false, height: 56, color: 'rgb(51, 51, 51)', button: 'Back' },
] as const)('$phone, $app, presented: $isPresented', ({ phone, app, isPresented, height, color, button }) => {
  runOnPhone({ phone, app });
  renderBar(isPresented);
  const title = screen.getByText('Title');
  expect(getComputedStyle(title).color).toBe(color);
  // Finds the container's row as the title's parent, which holds only while `RowBoundary` adds no
  // element around the title.
  expect(title.parentElement?.style.height).toBe(`${height}px`);
  screen.getByRole('button', { name: button });
});

test('the back button closes the page or calls its handler, and then notifies the page', () => {
  const host = runOnPhone();
  host.open('/one');
  host.open('/two', {}, 'presented');
  const steps: string[] = [];
  // Records how many pages are open at the time of the call: 1 proves that the page was closed
  // first, as an earlier call would see 2.
  const afterPressClose = () => steps.push(`after, ${host.containers.length} open`);
  // The explicit mode wins over `isPresented`, so the button is named "Back" here.
  const { unmount } = renderBar(true, { backBtnMode: 'back', afterPressClose });
  fireEvent.click(screen.getByRole('button', { name: 'Back' }));
  unmount();
  renderBar(true, { afterPressClose, onPressClose: () => steps.push('own') });
  fireEvent.click(screen.getByRole('button', { name: 'Close' }));
  // The count is still 1 after the second press, because `onPressClose` replaces the closing.
  expect(steps).toEqual(['after, 1 open', 'own', 'after, 1 open']);
});

test('the right button is a text or an image; without one its room stays, so that the title is in the middle', () => {
  runOnPhone();
  const onPressRightBtn = vi.fn();
  const { unmount } = renderBar(false, { rightBtnIconOrText: 'Save', onPressRightBtn });
  fireEvent.click(screen.getByText('Save'));
  expect(onPressRightBtn).toHaveBeenCalledOnce();
  unmount();
  renderBar(false);
  expect(getComputedStyle(screen.getByText('Title').nextElementSibling as Element).width).toBe('24px');
});
