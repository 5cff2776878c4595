/*
 * Shows one sticker in a rounded panel, with a spinner and a text over the panel until the image
 * has finished loading. The mask is exported too, for use without an image.
 */
import { useState } from 'react';
import { ActivityIndicator, Image, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { Text } from '#components/j6/Text.tsx';

/**
 * Fills its parent by absolute positioning, so it takes no room from the image beside it.
 */
export function StickerLoadingMask() {
  return (
    <View style={[StyleSheet.absoluteFill, styles.mask]}>
      <ActivityIndicator />
      <Text style={styles.loading}> Loading Sticker </Text>
    </View>
  );
}

export function StickerView({ url, style }: { url: string; style?: StyleProp<ViewStyle> }) {
  // `onLoadEnd` comes after a failure as well as a success, so a sticker that cannot be loaded
  // does not leave the spinner running.
  const [loading, setLoading] = useState(true);
  return (
    <View style={[styles.box, style]}>
      <View style={styles.panel}>
        {loading && <StickerLoadingMask />}
        <Image
          accessibilityLabel="Sticker"
          source={{ uri: url }}
          resizeMode="contain"
          style={styles.picture}
          onLoadEnd={() => setLoading(false)}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { width: '100%', aspectRatio: 2, marginVertical: 10 },
  panel: { flex: 1, paddingVertical: 2, paddingHorizontal: 10, borderRadius: 8, backgroundColor: '#fafafa' },
  picture: { flex: 1 },
  mask: { alignItems: 'center', justifyContent: 'center' },
  loading: { marginTop: 4, color: J6Colors.lightText },
});
