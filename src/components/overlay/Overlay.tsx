import { type ReactNode, useEffect } from 'react';
import {
  Animated,
  type EasingFunction,
  Pressable,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { useAnimCoverVertical } from '#utils/hooks/useAnimCoverVertical.ts';
import { useBackButton } from '#utils/hooks/useBackButton.ts';
import { useLatest } from '#utils/hooks/useLatest.ts';
import { LAYER_ELEVATION } from './elevation.ts';

interface Props {
  /** Slides up from below the window, or fades in with its mask. */
  motion: 'slide' | 'fade';
  /** Plays the closing animation and ignores touches. The parent unmounts the overlay afterwards. */
  leaving?: boolean;
  /** Called when the closing animation ends. */
  onLeft?: () => void;
  /** The duration of each animation, in milliseconds. */
  duration: number;
  easing?: EasingFunction;
  maskColor: string;
  onPressMask?: () => void;
  /** Handles Android's back key; when set, the overlay always consumes the press. */
  onBack?: () => void;
  /** The style that positions the content. */
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** A layer over its parent: a mask, and content whose touches never reach the mask. */
export function Overlay(props: Props): ReactNode {
  const { motion, leaving = false, duration, easing, maskColor, onPressMask, onBack } = props;
  const { progress, animationStyle, animationTo } = useAnimCoverVertical(true, { duration, easing });
  const latestOnLeft = useLatest(props.onLeft);
  useEffect(() => {
    animationTo(leaving ? 0 : 1).start(({ finished }) => {
      if (leaving && finished) latestOnLeft.current?.();
    });
  }, [animationTo, leaving, latestOnLeft]);
  const latestOnBack = useLatest(onBack);
  useBackButton(() => {
    latestOnBack.current?.();
    return Boolean(latestOnBack.current);
  });

  const moved = motion === 'fade' ? { opacity: progress } : animationStyle;
  return (
    <View
      style={[StyleSheet.absoluteFill, styles.layer]}
      aria-modal
      accessibilityViewIsModal
      // VoiceOver's gesture for leaving: a dialog need not have a close button.
      onAccessibilityEscape={() => {
        if (!leaving) (onPressMask ?? onBack)?.();
      }}
    >
      <Animated.View style={[StyleSheet.absoluteFill, { backgroundColor: maskColor, opacity: progress }]}>
        <Pressable style={StyleSheet.absoluteFill} accessible={false} onPress={leaving ? undefined : onPressMask} />
      </Animated.View>
      <Animated.View
        style={[StyleSheet.absoluteFill, props.style, moved]}
        pointerEvents={leaving ? 'none' : 'box-none'}
      >
        {props.children}
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({ layer: { elevation: LAYER_ELEVATION } });
