import { StyleSheet } from 'react-native';
import { GoodsImage } from '#common/GoodsImage.tsx';
import { Touchable } from '#components/base/Touchable.tsx';
import { GridView } from '#components/GridView.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { Text } from '#components/j6/Text.tsx';

const COLUMNS = 4;

interface Props<Tile> {
  tiles: Tile[];
  imageOf: (tile: Tile) => string | undefined;
  onPress: (tile: Tile) => void;
}

/** Brands or categories as square tiles with their names, four in a row. */
export function TileGrid<Tile extends { name?: string }>({ tiles, imageOf, onPress }: Props<Tile>) {
  // Blanks fill the last row, which the grid would spread otherwise.
  const cells = Array.from({ length: Math.ceil(tiles.length / COLUMNS) * COLUMNS }, (_, at) => tiles[at]);
  return (
    <GridView
      data={cells}
      rowCount={COLUMNS}
      rowSpace={8}
      columnSpace={16}
      style={styles.grid}
      renderItem={(tile) =>
        tile && (
          <Touchable accessibilityRole="link" onPress={() => onPress(tile)}>
            <GoodsImage uri={imageOf(tile)} containerStyle={styles.square} imageStyle={styles.image} />
            <Text numberOfLines={2} style={styles.name}>
              {tile.name}
            </Text>
          </Touchable>
        )
      }
    />
  );
}

const styles = StyleSheet.create({
  grid: { paddingHorizontal: 16 },
  square: { aspectRatio: 1, padding: 8 },
  image: { width: '100%', height: '100%' },
  name: { marginTop: 6, fontSize: 13, color: J6Colors.darkText, textAlign: 'center' },
});
