/*
 * Slides a sheet up from the bottom of the page, over a dark layer, to suggest sharing a topic.
 * The parent owns the visibility: the component asks to be hidden through onHide and animates when
 * visible changes. It stays mounted while hidden, so a single animated value drives both the fade
 * and the slide, in either direction.
 */
import { useEffect, useState } from 'react';
import { Animated, Pressable, StyleSheet, View } from 'react-native';
import { PillButton } from '#components/j6/J6Button.tsx';
import { BoldText, Text } from '#components/j6/Text.tsx';
import { useBackButton } from '#utils/hooks/useBackButton.ts';
import { useLatest } from '#utils/hooks/useLatest.ts';
import { iosSafeBottomPadding } from '#utils/screen.ts';

/** How far below its position the prompt sits while hidden. */
const RISE = 100;

interface Props {
  visible: boolean;
  /**
   * Called by the area outside the sheet, the back button and both pills. The parent must answer
   * by setting visible to false, or the prompt stays.
   */
  onHide: () => void;
  onShare: () => void;
}

/** Covers the whole page, and lets touches through while hidden. */
export function SharePrompt({ visible, onHide, onShare }: Props) {
  // Created once and kept across renders. It starts at 0 even if visible is true at first, so the
  // prompt still animates in.
  const [progress] = useState(() => new Animated.Value(0));
  useEffect(() => {
    // The target is 1 when visible and 0 when not. A change halfway starts a new spring from the
    // current position, without a jump.
    Animated.spring(progress, { toValue: Number(visible), useNativeDriver: true }).start();
  }, [progress, visible]);
  const isVisible = useLatest(visible);
  useBackButton(() => {
    // Returning false leaves the back button to other handlers; without this check the hidden
    // prompt would swallow it.
    if (!isVisible.current) return false;
    onHide();
    return true;
  });
  // Progress 0 puts the sheet 100 below its place, 0.5 puts it 50 below, and 1 in place. Values
  // beyond 1 are extrapolated, so an overshoot to 1.1 lifts it by 10.
  const translateY = progress.interpolate({ inputRange: [0, 1], outputRange: [RISE, 0] });
  return (
    <Animated.View
      aria-hidden={!visible}
      accessibilityViewIsModal={visible}
      pointerEvents={visible ? 'auto' : 'none'}
      style={[StyleSheet.absoluteFill, styles.layer, { opacity: progress }]}
    >
      <Pressable accessibilityLabel="Close" style={styles.outside} onPress={onHide} />
      <Animated.View
        style={[styles.sheet, { paddingBottom: iosSafeBottomPadding(20) + RISE, transform: [{ translateY }] }]}
      >
        <BoldText accessibilityRole="header" style={styles.title}>
          Thank you for upvoting!
        </BoldText>
        <Text style={styles.text}>
          If you’ve enjoyed this topic, share safely and privately with your best friend or partner.
        </Text>
        <View style={styles.buttons}>
          <PillButton text="No, thanks" style={[styles.button, styles.no]} textStyle={styles.label} onPress={onHide} />
          <PillButton
            highlighted
            text="Share"
            style={styles.button}
            textStyle={styles.label}
            onPress={() => {
              // Hides first, so that the prompt is already on its way out when sharing starts.
              onHide();
              onShare();
            }}
          />
        </View>
      </Animated.View>
    </Animated.View>
  );
}

/**
 * The sheet's negative bottom margin pushes it 100 below the screen, and the extra RISE in its
 * bottom padding lifts the content back by the same amount, so the buttons stay visible.
 */
const styles = StyleSheet.create({
  layer: { backgroundColor: '#00000088' },
  outside: { flex: 1 },
  sheet: {
    // The spring overshoots, so the white background extends below the screen.
    marginBottom: -RISE,
    paddingTop: 24,
    paddingHorizontal: 20,
    borderTopLeftRadius: 14,
    borderTopRightRadius: 14,
    backgroundColor: 'white',
  },
  title: { fontSize: 20, textAlign: 'center' },
  text: { marginTop: 10, marginBottom: 20, fontSize: 16, lineHeight: 22, textAlign: 'center' },
  buttons: { flexDirection: 'row', gap: 12 },
  button: { flex: 1, height: 44, borderRadius: 22 },
  no: { backgroundColor: '#f0f1f7' },
  label: { fontSize: 16 },
});
