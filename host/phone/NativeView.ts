// biome-ignore lint/suspicious/noExplicitAny: each type of view has its own props
export type Props = Record<string, any>;

/** The parts of React's record of an element that the run reads. */
interface Fiber {
  type: { displayName?: string; name?: string } | null;
  return: Fiber | null;
  stateNode: { canonical?: { currentProps: Props } } | null;
}

/** One native view, as React Native describes it to the phone. A change makes a new object with the same tag. */
export interface NativeView {
  tag: number;
  type: string;
  /** The props with the style flattened into them, and without callbacks. */
  props: Props;
  /** React Native expects it back with each event of this view. */
  instance: Fiber;
  children: NativeView[];
}

/** The props as the component wrote them, callbacks included. */
export const reactProps = ({ instance }: NativeView): Props => instance.stateNode?.canonical?.currentProps ?? {};

export const isText = ({ type }: NativeView) => type === 'RCTText' || type === 'RCTSelectableText';
export const isInput = ({ type }: NativeView) => /TextInput(View)?$/.test(type);
export const isImage = ({ type }: NativeView) => type === 'RCTImageView';
export const isScroller = ({ type }: NativeView) => type.endsWith('ScrollView');

export function isSpinner({ type, props }: NativeView): boolean {
  if (/ActivityIndicator|ProgressBar/.test(type)) return props.animating !== false;
  return props.refreshing === true || props.accessibilityLabel === 'Loading';
}

export function textIn(view: NativeView): string {
  return view.type === 'RCTRawText' ? String(view.props.text) : view.children.map(textIn).join('');
}

/** Views with a text, in reading order: texts, inputs, and views with an accessibility label. */
export function textViews(views: NativeView[]): { text: string; view: NativeView }[] {
  return views.flatMap((view) => {
    const { text: value, accessibilityLabel, placeholder, display } = view.props;
    if (display === 'none') return [];
    const texts = new Set([isText(view) ? textIn(view) : value || placeholder, accessibilityLabel]);
    const own = [...texts].filter(Boolean).map((text) => ({ text: String(text), view }));
    return isText(view) ? own : [...own, ...textViews(view.children)];
  });
}

/** React Native's own components, which don't help to find a view in the source. */
const BUILT_IN =
  /^(View|Text|TextImpl|Image|Pressable|Touchable\w*|Animated.*|\w*ScrollView\w*|Virtualized.*|CellRenderer)$/;

/** Names a view for a failure message: `RCTText "Reload" in SemiboldText < NetworkErrorView`. */
export function describeView(view: NativeView): string {
  const owners: string[] = [];
  for (let fiber = view.instance.return; fiber && owners.length < 4; fiber = fiber.return) {
    const name = typeof fiber.type === 'function' && (fiber.type as NonNullable<Fiber['type']>).name;
    if (name && !BUILT_IN.test(name)) owners.push(name);
  }
  const text = textViews([view])[0]?.text.slice(0, 60);
  return [view.type, text && `"${text}"`, owners.length && `in ${owners.join(' < ')}`].filter(Boolean).join(' ');
}
