/*
 * Runs the same checks of back button, callbacks and icon actions against the library's and the
 * composer's title bar, then checks the Android toolbar of the library alone. Each test picks a
 * phone first, renders the bar inside the contexts it reads, and presses buttons by their
 * accessible names.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import type { ReactNode } from 'react';
import { Text } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { beforeAll, describe, expect, test, vi } from 'vitest';
import { PageRouteContext } from '#app/contexts.ts';
import { NavigationBar as ComposerBar } from '#community/components/composer/NavigationBar.tsx';
import { connectBus, recordNavigation, runOnPhone } from '../../../../host/testing.tsx';
import { NavigationBar } from './NavigationBar.tsx';

beforeAll(connectBus);

/**
 * The page is not a container's first one unless a test says so, which gives "auto" the back
 * button on iOS.
 */
const renderBar = (bar: ReactNode, isRootViewController = false) =>
  render(
    <SafeAreaInsetsContext value={{ top: 44, right: 0, bottom: 0, left: 0 }}>
      <PageRouteContext value={{ isRootViewController, isPresented: true }}>{bar}</PageRouteContext>
    </SafeAreaInsetsContext>,
  );
/**
 * `getByRole` throws unless exactly one button has the name, so a press also checks the label.
 */
const press = (name: string) => fireEvent.click(screen.getByRole('button', { name }));

describe.each([
  ['library', NavigationBar],
  ['composer', ComposerBar],
])('the %s bar', (_, Bar) => {
  // An empty `sceneProps` still replaces the route context. Its root flag is undefined, so the bar
  // shows "Back" although the route says root.
  test.each([
    ['ios', true, {}, 'Close'],
    ['ios', false, {}, 'Back'],
    ['ios', false, { backButtonType: 'close' }, 'Close'],
    ['ios', true, { backButtonType: 'back' }, 'Back'],
    ['ios', true, { sceneProps: {} }, 'Back'],
    ['android', true, { backButtonType: 'close' }, 'Back'],
  ] as const)('on %s, root %s, with %o has the button %s', (phone, isRoot, props, button) => {
    const calls = recordNavigation(runOnPhone({ phone }));
    renderBar(<Bar {...props} />, isRoot);
    press(button);
    expect(calls).toEqual([['popOrDismiss']]);
  });

  // The exact list proves the order of the two callbacks and that `popOrDismiss` was not called as
  // well.
  test('leaves closing to a page that handles back itself', () => {
    const calls = recordNavigation(runOnPhone());
    renderBar(<Bar onBackPressed={() => calls.push(['own'])} afterBackPressed={() => calls.push(['after'])} />);
    press('Back');
    expect(calls).toEqual([['own'], ['after']]);
  });

  // Without a back button the action is the only button, so it can be found without a name.
  test('shows only the icon of an action that also has a title', () => {
    runOnPhone({ phone: 'ios' });
    const onPress = vi.fn();
    renderBar(<Bar noBackButton actions={[{ title: 'Share', icon: 'share', onPress }]} />);
    fireEvent.click(screen.getByRole('button'));
    expect(screen.queryByText('Share')).toBeNull();
    expect(onPress).toHaveBeenCalledOnce();
  });
});

test('the Android toolbar ignores children and keeps actions in its menu unless they ask for the bar', () => {
  runOnPhone({ phone: 'android' });
  const onPress = vi.fn();
  renderBar(
    <NavigationBar actions={[{ title: 'Post', show: 'always', onPress }, { title: 'Help' }]}>
      <Text>Logo</Text>
    </NavigationBar>,
  );
  press('Post');
  // The action is called without arguments: the press event is not passed on.
  expect(onPress).toHaveBeenCalledWith();
  expect([screen.queryByText('Logo'), screen.queryByText('Help')]).toEqual([null, null]);
  // This lookup is itself the check, as it throws when the menu button is absent.
  screen.getByRole('button', { name: 'More' });
});
