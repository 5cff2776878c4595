import { type ReactNode, type Ref, useEffect, useImperativeHandle, useRef } from 'react';
import { type StyleProp, Text, View, type ViewStyle } from 'react-native-web';
import { hostViews } from './hostViews.tsx';

interface Props {
  ref?: Ref<NativeElement>;
  style?: StyleProp<ViewStyle>;
  pointerEvents?: 'none' | 'auto';
  children?: ReactNode;
}

/** A native view's element with its latest props. A command arrives as an event, with its arguments in `detail`. */
export type NativeElement = HTMLElement & {
  // biome-ignore lint/suspicious/noExplicitAny: each view has its own props
  nativeProps: Record<string, any>;
};

const LABEL = { position: 'absolute', width: '100%', color: '#7a7f95', fontSize: 12, textAlign: 'center' } as const;
const BOX = { backgroundColor: '#e8eaf2', justifyContent: 'center', overflow: 'hidden' } as const;

/** A native view: its entry in `hostViews`, or a box with its name. Its size comes from its style alone. */
export function requireNativeComponent(name: string) {
  // The status bar renders nothing here; phone.css reads its style from the attribute.
  if (name === 'QXRNStatusBar') {
    return (props: { statusBarStyle?: string }) => <div data-testid={name} data-status-bar={props.statusBarStyle} />;
  }
  const { run, render } = hostViews[name] ?? {};
  return function NativeView({ ref, ...props }: Props) {
    const view = useRef<NativeElement>(null);
    useImperativeHandle(ref, () => view.current as NativeElement);
    useEffect(() => {
      if (view.current) view.current.nativeProps = props;
    });
    useEffect(() => (view.current ? run?.(view.current) : undefined), []);
    const { style, pointerEvents, children } = props;
    return (
      <View
        ref={view as never}
        testID={name}
        pointerEvents={pointerEvents}
        style={children === undefined ? [BOX, style] : style}
      >
        {children ?? render?.() ?? <Text style={LABEL}>{name}</Text>}
      </View>
    );
  };
}

let latestTag = 0;

/** The number by which the host finds a view. */
export function findNodeHandle(view: unknown): number | null {
  if (!(view instanceof HTMLElement)) return null;
  view.dataset.tag ??= String(++latestTag);
  return Number(view.dataset.tag);
}

export function codegenNativeCommands({ supportedCommands }: { supportedCommands: string[] }) {
  const send =
    (command: string) =>
    (view: HTMLElement, ...detail: unknown[]) =>
      void view.dispatchEvent(new CustomEvent(command, { detail }));
  return Object.fromEntries(supportedCommands.map((command) => [command, send(command)]));
}
