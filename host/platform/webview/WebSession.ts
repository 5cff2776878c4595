/*
 * Plays the native half of a web view: it keeps a back-and-forward history, fetches pages, shows
 * them through `WebPage` and sends the app its load, error and message events. `push()` and
 * `step()` hand a new history to `load()`, with `mayLoad()` asked first where the phone does so. A
 * load ends in `finish()` or `fail()`, goes on as another load after a redirect, or is dropped
 * when a newer one has begun. `navigation()` builds the event data from `history`, `page` and
 * `pendingLoad`, so these must be up to date before an event is sent.
 */
import type { WebViewNavigation, WebViewProps } from 'react-native-webview';
import { host } from '../current.ts';
import { WebPage } from './WebPage.ts';

export type ViewState = 'idle' | 'loading' | 'failed';
type NavigationType = WebViewNavigation['navigationType'];

/**
 * With `html` set, even to an empty string, nothing is fetched and `headers` go unused.
 */
interface Entry {
  url: string;
  /** HTML that the app supplies in place of a response. */
  html?: string;
  headers?: Record<string, string>;
}

/**
 * A load puts a new object in place of the old one, so `entries` and `at` change together.
 */
interface History {
  entries: Entry[];
  at: number;
}

/**
 * Functions, not values: a load that ends after a new render then calls the handlers of that
 * render.
 */
interface Owner {
  props(): WebViewProps;
  element(): HTMLElement | null;
  setState(state: ViewState): void;
}

/**
 * The `onError` event and the `renderError` call in `WebView` both take their values from here, so
 * they agree.
 */
export const LOAD_ERROR = { domain: 'stand-in', code: -1009, description: 'The page could not be loaded' };
const DEFAULT_WHITELIST = ['http://*', 'https://*'];

const isAndroid = () => host.settings.phone === 'android';
const eventOf = (nativeEvent: object) => ({ nativeEvent, persist() {}, isDefaultPrevented: () => false }) as never;

function isWhitelisted(url: string, whitelist: readonly string[]): boolean {
  const origin = /^[a-z][a-z0-9+.-]+:(\/\/)?[^/]*/i.exec(url)?.[0] ?? '';
  const patternOf = (entry: string) => `^${entry.replace(/[^\w*]/g, '\\$&').replaceAll('*', '.*')}`;
  return ['about:blank', ...whitelist].some((entry) => new RegExp(patternOf(entry)).test(origin));
}

/** The native side of one web view: its history, its loads and their events, in the phones' order. */
export class WebSession {
  private history: History = { entries: [], at: -1 };
  private page?: WebPage;
  /**
   * Identifies the running load by object identity. A newer load replaces it, and `finish()` and
   * `close()` clear it, which is how `load()` learns after its awaits that its result is out of
   * date.
   */
  private pendingLoad?: object;

  constructor(private readonly owner: Owner) {}

  /** The methods of the web view's ref. */
  readonly commands = {
    goBack: () => this.step(-1, 'backforward'),
    goForward: () => this.step(1, 'backforward'),
    reload: () => {
      // Puts the loading view in place of an error view that a failed load has left.
      this.owner.setState('loading');
      this.step(0, 'reload');
    },
    stopLoading: () => {
      // The request itself goes on, but `finish()` clears `pendingLoad`, so its response is
      // dropped later. The app still gets the events that end a load.
      if (this.pendingLoad) this.finish();
    },
    injectJavaScript: (script: string) => this.page?.run(script),
    postMessage: (data: string) => {
      if (!this.page) return;
      const { window } = this.page;
      // Page scripts listen on the document on Android and on the window on iOS. The event class
      // comes from the page's own window, not from the app's.
      (isAndroid() ? window.document : window).dispatchEvent(new window.MessageEvent('message', { data }));
    },
  };

  /** Loads the `source` prop. */
  open(entry: Entry): void {
    if (isAndroid() || this.mayLoad(entry.url, 'other')) this.push(entry, 'other');
  }

  close(): void {
    this.pendingLoad = undefined;
    this.page?.close();
    this.page = undefined;
  }

  /** Android checks only the loads that a page or a redirect starts; iOS also checks those that the app starts. */
  private mayLoad(url: string, navigationType: NavigationType): boolean {
    const { originWhitelist = DEFAULT_WHITELIST, onShouldStartLoadWithRequest } = this.owner.props();
    // This comes before the app's handler, which therefore never hears of a URL that opens
    // outside.
    if (!isWhitelisted(url, originWhitelist)) {
      host.openOutside(url);
      return false;
    }
    // `navigation()` gives the URL of the current entry, so the requested one has to be spread
    // after it.
    const request = { ...this.navigation(navigationType), url, mainDocumentURL: url, isTopFrame: true };
    return !onShouldStartLoadWithRequest || onShouldStartLoadWithRequest(request);
  }

  /**
   * Drops the entries ahead of the current one: with [a, b, c] at 1, pushing d gives [a, b, d] at
   * 2.
   */
  private push(entry: Entry, type: NavigationType): void {
    const { entries, at } = this.history;
    this.load({ entries: [...entries.slice(0, at + 1), entry], at: at + 1 }, type);
  }

  private step(by: number, type: NavigationType): void {
    const { entries, at } = this.history;
    const entry = entries[at + by];
    // Past either end of the history `entry` is undefined, and the call does nothing.
    if (entry && (isAndroid() || this.mayLoad(entry.url, type))) this.load({ entries, at: at + by }, type);
  }

  private async load(history: History, type: NavigationType): Promise<void> {
    const { url, html, headers } = history.entries[history.at] as Entry;
    const thisLoad = {};
    this.pendingLoad = thisLoad;
    // Must precede `start()`, whose events already name the new entry.
    this.history = history;
    // iOS reports a load when it is asked for, Android when the new page takes the old one's place.
    if (!isAndroid()) this.start(type);

    // A rejected fetch becomes undefined and leads to `fail()`. A status such as 404 is still a
    // response and goes on below.
    const response = html === undefined ? await fetch(url, { headers }).catch(() => undefined) : new Response(html);
    const body = await response?.text();
    // Stands after both awaits, because another load, a stop or a close may come during either.
    // Without it an old response could replace a newer page.
    if (this.pendingLoad !== thisLoad) return;
    if (!response) return this.fail();

    const redirect = response.headers.get('Location');
    // The target takes the place of the redirecting entry, so going back does not meet the
    // redirect again. Only its URL is kept, not the headers.
    if (redirect) {
      const target = new URL(redirect, url).href;
      if (!this.mayLoad(target, 'other')) return this.finish();
      return this.load({ ...history, entries: history.entries.with(history.at, { url: target }) }, 'other');
    }
    if (isAndroid()) this.start(type);
    // The app hears of the error status, and the body is shown as a page all the same.
    if (!response.ok) {
      const { status: statusCode, statusText: description } = response;
      this.owner.props().onHttpError?.(eventOf({ ...this.navigation(), statusCode, description }));
    }
    this.show(url, body ?? '');
    this.finish();
  }

  private start(type: NavigationType): void {
    const started = this.navigation(type);
    this.owner.props().onLoadStart?.(eventOf(started));
    this.owner.props().onNavigationStateChange?.(started);
    this.progress(0.1);
  }

  /** A phone's web view has one window. Without a handler, Android leaves the link to the phone's browser. */
  private openWindow(url: string): void {
    const { onOpenWindow } = this.owner.props();
    if (onOpenWindow) onOpenWindow(eventOf({ targetUrl: url }));
    else if (isAndroid()) host.openOutside(url);
    else if (this.mayLoad(url, 'click')) this.push({ url }, 'other');
  }

  private show(url: string, html: string): void {
    const element = this.owner.element();
    if (!element) return;
    // Whether `onMessage` exists is settled here for the life of the page, but the handler itself
    // is looked up anew for each message.
    const { onMessage, injectedJavaScriptBeforeContentLoaded, injectedJavaScript } = this.owner.props();
    // A page's navigations and messages reach the app only after the current script has ended.
    const later = (work: () => void) => queueMicrotask(() => this.page === page && work());
    const sender = isAndroid() ? new URL(url).origin : url;
    this.page?.close();
    const page: WebPage = new WebPage(element, url, {
      navigate: (target, type) => later(() => this.mayLoad(target, type) && this.push({ url: target }, type)),
      openWindow: (target) => later(() => this.openWindow(target)),
      post:
        onMessage &&
        ((data) => later(() => this.owner.props().onMessage?.(eventOf({ ...this.navigation(), url: sender, data })))),
    });
    this.page = page;
    // The first script runs before the content, so the page's scripts and `injectedJavaScript` can
    // use what it defines.
    page.run(injectedJavaScriptBeforeContentLoaded);
    page.render(html);
    page.run(injectedJavaScript);
  }

  /**
   * Clearing `pendingLoad` first makes `navigation()` report `loading: false` and the title of the
   * page. The calls below keep a fixed order: progress 1, load, load end, state change.
   */
  private finish(): void {
    this.pendingLoad = undefined;
    this.progress(1);
    const { onLoad, onLoadEnd, onNavigationStateChange } = this.owner.props();
    const navigation = this.navigation();
    onLoad?.(eventOf(navigation));
    onLoadEnd?.(eventOf(navigation));
    this.owner.setState('idle');
    onNavigationStateChange?.(navigation);
  }

  /**
   * Closes the page first, so the event has no title and `loading` is false. The history keeps the
   * entry, which lets `reload()` try it again.
   */
  private fail(): void {
    this.close();
    const { onError, onLoadEnd } = this.owner.props();
    const event = eventOf({ ...this.navigation(), ...LOAD_ERROR });
    onError?.(event);
    onLoadEnd?.(event);
    this.owner.setState('failed');
  }

  private progress(progress: number): void {
    this.owner.props().onLoadProgress?.(eventOf({ ...this.navigation(), progress }));
  }

  /**
   * The title stays empty during a load, since `page` may still be the previous one. With two
   * entries and `at` 0, `canGoBack` is false and `canGoForward` is true.
   */
  private navigation(type: NavigationType = 'other'): WebViewNavigation {
    const { entries, at } = this.history;
    const loading = Boolean(this.pendingLoad);
    return {
      url: entries[at]?.url ?? '',
      title: loading ? '' : (this.page?.window.document.title ?? ''),
      loading,
      canGoBack: at > 0,
      canGoForward: at < entries.length - 1,
      navigationType: isAndroid() ? 'other' : type,
      lockIdentifier: 0,
    };
  }
}
