/*
 * Assembles the `react-native` that app code imports: all of react-native-web, with the named
 * exports here taking precedence over its own. Most objects keep no state and pass each call on to
 * the current `host`, so `playPhone` can swap the host without a reload of this module. The back
 * key listeners and registered roots live in this module instead, and outlast such a swap.
 */
import type { ComponentType } from 'react';
import {
  AppRegistry as WebAppRegistry,
  Dimensions as WebDimensions,
  UIManager as WebUIManager,
} from 'react-native-web';
import { defaultSettings, type HostSettings, StandInHost } from '../modules/StandInHost.ts';
import { host, runIn } from './current.ts';
import { DeviceEventEmitter } from './deviceEvents.ts';

/**
 * The `react-native` of the browser and the unit tests: react-native-web, plus the parts that it lacks. The phone's
 * settings are read at each use, since tests change them.
 */
export * from 'react-native-web';
export { Animated } from './Animated.ts';
export { Appearance, useColorScheme } from './appearance.ts';
export { DeviceEventEmitter, NativeEventEmitter } from './deviceEvents.ts';
export { Image, ImageBackground } from './Image.tsx';
export { Keyboard, KeyboardAvoidingView } from './keyboard.tsx';
export { FlatList, SectionList } from './lists.tsx';
export { Modal } from './Modal.tsx';
export { codegenNativeCommands, findNodeHandle, requireNativeComponent } from './nativeViews.tsx';
export { RefreshControl } from './RefreshControl.tsx';
export { StyleSheet } from './StyleSheet.ts';
export { Text } from './Text.tsx';
export { TextInput } from './TextInput.tsx';

/** Gives this script context a new host. */
export function playPhone(settings: HostSettings): StandInHost {
  // The callback is the way back from the host: its events reach the script through
  // `DeviceEventEmitter`.
  runIn(new StandInHost(settings, (name, data) => DeviceEventEmitter.emit(name, data)));
  return host;
}
// Installs a host on import, so that code reading the settings while modules load finds one. The
// copy keeps a setting assigned on this host out of `defaultSettings`.
playPhone({ ...defaultSettings });

export const Platform = {
  get OS() {
    return host.settings.phone;
  },
  // A number on Android but a string on iOS, as in React Native.
  get Version() {
    return host.settings.phone === 'android' ? 34 : '18.2';
  },
  get constants() {
    return {};
  },
  isPad: false,
  isTV: false,
  select<Value>(choices: Record<string, Value>): Value | undefined {
    const { phone } = host.settings;
    // The test is for the key, not its value: on iOS `{ ios: undefined, default: 2 }` gives
    // undefined, while `{ android: 1, default: 2 }` gives 2. `native` goes before `default`.
    return phone in choices ? choices[phone] : (choices.native ?? choices.default);
  },
};

/**
 * Has to be taken before `get` is replaced below, or the new `get` would call itself.
 */
const sizeOf = WebDimensions.get.bind(WebDimensions);

/** The phone's screen is the window that it runs in, not the computer's screen. */
export const Dimensions = Object.assign(WebDimensions, { get: () => sizeOf('window') });

/**
 * Looks the module up at each access, so a reference kept to `NativeModules` follows a change of
 * host.
 */
export const NativeModules = new Proxy({} as Record<string, unknown>, {
  get: (_target, name: string) => host.modules[name as keyof typeof host.modules],
  // A `set` trap must return a truthy value, or the assignment throws in strict code.
  set: (_target, name: string, value: object) => Boolean(Object.assign(host.modules, { [name]: value })),
});

interface AlertButton {
  text?: string;
  style?: 'default' | 'cancel' | 'destructive';
  onPress?(): void;
}

export const Alert = {
  alert(
    title: string,
    message?: string,
    buttons: AlertButton[] = [{ text: 'OK' }],
    options: { cancelable?: boolean; onDismiss?(): void } = {},
  ): void {
    // Each button gets a callable `press`, even without an `onPress`. `cancel` is left undefined
    // unless the alert is cancelable.
    host.ask({
      kind: 'alert',
      title,
      message,
      buttons: buttons.map(({ text = 'OK', style, onPress }) => ({ title: text, style, press: () => onPress?.() })),
      cancel: options.cancelable ? () => options.onDismiss?.() : undefined,
    });
  },
};

/**
 * Oldest first; `pressBackKey` walks it from the end.
 */
const backListeners: (() => boolean | null | undefined)[] = [];

export const BackHandler = {
  addEventListener(_name: 'hardwareBackPress', listener: () => boolean | null | undefined) {
    backListeners.push(listener);
    return { remove: () => void backListeners.splice(backListeners.indexOf(listener), 1) };
  },
  exitApp: () => host.closeAll(),
};

/** Presses the back key. The latest listener is called first; the host handles the press if no listener does. */
export function pressBackKey(): void {
  // Walks a copy, so a listener may remove itself during the press. The walk stops at the first
  // listener that returns true, and older ones don't hear of the press.
  if (!backListeners.toReversed().some((listener) => listener())) host.close();
}

export const ToastAndroid = {
  SHORT: 0,
  LONG: 1,
  TOP: 0,
  BOTTOM: 1,
  CENTER: 2,
  // Duration and gravity are ignored.
  show: (text: string) => host.message(text),
  showWithGravity: (text: string) => host.message(text),
};

export const DevSettings = { reload: () => window.location.reload() };

export const PermissionsAndroid = {
  PERMISSIONS: {
    READ_EXTERNAL_STORAGE: 'android.permission.READ_EXTERNAL_STORAGE',
    READ_MEDIA_IMAGES: 'android.permission.READ_MEDIA_IMAGES',
    READ_MEDIA_VIDEO: 'android.permission.READ_MEDIA_VIDEO',
    WRITE_EXTERNAL_STORAGE: 'android.permission.WRITE_EXTERNAL_STORAGE',
    CAMERA: 'android.permission.CAMERA',
  },
  RESULTS: { GRANTED: 'granted', DENIED: 'denied', NEVER_ASK_AGAIN: 'never_ask_again' },
  // A permission without an entry is not granted here, yet `request` answers "granted" for it.
  // Neither call stores its answer.
  check: async (permission: string) => host.permissions[permission] === 'granted',
  request: async (permission: string) => host.permissions[permission] ?? 'granted',
};

export const Linking = {
  openURL: async (url: string) => host.openOutside(url),
  canOpenURL: async () => true,
  getInitialURL: async () => null,
  openSettings: async () => host.openOutside('Settings'),
  addEventListener: () => ({ remove() {} }),
};

export const Share = {
  sharedAction: 'sharedAction',
  dismissedAction: 'dismissedAction',
  async share(content: { message?: string; url?: string; title?: string }) {
    // Android ignores the address.
    const address = host.settings.phone === 'ios' ? content.url : undefined;
    // The message wins; the address shows only on iOS, when there is no message.
    host.openOutside(`Share: ${content.message ?? address}`);
    return { action: 'sharedAction' };
  },
};

export const UIManager = {
  ...WebUIManager,
  hasViewManagerConfig: (name: string) => host.nativeViews.includes(name),
  // `Commands` is there so that callers can read it without a check; an unknown view gives null.
  getViewManagerConfig: (name: string) => (host.nativeViews.includes(name) ? { Commands: {} } : null),
};

const roots = new Map<string, ComponentType>();

export const AppRegistry = {
  ...WebAppRegistry,
  registerComponent(name: string, provide: () => ComponentType): string {
    // Calls `provide` at registration, not at the first render. Registering a name again replaces
    // its component.
    roots.set(name, provide());
    return name;
  },
  /** The stand-in renders the containers itself. */
  getRoot: (name: string) => roots.get(name),
};
