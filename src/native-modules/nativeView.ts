import { type HostComponent, requireNativeComponent, UIManager } from 'react-native';

/** Finds a view that the host draws, or nothing on a host that has not registered it. */
export function nativeView<Props>(name: string): () => HostComponent<Props> | undefined {
  // React Native makes one component of a name in a run.
  let View: HostComponent<Props> | undefined;
  return () => {
    if (!UIManager.hasViewManagerConfig(name)) return undefined;
    View ??= requireNativeComponent<Props>(name);
    return View;
  };
}
