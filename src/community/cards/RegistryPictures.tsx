/*
 * Lays out square cells in a row that scrolls sideways, sized from the window width so that about
 * six and a half fit on narrow and wide screens alike.
 */
import { Image, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { inOrder } from '#components/base/inOrder.ts';
import { J6Colors } from '#components/j6/J6Colors.ts';

const SIDE_SPACE = 48;
/**
 * Used both in the cell size and between the cells, so the two stay in step.
 */
const GAP = 5;
const MIN_CELLS = 6;
/** The half cell shows that the row continues. */
const VISIBLE_CELLS = 6.5;

/** The images of a registry's items, side by side. */
export function RegistryPictures({ images }: { images: string[] }) {
  const { width } = useWindowDimensions();
  // A window 438 wide gives (438 - 48) / 6.5 - 5 = 55.
  const side = (width - SIDE_SPACE) / VISIBLE_CELLS - GAP;
  const cell = [styles.cell, { width: side, height: side }];
  // Two images still make six places: the last four are undefined and become gray cells. More than
  // six images are all kept.
  const places = Array.from({ length: Math.max(images.length, MIN_CELLS) }, (_, place) => images[place]);
  return (
    <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.row}>
      {inOrder(places, (uri) =>
        uri ? (
          <Image source={{ uri }} resizeMode="contain" style={[cell, styles.picture]} />
        ) : (
          <View style={[cell, styles.empty]} />
        ),
      )}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  row: { gap: GAP, paddingHorizontal: 16 },
  cell: { borderRadius: 12 },
  picture: { borderWidth: 1, borderColor: J6Colors.lightBorder },
  empty: { backgroundColor: '#EEEEEE' },
});
