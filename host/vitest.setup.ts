import { File } from 'node:buffer';
import { afterEach, beforeEach, vi } from 'vitest';

// One worker runs many files. Each begins anew.
vi.resetModules();
vi.unstubAllGlobals();
document.body.replaceChildren();
beforeEach(() => localStorage.clear());
afterEach(() => void vi.useRealTimers());

// Node 24 finds only files of its own kind in a form.
Object.assign(globalThis, { File });

// A phone's window: jsdom has no layout, and measures every element as empty.
const WIDTH = 414;
const HEIGHT = 896;
const LINE = 20;

Object.defineProperties(document.documentElement, {
  clientWidth: { configurable: true, value: WIDTH },
  clientHeight: { configurable: true, value: HEIGHT },
});

const isScroller = (element: Element) => /r-overflow[XY]?-/.test(element.className) && element.childElementCount === 1;

/** Columns of lines: enough for lists to page and for overlays to have a height. */
function heightOf(element: Element): number {
  if (element === document.documentElement || element === document.body || isScroller(element)) return HEIGHT;
  let height = 0;
  for (const child of element.children) height += heightOf(child);
  return height || LINE;
}

Object.defineProperties(HTMLElement.prototype, {
  offsetWidth: { configurable: true, get: () => WIDTH },
  offsetHeight: {
    configurable: true,
    get(this: HTMLElement) {
      return heightOf(this);
    },
  },
  scrollHeight: {
    configurable: true,
    get(this: HTMLElement) {
      return isScroller(this) ? heightOf(this.children[0] as Element) : heightOf(this);
    },
  },
});
HTMLElement.prototype.getBoundingClientRect = function getBoundingClientRect() {
  return new DOMRect(0, 0, WIDTH, heightOf(this));
};

// jsdom plays nothing.
Object.assign(HTMLMediaElement.prototype, { play: async () => {}, pause() {} });

globalThis.ResizeObserver = class {
  private readonly watches = new Map<Element, MutationObserver>();

  constructor(private readonly callback: ResizeObserverCallback) {}
  observe(target: Element) {
    let height: number | undefined;
    const measure = () => {
      const latest = heightOf(target);
      if (latest !== height) this.callback([{ target } as ResizeObserverEntry], this);
      height = latest;
    };
    queueMicrotask(measure);
    const watch = new MutationObserver(measure);
    watch.observe(target, { childList: true, subtree: true });
    this.watches.set(target, watch);
  }
  unobserve(target: Element) {
    this.watches.get(target)?.disconnect();
    this.watches.delete(target);
  }
  disconnect() {
    for (const target of this.watches.keys()) this.unobserve(target);
  }
};
