/*
 * Provides a round icon button over a video and the animation that lets its text slide out and
 * back. The hook owns the animated value and the timing, and the button derives position and
 * opacity from that value. The hook's caller passes the value on, so the sequence does not depend
 * on the button staying mounted.
 */
import { useEffect, useState } from 'react';
import { Animated, Pressable, StyleSheet, View } from 'react-native';
import { Icon } from '#components/Icon.tsx';
import { SemiboldText } from '#components/j6/Text.tsx';
import { DARK_BACKGROUND, HEIGHT } from './controls.ts';

/**
 * The native driver can be used because only opacity and transform are animated. As no
 * interaction, the long sequence does not hold up work that waits for interactions to end.
 */
const FADE = { duration: 500, useNativeDriver: true, isInteraction: false };

/** 0 hides the button's text and 1 shows it. It shows for five seconds, starting three seconds after the video. */
export function useWatchMoreText(enabled: boolean): Animated.Value {
  // The initializer runs once, so the same value lasts for the life of the component.
  const [shown] = useState(() => new Animated.Value(0));
  useEffect(() => {
    if (!enabled) return;
    // Counted from the effect, the text starts to appear at 3000 ms, is full at 3500, starts to
    // fade at 8000 and is gone at 8500. The second delay leaves out the fade-in, which has already
    // used 500 of the 5000.
    const animation = Animated.sequence([
      Animated.timing(shown, { toValue: 1, delay: 3000, ...FADE }),
      Animated.timing(shown, { toValue: 0, delay: 5000 - FADE.duration, ...FADE }),
    ]);
    animation.start();
    return () => animation.stop();
  }, [shown, enabled]);
  return shown;
}

/** An icon button whose text slides out for a while. */
export function WatchMoreButton({ shown, onPress }: { shown: Animated.Value; onPress: () => void }) {
  const translateX = shown.interpolate({ inputRange: [0, 1], outputRange: [-100, 0] });
  // Runs against the text: the icon's own background fades as the pill arrives, since two
  // translucent layers would look darker.
  const backgroundOpacity = shown.interpolate({ inputRange: [0, 1], outputRange: [1, 0] });
  return (
    <Pressable accessibilityRole="button" onPress={onPress} style={styles.button}>
      <Animated.View style={[styles.pill, { opacity: shown, transform: [{ translateX }] }]}>
        <SemiboldText style={styles.text}>Tap to Watch More Videos</SemiboldText>
      </Animated.View>
      <Animated.View style={[styles.icon, styles.background, { opacity: backgroundOpacity }]} />
      <View style={styles.icon}>
        <Icon name="tv" size={16} color="white" />
      </View>
    </Pressable>
  );
}

/**
 * The pill is the only child in the layout flow, so it sets the button's width even while
 * invisible. Its left padding keeps the text clear of the icon.
 */
const styles = StyleSheet.create({
  button: { height: HEIGHT, borderRadius: HEIGHT / 2, overflow: 'hidden' },
  pill: {
    height: HEIGHT,
    justifyContent: 'center',
    paddingLeft: HEIGHT,
    paddingRight: 8,
    borderRadius: HEIGHT / 2,
    backgroundColor: DARK_BACKGROUND,
  },
  text: { fontSize: 13, color: 'white' },
  icon: { position: 'absolute', width: HEIGHT, height: HEIGHT, alignItems: 'center', justifyContent: 'center' },
  background: { borderRadius: HEIGHT / 2, backgroundColor: DARK_BACKGROUND },
});
