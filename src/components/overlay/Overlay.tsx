import { type ReactNode, useEffect, useState } from 'react';
import {
  Animated,
  type EasingFunction,
  Pressable,
  type StyleProp,
  StyleSheet,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';
import { useBackButton } from '#utils/hooks/useBackButton.ts';
import { useLatest } from '#utils/hooks/useLatest.ts';
import { LAYER_ELEVATION } from './elevation.ts';

interface Props {
  /** Slides up from below the window, or fades in with its mask. */
  motion: 'slide' | 'fade';
  /** Plays the way out; touches and presses do nothing any more. The owner then stops drawing the overlay. */
  leaving?: boolean;
  /** Called at the end of the way out. */
  onLeft?: () => void;
  /** Milliseconds, each way. */
  duration: number;
  easing?: EasingFunction;
  maskColor: string;
  onPressMask?: () => void;
  /** Android's back key, which an overlay with a rule for it always takes. */
  onBack?: () => void;
  /** Places the content. */
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** A layer over everything around it: a mask, and in front of it content whose touches never reach the mask. */
export function Overlay(props: Props): ReactNode {
  const { motion, leaving = false, duration, easing, maskColor, onPressMask, onBack } = props;
  const { height } = useWindowDimensions();
  const [progress] = useState(() => new Animated.Value(0));
  const latestOnLeft = useLatest(props.onLeft);
  useEffect(() => {
    const toValue = leaving ? 0 : 1;
    const timing = { toValue, duration, easing, useNativeDriver: true, isInteraction: false };
    Animated.timing(progress, timing).start(({ finished }) => {
      if (leaving && finished) latestOnLeft.current?.();
    });
  }, [progress, leaving, duration, easing, latestOnLeft]);
  const latestOnBack = useLatest(onBack);
  useBackButton(() => {
    latestOnBack.current?.();
    return Boolean(latestOnBack.current);
  });

  const moved =
    motion === 'fade'
      ? { opacity: progress }
      : { transform: [{ translateY: progress.interpolate({ inputRange: [0, 1], outputRange: [height, 0] }) }] };
  return (
    <View style={[StyleSheet.absoluteFill, styles.layer]} aria-modal accessibilityViewIsModal>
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
