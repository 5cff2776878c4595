import { start } from '../../src/app/start.ts';
import type { HostSettings } from '../modules/StandInHost.ts';
import { AppRegistry, playPhone } from '../platform/react-native.ts';

/** Loads the product into this page's script context, as a host does once. */
export function startPhone(settings: HostSettings) {
  const host = playPhone(settings);
  start();
  const Root = AppRegistry.getRoot('main');
  if (!Root) throw new Error('The root component "main" is not registered');
  return { host, Root };
}
