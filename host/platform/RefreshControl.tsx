/*
 * Wraps a list in a view that listens for pointer and "refresh" events directly on its DOM
 * element. The listeners are attached once, after the first render, and reach the current
 * `onRefresh` through a ref. The spinner depends only on the `refreshing` prop, so the parent
 * decides when it appears and goes.
 */
import { type ReactNode, useEffect, useRef } from 'react';
import { ActivityIndicator, type StyleProp, View, type ViewStyle } from 'react-native-web';

const PULL_DISTANCE = 60;

interface Props {
  refreshing: boolean;
  onRefresh?(): void;
  tintColor?: string;
  colors?: string[];
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** Pull to refresh: drag a list down from its top, or send its element a "refresh" event. */
export function RefreshControl({ refreshing, onRefresh, tintColor, colors, style, children }: Props) {
  const view = useRef<HTMLElement>(null);
  // The effect below runs once and would otherwise keep the first render's callback.
  const latest = useRef(onRefresh);
  latest.current = onRefresh;

  useEffect(() => {
    const element = view.current;
    if (!element) return;
    let startY: number | undefined;
    const refresh = () => latest.current?.();
    const down = (event: PointerEvent) => {
      // The list is the last child because the spinner, if shown, comes before it. A drag that
      // starts in a scrolled list leaves `startY` undefined and can't refresh.
      startY = element.lastElementChild?.scrollTop ? undefined : event.clientY;
    };
    const up = (event: PointerEvent) => {
      // A drag from 100 refreshes if it ends at 161, but not at 160.
      if (startY !== undefined && event.clientY - startY > PULL_DISTANCE) refresh();
      startY = undefined;
    };
    element.addEventListener('refresh', refresh);
    element.addEventListener('pointerdown', down);
    element.addEventListener('pointerup', up);
    return () => {
      element.removeEventListener('refresh', refresh);
      element.removeEventListener('pointerdown', down);
      element.removeEventListener('pointerup', up);
    };
  }, []);

  return (
    <View ref={view as never} style={style} testID="refresh-control">
      {refreshing && (
        <ActivityIndicator color={tintColor ?? colors?.[0]} style={{ padding: 12 }} accessibilityLabel="Refreshing" />
      )}
      {children}
    </View>
  );
}
