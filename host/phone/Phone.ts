import { setImmediate as nextTurn, setTimeout as sleep } from 'node:timers/promises';
import vm from 'node:vm';
import { crashReportServer } from '#app/settings.ts';
import type { LaunchProps } from '#native-modules/host.ts';
import { Backend } from '../../backend/index.ts';
import { type HostSettings, type PageContainer, StandInHost } from '../modules/StandInHost.ts';
import { Clock } from './Clock.ts';
import { frameOnScreen, SCREEN, type Screen } from './Layout.ts';
import { buriedPressables, layoutFaults, ownScrollRange, scrollRange, spinnersInSight } from './layoutChecks.ts';
import { type NativeView, textViews } from './NativeView.ts';
import { NativeViews } from './NativeViews.ts';
import { Networking } from './Networking.ts';
import { FRAME_MS, quiet, systemModules } from './systemModules.ts';
import { OFFLINE } from './viewEvents.ts';
import { type Weather, weathers } from './weather.ts';

/** The globals that the script defines for the phone to call. */
interface Script extends vm.Context {
  RN$AppRegistry: {
    runApplication(name: string, parameters: { rootTag: number; initialProps: LaunchProps; fabric: true }): void;
  };
  RN$stopSurface(rootTag: number): void;
  ErrorUtils: { reportFatalError(error: unknown): void };
}

type Emitter = { emit(name: string, data: unknown): void };

/** A page is at rest when no timer is due within this time. */
const QUIET_MS = 1000;
/** A page that never comes to rest, such as one with a countdown, counts as settled after this time. */
const RESTLESS_MS = 2000;
const PATIENCE_MS = 10_000;
/** More rounds of layout events than this, with no time passing, are a loop. */
const MAX_LAYOUT_ROUNDS = 100;
/** The level of `console.warn` in React Native's logging hook; errors are above it. */
const WARNING = 2;
/** The warnings with which the pages log a request or an image that failed for lack of a network. */
const OFFLINE_WARNING = new RegExp(`${OFFLINE}|failed to get image size`);

/** Hermes has no other part of `Intl`. */
const { Collator, DateTimeFormat, NumberFormat, getCanonicalLocales } = Intl;

/** Runs a real bundle in Node, with stand-ins for everything native. All times are those of its virtual clock. */
export class Phone {
  readonly host: StandInHost;
  readonly backend = new Backend();
  readonly views: NativeViews;
  private readonly clock = new Clock();
  private readonly networking: Networking;
  private readonly script: Script;
  private readonly problems = new Set<string>();
  private emitter: () => Emitter | undefined = () => undefined;
  private shown: PageContainer[] = [];
  private isOffline = false;
  private keyboardHeight = 0;
  private deliveredEvents = 0;

  constructor(
    bundle: vm.Script,
    settings: HostSettings,
    readonly screen: Screen = SCREEN,
  ) {
    this.views = new NativeViews(screen);
    this.host = new StandInHost(settings, (name, data) => this.emit(name, data));
    this.host.sheetTop = screen.sheetTop;
    this.networking = new Networking((name, args) => this.emit(name, args), this.respond);
    this.script = Object.assign(vm.createContext(vm.constants.DONT_CONTEXTIFY), this.globals()) as Script;
    this.script.Date = this.clock.dateClass(this.script.Date);
    bundle.runInContext(this.script);
    process.on('unhandledRejection', this.onRejection);
    this.host.watch(() => this.showContainers());
  }

  switchOff(): void {
    process.off('unhandledRejection', this.onRejection);
    this.clock.cancelAll();
    this.views.free();
  }

  setWeather(weather: Weather): void {
    this.isOffline = weather === 'offline';
    for (const endpoint of this.backend.endpoints) this.backend.fault(endpoint, weathers[weather]);
  }

  /** In a tunnel requests are lost: neither a response comes nor a failure. */
  setInTunnel(isInTunnel: boolean): void {
    this.networking.isInTunnel = isInTunnel;
  }

  /** Exceptions, crash reports, unhandled rejections, warnings, 501s and layout faults since the last call. */
  takeProblems(): string[] {
    const problems = [...this.problems];
    this.problems.clear();
    return problems;
  }

  /** Opens a container as the host does, and waits until its page is at rest. */
  async open(url: string, props?: LaunchProps, kind?: PageContainer['kind']): Promise<void> {
    this.host.open(url, props, kind ?? (this.host.containers.length ? 'pushed' : 'root'));
    await this.comeToRest();
  }

  /** Every text and accessibility label of the container on top. */
  texts(): string[] {
    return textViews(this.top()).map(({ text }) => text);
  }

  /** Describes each spinner on the screen. */
  spinners(): string[] {
    const container = this.views.containerOf(this.topTag());
    return container ? spinnersInSight(container) : [];
  }

  /** Whether the view with this text or label lies wholly on the screen and above the keyboard, now or once scrolled to. */
  isInSight(text: string, { afterScrolling = false } = {}): boolean {
    const view = this.find(text);
    const box = view && this.views.boxOf(view);
    if (!box) return false;
    const { x, y, width, height } = frameOnScreen(box);
    const bottom = y + height - (afterScrolling ? scrollRange(box) : 0);
    const { screen } = this;
    return x >= 0 && y >= 0 && x + width <= screen.width && Math.round(bottom) <= screen.height - this.keyboardHeight;
  }

  async wait(ms: number): Promise<void> {
    const end = this.clock.now + ms;
    do await this.flush();
    while (this.runTimer(end));
    this.clock.now = end;
    this.checkLayout();
  }

  /** Waits for a text or a label that contains `part`. */
  waitFor(part: string): Promise<void> {
    return this.until(() => this.texts().some((text) => text.includes(part)), part);
  }

  /** Taps the view with exactly this text or label in the container on top: the first, or the `last` of several. */
  async press(text: string, { last = false } = {}): Promise<void> {
    await this.until(() => Boolean(this.find(text)), text);
    const { tag, instance } = this.find(text, last) as NativeView;
    const touch = { identifier: 1, target: tag, pageX: 1, pageY: 1, locationX: 1, locationY: 1 };
    for (const type of ['topTouchStart', 'topTouchEnd']) {
      const touches = type === 'topTouchStart' ? [touch] : [];
      const event = { ...touch, timestamp: this.clock.now, touches, changedTouches: [touch] };
      this.enter(() => this.views.handler(instance, type, event));
    }
    await this.comeToRest();
  }

  /** Fills the field with this placeholder or label. With `submit`, the keyboard's return key follows. */
  async type(name: string, text: string, { submit = false } = {}): Promise<void> {
    const field = this.find(name);
    if (!field) throw new Error(`No field has the placeholder or label "${name}"`);
    for (const type of submit ? ['topChange', 'topSubmitEditing'] : ['topChange']) {
      this.enter(() => this.views.handler(field.instance, type, { target: field.tag, text, eventCount: 1 }));
      await this.comeToRest();
    }
  }

  /** Scrolls the list around this text or label to its end, or back to its start. */
  async scroll(text: string, to: 'start' | 'end'): Promise<void> {
    const view = this.find(text);
    let list = view && this.views.boxOf(view);
    while (list && !ownScrollRange(list)) list = list.parent;
    if (!list) throw new Error(`No list around "${text}" can be scrolled`);
    const range = ownScrollRange(list);
    const { width, height } = list.frame;
    const event = {
      contentOffset: { x: 0, y: to === 'end' ? range : 0 },
      contentSize: { width, height: height + range },
      layoutMeasurement: { width, height },
      zoomScale: 1,
    };
    const { instance } = list.view;
    this.enter(() => this.views.handler(instance, 'topScroll', event));
    await this.comeToRest();
  }

  /** On iOS the keyboard covers the page; Android makes the container shorter. */
  async raiseKeyboard(): Promise<void> {
    const { width, height: screenHeight, keyboardHeight: height } = this.screen;
    this.keyboardHeight = height;
    const endCoordinates = { screenX: 0, screenY: screenHeight - height, width, height };
    const isIos = this.host.settings.phone === 'ios';
    if (!isIos) this.views.makeRoomForKeyboard();
    const events = isIos ? ['WillChangeFrame', 'WillShow', 'DidChangeFrame', 'DidShow'] : ['DidShow'];
    for (const event of events) this.emit(`keyboard${event}`, { endCoordinates, duration: 0, easing: 'keyboard' });
    await this.comeToRest();
  }

  /** Runs code among the script's globals. */
  evaluate(code: string): unknown {
    return vm.runInContext(code, this.script);
  }

  private topTag(): number {
    return this.host.containers.at(-1)?.rootTag ?? 0;
  }

  private top(): NativeView[] {
    return this.views.roots.get(this.topTag()) ?? [];
  }

  private find(text: string, last = false): NativeView | undefined {
    const matches = textViews(this.top()).filter((found) => found.text === text);
    return matches.at(last ? -1 : 0)?.view;
  }

  private checkLayout(): void {
    const container = this.views.containerOf(this.topTag());
    for (const fault of container ? layoutFaults(container) : []) this.problems.add(`Layout: ${fault}`);
    const buried = this.host.settings.phone === 'ios' ? buriedPressables(this.top()) : [];
    for (const fault of buried) this.problems.add(`Accessibility: ${fault}`);
  }

  private async comeToRest(): Promise<void> {
    const end = this.clock.now + RESTLESS_MS;
    do await this.flush();
    while (this.runTimer(Math.min(this.clock.now + QUIET_MS, end)));
    this.checkLayout();
  }

  private async until(check: () => boolean, text: string): Promise<void> {
    const end = this.clock.now + PATIENCE_MS;
    do {
      await this.flush();
      if (check()) return;
    } while (this.runTimer(end));
    throw new Error(`"${text}" does not appear. The page shows: ${this.texts().join(' | ').slice(0, 1500)}`);
  }

  private runTimer(limit: number): boolean {
    let hasRun = true;
    this.enter(() => {
      hasRun = this.clock.runNext(limit);
    });
    return hasRun;
  }

  /** Runs all work that takes no virtual time: promises, requests, bus events, layouts and loads. */
  private async flush(): Promise<void> {
    for (let round = 0; round < MAX_LAYOUT_ROUNDS; round += 1) {
      await nextTurn();
      // The back end, and the host when it sends bus events back, work in real time.
      while (this.networking.pending.size || this.deliveredEvents < this.host.published.length) {
        this.deliveredEvents = this.host.published.length;
        await sleep(1);
      }
      const calls = this.views.takeEvents(this.isOffline);
      if (!calls.length) return;
      for (const call of calls) this.enter(call);
    }
    throw new Error(`The layout never settles. The page shows: ${this.texts().join(' | ').slice(0, 1500)}`);
  }

  private readonly respond = async (request: Request): Promise<Response> => {
    if (request.url.startsWith(crashReportServer)) {
      const [, message] = /"value":"(.*?)"[,}]/.exec(await request.text()) ?? [];
      this.problems.add(`Crash report: ${message}`);
      return new Response();
    }
    const response = await this.backend.fetch(request);
    if (response.status === 501) this.problems.add(`No such endpoint (501): ${request.method} ${request.url}`);
    return response;
  };

  private readonly onRejection = (reason: unknown): void => {
    this.problems.add(`Unhandled rejection: ${shortened(String((reason as Error | undefined)?.stack ?? reason))}`);
  };

  private onLog(message: string, level: number): void {
    if (level < WARNING || (level === WARNING && this.isOffline && OFFLINE_WARNING.test(message))) return;
    this.problems.add(`${level === WARNING ? 'Warning' : 'Error'}: ${shortened(message)}`);
  }

  private emit(name: string, data: unknown): void {
    this.enter(() => this.emitter()?.emit(name, data));
  }

  /** Calls into the script. As on a phone, an exception goes to the script's own error handler. */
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
    for (const { rootTag, launchProps: initialProps, top } of opened) {
      this.views.tops.set(rootTag, top);
      this.enter(() => this.script.RN$AppRegistry.runApplication('main', { rootTag, initialProps, fabric: true }));
    }
  }

  private globals(): Record<string, unknown> {
    const { phone } = this.host.settings;
    type Callback = (...args: unknown[]) => void;
    const { clock } = this;
    const modules: Record<string, object | undefined> = {
      ...systemModules(this.host, this.screen, clock, () => this.isOffline),
      ...this.networking.blobModules,
      ...this.host.modules,
      Networking: this.networking[phone],
      NativeDOMCxx: quiet(this.views.measuring),
      ExceptionsManager: quiet({
        reportException: ({ message }: { message: string }) => this.problems.add(`Exception: ${shortened(message)}`),
      }),
      NativeMicrotasksCxx: { queueMicrotask: (callback: () => void) => queueMicrotask(() => this.enter(callback)) },
    };
    return {
      setTimeout: (callback: Callback, ms?: number, ...args: unknown[]) => clock.after(ms, () => callback(...args)),
      setInterval: (callback: Callback, ms?: number, ...args: unknown[]) => clock.every(ms, () => callback(...args)),
      requestAnimationFrame: (callback: Callback) => clock.after(FRAME_MS, () => callback(clock.now)),
      clearTimeout: clock.cancel,
      clearInterval: clock.cancel,
      cancelAnimationFrame: clock.cancel,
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
      nativePerformanceNow: () => clock.now,
      nativeLoggingHook: (message: string, level: number) => this.onLog(message, level),
    };
  }
}

const shortened = (message: string) => message.trim().split('\n').slice(0, 8).join('\n').slice(0, 1200);
