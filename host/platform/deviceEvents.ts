type Listener = (data: never) => void;

const subscriptions = new Set<{ name: string; listener: Listener }>();

/**
 * Events from the host to the script. The emitter of react-native-web would outlive a test's phone, keep its modules
 * alive and send it the events of the next one.
 */
export const DeviceEventEmitter = {
  addListener(name: string, listener: Listener) {
    const subscription = { name, listener };
    subscriptions.add(subscription);
    return { remove: () => void subscriptions.delete(subscription) };
  },
  removeAllListeners(name: string): void {
    for (const subscription of subscriptions) if (subscription.name === name) subscriptions.delete(subscription);
  },
  emit(name: string, data?: unknown): void {
    for (const subscription of [...subscriptions]) if (subscription.name === name) subscription.listener(data as never);
  },
};

export class NativeEventEmitter {
  addListener = DeviceEventEmitter.addListener;
  removeAllListeners = DeviceEventEmitter.removeAllListeners;
}
