/*
 * Checks version comparison, the features that depend on app, platform and version, and the
 * colours of each app. runOnPhone sets up the simulated phone, and the functions read it anew on
 * each call.
 */
import { expect, test } from 'vitest';
import type { StoreState } from '#app/store.ts';
import { runOnPhone } from '../../host/testing.tsx';
import { compareVersions, shouldShowBabyRegistryChecklistEntry, shouldUseNewNavBar, userHasRegistry } from './apps.ts';
import { adsBackgroundColor, lightBackgroundColor, navBarTintColor, opacityColor } from './colors.ts';

// Parts compare as numbers, so 10 is above 9, and a missing part is 0. In "2.x.1" the x decides
// nothing, which leaves 1 against 3.
test.each([
  ['4.10', '4.9', 1],
  ['1.2', '1.2.0', 0],
  ['7.0', '7', 0],
  ['3.7.11', '3.7.12', -1],
  ['2.x.1', '2.5.3', -1],
  ['2.5beta', '2.5', 0],
])('compares version %s with %s', (a, b, result) => {
  expect(compareVersions(a, b)).toBe(result);
});

test.each([
  ['ios', 'osma', '6.9', false, false],
  ['ios', 'osma', '7.0', true, false],
  ['ios', 'tarvo', '2.13', true, false],
  ['ios', 'brinet', '4.9.16', true, false],
  ['ios', 'brinet', '4.9.17', true, true],
  ['android', 'brinet', '3.7.12', true, true],
  ['android', 'brinet', '3.7.2', true, false],
  ['android', 'osma', '0.1', true, false],
] as const)('%s %s %s: new navigation bar %s, checklist entry %s', (phone, app, version, navBar, checklist) => {
  runOnPhone({ phone, app }).modules.AppInfo.appVersion = version;
  expect(shouldUseNewNavBar()).toBe(navBar);
  expect(shouldShowBabyRegistryChecklistEntry()).toBe(checklist);
});

// When has_registry_feature is present it decides alone, so 0 outweighs the major of 1.
test.each([
  [null, false],
  [{ id: 1, major: 1 }, true],
  [{ id: 1, major: 1, has_registry_feature: 0 }, false],
  [{ id: 1 }, false],
] as const)('%o has a registry: %s', (currentUser, result) => {
  expect(userHasRegistry({ currentUser } as StoreState)).toBe(result);
});

test('takes its colours from the running app', () => {
  runOnPhone({ app: 'pelk' });
  expect([navBarTintColor(), lightBackgroundColor(), adsBackgroundColor()]).toEqual([
    '#FFB800',
    '#FFF9E9',
    '#ffc72319',
  ]);
  runOnPhone({ app: 'osma' });
  expect(navBarTintColor()).toBe('#5a62d2');
});

// An alpha already in the colour is replaced, "#abc" is read as "#aabbcc", and what cannot be
// parsed stays as it is.
test.each([
  ['#47c426', 0.4, 'rgba(71, 196, 38, 0.4)'],
  ['#47c42619', 1, 'rgba(71, 196, 38, 1)'],
  ['#abc', 1, 'rgba(170, 187, 204, 1)'],
  ['rgba(10, 20, 30, 0.5)', 0.2, 'rgba(10, 20, 30, 0.2)'],
  ['red', 0.5, 'red'],
  ['#ggg', 0.5, '#ggg'],
])('%s at %d', (color, opacity, result) => {
  expect(opacityColor(color, opacity)).toBe(result);
});
