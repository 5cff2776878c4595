/*
 * Checks which permission is requested on each phone and which callback follows. Each row sets the
 * platform, its version and the answer of the system, then compares the recorded callbacks and
 * requests with the expected ones.
 */
import { Platform } from 'react-native';
import { expect, test, vi } from 'vitest';
import { PermissionsAndroid } from '../../host/platform/react-native.ts';
import { runOnPhone } from '../../host/testing.tsx';
import { PermissionAndroidUtil } from './PermissionAndroidUtil.ts';

const { READ_EXTERNAL_STORAGE: files, READ_MEDIA_IMAGES: images } = PermissionsAndroid.PERMISSIONS;

// The versions lie on both sides of the limits: 22 is below 23, where requests begin, and 32 and
// 33 differ in the permission. A null permission means that no request may be made.
test.each([
  ['ios', 18, null, null, 'granted'],
  ['android', 22, null, null, 'granted'],
  ['android', 32, files, 'granted', 'granted'],
  ['android', 33, images, 'granted', 'granted'],
  ['android', 33, images, 'denied', null],
  ['android', 33, images, 'never_ask_again', 'never'],
  ['android', 33, images, new Error('no activity'), null],
] as const)('on %s %d requests %s, gets %s and calls %s', async (phone, version, permission, answer, called) => {
  runOnPhone({ phone });
  vi.spyOn(Platform, 'Version', 'get').mockReturnValue(version);
  // The reset drops the answer and the calls of the previous row.
  const request = vi.spyOn(PermissionsAndroid, 'request').mockReset();
  // A rejected request ends like a plain denial: neither callback runs.
  if (answer instanceof Error) request.mockRejectedValue(answer);
  else if (answer) request.mockResolvedValue(answer);
  const calls: string[] = [];
  await PermissionAndroidUtil.requestPermission(
    () => calls.push('granted'),
    () => calls.push('never'),
  );
  expect(calls).toEqual(called ? [called] : []);
  expect(request.mock.calls.map(([asked]) => asked)).toEqual(permission ? [permission] : []);
});
