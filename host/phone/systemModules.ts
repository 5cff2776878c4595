/*
 * Builds the native modules that the app's JavaScript calls, as plain objects keyed by module
 * name. `systemModules` joins the set of one system with the modules common to both. Alerts,
 * links, toasts and shares go to the host, and animations end through the clock. Stored values and
 * running animations live in closures, so each call of `systemModules` starts with its own.
 */
import { storedMarks } from '../modules/accounts.ts';
import { askForDate } from '../modules/askForDate.ts';
import type { StandInHost } from '../modules/StandInHost.ts';
import type { Clock } from './Clock.ts';
import { PIXEL_RATIO, type Screen } from './Layout.ts';
import { IMAGE_SIZE, OFFLINE } from './viewEvents.ts';

type Ended = (result: { finished: boolean; value?: number }) => void;

export const FRAME_MS = 1000 / 60;
/** The duration of springs and decays, which have no fixed one. */
const SPRING_MS = 300;

const reactNativeVersion = { major: 0, minor: 85, patch: 3, prerelease: null };

const constants = <Values extends object>(values: Values) => ({ getConstants: () => values });

/** A module with the given members, whose other methods do nothing. */
export const quiet = (own: Record<string, unknown> = {}) =>
  new Proxy(own, { get: (_, name: string) => (name in own ? own[name] : () => {}) });

/** Native animations wait for their duration and then jump to their end value. Endless ones never call back. */
function animations(clock: Clock) {
  // The callbacks of animations that have not ended, by animation id.
  const running = new Map<number, Ended>();
  // Ends an animation at most once: after a stop, the timer of the full duration finds no callback
  // and does nothing. The entry goes before the call, so a callback may start an animation under
  // the same id.
  const end = (id: number, result: Parameters<Ended>[0]) => {
    const ended = running.get(id);
    running.delete(id);
    ended?.(result);
  };
  type Config = { iterations: number; toValue: number; frames?: number[] };
  // The undefined member is listed on purpose: without it `quiet` would return a function, and the
  // module would seem to support batched operations.
  return quiet({
    queueAndExecuteBatchedOperations: undefined,
    startAnimatingNode(id: number, _node: number, { iterations, toValue, frames }: Config, ended: Ended) {
      running.set(id, ended);
      // One iteration with 30 frames lasts 30 x 16.67 = 500 ms; without frames it lasts 300 ms.
      const duration = iterations * (frames ? frames.length * FRAME_MS : SPRING_MS);
      // A negative count means endless: no timer is set, and the callback waits in `running` until
      // the animation is stopped.
      if (iterations >= 0) clock.after(duration, () => end(id, { finished: true, value: toValue }));
    },
    stopAnimation: (id: number) => void clock.after(0, () => end(id, { finished: false })),
  });
}

/**
 * The two systems return sizes in different shapes: a pair on iOS, an object on Android.
 */
function images(isIos: boolean, isOffline: () => boolean) {
  async function getSize(uri: string) {
    // Only web addresses fail offline; other URIs still get a size. The state is read at each
    // call, so it may change while the app runs.
    if (isOffline() && uri.startsWith('http')) throw new Error(OFFLINE);
    return isIos ? [IMAGE_SIZE.width, IMAGE_SIZE.height] : IMAGE_SIZE;
  }
  return { getSize, prefetchImage: async () => true };
}

/** Key-value storage, empty at the start. */
function storage() {
  // Copied from `storedMarks`, so later writes stay in this map.
  const values = new Map<string, string>(storedMarks);
  // Callbacks run before the method returns, and their errors are always null.
  type Done = (errors: null, result?: unknown) => void;
  return {
    multiGet(keys: string[], done: Done) {
      // A missing key keeps its place with null, so the pairs line up with the requested keys.
      const found = keys.map((key) => [key, values.get(key) ?? null]);
      done(null, found);
    },
    multiSet(pairs: [string, string][], done: Done) {
      // If a key occurs twice, the last pair wins.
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

/**
 * Serves both systems, under a different module name on each. The app always starts without a
 * link, and every URL counts as one that can be opened.
 */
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
        // Each button maps its index to its text: `[{ 0: 'No' }, { 1: 'Yes' }]` becomes `[['0',
        // 'No'], ['1', 'Yes']]`. Object keys are strings, hence the `Number` when a choice is
        // reported.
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
        // The URL is named only if there is no message. The share then counts as completed at
        // once.
        host.openOutside(`Share: ${content.message ?? content.url}`);
        shared(true);
      },
    },
  };
}

function android(host: StandInHost): Record<string, object> {
  // These names and keys are both published as constants and sent back by `showAlert`, so the app
  // can compare one with the other.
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
        // Buttons follow the order of `dialogButtons`, and those without a title are left out.
        // With just `buttonPositive: 'OK'` there is one button, and its press calls
        // `act('clicked', -1)`.
        const shown = Object.entries(dialogButtons).flatMap(([name, key]) => {
          const title = config[name as keyof typeof dialogButtons];
          return title ? [{ title, press: () => act(dialog.buttonClicked, key) }] : [];
        });
        // A dialog that is not cancelable gives the host no way to dismiss it.
        const cancel = config.cancelable ? () => act(dialog.dismissed) : undefined;
        host.ask({ kind: 'alert', title: config.title, message: config.message, buttons: shown, cancel });
      },
    },
    ToastAndroid: {
      ...constants({ SHORT: 0, LONG: 1, TOP: 0, BOTTOM: 1, CENTER: 2 }),
      // Duration and gravity have no effect; only the text reaches the host.
      show: (text: string) => host.message(text),
      showWithGravity: (text: string) => host.message(text),
    },
    PermissionsAndroid: {
      checkPermission: async (permission: string) => host.permissions[permission] === 'granted',
      shouldShowRequestPermissionRationale: async () => false,
      // An unlisted permission is granted on request, though `checkPermission` reports it as not
      // granted. The answer is not written back to `host.permissions`.
      requestPermission: async (permission: string) => host.permissions[permission] ?? 'granted',
    },
    RNCDatePicker: {
      async open(request: { value: number; minimumDate?: number; maximumDate?: number }) {
        const picked = await askForDate(host, request);
        // `getTimezoneOffset` is negative east of Greenwich, so its sign is turned: two hours
        // ahead of UTC gives -120 there and 120 here. Without a picked date the dialog counts as
        // dismissed.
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

/** The native modules of React Native itself and of the linked packages. */
export function systemModules(
  host: StandInHost,
  { width, height }: Screen,
  clock: Clock,
  isOffline: () => boolean,
): Record<string, object> {
  // Serves as both window and screen, so the app sees no difference between the two sizes.
  const window = { width, height, scale: PIXEL_RATIO, fontScale: 1 };
  const isIos = host.settings.phone === 'ios';
  // The modules of the system come first, so a common one of the same name would replace them. The
  // animation module is the same for both but is registered under the name that each system uses.
  return {
    ...(isIos ? ios(host) : android(host)),
    [isIos ? 'NativeAnimatedTurboModule' : 'NativeAnimatedModule']: animations(clock),
    DeviceInfo: constants({ Dimensions: { window, screen: window } }),
    AppState: quiet(constants({ initialAppState: 'active' })),
    Appearance: quiet({ getColorScheme: () => host.settings.appearance }),
    SourceCode: constants({ scriptURL: 'file:///main.jsbundle' }),
    ImageLoader: images(isIos, isOffline),
    KeyboardObserver: quiet(),
    // Development bundles use these three, and try in vain to reach the developer tools.
    DevSettings: quiet(),
    LogBox: quiet(),
    WebSocketModule: quiet(),
    // Without flags, React Native uses its defaults.
    NativeReactNativeFeatureFlagsCxx: {},
    RNCAsyncStorage: storage(),
    RNCClipboard: quiet(),
    RNCWebViewModule: quiet(),
    RNSVGRenderableModule: quiet(),
    RNSVGSvgViewModule: quiet(),
  };
}
