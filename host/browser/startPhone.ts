import { Backend } from '../../backend/index.ts';
import { start } from '../../src/app/start.ts';
import type { HostSettings } from '../modules/StandInHost.ts';
import { AppRegistry, playPhone } from '../platform/react-native.ts';

/** Requests to the page's own server, as for its modules and pictures, go their way. */
function answerWith(backend: Backend): void {
  const { fetch } = globalThis;
  globalThis.fetch = (input, init) => {
    const { origin } = new URL(input instanceof Request ? input.url : String(input), window.location.href);
    return origin === window.location.origin ? fetch(input, init) : backend.fetch(input, init);
  };
}

/** Loads the product into this page's script context, as a host does once. */
export function startPhone(settings: HostSettings) {
  const host = playPhone(settings);
  const backend = new Backend();
  answerWith(backend);
  start();
  const Root = AppRegistry.getRoot('main');
  if (!Root) throw new Error('The root component "main" is not registered');
  return { host, backend, Root };
}
