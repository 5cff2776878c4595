import { type HostComponent, requireNativeComponent, UIManager } from 'react-native';

/** Looks up a native view; the result is undefined on a host that has not registered it. */
export function nativeView<Props>(name: string): () => HostComponent<Props> | undefined {
  // React Native allows a native component to be registered only once.
  let View: HostComponent<Props> | undefined;
  return () => {
    if (!UIManager.hasViewManagerConfig(name)) return undefined;
    View ??= requireNativeComponent<Props>(name);
    return View;
  };
}
