/*
 * Renders one category as a title row, a product count and a horizontally scrolling row of cells.
 * The category record brings only product ids, so each cell looks up its own product, and a slow
 * or failed lookup affects that cell alone. The page source is handed on to the category page and
 * to every cell.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import type { GoodsCategoryRecord } from '#api/discover.ts';
import { Touchable } from '#components/base/Touchable.tsx';
import { touchArea } from '#components/base/touchArea.ts';
import { Icon } from '#components/Icon.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { SemiboldText, Text } from '#components/j6/Text.tsx';
import { PageNav } from '#native-modules/PageNav.ts';
import { GoodsVerticalCellLoader } from './GoodsVerticalCell.tsx';

interface Props {
  /**
   * `goods_count` is shown as it comes and is independent of the number of cells, which follows
   * `summary_goods_uuids`. A missing count reads as 0 and missing ids leave the row empty.
   */
  category: GoodsCategoryRecord;
  pageSource?: string;
}

/** A product category with a row of its first products. */
export function CategorySection2({ category, pageSource }: Props) {
  // The ids serve as keys, so they must be unique within a category. The row opts out of
  // `scrollsToTop` because iOS ignores a tap on the status bar when several scroll views on screen
  // ask for it.
  return (
    <View style={styles.section}>
      <View style={styles.titleRow}>
        <SemiboldText accessibilityRole="header" numberOfLines={1} style={[styles.name, { color: category.color }]}>
          {category.name}
        </SemiboldText>
        <Touchable
          accessibilityRole="button"
          hitSlop={touchArea(20)}
          style={styles.seeAll}
          onPress={() => PageNav.openCategoryPage(category, pageSource)}
        >
          <SemiboldText style={styles.seeAllText}>See All</SemiboldText>
          <Icon name="chevron-right" size={14} color={J6Colors.nivoPurple} />
        </Touchable>
      </View>
      <Text style={styles.count}>{`${category.goods_count ?? 0} Products`}</Text>
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        scrollsToTop={false}
        contentContainerStyle={styles.cells}
      >
        {category.summary_goods_uuids?.map((uuid) => (
          <GoodsVerticalCellLoader key={uuid} goodsUuid={uuid} pageSource={pageSource} />
        ))}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  section: { paddingTop: 16, paddingBottom: 4, backgroundColor: 'white' },
  titleRow: { flexDirection: 'row', alignItems: 'center', gap: 12, marginHorizontal: 20 },
  name: { flex: 1, fontSize: 16 },
  seeAll: { flexDirection: 'row', alignItems: 'center', gap: 2 },
  seeAllText: { fontSize: 14, color: J6Colors.nivoPurple },
  count: { marginHorizontal: 20, marginBottom: 12, fontSize: 14, color: J6Colors.lightText },
  cells: { gap: 10, paddingHorizontal: 20 },
});
