import { mapValues } from '#utils/collections.ts';
import type { LaunchProps } from './host.ts';

// biome-ignore lint/complexity/noBannedTypes: any function of any page
type AnyFunction = Function;

const PREFIX = 'callback-bridge://';

const callbacks = new Map<string, AnyFunction>();
let latestTag = 0;

/** Keeps the functions that one page passes to another: only plain data crosses the host, so they travel as URLs. */
export const SharedCallbackBridge = {
  _generateNextURL(): string {
    latestTag += 1;
    return PREFIX + latestTag;
  },
  saveFunction(callback: AnyFunction): string {
    const url = SharedCallbackBridge._generateNextURL();
    callbacks.set(url, callback);
    return url;
  },
  /** A function can be restored only once. */
  restoreFunction(url: string): AnyFunction | undefined {
    const callback = callbacks.get(url);
    callbacks.delete(url);
    return callback;
  },
  isFunctionURL: (value: unknown): value is string => typeof value === 'string' && value.startsWith(PREFIX),
  bridgeCallbacks: (props: LaunchProps): LaunchProps =>
    mapValues(props, (value) => (typeof value === 'function' ? SharedCallbackBridge.saveFunction(value) : value)),
  restoreFunctionsInProps: (props: LaunchProps | null | undefined): LaunchProps | null =>
    props
      ? mapValues(props, (value) =>
          SharedCallbackBridge.isFunctionURL(value) ? SharedCallbackBridge.restoreFunction(value) : value,
        )
      : null,
};
