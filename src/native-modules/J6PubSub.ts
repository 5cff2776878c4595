import { useEffect } from 'react';
import { NativeEventEmitter, Platform } from 'react-native';
import { withoutNulls } from '#api/withoutNulls.ts';
import { captureException } from '#utils/captureException.ts';
import { mapValues } from '#utils/collections.ts';
import { useLatest } from '#utils/hooks/useLatest.ts';
import { hostModule } from './host.ts';
import type { EventData } from './J6PubSubEvents.ts';

type Callback = (data: never) => void;
/** Any object can own subscriptions; it is tagged with a key at its first one. */
type Context = object & { _j6pubsub_tag?: number };

/** The callbacks by context key and event name, in order of subscription. */
const contextMapping = new Map<number, Map<string, Callback[]>>();
const listeners = new Map<string, Callback[]>();
let latestTag = 0;

function emit(name: string, data: unknown): void {
  // A listener may unsubscribe while it is called.
  for (const callback of listeners.get(name)?.slice() ?? []) {
    try {
      callback(data as never);
    } catch (error) {
      captureException(error);
    }
  }
}

/**
 * The iOS host drops fields that are `undefined`. Those of an update cross it as nulls, so that merging the update
 * clears them on every page.
 */
function withClearedFields(data: unknown): unknown {
  const { update } = (data ?? {}) as { update?: Record<string, unknown> };
  return update ? { ...(data as object), update: mapValues(update, (field) => field ?? null) } : data;
}

function removeOne(callbacks: Callback[] | undefined, callback: Callback): void {
  const index = callbacks?.indexOf(callback) ?? -1;
  if (index >= 0) callbacks?.splice(index, 1);
}

/**
 * The event bus that all pages and the host share. On Android subscribers run inside `publish`; on iOS the host sends
 * every event back, and they run then.
 */
export const J6PubSub = {
  /** Attaches the bus to the host. Called once, at start-up. */
  connect(): void {
    const emitter = new NativeEventEmitter(hostModule('PubSubEmitter'));
    emitter.addListener('newEvent', J6PubSub.didReceiveNewEvent as never);
  },
  didReceiveNewEvent({ name, data }: { name: string; data?: unknown }): void {
    emit(name, withoutNulls(data));
  },

  _keyForContext(context: Context | null | undefined): number | null {
    if (!context) return null;
    if (!context._j6pubsub_tag) {
      latestTag += 1;
      context._j6pubsub_tag = latestTag;
    }
    return context._j6pubsub_tag;
  },

  publishIOS<Name extends string>(name: Name, data?: EventData<Name>): void {
    if (Platform.OS === 'ios') J6PubSub.publish(name, data);
  },
  publishAndroid<Name extends string>(name: Name, data?: EventData<Name>): void {
    if (Platform.OS === 'android') J6PubSub.publish(name, data);
  },
  publish<Name extends string>(name: Name, data?: EventData<Name>): void {
    J6PubSub.publishNativeEvent(name, data);
    if (Platform.OS === 'android') emit(name, data);
  },
  publishNativeEvent(name: string, data?: unknown): void {
    hostModule('PubSubEmitter').publishEvent(name, Platform.OS === 'ios' ? withClearedFields(data) : data);
  },

  subscribeIOS<Name extends string>(context: Context, name: Name, callback: (data: EventData<Name>) => void): void {
    if (Platform.OS === 'ios') J6PubSub.subscribe(context, name, callback);
  },
  subscribeAndroid<Name extends string>(context: Context, name: Name, callback: (data: EventData<Name>) => void): void {
    if (Platform.OS === 'android') J6PubSub.subscribe(context, name, callback);
  },
  subscribe<Name extends string>(
    context: Context | null | undefined,
    name: Name,
    callback: (data: EventData<Name>) => void,
  ): void {
    const key = J6PubSub._keyForContext(context);
    if (key === null || !name) {
      console.warn('key or name is empty when subscribing events');
      return;
    }
    if (Platform.OS === 'ios') hostModule('PubSubEmitter').subscribeEvent?.(name);
    const names = contextMapping.get(key) ?? new Map<string, Callback[]>();
    contextMapping.set(key, names);
    names.set(name, [...(names.get(name) ?? []), callback]);
    listeners.set(name, [...(listeners.get(name) ?? []), callback]);
  },

  /** Ends the context's subscriptions of one event, or all of them. */
  unsubscribe(context: Context | null | undefined, name?: string): void {
    const key = J6PubSub._keyForContext(context);
    const names = key === null ? undefined : contextMapping.get(key);
    if (key === null || !names) return;
    for (const each of name ? [name] : [...names.keys()]) {
      for (const callback of names.get(each) ?? []) {
        if (Platform.OS === 'ios') hostModule('PubSubEmitter').unsubscribeEvent?.(each);
        removeOne(listeners.get(each), callback);
      }
      names.delete(each);
    }
    if (names.size === 0) contextMapping.delete(key);
  },
};

/** Subscribes a component while it is mounted. An event without data arrives as `{}`, so any field may be missing. */
export function useBusEvent<Name extends string>(name: Name, callback: (data: EventData<Name>) => void): void {
  const latest = useLatest(callback);
  useEffect(() => {
    const context = {};
    J6PubSub.subscribe(context, name, (data) => latest.current(data ?? ({} as EventData<Name>)));
    return () => J6PubSub.unsubscribe(context);
  }, [name, latest]);
}
