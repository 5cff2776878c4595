/** One native view, as React Native describes it to the phone. */
export interface NativeView {
  tag: number;
  type: string;
  props: Record<string, unknown>;
  /** What React Native wants back with an event of this view. */
  instance: unknown;
  children: NativeView[];
}

type EventHandler = (instance: unknown, type: string, event: object) => void;

const SCREEN = { width: 414, height: 896 };
const LINE = 20;

/** Columns of lines: enough for lists to page and for overlays to have a height. */
function heightOf({ type, children }: NativeView): number {
  if (type.includes('ScrollView')) return SCREEN.height;
  if (type === 'RCTText') return LINE;
  return children.reduce((height, child) => height + heightOf(child), 0) || LINE;
}

/** Takes the pages' views in place of the phone's renderer. */
export class NativeViews {
  /** Finished pages by the root tag of their container. */
  readonly roots = new Map<number, NativeView[]>();
  handler: EventHandler = () => {};
  /** When a page was last finished or changed. */
  changedAt = 0;
  /** What the script was told, by tag. */
  private readonly heights = new Map<number, number>();

  /** `later` calls into the script once it has finished what it does. */
  constructor(private readonly later: (call: () => void) => void) {}

  /** What the script knows as `nativeFabricUIManager`. */
  readonly manager = {
    createNode: (tag: number, type: string, _root: number, props: object, instance: unknown): NativeView => ({
      tag,
      type,
      props: { ...props },
      instance,
      children: [],
    }),
    cloneNode: (view: NativeView) => ({ ...view, children: [...view.children] }),
    cloneNodeWithNewChildren: (view: NativeView) => ({ ...view, children: [] }),
    cloneNodeWithNewProps: (view: NativeView, props: object) => ({
      ...view,
      props: { ...view.props, ...props },
      children: [...view.children],
    }),
    cloneNodeWithNewChildrenAndProps: (view: NativeView, props: object) => ({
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
      this.changedAt = performance.now();
      this.roots.set(rootTag, views);
      this.later(() => this.tellHeights(views));
    },
    registerEventHandler: (handler: EventHandler) => {
      this.handler = handler;
    },
    dispatchCommand: () => {},
    sendAccessibilityEvent: () => {},
    setIsJSResponder: () => {},
  };

  private tellHeights(views: NativeView[]): void {
    for (const view of views) {
      const height = view.props.onLayout ? heightOf(view) : undefined;
      if (height && height !== this.heights.get(view.tag)) {
        this.heights.set(view.tag, height);
        this.handler(view.instance, 'topLayout', { layout: { x: 0, y: 0, width: SCREEN.width, height } });
      }
      this.tellHeights(view.children);
    }
  }
}

function textIn(view: NativeView): string {
  return view.type === 'RCTRawText' ? String(view.props.text) : view.children.map(textIn).join('');
}

/** Views that say something, each with what it says: texts, inputs, and views with a label for screen readers. */
export function textViews(views: NativeView[]): { text: string; view: NativeView }[] {
  return views.flatMap((view) => {
    const { accessibilityLabel, placeholder } = view.props;
    const text = view.type === 'RCTText' ? textIn(view) : (view.props.text ?? placeholder ?? accessibilityLabel);
    const own = text ? [{ text: String(text), view }] : [];
    return view.type === 'RCTText' ? own : [...own, ...textViews(view.children)];
  });
}
