/*
 * Draws the current toast of the shared `toastStore` in the container that the store picks for it.
 * Each mounted container enters the store with an identity and its page's active state, and reads
 * back the message for that identity, if there is one. The card slides in when it mounts and out
 * once the message is marked `leaving`; it is gone when the store stops giving the message.
 */
import { type ReactNode, useContext, useEffect, useLayoutEffect, useState, useSyncExternalStore } from 'react';
import { Animated, Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import { LifecycleContext } from '#app/contexts.ts';
import { Icon } from '#components/Icon.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { SemiboldText, Text } from '#components/j6/Text.tsx';
import { MOTION_DURATION, type ToastMessage, toastStore } from './NivoToast.ts';

const MAX_WIDTH = 480;
/**
 * Kept free on both sides: a 390-point window limits the card to 390 - 2 * 16 = 358 points.
 */
const MARGIN = 16;

/** Where toasts appear: `top` points below the container's upper edge. */
export function ToastContainer({ top = 0 }: { top?: number }): ReactNode {
  // Where the context gives no value, the container counts as active.
  const active = useContext(LifecycleContext)?.active ?? true;
  // The empty object is only an identity: created once per mounted container, it equals no other
  // and survives rendering.
  const [self] = useState(() => ({}));
  useLayoutEffect(() => toastStore.enter(self, active), [self, active]);
  // `messageFor` must return the same object until the store changes, since React compares
  // snapshots by identity and would otherwise keep rendering.
  const message = useSyncExternalStore(toastStore.watch, () => toastStore.messageFor(self));
  return (
    message && (
      <View style={[styles.container, { top }]}>
        <ToastCard {...message} />
      </View>
    )
  );
}

function ToastCard({ kind, text, actionText, action, leaving = false }: ToastMessage): ReactNode {
  const [progress] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const toValue = leaving ? 0 : 1;
    // If `leaving` comes while the card still slides in, the new animation starts from the value
    // reached so far, without a jump.
    Animated.timing(progress, { toValue, duration: MOTION_DURATION, useNativeDriver: true }).start();
  }, [progress, leaving]);
  // On a phone a `maxWidth` wins over the parent's width.
  const maxWidth = Math.min(MAX_WIDTH, useWindowDimensions().width - 2 * MARGIN);
  const translateY = progress.interpolate({ inputRange: [0, 1], outputRange: [-24, 0] });
  const press = () => {
    // Hiding comes first; in the other order it would close a toast that the action itself raises.
    toastStore.hide();
    action?.();
  };
  return (
    <Animated.View
      accessibilityRole="alert"
      accessibilityLiveRegion="polite"
      style={[styles.card, { maxWidth, opacity: progress, transform: [{ translateY }] }]}
    >
      {kind === 'success' && <Icon name="check-circle" size={22} color={J6Colors.nivoGreen} style={styles.icon} />}
      {kind === 'error' && <Icon name="alert" size={22} color={J6Colors.highlightRed} style={styles.icon} />}
      <Text style={styles.text}>{text}</Text>
      {actionText && (
        <Pressable accessibilityRole="button" hitSlop={12} onPress={press}>
          <SemiboldText style={styles.action}>{actionText}</SemiboldText>
        </Pressable>
      )}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  container: {
    position: 'absolute',
    left: 0,
    right: 0,
    alignItems: 'center',
    paddingHorizontal: MARGIN,
    paddingTop: 8,
    pointerEvents: 'box-none',
  },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingVertical: 12,
    paddingHorizontal: 16,
    borderRadius: 12,
    backgroundColor: J6Colors.white,
    boxShadow: '0 4px 18px rgba(40, 42, 80, 0.22)',
  },
  icon: { flexShrink: 0 },
  text: { flexShrink: 1, fontSize: 15, lineHeight: 20 },
  action: { fontSize: 15, lineHeight: 20, color: J6Colors.nivoPurple },
});
