/*
 * Fades and slides a panel over the page; a ref handle opens it, and a press above the panel or
 * the back button closes it. Two flags track this: open controls touch and accessibility and turns
 * false only once the closing animation has ended, while isOpen changes as soon as a move starts
 * and decides who gets the back button.
 */
import { type ReactNode, type Ref, useImperativeHandle, useRef, useState } from 'react';
import { Animated, Pressable, StyleSheet } from 'react-native';
import { useBackButton } from '#utils/hooks/useBackButton.ts';

const RISE = 80;
const DURATION = 200;

export interface CommentsOverlayHandle {
  show(): void;
}

interface Props {
  ref?: Ref<CommentsOverlayHandle>;
  children: ReactNode;
}

/** Shows the comments over a web page. While closed it stays mounted and keeps its scroll position. */
export function CommentsOverlay({ ref, children }: Props) {
  const [open, setOpen] = useState(false);
  const [progress] = useState(() => new Animated.Value(0));
  const isOpen = useRef(false);
  const move = (toValue: number, then?: () => void) => {
    isOpen.current = toValue === 1;
    // Calling show() during the closing animation stops it with finished false. Without that
    // check, the old callback would set open to false and leave a visible panel that takes no
    // touches.
    Animated.timing(progress, { toValue, duration: DURATION, useNativeDriver: true }).start(({ finished }) => {
      if (finished) then?.();
    });
  };
  const dismiss = () => move(0, () => setOpen(false));
  useImperativeHandle(ref, () => ({
    show() {
      setOpen(true);
      move(1);
    },
  }));
  useBackButton(() => {
    // False leaves the press unhandled, which is also the case while the panel is still fading
    // out.
    if (!isOpen.current) return false;
    dismiss();
    return true;
  });
  // The panel starts 80 below its place, is 40 below it at half progress and in place at 1.
  const translateY = progress.interpolate({ inputRange: [0, 1], outputRange: [RISE, 0] });
  return (
    <Animated.View
      aria-hidden={!open}
      accessibilityViewIsModal={open}
      pointerEvents={open ? 'auto' : 'none'}
      style={[StyleSheet.absoluteFill, styles.layer, { opacity: progress }]}
    >
      <Pressable accessibilityLabel="Close comments" style={styles.outside} onPress={dismiss} />
      <Animated.View style={[styles.panel, { transform: [{ translateY }] }]}>{children}</Animated.View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  layer: { backgroundColor: '#000000bb' },
  outside: { height: 240 },
  panel: { flex: 1, borderTopLeftRadius: 8, borderTopRightRadius: 8, backgroundColor: 'white', overflow: 'hidden' },
});
