import type { ReactNode } from 'react';
import { Platform } from 'react-native';
import { nativeView } from './nativeView.ts';

interface Props {
  statusBarHidden?: boolean;
  statusBarStyle?: 'default' | 'dark-content' | 'light-content';
  statusBarUpdateAnimation?: 'fade' | 'slide' | 'none';
}

const statusBarView = nativeView<Props>('QXRNStatusBar');

const DEFAULTS: Props = { statusBarHidden: false, statusBarStyle: 'default', statusBarUpdateAnimation: 'fade' };

/** Sets the phone's status bar for as long as it is mounted; iOS only. */
export function StatusBar(props: Props): ReactNode {
  const NativeStatusBar = Platform.OS === 'ios' ? statusBarView() : undefined;
  return NativeStatusBar && <NativeStatusBar {...DEFAULTS} {...props} />;
}
