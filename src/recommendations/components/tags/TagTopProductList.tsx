/*
 * Shows the hot goods of a tag by giving `TagList` a loader, a key and a row renderer. Pages come
 * from `getTagHotGoods` through `useTagRows`, and a row's rank is its index in the joined list,
 * not its place in a page.
 */
import { StyleSheet, View } from 'react-native';
import { getTagHotGoods } from '#api/goods.ts';
import type { GoodsRecord } from '#api/records.ts';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { EVERY_ROW } from '#components/list/everyRow.ts';
import { TopProductRow } from '#recommendations/cards/products/TopProductRow.tsx';
import { TagList, type TagListProps } from './TagList.tsx';
import { useTagRows } from './useTagRows.ts';

/** The top products of a tag, ranked by their place in the list. */
export function TagTopProductList({ ref, tagUuid, ...listProps }: TagListProps) {
  const list = useTagRows(ref, keyOf, async (offset) => {
    // A response without `goods_list` counts as an empty page.
    const { goods_list = [], next_offset } = await getTagHotGoods(tagUuid, offset);
    return { items: goods_list, next_offset };
  });
  // The rank passed down starts at 0: the row with index 0 is labelled #1.
  return (
    <TagList
      {...listProps}
      list={list}
      {...EVERY_ROW}
      removeClippedSubviews
      ItemSeparatorComponent={Separator}
      renderItem={({ item, index }) => (
        <TopProductRow
          product={item}
          rank={index}
          pageSource="recent top products"
          brPageSource="registry_home_category_detail_products"
        />
      )}
    />
  );
}

/**
 * Identifies a product across pages, so one that a later page repeats is not listed twice.
 */
const keyOf = ({ goods_uuid }: GoodsRecord) => goods_uuid;

const Separator = () => <View style={styles.separator} />;

const styles = StyleSheet.create({
  separator: { height: 1, marginHorizontal: 16, backgroundColor: J6Colors.border },
});
