/*
 * Renders the create buttons in a row that slides out of the feed's way. The feed reports its
 * offsets through the `followScroll` handle; they are compared with the previous one to pick a
 * direction, and `moveTo` animates the row. A debounced call brings the row back when no new
 * offset has come for `SETTLE_DELAY`. The position lives in a ref and an animated value, so
 * scrolling renders nothing again.
 */
import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { Touchable } from '#components/base/Touchable.tsx';
import { Icon } from '#components/Icon.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { SemiboldText } from '#components/j6/Text.tsx';
import { useDebouncedCallback } from '#utils/hooks/useDebounce.ts';
import { type CreateTarget, useCreateActions } from './useCreateActions.ts';

const HIDDEN_OFFSET = 100;
const SETTLE_DELAY = 500;

export interface CreateRowHandle {
  followScroll(y: number): void;
}

interface Props extends CreateTarget {
  ref?: Ref<CreateRowHandle>;
  bottom: number;
}

/** The create buttons that float over the bottom of a feed. They hide while the feed scrolls down. */
export function CreateRow({ ref, bottom, ...target }: Props) {
  const { poll, post, photo, vlog } = useCreateActions(target);
  const [translateY] = useState(() => new Animated.Value(0));
  // `y` is the last accepted scroll offset, `offset` the target of the last animation, which may
  // still be running.
  const last = useRef({ y: 0, offset: 0 }).current;

  const moveTo = (offset: number) => {
    // Scroll events come in quick succession; without this check each would restart the 300 ms
    // animation.
    if (offset === last.offset) return;
    last.offset = offset;
    Animated.timing(translateY, {
      toValue: offset,
      duration: 300,
      useNativeDriver: true,
      isInteraction: false,
    }).start();
  };
  const showOnceSettled = useDebouncedCallback(() => moveTo(0), SETTLE_DELAY);
  useImperativeHandle(ref, () => ({
    followScroll(y) {
      // Negative offsets come from overscrolling at the top, and its bounce back must not look
      // like scrolling down.
      if (y < 0 || y === last.y) return;
      showOnceSettled();
      // After a `last.y` of 0 the row stays: a jump from 0 to 40 shows it, and 60 after that hides
      // it.
      moveTo(y < last.y || last.y === 0 ? 0 : HIDDEN_OFFSET);
      last.y = y;
    },
  }));

  return (
    <Animated.View
      testID="create-row"
      pointerEvents="box-none"
      style={[styles.row, { bottom, transform: [{ translateY }] }]}
    >
      {[poll, post, photo, ...vlog].map(({ label, icon, onPress }) => (
        <Touchable key={label} accessibilityRole="button" activeOpacity={0.8} style={styles.button} onPress={onPress}>
          <Icon name={icon} size={20} color="white" />
          <SemiboldText style={styles.label}>{label}</SemiboldText>
        </Touchable>
      ))}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  row: { position: 'absolute', left: 0, right: 0, flexDirection: 'row', justifyContent: 'center', gap: 16 },
  button: {
    width: 50,
    height: 50,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 25,
    backgroundColor: J6Colors.nivoPurple,
    boxShadow: '0 2px 6px rgba(0, 0, 0, 0.25)',
  },
  label: { fontSize: 11, lineHeight: 13, color: 'white' },
});
