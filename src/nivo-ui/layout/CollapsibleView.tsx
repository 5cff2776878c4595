/*
 * Folds and unfolds its children by animating the height of a clipping wrapper. The target height
 * is taken from the layout of the content, and until that is known a change takes effect without
 * animation. The ref, the control and a changed `collapsed` prop all go through `changeState`,
 * which keeps the state and the reports in step.
 */
import { type ReactNode, type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { Animated, type LayoutChangeEvent, StyleSheet, View, type ViewProps } from 'react-native';
import { useLatest } from '#utils/hooks/useLatest.ts';

interface CollapsibleViewHandle {
  toggleState(): void;
  changeState(collapsed: boolean): void;
  getMaxHeight(): number;
  getMinHeight(): number;
}

interface Props extends Pick<ViewProps, 'style' | 'onLayout' | 'children'> {
  /** The initial state. A later change folds or unfolds the view. */
  collapsed?: boolean;
  onCollapseChanged?: (collapsed: boolean) => void;
  /** Renders a control above the content. */
  controlView?: (collapsed: boolean, view: CollapsibleViewHandle) => ReactNode;
  ref?: Ref<CollapsibleViewHandle>;
}

export function CollapsibleView({ collapsed = false, onCollapseChanged, controlView, children, ref, ...outer }: Props) {
  const [isCollapsed, setIsCollapsed] = useState(collapsed);
  // Undefined means not yet measured, which differs from a measured height of 0.
  const [contentHeight, setContentHeight] = useState<number>();
  const [height] = useState(() => new Animated.Value(0));
  const isMeasured = contentHeight !== undefined;

  const changeState = (next: boolean) => {
    if (isMeasured) {
      // The native driver can't animate `height`, so this runs in JavaScript.
      Animated.timing(height, { toValue: next ? 0 : contentHeight, duration: 350, useNativeDriver: false }).start();
    }
    setIsCollapsed(next);
    // A call that asks for the present state is not reported.
    if (next !== isCollapsed) onCollapseChanged?.(next);
  };
  const view: CollapsibleViewHandle = {
    changeState,
    toggleState: () => changeState(!isCollapsed),
    getMaxHeight: () => contentHeight ?? 0,
    getMinHeight: () => 0,
  };
  useImperativeHandle(ref, () => view);

  const latestView = useLatest(view);
  // Remembers the last value of the prop, not the state. A view mounted with `collapsed` true and
  // opened by its control therefore stays open when the parent renders again with true.
  const lastCommand = useRef(collapsed);
  useEffect(() => {
    if (collapsed !== lastCommand.current) latestView.current.changeState(collapsed);
    lastCommand.current = collapsed;
  }, [collapsed, latestView]);

  const measure = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    setContentHeight(layout.height);
    // Content that changes size while unfolded gets its new height at once, without animation.
    height.setValue(isCollapsed ? 0 : layout.height);
  };
  // An unfolded view stays in the normal flow until measured, so it has its full height from the
  // start. A folded one is clipped to 0 immediately.
  const isClipped = isMeasured || isCollapsed;
  return (
    <View {...outer}>
      {controlView?.(isCollapsed, view)}
      <Animated.View aria-hidden={isCollapsed} style={[styles.wrapper, isClipped && { height }]}>
        <View style={isClipped && styles.unbounded} onLayout={measure}>
          {children}
        </View>
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  wrapper: { overflow: 'hidden' },
  /** Positioned absolutely, the content keeps its full height inside a shorter wrapper. */
  unbounded: { position: 'absolute', top: 0, left: 0, right: 0 },
});
