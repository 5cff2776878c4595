import { start } from '#app/shell/start.ts';
import { Backend } from '../../backend/index.ts';
import { storedMarks } from '../modules/accounts.ts';
import type { HostSettings } from '../modules/StandInHost.ts';
import { PhoneFormData, sentByPhone } from '../platform/FormData.ts';
import { AppRegistry, playPhone } from '../platform/react-native.ts';
import { PhoneXMLHttpRequest } from '../platform/XMLHttpRequest.ts';

/**
 * Routes the script's requests to the back end until the returned function is called. Requests to the dev server and
 * for local files go through unchanged.
 */
export function routeRequestsTo(backend: Backend): () => void {
  const { fetch, FormData, XMLHttpRequest } = globalThis;
  globalThis.fetch = async (input, init) => {
    const { origin, protocol } = new URL(input instanceof Request ? input.url : String(input), window.location.href);
    const isLocal = origin === window.location.origin || !protocol.startsWith('http');
    return isLocal ? fetch(input, init) : backend.fetch(input, await sentByPhone(init));
  };
  Object.assign(globalThis, { FormData: PhoneFormData, XMLHttpRequest: PhoneXMLHttpRequest });
  return () => void Object.assign(globalThis, { fetch, FormData, XMLHttpRequest });
}

/** Loads the product into this page's script context, as a host does once. */
export function startPhone(settings: HostSettings) {
  const host = playPhone(settings);
  const backend = new Backend();
  const disconnect = routeRequestsTo(backend);
  for (const [key, value] of storedMarks) localStorage.setItem(key, value);
  start();
  const Root = AppRegistry.getRoot('main');
  if (!Root) throw new Error('The root component "main" is not registered');
  return { host, backend, Root, disconnect };
}
