/*
 * Lays out registry items and "add" placeholders as equal squares in a horizontal list. cellsOf
 * sorts and pads the items, and its result is kept until the items array itself changes. The side
 * computed from the window's width feeds both the cell style and getItemLayout, so the list can
 * place cells without measuring them. An item's tap goes to the caller, and a placeholder opens
 * the registry search.
 */
import { useMemo } from 'react';
import { FlatList, Image, StyleSheet, useWindowDimensions, View } from 'react-native';
import type { BRItemEntity } from '#baby-registry/data/registryEntities.ts';
import { Touchable } from '#components/base/Touchable.tsx';
import { Icon } from '#components/Icon.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { useRowRenderer } from '#components/list/useRowRenderer.tsx';
import { PageNav } from '#native-modules/PageNav.ts';
import { productTitle } from '#utils/productTitle.ts';

const GAP = 5;
const INSET = 16;
const FULL_ROW = 6;

type Cell = BRItemEntity | 'add';

/**
 * Only an exact 0 counts as gifted; an item whose quantity is undefined ranks as still needed.
 */
const isGifted = (item: BRItemEntity) => item.stillNeedQuantity === 0;

function cellsOf(items: BRItemEntity[]): Cell[] {
  // Sorts a copy, because sort works in place and the array belongs to the caller. Within the
  // needed and the gifted items, the newest come first.
  const sorted = [...items].sort(
    (a, b) => Number(isGifted(a)) - Number(isGifted(b)) || b.time_created - a.time_created,
  );
  // Fills the row up to six cells but adds at least one: 2 items get 4 placeholders, and 6 or more
  // items get 1.
  return [...sorted, ...Array<Cell>(Math.max(1, FULL_ROW - items.length)).fill('add')];
}

/** The registry's items as small squares, those still needed first, and then cells that add more. */
export function GiftedRow({ items, onPressItem }: { items: BRItemEntity[]; onPressItem: () => void }) {
  // Room for six and a half cells, so a seventh is cut in half and hints that the row scrolls. A
  // window of 375 gives (375 - 32 - 16) / 6.5 - 5, about 45.3.
  const side = (useWindowDimensions().width - 32 - INSET) / 6.5 - GAP;
  const cells = useMemo(() => cellsOf(items), [items]);
  const box = [styles.cell, { width: side, height: side }];

  const renderCell = useRowRenderer<Cell>(
    ({ item }) =>
      item === 'add' ? (
        <Touchable
          accessibilityRole="button"
          accessibilityLabel="Add an item"
          style={[box, styles.add]}
          onPress={() => PageNav.openRegistrySearch({ pageSource: 'nivo_registry_home' })}
        >
          <Icon name="plus" color={J6Colors.lightText} />
        </Touchable>
      ) : (
        <Touchable
          accessibilityRole="button"
          accessibilityLabel={`${productTitle({ title: item.safeGoodsTitle })}${isGifted(item) ? ', gifted' : ''}`}
          style={box}
          onPress={onPressItem}
        >
          <Image source={{ uri: item.safeGoodsImage }} resizeMode="contain" style={StyleSheet.absoluteFill} />
          {isGifted(item) && (
            <View style={styles.tick}>
              <Icon name="check" size={11} color="white" />
            </View>
          )}
        </Touchable>
      ),
    side,
  );

  // The layout must match the styles: each cell takes its side plus the margin of GAP, after a
  // left padding of INSET. With a side of 45.3, the cell at index 2 starts at 16 + 2 × 50.3 =
  // 116.6. Placeholders are all the same string, so their keys need the index.
  return (
    <FlatList
      horizontal
      data={cells}
      renderItem={renderCell}
      keyExtractor={(cell, index) => (cell === 'add' ? `add-${index}` : cell.uuid)}
      getItemLayout={(_, index) => ({ index, length: side + GAP, offset: INSET + index * (side + GAP) })}
      windowSize={5}
      showsHorizontalScrollIndicator={false}
      scrollsToTop={false}
      contentContainerStyle={styles.row}
    />
  );
}

/**
 * The last cell keeps its right margin, so the padding there is 16 - 5 = 11 and both ends show 16.
 */
const styles = StyleSheet.create({
  row: { paddingLeft: INSET, paddingRight: INSET - GAP },
  cell: { marginRight: GAP, borderRadius: 12, borderWidth: 1, borderColor: '#EEEEEE', overflow: 'hidden' },
  add: { alignItems: 'center', justifyContent: 'center', backgroundColor: '#EEEEEE' },
  tick: {
    position: 'absolute',
    right: 2,
    bottom: 2,
    width: 16,
    height: 16,
    borderRadius: 8,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: J6Colors.nivoGreen,
  },
});
