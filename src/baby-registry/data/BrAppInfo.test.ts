/*
 * Checks that `log` supplies a `br_uuid` which the caller's own value replaces, and that a
 * constant, a getter-like flag and a method read through the wrapper match AppInfo's.
 */
import { expect, test } from 'vitest';
import { startPhone } from '../../../host/testing.tsx';

test('events name the registry unless the caller does; all other members come from AppInfo', async () => {
  const phone = await startPhone({ app: 'brinet', account: 'guest' });
  const { BrAppInfo } = await import('./BrAppInfo.ts');
  BrAppInfo.log('seen');
  BrAppInfo.log('seen', { br_uuid: 'other' });
  expect(phone.eventsNamed('seen').map(({ br_uuid }) => br_uuid)).toEqual(['', 'other']);
  expect([BrAppInfo.appName, BrAppInfo.isBrinet, BrAppInfo.getAppVersion()]).toEqual(['cavelin', true, '7.9.0']);
});
