import { Image, StyleSheet, useWindowDimensions, View } from 'react-native';
import { Touchable } from '#components/base/Touchable.tsx';
import { Icon } from '#components/Icon.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { Text } from '#components/j6/Text.tsx';
import type { ReviewPhotos } from './useReviewPhotos.ts';

const GAP = 4;

/** Thumbnails, four per row in the window's width minus 64 points, and a tile that adds a photo. */
export function PhotoGrid({ photos }: { photos: ReviewPhotos }) {
  const side = (useWindowDimensions().width - 64 - 3 * GAP) / 4;
  const size = { width: side, height: side };
  return (
    <View style={styles.grid}>
      {photos.list.map(({ uri }, index) => (
        <Touchable
          // biome-ignore lint/suspicious/noArrayIndexKey: a photo may be there twice
          key={index}
          accessibilityRole="imagebutton"
          accessibilityLabel={`Photo ${index + 1}`}
          onPress={() => photos.view(index)}
        >
          <Image source={{ uri }} style={[size, styles.tile]} />
        </Touchable>
      ))}
      {!photos.isFull && (
        <Touchable accessibilityRole="button" style={[size, styles.tile, styles.upload]} onPress={photos.pick}>
          <Icon name="upload" size={22} color={J6Colors.nivoPurple} />
          <Text style={styles.uploadText}>Upload</Text>
        </Touchable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  // The spare point keeps rounding from wrapping the fourth tile.
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: GAP, marginRight: -1 },
  tile: { borderRadius: 4, backgroundColor: J6Colors.nivoPurple2 },
  upload: { alignItems: 'center', justifyContent: 'center', gap: 4 },
  uploadText: { fontSize: 13, color: J6Colors.nivoPurple },
});
