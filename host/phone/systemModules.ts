import type { PhoneSystem } from '../modules/StandInHost.ts';

const reactNativeVersion = { major: 0, minor: 85, patch: 3, prerelease: null };
const screen = { width: 414, height: 896, scale: 3, fontScale: 1 };

type Answer = (...box: number[]) => void;

const constants = (values: object) => ({ getConstants: () => values });

/** Every view is as large as the screen. */
const layout = {
  linkRootNode: () => ({}),
  measure: (_view: unknown, answer: Answer) => answer(0, 0, screen.width, screen.height, 0, 0),
  measureInWindow: (_view: unknown, answer: Answer) => answer(0, 0, screen.width, screen.height),
  measureLayout: (_view: unknown, _within: unknown, _failed: unknown, answer: Answer) =>
    answer(0, 0, screen.width, screen.height),
  getBoundingClientRect: () => [0, 0, screen.width, screen.height],
  setNativeProps: () => {},
};

/** The key-value storage of a phone, empty at the start. */
function storage() {
  const values = new Map<string, string>();
  type Done = (errors: null, result?: unknown) => void;
  return {
    multiGet: (keys: string[], done: Done) =>
      done(
        null,
        keys.map((key) => [key, values.get(key) ?? null]),
      ),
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

const events = { addListener: () => {}, removeListeners: () => {} };

/** Runs no animation, and ends each one in its time. */
const animations = new Proxy(
  {
    startAnimatingNode(_id: number, _node: number, config: { frames?: number[] }, ended: (result: object) => void) {
      setTimeout(() => ended({ finished: true }), (config.frames?.length ?? 0) * (1000 / 60));
    },
  } as Record<string, unknown>,
  { get: (module, name: string) => module[name] ?? (() => {}) },
);

/** What React Native and the packages with native code ask every phone for. */
export function systemModules(system: PhoneSystem): Record<string, object> {
  return {
    PlatformConstants: constants(
      system === 'ios'
        ? { reactNativeVersion, osVersion: '18.2', systemName: 'iOS', interfaceIdiom: 'phone' }
        : { reactNativeVersion, Version: 34, Release: '14', Model: 'Stand-in', Brand: 'Stand-in', uiMode: 'normal' },
    ),
    DeviceInfo: constants({ Dimensions: { window: screen, screen } }),
    SourceCode: constants({ scriptURL: 'file:///main.jsbundle' }),
    KeyboardObserver: events,
    NativeAnimatedModule: animations,
    NativeAnimatedTurboModule: animations,
    RNCAsyncStorage: storage(),
    // None is set: React Native then uses the value that it ships with.
    NativeReactNativeFeatureFlagsCxx: {},
    NativeDOMCxx: layout,
  };
}
