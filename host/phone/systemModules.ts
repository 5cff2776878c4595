import { askForDate } from '../modules/askForDate.ts';
import type { StandInHost } from '../modules/StandInHost.ts';

type Later = (callback: () => void, ms: number) => void;
type Box = (...box: number[]) => void;
type Ended = (result: { finished: boolean; value: number }) => void;

const reactNativeVersion = { major: 0, minor: 85, patch: 3, prerelease: null };
const screen = { width: 414, height: 896, scale: 3, fontScale: 1 };

const constants = <Values extends object>(values: Values) => ({ getConstants: () => values });

/** A module that takes every call and answers none, but for what `own` says. */
const quiet = (own: Record<string, unknown> = {}) =>
  new Proxy(own, { get: (_, name: string) => (name in own ? own[name] : () => {}) });

/** Every view is as large as the screen. */
const layout = quiet({
  linkRootNode: () => ({}),
  measure: (_view: unknown, answer: Box) => answer(0, 0, screen.width, screen.height, 0, 0),
  measureInWindow: (_view: unknown, answer: Box) => answer(0, 0, screen.width, screen.height),
  measureLayout: (_view: unknown, _within: unknown, _failed: unknown, answer: Box) =>
    answer(0, 0, screen.width, screen.height),
  getBoundingClientRect: () => [0, 0, screen.width, screen.height],
});

/** Every animation is over at once, but for those without an end. Nothing moves while one runs. */
const animations = (later: Later) =>
  quiet({
    queueAndExecuteBatchedOperations: undefined,
    startAnimatingNode(_id: number, _node: number, config: { iterations: number; toValue: number }, ended: Ended) {
      if (config.iterations >= 0) later(() => ended({ finished: true, value: config.toValue }), 0);
    },
  });

/** Key-value storage, empty at the start. */
function storage() {
  const values = new Map<string, string>();
  type Done = (errors: null, result?: unknown) => void;
  return {
    multiGet(keys: string[], done: Done) {
      const found = keys.map((key) => [key, values.get(key) ?? null]);
      done(null, found);
    },
    multiSet(pairs: [string, string][], done: Done) {
      for (const [key, value] of pairs) values.set(key, value);
      done(null);
    },
    multiRemove(keys: string[], done: Done) {
      for (const key of keys) values.delete(key);
      done(null);
    },
    getAllKeys: (done: Done) => done(null, [...values.keys()]),
    clear(done: Done) {
      values.clear();
      done(null);
    },
  };
}

const links = (host: StandInHost) => ({
  getInitialURL: async () => null,
  canOpenURL: async () => true,
  openURL: async (url: string) => host.openOutside(url),
  openSettings: async () => host.openOutside('Settings'),
  addListener: () => {},
  removeListeners: () => {},
});

function ios(host: StandInHost): Record<string, object> {
  interface AlertArguments {
    title: string;
    message?: string;
    buttons: Record<string, string>[];
  }
  return {
    PlatformConstants: constants({
      reactNativeVersion,
      osVersion: '18.2',
      systemName: 'iOS',
      interfaceIdiom: 'phone',
    }),
    StatusBarManager: quiet(constants({ HEIGHT: 47 })),
    SettingsManager: quiet(constants({ settings: {} })),
    LinkingManager: links(host),
    AlertManager: {
      alertWithArgs({ title, message, buttons }: AlertArguments, choose: (index: number, value: string) => void) {
        const all = buttons.flatMap((button) => Object.entries(button));
        host.ask({
          kind: 'alert',
          title,
          message,
          buttons: all.map(([index, text]) => ({ title: text, press: () => choose(Number(index), '') })),
        });
      },
    },
    ActionSheetManager: {
      showShareActionSheetWithOptions(
        content: { message?: string; url?: string },
        _failed: unknown,
        shared: (completed: boolean) => void,
      ) {
        host.openOutside(`Share: ${content.message ?? content.url}`);
        shared(true);
      },
    },
  };
}

function android(host: StandInHost): Record<string, object> {
  const dialog = { buttonClicked: 'clicked', dismissed: 'dismissed' };
  const dialogButtons = { buttonNeutral: -3, buttonNegative: -2, buttonPositive: -1 };
  type Dialog = { title: string; message: string; cancelable: boolean } & Partial<
    Record<keyof typeof dialogButtons, string>
  >;
  return {
    PlatformConstants: constants({
      reactNativeVersion,
      Version: 34,
      Release: '14',
      Model: 'Stand-in',
      Brand: 'Stand-in',
      uiMode: 'normal',
    }),
    StatusBarManager: quiet(constants({ HEIGHT: 24 })),
    IntentAndroid: links(host),
    DeviceEventManager: { invokeDefaultBackPressHandler: () => host.close() },
    DialogManagerAndroid: {
      ...constants({ ...dialog, ...dialogButtons }),
      showAlert(config: Dialog, _failed: unknown, act: (action: string, button?: number) => void) {
        const shown = Object.entries(dialogButtons).flatMap(([name, key]) => {
          const title = config[name as keyof typeof dialogButtons];
          return title ? [{ title, press: () => act(dialog.buttonClicked, key) }] : [];
        });
        const cancel = config.cancelable ? () => act(dialog.dismissed) : undefined;
        host.ask({ kind: 'alert', title: config.title, message: config.message, buttons: shown, cancel });
      },
    },
    ToastAndroid: {
      ...constants({ SHORT: 0, LONG: 1, TOP: 0, BOTTOM: 1, CENTER: 2 }),
      show: (text: string) => host.message(text),
      showWithGravity: (text: string) => host.message(text),
    },
    PermissionsAndroid: {
      checkPermission: async (permission: string) => host.permissions[permission] === 'granted',
      requestPermission: async (permission: string) => host.permissions[permission] ?? 'granted',
    },
    RNCDatePicker: {
      async open(request: { value: number; minimumDate?: number; maximumDate?: number }) {
        const picked = await askForDate(host, request);
        return picked
          ? { action: 'dateSetAction', timestamp: picked.getTime(), utcOffset: -picked.getTimezoneOffset() }
          : { action: 'dismissedAction' };
      },
    },
    RNCTimePicker: {},
    RNCMaterialDatePicker: {},
    RNCMaterialTimePicker: {},
    ShareModule: {
      async share(content: { message?: string }) {
        host.openOutside(`Share: ${content.message}`);
        return { action: 'sharedAction' };
      },
    },
  };
}

/** What React Native and the packages with native code ask the phone for. */
export function systemModules(host: StandInHost, later: Later): Record<string, object> {
  const isIos = host.settings.phone === 'ios';
  return {
    ...(isIos ? ios(host) : android(host)),
    [isIos ? 'NativeAnimatedTurboModule' : 'NativeAnimatedModule']: animations(later),
    DeviceInfo: constants({ Dimensions: { window: screen, screen } }),
    AppState: quiet(constants({ initialAppState: 'active' })),
    SourceCode: constants({ scriptURL: null }),
    ImageLoader: { getSize: async () => [1200, 900], prefetchImage: async () => true },
    KeyboardObserver: quiet(),
    // None is set: React Native then uses the value that it ships with.
    NativeReactNativeFeatureFlagsCxx: {},
    NativeDOMCxx: layout,
    RNCAsyncStorage: storage(),
    RNCClipboard: quiet(),
    RNCWebViewModule: quiet(),
    RNSVGRenderableModule: quiet(),
    RNSVGSvgViewModule: quiet(),
  };
}
