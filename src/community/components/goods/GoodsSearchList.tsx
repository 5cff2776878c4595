/*
 * Renders the rows of a product search as one list: products, a hint above the hot ones, a block
 * that leads to outside shops, and a line for adding a missing product. The parent decides which
 * rows appear and in what order. Each row's type selects its markup, and presses go back to the
 * parent through the callbacks, so the list holds no state of its own.
 */
import { FlatList, StyleSheet, View } from 'react-native';
import type { GoodsRecord } from '#api/records.ts';
import { GoodsImage } from '#common/GoodsImage.tsx';
import { Touchable } from '#components/base/Touchable.tsx';
import { Icon } from '#components/Icon.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { SemiboldText, Text } from '#components/j6/Text.tsx';
import { useRowRenderer } from '#components/list/useRowRenderer.tsx';
import { productTitle } from '#utils/productTitle.ts';
import { iosSafeBottomPadding } from '#utils/screen.ts';
import { OutsideSearchBlock } from './OutsideSearchBlock.tsx';
import type { OutsideSearch } from './outsideSearches.ts';

export enum GoodsSearchItemType {
  NO_RESULT = 'no-result',
  GOODS_ITEM = 'goods-item',
  TOP_GOODS_HINT = 'top-goods-hint',
  CAN_NOT_FIND_YOUR_PRODUCT = 'can-not-find-your-product',
}

/**
 * The heading travels with the row, so the same block serves both a search without results and the
 * sheet's add-it-here mode, each with its own text.
 */
export type GoodsSearchRow =
  | { type: GoodsSearchItemType.NO_RESULT; heading: string }
  | { type: GoodsSearchItemType.GOODS_ITEM; data: GoodsRecord }
  | { type: GoodsSearchItemType.TOP_GOODS_HINT }
  | { type: GoodsSearchItemType.CAN_NOT_FIND_YOUR_PRODUCT };

interface Props {
  rows: GoodsSearchRow[];
  onPressGoods(goodsUuid: string): void;
  onPressAddItHere(): void;
  onPressOutsideSearch(search: OutsideSearch): void;
}

/**
 * Product rows get keys such as 'goods-item--<uuid>'. The other rows have their type as key, so
 * each of those types may occur only once in a list, and a product must not be listed twice.
 */
const keyOf = (row: GoodsSearchRow) => ('data' in row ? `${row.type}--${row.data.goods_uuid}` : row.type);

/**
 * The brand line is left out when there is no brand. Both texts stay on one line, which keeps the
 * rows equally compact.
 */
function GoodsRow({ goods, onPress }: { goods: GoodsRecord; onPress(): void }) {
  return (
    <Touchable accessibilityRole="button" style={styles.goods} onPress={onPress}>
      <GoodsImage uri={goods.main_image} containerStyle={styles.frame} imageStyle={styles.image} />
      <View style={styles.texts}>
        {goods.brand ? (
          <Text numberOfLines={1} style={styles.brand}>
            {goods.brand}
          </Text>
        ) : null}
        <SemiboldText numberOfLines={1} style={styles.title}>
          {productTitle(goods)}
        </SemiboldText>
      </View>
    </Touchable>
  );
}

export function GoodsSearchList(props: Props) {
  const renderItem = useRowRenderer<GoodsSearchRow>(({ item }) => {
    switch (item.type) {
      case GoodsSearchItemType.GOODS_ITEM:
        return <GoodsRow goods={item.data} onPress={() => props.onPressGoods(item.data.goods_uuid)} />;
      case GoodsSearchItemType.NO_RESULT:
        return <OutsideSearchBlock heading={item.heading} onPress={props.onPressOutsideSearch} />;
      case GoodsSearchItemType.TOP_GOODS_HINT:
        return (
          <View style={styles.line}>
            <Icon name="hot" size={18} color={J6Colors.highlightRed} />
            <SemiboldText accessibilityRole="header" style={styles.hint}>
              New best recommendations:
            </SemiboldText>
          </View>
        );
      // The whole line takes the press, not just the underlined words.
      case GoodsSearchItemType.CAN_NOT_FIND_YOUR_PRODUCT:
        return (
          <Touchable accessibilityRole="button" style={styles.line} onPress={props.onPressAddItHere}>
            <Text style={styles.hint}>
              {'Can’t find your product? '}
              <SemiboldText style={styles.link}>Add it here!</SemiboldText>
            </Text>
          </Touchable>
        );
    }
  });
  // With "handled", a tap on a row works while the keyboard is open; by default the first tap
  // would only close the keyboard. Dragging the list hides it.
  return (
    <FlatList
      data={props.rows}
      keyExtractor={keyOf}
      renderItem={renderItem}
      keyboardDismissMode="on-drag"
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={{ paddingBottom: 20 + iosSafeBottomPadding() }}
    />
  );
}

/**
 * `flex: 1` on `texts` limits them to the width beside the image, so that a long title is cut off
 * there. The frame and the image must keep the same size, 56 by 56.
 */
const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 6, minHeight: 44, paddingHorizontal: 16 },
  hint: { fontSize: 14, color: J6Colors.lightText },
  link: { fontSize: 14, color: J6Colors.nivoPurple, textDecorationLine: 'underline' },
  goods: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 16, paddingVertical: 8 },
  frame: { width: 56, height: 56, borderRadius: 4, borderWidth: StyleSheet.hairlineWidth },
  image: { width: 56, height: 56 },
  texts: { flex: 1, gap: 2 },
  brand: { fontSize: 12, color: J6Colors.lightText },
  title: { fontSize: 16 },
});
