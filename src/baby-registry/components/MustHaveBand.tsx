/*
 * Draws a pink strip with a heart and the words "Must Have" over the bottom edge of its parent.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Icon } from '#components/Icon.tsx';
import { SemiboldText } from '#components/j6/Text.tsx';

/** A band across the bottom of a product's image. */
export function MustHaveBand({ style }: { style?: StyleProp<ViewStyle> }) {
  // The caller's style comes last, so it can override the band's own values.
  return (
    <View style={[styles.band, style]}>
      <Icon name="heart-filled" size={10} color="white" />
      <SemiboldText style={styles.text}>Must Have</SemiboldText>
    </View>
  );
}

/**
 * Absolute placement takes the band out of the layout: it covers the image instead of pushing it
 * up.
 */
const styles = StyleSheet.create({
  band: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    height: 20,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 3,
    backgroundColor: '#ff538d',
  },
  text: { fontSize: 11, color: 'white' },
});
