import { File } from 'node:buffer';
import { InteractionManager } from 'react-native-web';
import { afterAll, afterEach, beforeEach, vi } from 'vitest';
import { steadyWaits } from './testing/steadyWaits.ts';

// A worker runs many files, and each must start with fresh modules, globals and DOM.
vi.resetModules();
vi.unstubAllGlobals();
document.body.replaceChildren();
// From Node 25 on, Node has a localStorage of its own, which hides jsdom's.
Object.defineProperty(globalThis, 'localStorage', { value: jsdom.window.localStorage, configurable: true });
beforeEach(() => localStorage.clear());
steadyWaits();

// Timers that a test leaves running would send requests to the next test's phone, and loop for ever on fake time.
const { setTimeout: startTimer, requestAnimationFrame: requestFrame } = globalThis;
const leftovers: (() => void)[] = [];
globalThis.setTimeout = Object.assign((...args: Parameters<typeof startTimer>) => {
  const timer = startTimer(...args);
  leftovers.push(() => clearTimeout(timer));
  return timer;
}, startTimer);
globalThis.requestAnimationFrame = (callback) => {
  const frame = requestFrame(callback);
  leftovers.push(() => cancelAnimationFrame(frame));
  return frame;
};
function endTimers(): void {
  vi.useRealTimers();
  for (const cancel of leftovers.splice(0)) cancel();
}
afterEach(endTimers);
afterAll(() => {
  endTimers();
  Object.assign(globalThis, { setTimeout: startTimer, requestAnimationFrame: requestFrame });
});

// Lists render further rows through this queue, which outlives a file: one dropped timer or one unfinished gesture
// would block it for every later file.
Object.assign(InteractionManager, {
  runAfterInteractions(task: () => void) {
    const timer = setTimeout(task);
    return { cancel: () => clearTimeout(timer) };
  },
});

// React's development build captures a stack for every element, and Vitest asks for a hundred frames.
Error.stackTraceLimit = 12;

// Node 24 parses a form's files only with its own File class.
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

/** Every element counts as a column of lines, which is enough for lists to page and for overlays to have a height. */
function heightOf(element: Element): number {
  if (element === document.documentElement || element === document.body || isScroller(element)) return HEIGHT;
  let height = 0;
  // Iterating `children` is many times slower in jsdom.
  for (let child = element.firstElementChild; child; child = child.nextElementSibling) height += heightOf(child);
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
      return isScroller(this) ? heightOf(this.firstElementChild as Element) : heightOf(this);
    },
  },
});
HTMLElement.prototype.getBoundingClientRect = function getBoundingClientRect() {
  return new DOMRect(0, 0, WIDTH, heightOf(this));
};

// Every Text has dir="auto", for which jsdom builds its Unicode tables anew at each style lookup.
HTMLElement.prototype.setAttribute = function setAttribute(name, value) {
  Element.prototype.setAttribute.call(this, name, name === 'dir' && value === 'auto' ? 'ltr' : value);
};

// jsdom cannot play media.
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
