import { useMemo } from 'react';
import { Animated, Image, StyleSheet } from 'react-native';
import { defaultProfileCover } from '#app/settings.ts';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { Shade } from '#img/shade.tsx';
import { iosStatusBarHeight } from '#utils/screen.ts';

const HEIGHT = 120;

/** The image at the very back. It grows and moves down while a list is pulled past its top. */
export function ProfileCover({ uri, scrollY }: { uri?: string; scrollY: Animated.Value }) {
  const transform = useMemo(() => {
    const pulled = (outputRange: number[]) =>
      scrollY.interpolate({ inputRange: [-HEIGHT, 0], outputRange, extrapolateRight: 'clamp' });
    return [{ translateY: pulled([HEIGHT / 2, 0]) }, { scale: pulled([2, 1]) }];
  }, [scrollY]);
  return (
    <Animated.View style={[styles.cover, { transform }]}>
      <Image source={{ uri: uri || defaultProfileCover }} style={StyleSheet.absoluteFill} />
      {/* Keeps the light status bar readable on a pale image. */}
      <Shade from="top" style={{ height: iosStatusBarHeight(), opacity: 0.7 }} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  cover: { position: 'absolute', top: 0, left: 0, right: 0, height: HEIGHT, backgroundColor: J6Colors.gray },
});
