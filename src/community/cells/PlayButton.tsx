import { StyleSheet, View } from 'react-native';
import { DARK_BACKGROUND } from '#community/components/video/controls.ts';
import { Icon } from '#components/Icon.tsx';

/** The play icon on a video's thumbnail. The surrounding row handles the press. */
export const PlayButton = ({ size }: { size: number }) => (
  <View accessibilityLabel="Video" style={[styles.circle, { width: size, height: size, borderRadius: size / 2 }]}>
    <Icon name="play" size={size * 0.45} color="white" />
  </View>
);

const styles = StyleSheet.create({
  circle: { alignItems: 'center', justifyContent: 'center', backgroundColor: DARK_BACKGROUND },
});
