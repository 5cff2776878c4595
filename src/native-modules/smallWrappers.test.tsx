/*
 * Checks how thin wrappers around host modules behave when the host offers more or less than they
 * can use. Each test sets up a simulated phone with runOnPhone, replaces or removes a module on
 * it, then calls the wrapper and looks at what reached the host or the callback.
 */
import { render } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { recordNavigation, runOnPhone } from '../../host/testing.tsx';
import type { LaunchProps, QXRNVideoPickerModule } from './host.ts';
import { SharedCallbackBridge } from './SharedCallbackBridge.ts';
import { StatusBar } from './StatusBar.tsx';
import { Toast } from './Toast.ts';
import { VideoPicker } from './VideoPicker.ts';

// The fake picker answers at once with only a video and a cover, so the wrapper has to supply the
// empty tag list itself. The quality option must not reach it, hence the empty object.
test('an older video picker gets no options and gives no tags', () => {
  const openSelectDialog = vi.fn<QXRNVideoPickerModule['openSelectDialog']>((_, onPicked) => onPicked('v', 'c'));
  runOnPhone().modules.QXRNVideoPicker = { openSelectDialog };
  const [onDone, onError] = [vi.fn(), vi.fn()];
  VideoPicker.selectVideoAndTags({ quality: 1 }, onDone, onError);
  expect(openSelectDialog).toHaveBeenCalledWith({}, expect.any(Function), onError);
  expect(onDone).toHaveBeenCalledWith({ videoUrl: 'v', coverImageUrl: 'c', tags: [] });
});

test('without a tag picker of the host, the in-app selector is used', () => {
  const host = runOnPhone();
  host.modules.QXRNVideoPicker = { openSelectDialog: () => {} };
  const calls = recordNavigation(host);
  const onDone = vi.fn();
  VideoPicker.selectTags({}, onDone, () => {});
  // Index 2 of a recorded call holds its launch props. Their functions must be restored through
  // the bridge before the test can call onTagSelectDone as the selector would.
  const props = SharedCallbackBridge.restoreFunctionsInProps(calls[0]?.[2] as LaunchProps);
  expect(calls[0]?.slice(0, 2)).toEqual(['pushURL', '/community/topic_tag_selector']);
  expect(props).toEqual({ onTagSelectDone: expect.any(Function), selected: undefined, pageSource: '' });
  (props as { onTagSelectDone(tags: object[]): void }).onTagSelectDone([{ uuid: 't' }]);
  expect(onDone).toHaveBeenCalledWith({ tags: [{ uuid: 't' }] });
});

test('the system toast: in the status bar on iOS, the platform’s on Android', () => {
  const ios = runOnPhone();
  const showErrorMessage = vi.fn();
  Object.assign(ios.modules.StatusBarNotification ?? {}, { showErrorMessage });
  Toast.showErrorMessage('Failed');
  expect(showErrorMessage).toHaveBeenCalledWith('Failed', 3000);
  // With the module gone, the next call passes if it simply doesn't throw.
  ios.modules.StatusBarNotification = undefined;
  Toast.showMessage('Dropped');

  const android = runOnPhone({ phone: 'android' });
  Toast.showErrorMessage('Failed');
  expect(android.messages).toEqual(['Failed']);
});

test('only an iOS host that has the status-bar view renders it', () => {
  // Returns the markup as a string, so an empty result means that nothing was rendered. The native
  // views must be set before rendering.
  const rendered = (phone: 'ios' | 'android', nativeViews: string[]) => {
    runOnPhone({ phone }).nativeViews = nativeViews;
    return render(<StatusBar statusBarStyle="dark-content" />).container.innerHTML;
  };
  expect(rendered('ios', [])).toBe('');
  expect(rendered('ios', ['QXRNStatusBar'])).toContain('QXRNStatusBar');
  expect(rendered('android', ['QXRNStatusBar'])).toBe('');
});
