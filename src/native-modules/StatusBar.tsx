import type { ComponentType, ReactNode } from 'react';
import { Platform, requireNativeComponent, UIManager } from 'react-native';

interface Props {
  statusBarHidden?: boolean;
  statusBarStyle?: 'default' | 'dark-content' | 'light-content';
  statusBarUpdateAnimation?: 'fade' | 'slide' | 'none';
}

const VIEW_NAME = 'QXRNStatusBar';

const DEFAULTS: Props = { statusBarHidden: false, statusBarStyle: 'default', statusBarUpdateAnimation: 'fade' };

/** A native view can be asked for once in a run. */
let NativeStatusBar: ComponentType<Props> | undefined;

/** Sets the phone's status bar for as long as it is mounted; iOS only. */
export function StatusBar(props: Props): ReactNode {
  if (Platform.OS !== 'ios') return null;
  if (!NativeStatusBar && UIManager.hasViewManagerConfig(VIEW_NAME)) {
    NativeStatusBar = requireNativeComponent<Props>(VIEW_NAME);
  }
  return NativeStatusBar && <NativeStatusBar {...DEFAULTS} {...props} />;
}
