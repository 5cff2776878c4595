import { useEffect, useState } from 'react';
import { Animated, Easing, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { LoadingPicture } from '#img/loading.tsx';
import { Color } from './Color.ts';
import { SemiboldText } from './Text.tsx';

interface LoadingProps {
  bgColor?: string;
  style?: StyleProp<ViewStyle>;
  text?: string;
}

/** Fills the space of its parent while something loads. */
export function Loading({ bgColor = Color.White, style, text }: LoadingProps) {
  const [turn] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const turning = Animated.loop(
      Animated.timing(turn, { toValue: 1, duration: 900, easing: Easing.linear, useNativeDriver: true }),
    );
    turning.start();
    return () => turning.stop();
  }, [turn]);
  const rotate = turn.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '360deg'] });
  return (
    <View style={[styles.area, style]}>
      <View style={[StyleSheet.absoluteFill, styles.layer, { backgroundColor: bgColor }]}>
        <Animated.View accessibilityLabel="Loading" style={{ transform: [{ rotate }] }}>
          <LoadingPicture />
        </Animated.View>
        {text ? <SemiboldText style={styles.text}>{text}</SemiboldText> : null}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  area: { flex: 1 },
  layer: { alignItems: 'center', justifyContent: 'center' },
  text: { width: '100%', maxWidth: 462, height: 48, marginTop: 28, fontSize: 40, textAlign: 'center' },
});
