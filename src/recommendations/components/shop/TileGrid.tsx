import { StyleSheet, View } from 'react-native';
import { GoodsImage } from '#common/GoodsImage.tsx';
import { inOrder } from '#components/base/inOrder.ts';
import { Touchable } from '#components/base/Touchable.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { Text } from '#components/j6/Text.tsx';

const COLUMNS = 4;

interface Props<Tile> {
  tiles: Tile[];
  imageOf: (tile: Tile) => string | undefined;
  onPress: (tile: Tile) => void;
}

/**
 * Brands or categories as square tiles with their names, four in a row. It is not a `GridView`, which stays empty until
 * it has been measured: what follows would move down under the user's finger.
 */
export function TileGrid<Tile extends { name?: string }>({ tiles, imageOf, onPress }: Props<Tile>) {
  const rows = Array.from({ length: Math.ceil(tiles.length / COLUMNS) }, (_, row) =>
    // Blanks fill the last row, whose tiles would grow otherwise.
    Array.from({ length: COLUMNS }, (_, column) => tiles[row * COLUMNS + column]),
  );
  return (
    <View style={styles.grid}>
      {inOrder(rows, (row) => (
        <View style={styles.row}>
          {inOrder(row, (tile) =>
            tile ? (
              <Touchable accessibilityRole="link" style={styles.tile} onPress={() => onPress(tile)}>
                <GoodsImage uri={imageOf(tile)} containerStyle={styles.square} imageStyle={styles.image} />
                <Text numberOfLines={2} style={styles.name}>
                  {tile.name}
                </Text>
              </Touchable>
            ) : (
              <View style={styles.tile} />
            ),
          )}
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  grid: { rowGap: 16, paddingHorizontal: 16 },
  row: { flexDirection: 'row', columnGap: 8 },
  tile: { flex: 1 },
  square: { aspectRatio: 1, padding: 8 },
  image: { width: '100%', height: '100%' },
  name: { marginTop: 6, fontSize: 13, color: J6Colors.darkText, textAlign: 'center' },
});
