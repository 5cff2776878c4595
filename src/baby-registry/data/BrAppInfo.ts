/*
 * Wraps `AppInfo` so that its two logging methods read the registry id from the store at each call
 * and add it to the event, while other properties are looked up on `AppInfo` itself.
 */
import { reduxStore } from '#app/store.ts';
import type { AnalyticsComponent } from '#app/UnilogInfoManager.ts';
import type { EventParams } from '#logging/EventParams.ts';
import { AppInfo } from '#native-modules/AppInfo.ts';

/**
 * The caller's params are spread last, so their `br_uuid` wins.
 */
const withRegistry = (params: EventParams): EventParams => ({ br_uuid: reduxStore.getState().br.brId, ...params });

const loggers = {
  log: (eventName: string, params: EventParams = {}): void => AppInfo.log(eventName, withRegistry(params)),
  logV2: (component: AnalyticsComponent, eventName: string, params: EventParams = {}): void =>
    AppInfo.logV2(component, eventName, withRegistry(params)),
};

/** `AppInfo` for the registry: each event carries the uuid of the registry that it concerns. */
export const BrAppInfo = new Proxy(loggers as typeof AppInfo, {
  // Without a receiver argument, a getter found on `AppInfo` runs with `AppInfo` as `this`, not
  // the proxy.
  get: (own, name) => Reflect.get(name in own ? own : AppInfo, name),
});
