import { readFileSync } from 'node:fs';
import vm from 'node:vm';
import type { LaunchProps } from '#native-modules/host.ts';
import { Backend } from '../../backend/index.ts';
import {
  defaultSettings,
  type HostSettings,
  type PageContainer,
  type PhoneSystem,
  StandInHost,
} from '../modules/StandInHost.ts';
import { buildBundle } from './bundle.ts';
import { type NativeView, NativeViews, textViews } from './NativeViews.ts';
import { Networking } from './Networking.ts';
import { systemModules } from './systemModules.ts';

/** What the script leaves for the phone to call. */
interface Script extends vm.Context {
  RN$AppRegistry: {
    runApplication(name: string, parameters: { rootTag: number; initialProps: LaunchProps; fabric: true }): void;
  };
  RN$stopSurface(rootTag: number): void;
  ErrorUtils: { reportFatalError(error: unknown): void };
}

type Emitter = { emit(name: string, data: unknown): void };

/** A page counts as finished when nothing has changed between so many looks: each gives its timers a turn. */
const QUIET_LOOKS = 10;
const PATIENCE_MS = 15_000;

/** Hermes knows no others. */
const { Collator, DateTimeFormat, NumberFormat, getCanonicalLocales } = Intl;

/** A phone without the phone: runs a release bundle, which can't tell the difference. */
export class Phone {
  readonly host: StandInHost;
  readonly backend = new Backend();
  readonly views = new NativeViews((call) => setTimeout(() => this.enter(call), 0));
  /** What ended in the phone's error reporting: exceptions and console errors. */
  readonly errors: string[] = [];
  private readonly networking: Networking;
  private readonly script: Script;
  private emitter: () => Emitter | undefined = () => undefined;
  private readonly timers = new Set<NodeJS.Timeout>();
  private shown: PageContainer[] = [];

  constructor(bundle: vm.Script, settings: HostSettings) {
    this.host = new StandInHost(settings, (name, data) => this.emit(name, data));
    this.networking = new Networking((name, args) => this.emit(name, args), this.backend.fetch);
    this.script = Object.assign(vm.createContext(vm.constants.DONT_CONTEXTIFY), this.globals()) as Script;
    bundle.runInContext(this.script);
    this.host.watch(() => this.showContainers());
  }

  /** Opens a container as the host does, and waits for its page. */
  async open(url: string, props?: LaunchProps): Promise<void> {
    this.host.open(url, props, this.host.containers.length ? 'pushed' : 'root');
    await this.finished();
  }

  /** Ends what the script still plans to do. */
  switchOff(): void {
    for (const timer of this.timers) clearTimeout(timer);
  }

  /** Every text of the container on top, as the user reads it. */
  texts(): string[] {
    return textViews(this.top()).map(({ text }) => text);
  }

  /** Waits until no request is on its way and the pages have come to rest. */
  finished(): Promise<void> {
    let lastChange = -1;
    let quietLooks = 0;
    const atRest = () => {
      const { views, networking } = this;
      const change = Math.max(views.changedAt, networking.answeredAt);
      quietLooks = change === lastChange && !networking.pending.size ? quietLooks + 1 : 0;
      lastChange = change;
      return quietLooks >= QUIET_LOOKS;
    };
    return this.until(atRest, 'the page to finish');
  }

  waitFor(text: string): Promise<void> {
    return this.until(() => this.texts().includes(text), `"${text}"`);
  }

  /** Touches what shows this text, or is labelled with it, in the container on top. */
  async press(text: string): Promise<void> {
    const find = () => textViews(this.top()).find((found) => found.text === text)?.view;
    await this.until(() => Boolean(find()), `"${text}"`);
    const { tag, instance } = find() as NativeView;
    const touch = { identifier: 1, target: tag, pageX: 1, pageY: 1, locationX: 1, locationY: 1 };
    for (const type of ['topTouchStart', 'topTouchEnd']) {
      const touches = type === 'topTouchStart' ? [touch] : [];
      const event = { ...touch, timestamp: performance.now(), touches, changedTouches: [touch] };
      this.enter(() => this.views.handler(instance, type, event));
    }
    await this.finished();
  }

  private top(): NativeView[] {
    return this.views.roots.get(this.host.containers.at(-1)?.rootTag ?? 0) ?? [];
  }

  private async until(check: () => boolean, what: string): Promise<void> {
    const start = performance.now();
    while (!check()) {
      if (performance.now() - start > PATIENCE_MS) {
        throw new Error(`Waited in vain for ${what}. The page shows: ${this.texts().join(' | ')}`);
      }
      await new Promise((resolve) => setTimeout(resolve, 5));
    }
  }

  private emit(name: string, data: unknown): void {
    this.enter(() => this.emitter()?.emit(name, data));
  }

  /** Every call into the script: what is thrown there goes to the script's own error handler. */
  private enter(call: () => void): void {
    try {
      call();
    } catch (error) {
      this.script.ErrorUtils.reportFatalError(error);
    }
  }

  private showContainers(): void {
    const { containers } = this.host;
    const closed = this.shown.filter((container) => !containers.includes(container));
    const opened = containers.filter((container) => !this.shown.includes(container));
    this.shown = containers;
    for (const { rootTag } of closed) this.enter(() => this.script.RN$stopSurface(rootTag));
    for (const { rootTag, launchProps: initialProps } of opened) {
      this.enter(() => this.script.RN$AppRegistry.runApplication('main', { rootTag, initialProps, fabric: true }));
    }
  }

  private globals(): Record<string, unknown> {
    const { phone } = this.host.settings;
    type Callback = (...args: unknown[]) => void;
    const later =
      (schedule: typeof setTimeout | typeof setInterval) =>
      (callback: Callback, ms?: number, ...args: unknown[]) => {
        const timer = schedule(() => {
          if (schedule === setTimeout) this.timers.delete(timer);
          this.enter(() => callback(...args));
        }, ms);
        this.timers.add(timer);
        return timer;
      };
    const stop = (timer: NodeJS.Timeout) => {
      this.timers.delete(timer);
      clearTimeout(timer);
    };
    const modules: Record<string, object | undefined> = {
      ...systemModules(this.host, later(setTimeout)),
      ...this.networking.blobModules,
      ...this.host.modules,
      Networking: this.networking[phone],
      ExceptionsManager: { reportException: (report: { message: string }) => void this.errors.push(report.message) },
      NativeMicrotasksCxx: { queueMicrotask: (callback: () => void) => queueMicrotask(() => this.enter(callback)) },
    };
    const frame = (callback: Callback) => later(setTimeout)(() => callback(performance.now()), 16);
    return {
      setTimeout: later(setTimeout),
      setInterval: later(setInterval),
      requestAnimationFrame: frame,
      clearTimeout: stop,
      clearInterval: stop,
      cancelAnimationFrame: stop,
      Intl: { Collator, DateTimeFormat, NumberFormat, getCanonicalLocales },
      HermesInternal: { hasPromise: () => true },
      RN$Bridgeless: true,
      RN$registerCallableModule: (name: string, module: () => Emitter) => {
        if (name === 'RCTDeviceEventEmitter') this.emitter = module;
      },
      __turboModuleProxy: (name: string) => modules[name],
      nativeModuleProxy: modules,
      __nativeComponentRegistry__hasComponent: (name: string) => this.host.nativeViews.includes(name),
      RN$LegacyInterop_UIManager_getConstants: () =>
        Object.fromEntries(this.host.nativeViews.map((name) => [name, { NativeProps: {}, Commands: {} }])),
      RN$LegacyInterop_UIManager_getDefaultEventTypes: () => ({}),
      nativeFabricUIManager: this.views.manager,
      nativePerformanceNow: () => performance.now(),
      nativeLoggingHook: () => {},
    };
  }
}

const bundles = new Map<PhoneSystem, Promise<vm.Script>>();

async function loadBundle(system: PhoneSystem): Promise<vm.Script> {
  const { script } = await buildBundle(system);
  return new vm.Script(readFileSync(script, 'utf8'), { filename: script });
}

/** Starts the product's release bundle, as a phone does before its app opens the first page. */
export async function startPhone(settings: Partial<HostSettings> = {}): Promise<Phone> {
  const all = { ...defaultSettings, ...settings };
  const bundle = bundles.get(all.phone) ?? loadBundle(all.phone);
  bundles.set(all.phone, bundle);
  return new Phone(await bundle, all);
}
