/*
 * Gives the product pages a common list: it fixes the row, the key and the separator, and passes
 * the remaining list settings through to `BrowseList`.
 */
import { StyleSheet, View } from 'react-native';
import type { GoodsRecord } from '#api/records.ts';
import type { LoadingListProps } from '#common/LoadingList.tsx';
import { ListSeparator } from '#components/list/ListSeparator.tsx';
import { TopProductRow } from '#recommendations/cards/products/TopProductRow.tsx';
import { BrowseList } from './BrowseList.tsx';

/**
 * Callers use it both as the request's limit and as the step to the next offset, so the two can't
 * drift apart.
 */
export const PRODUCTS_PER_PAGE = 20;

interface Props extends Omit<LoadingListProps<GoodsRecord>, 'renderItem'> {
  pageSource: string;
  /** Gives the first three rows their badges. */
  ranked?: boolean;
  hideBrand?: boolean;
}

/**
 * Defined outside the component, because a new function on each render would remount the
 * separators.
 */
const Separator = () => (
  <View style={styles.separator}>
    <ListSeparator />
  </View>
);

/**
 * The caller's settings are spread first, so the key and separator set here win. The rank is the
 * zero-based index.
 */
export function ProductList({ pageSource, ranked, hideBrand, ...list }: Props) {
  return (
    <BrowseList
      {...list}
      keyExtractor={(product, index) => `${product?.goods_uuid}-${index}`}
      ItemSeparatorComponent={Separator}
      renderItem={({ item, index }) => (
        <TopProductRow
          product={item}
          rank={ranked ? index : undefined}
          hideBrand={hideBrand}
          pageSource={pageSource}
          brPageSource={pageSource}
        />
      )}
    />
  );
}

const styles = StyleSheet.create({
  separator: { paddingHorizontal: 16, backgroundColor: 'white' },
});
