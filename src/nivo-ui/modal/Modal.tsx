/*
 * Draws a modal's mask and animated box and runs its life from opening to removal. One progress
 * value from 0 to 1 drives both the mask's opacity and the box's offset; mounting plays it up to
 * 1, and closing plays it back to 0. Only after that does the route's `onClosed` take the modal
 * off its container's stack, followed by the owner's `onClosed`. The mask, the ref handle and the
 * browser's back button share this one closing path.
 */
import { type ReactNode, type Ref, useContext, useImperativeHandle, useRef } from 'react';
import {
  Animated,
  type DimensionValue,
  Pressable,
  type StyleProp,
  StyleSheet,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';
import { Color } from '#nivo-ui/Color.ts';
import { preventTouchThrough } from '#nivo-ui/preventTouchThrough.tsx';
import { onBrowserBack, pointerCursor, pushCurrentAddress } from '#nivo-ui/web.ts';
import { easeToRest } from '#utils/easeToRest.ts';
import { useAnimCoverVertical } from '#utils/hooks/useAnimCoverVertical.ts';
import { useLatest } from '#utils/hooks/useLatest.ts';
import { useOnMount } from '#utils/hooks/useOnMount.ts';
import { ModalRouteContext } from './modalRoutes.ts';

export const MASK_COLOR = '#00000055';

export interface ModalHandle {
  /** Plays the hide animation, then removes the route and calls `onClosed`, once for every call. */
  close(): Promise<void>;
  /**
   * The same function as `close`.
   */
  onClearModal(): Promise<void>;
  /**
   * Plays the show animation and marks the shell as open; like `reversePlayAnim`, it leaves the
   * route and the callbacks alone.
   */
  playAnim(): Promise<null>;
  reversePlayAnim(): Promise<null>;
}

export interface ModalProps {
  direction?: 'vertical' | 'horizontal';
  /** The box's offset when hidden and when shown. By default it comes from outside the window. */
  animRange?: [hidden: number, shown: number];
  fade?: boolean;
  hasMask?: boolean;
  maskColor?: string;
  /** Renders no mask, and lets touches outside the box reach the views behind. */
  backgroundTouchable?: boolean;
  fullScreen?: boolean;
  width?: DimensionValue;
  height?: DimensionValue;
  disableTouchThrough?: boolean;
  /**
   * Applied last, so it can override the size and also the animated `opacity` and `transform`.
   */
  style?: StyleProp<ViewStyle>;
  onPressedMask?: () => void;
  onClosed?: () => void;
  children?: ReactNode;
  ref?: Ref<ModalHandle>;
}

/**
 * Built once at module level: a wrapper made during render would be a new component type each time
 * and remount the children.
 */
const TouchBarrier = preventTouchThrough(View);

/** The shell of a routed modal: a mask, and a box that slides in. */
export function Modal(props: ModalProps) {
  const { direction = 'vertical', hasMask = true, maskColor = MASK_COLOR, backgroundTouchable, width, height } = props;
  const window = useWindowDimensions();
  const { progress, playAnim } = useAnimCoverVertical(true, { duration: 350, easing: easeToRest });
  const latest = useLatest({ route: useContext(ModalRouteContext), onClosed: props.onClosed });
  // Keeps the back listener, which outlives the unmount for a moment, from closing a shell that
  // has already closed.
  const isClosed = useRef(false);

  const show = () => {
    isClosed.current = false;
    return playAnim(1);
  };
  const hide = () => playAnim(0);
  const close = async () => {
    await hide();
    // Read after the animation, not before it, so that callbacks replaced in the meantime are
    // picked up.
    const { route, onClosed } = latest.current;
    // The context's default is a no-op object, so a shell outside a container passes; only a
    // provider with a null value ends here.
    if (!route) throw new Error("can't close modal for modal context value is null");
    isClosed.current = true;
    route.onClosed();
    onClosed?.();
  };
  useImperativeHandle(props.ref, () => ({ close, onClearModal: close, playAnim: show, reversePlayAnim: hide }));

  useOnMount(() => {
    show();
    const stopListening = onBrowserBack(() => {
      if (isClosed.current) return;
      // Adds a history entry in place of the one that the back press used up, so the page stays at
      // its address.
      pushCurrentAddress();
      close();
    });
    // The container gets the same event first and unmounts the shell, whose listener must still run.
    return () => void setTimeout(stopListening);
  });

  const isVertical = direction === 'vertical';
  // With a window 800 high, a vertical box sits at 800 for progress 0, at 400 for 0.5 and at 0
  // when shown.
  const outputRange = props.animRange ?? [isVertical ? window.height : window.width, 0];
  const offset = progress.interpolate({ inputRange: [0, 1], outputRange });
  const motion = {
    opacity: props.fade ? progress : 1,
    transform: [isVertical ? { translateY: offset } : { translateX: offset }],
  };
  const Root = props.disableTouchThrough ? TouchBarrier : View;
  return (
    <Root
      accessibilityViewIsModal={!backgroundTouchable}
      pointerEvents={backgroundTouchable ? 'box-none' : 'auto'}
      style={[StyleSheet.absoluteFill, styles.centred]}
    >
      {hasMask && !backgroundTouchable && (
        <Animated.View style={[StyleSheet.absoluteFill, { backgroundColor: maskColor, opacity: progress }]}>
          <Pressable
            accessibilityRole="button"
            accessibilityLabel="Close"
            style={[StyleSheet.absoluteFill, pointerCursor()]}
            onPress={() => {
              props.onPressedMask?.();
              close();
            }}
          />
        </Animated.View>
      )}
      <Animated.View
        style={[
          styles.centred,
          styles.box,
          props.fullScreen ? styles.fullScreen : { width, height },
          motion,
          props.style,
        ]}
      >
        {props.children}
      </Animated.View>
    </Root>
  );
}

const styles = StyleSheet.create({
  centred: { alignItems: 'center', justifyContent: 'center' },
  box: {
    position: 'absolute',
    overflow: 'hidden',
    borderRadius: 14,
    backgroundColor: Color.White,
    boxShadow: '0 0 24px rgba(0, 0, 0, 0.1)',
  },
  fullScreen: { width: '100%', height: '100%', borderRadius: 0 },
});
