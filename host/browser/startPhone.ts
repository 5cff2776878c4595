import { start } from '../../src/app/start.ts';
import { type HostSettings, StandInHost } from '../modules/StandInHost.ts';
import { runIn } from '../platform/current.ts';
import { AppRegistry, DeviceEventEmitter } from '../platform/react-native.ts';

/** Loads the product into this page's script context, as a host does once. */
export function startPhone(settings: HostSettings) {
  const host = new StandInHost(settings, (name, data) => DeviceEventEmitter.emit(name, data));
  runIn(host);
  start();
  const Root = AppRegistry.getRoot('main');
  if (!Root) throw new Error('The root component "main" is not registered');
  return { host, Root };
}
