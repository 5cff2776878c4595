import { type Box, frameOnScreen, Layout, rootOf, type Screen } from './Layout.ts';
import { type NativeView, type Props, reactProps } from './NativeView.ts';
import { layoutEvents, loadEvents, sourceOf, type ViewEvent } from './viewEvents.ts';

export type { NativeView };

type EventHandler = (instance: unknown, type: string, event: object) => void;
type Measured = (...numbers: number[]) => void;

/** Stands in for the phone's renderer: keeps the pages' views, lays them out and sends their events. */
export class NativeViews {
  /** The committed views, by the root tag of their container. */
  readonly roots = new Map<number, NativeView[]>();
  /** How far below the top of the screen each container begins. */
  readonly tops = new Map<number, number>();
  handler: EventHandler = () => {};
  private keyboardHeight = 0;
  private readonly layouts = new Map<number, Layout>();
  /** Root tags of the containers that have changed since their last layout. */
  private readonly stale = new Set<number>();
  /** Boxes whose new frame has not been reported to the script yet. */
  private readonly moved = new Set<Box>();
  private readonly sources = new WeakMap<Box, string>();
  private hasNews = false;

  constructor(private readonly screen: Screen) {}

  /** The script's `nativeFabricUIManager`. */
  readonly manager = {
    createNode: (tag: number, type: string, _root: number, props: Props, instance: NativeView['instance']) => ({
      tag,
      type,
      props: { ...props },
      instance,
      children: [],
    }),
    cloneNode: (view: NativeView) => ({ ...view, children: [...view.children] }),
    cloneNodeWithNewChildren: (view: NativeView) => ({ ...view, children: [] }),
    cloneNodeWithNewProps: (view: NativeView, props: Props) => ({
      ...view,
      props: { ...view.props, ...props },
      children: [...view.children],
    }),
    cloneNodeWithNewChildrenAndProps: (view: NativeView, props: Props) => ({
      ...view,
      props: { ...view.props, ...props },
      children: [],
    }),
    appendChild: (parent: NativeView, child: NativeView) => {
      parent.children.push(child);
      return parent;
    },
    createChildSet: (): NativeView[] => [],
    appendChildToSet: (set: NativeView[], child: NativeView) => void set.push(child),
    completeRoot: (rootTag: number, views: NativeView[]) => {
      this.roots.set(rootTag, views);
      this.stale.add(rootTag);
      this.hasNews = true;
    },
    registerEventHandler: (handler: EventHandler) => {
      this.handler = handler;
    },
    configureNextLayoutAnimation: () => {},
    dispatchCommand: (view: NativeView, command: string) => {
      const box = command === 'reload' && this.boxOf(view);
      if (!box) return;
      this.sources.delete(box);
      this.hasNews = true;
    },
    // React Native looks up the target of a command to an unmounted view, such as the blur of a closed page's input.
    findShadowNodeByTag_DEPRECATED: () => null,
    sendAccessibilityEvent: () => {},
    setIsJSResponder: () => {},
  };

  /** The part of the script's `NativeDOMCxx` that measures views. */
  readonly measuring = {
    linkRootNode: () => ({}),
    measure: (view: NativeView, measured: Measured) => {
      const box = this.boxOf(view);
      const [x, y, width, height] = this.rectOf(view);
      // Only this one counts the position from the view's container instead of the window.
      const origin = box && rootOf(box).frame;
      measured(box?.frame.x ?? 0, box?.frame.y ?? 0, width, height, x - (origin?.x ?? 0), y - (origin?.y ?? 0));
    },
    measureInWindow: (view: NativeView, measured: Measured) => measured(...this.rectOf(view)),
    measureLayout: (view: NativeView, ancestor: NativeView, _failed: unknown, measured: Measured) => {
      const [x, y, width, height] = this.rectOf(view);
      const [left, top] = this.rectOf(ancestor);
      measured(x - left, y - top, width, height);
    },
    getBoundingClientRect: (view: NativeView) => this.rectOf(view),
  };

  /** Makes all containers shorter, as Android does for its keyboard. */
  makeRoomForKeyboard(): void {
    this.keyboardHeight = this.screen.keyboardHeight;
    for (const rootTag of this.roots.keys()) this.stale.add(rootTag);
    this.hasNews = true;
  }

  containerOf(rootTag: number): Box | undefined {
    this.layOut();
    return this.layouts.get(rootTag)?.container;
  }

  boxOf({ tag }: NativeView): Box | undefined {
    this.layOut();
    return [...this.layouts.values()].find(({ boxes }) => boxes.has(tag))?.boxes.get(tag);
  }

  /** Returns the pending layout and load events of the views, as calls to make. */
  takeEvents(isOffline: boolean): (() => void)[] {
    if (!this.hasNews) return [];
    this.hasNews = false;
    this.layOut();
    const calls: (() => void)[] = [];
    for (const { boxes } of this.layouts.values()) {
      for (const box of boxes.values()) {
        const events: ViewEvent[] = this.moved.has(box) ? layoutEvents(box) : [];
        const source = sourceOf(box.view);
        if (source !== undefined && source !== this.sources.get(box)) {
          this.sources.set(box, source);
          events.push(...loadEvents(box, source, isOffline));
        }
        for (const [name, nativeEvent = {}] of events) {
          // The callback is called directly, because the stand-in declares no event types for the host's own views.
          const callback = reactProps(box.view)[name];
          if (callback) calls.push(() => callback({ nativeEvent, persist() {}, isDefaultPrevented: () => false }));
        }
      }
    }
    this.moved.clear();
    return calls;
  }

  free(): void {
    for (const layout of this.layouts.values()) layout.free();
    this.layouts.clear();
    this.stale.clear();
  }

  private layOut(): void {
    for (const rootTag of this.stale) {
      const layout = this.layouts.get(rootTag) ?? new Layout(this.screen, this.tops.get(rootTag) ?? 0);
      this.layouts.set(rootTag, layout);
      for (const box of layout.update(this.roots.get(rootTag) ?? [], this.keyboardHeight)) this.moved.add(box);
    }
    this.stale.clear();
  }

  private rectOf(view: NativeView): [x: number, y: number, width: number, height: number] {
    const box = this.boxOf(view);
    if (!box) return [0, 0, 0, 0];
    const { x, y, width, height } = frameOnScreen(box);
    return [x, y, width, height];
  }
}
