type PageWindow = Window & typeof globalThis;

interface PageEvents {
  navigate(url: string, type: 'click' | 'formsubmit' | 'other'): void;
  /** A link asks for a new window. */
  openWindow(url: string): void;
  /** Left out when the web view has no `onMessage`: the page then has no `ReactNativeWebView`. */
  post?(data: string): void;
}

/** One loaded document, in a frame of its own so that its globals and timers end with it. */
export class WebPage {
  private readonly frame = document.createElement('iframe');
  readonly window: PageWindow;

  constructor(
    parent: HTMLElement,
    readonly url: string,
    private readonly events: PageEvents,
  ) {
    this.frame.title = 'Web page';
    this.frame.style.cssText = 'flex: 1; width: 100%; min-height: 0; border: 0';
    parent.append(this.frame);
    this.window = this.frame.contentWindow as PageWindow;
    Object.defineProperty(this.window.document, 'URL', { value: url });
    Object.assign(this.window, { __scope: this.scope() });
    if (events.post) {
      Object.assign(this.window, {
        ReactNativeWebView: { postMessage: (data: unknown) => events.post?.(String(data)) },
      });
    }
    this.window.addEventListener('click', (event) => {
      const link = (event.target as Element).closest?.('a');
      const href = link?.getAttribute('href');
      if (href) this.follow(event, href, link?.target === '_blank' ? 'window' : 'click');
    });
    this.window.addEventListener('submit', (event) => {
      const form = event.target as HTMLFormElement;
      const query = new URLSearchParams([...new this.window.FormData(form)] as string[][]);
      this.follow(event, `${form.getAttribute('action') ?? ''}?${query}`, 'formsubmit');
    });
  }

  /** Shows the HTML and runs its inline scripts. */
  render(html: string): void {
    const { document, Event } = this.window;
    document.documentElement.innerHTML = html;
    for (const { type, text } of [...document.scripts]) if (!type || type.endsWith('javascript')) this.run(text);
    document.dispatchEvent(new Event('DOMContentLoaded', { bubbles: true }));
    this.window.dispatchEvent(new Event('load'));
  }

  /** As on a phone, an exception ends the script and is not reported to the app. */
  run(script: string | undefined): void {
    try {
      if (script) this.window.eval(`with (__scope) {${script}\n}`);
    } catch (error) {
      console.warn(`A script failed in ${this.url}: ${error}`);
    }
  }

  close(): void {
    this.frame.remove();
  }

  private follow(event: Event, href: string, type: 'click' | 'formsubmit' | 'window'): void {
    if (event.defaultPrevented) return;
    event.preventDefault();
    if (href.startsWith('#')) return;
    const url = new URL(href, this.url).href;
    if (type === 'window') this.events.openWindow(url);
    else this.events.navigate(url, type);
  }

  /** A frame's `location` cannot be replaced, so scripts run in a scope whose `location` holds the page's address. */
  private scope(): object {
    const go = (href: string) => this.events.navigate(new URL(href, this.url).href, 'other');
    const location = Object.defineProperties(new URL(this.url), {
      href: { get: () => this.url, set: go },
      assign: { value: go },
      replace: { value: go },
      reload: { value: () => go(this.url) },
    });
    const scope: object = {
      get location(): URL {
        return location;
      },
      set location(href: string) {
        go(href);
      },
      window: new Proxy(
        {},
        {
          has: (_, key) => key in this.window,
          set: (_, key, value) => Reflect.set(key === 'location' ? scope : this.window, key, value),
          get: (_, key) => {
            const value = key === 'location' ? location : Reflect.get(this.window, key);
            // The window's methods refuse a proxy as `this`.
            return typeof value === 'function' && !value.prototype ? value.bind(this.window) : value;
          },
        },
      ),
    };
    return scope;
  }
}
