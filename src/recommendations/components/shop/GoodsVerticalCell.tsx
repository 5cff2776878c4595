/*
 * Shows a product as a narrow upright cell, either from a record at hand or, through the loader,
 * from an id. The loader reserves the cell's space with a spinner until the lookup ends, then
 * hands the record to the cell or disappears.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { batchRequestGoods } from '#api/goods.ts';
import type { GoodsRecord } from '#api/records.ts';
import { GoodsImage } from '#common/GoodsImage.tsx';
import { Spinner } from '#common/Spinner.tsx';
import { showBatchError, useLookUp } from '#community/cards/useLookUp.ts';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { BoldText, SemiboldText, Text } from '#components/j6/Text.tsx';
import { PageNav } from '#native-modules/PageNav.ts';
import { RegistryIconButton } from '#recommendations/cards/parts/RegistryIconButton.tsx';
import { TapArea } from '#recommendations/cards/parts/TapArea.tsx';
import { getGoodsMinPrice } from '#utils/prices.ts';
import { productTitle } from '#utils/productTitle.ts';

/**
 * Shared by the loader's block, the cell and the square image, so all three change together.
 */
const WIDTH = 140;

interface Props {
  pageSource?: string;
  style?: StyleProp<ViewStyle>;
}

/** Takes no space when the product is unknown or cannot be loaded. */
export function GoodsVerticalCellLoader({ goodsUuid, pageSource, style }: Props & { goodsUuid: string }) {
  // Three outcomes: a record, `null` for a product that will not come, and `undefined` while
  // waiting. Only `null` removes the block, so the next line must not become a plain falsy check.
  const goods = useLookUp(batchRequestGoods, goodsUuid, showBatchError);
  if (goods === null) return null;
  return (
    <View style={[styles.block, style]}>
      {goods ? <GoodsVerticalCell goods={goods} pageSource={pageSource} /> : <Spinner />}
    </View>
  );
}

export function GoodsVerticalCell({ goods, pageSource, style }: Props & { goods: GoodsRecord }) {
  // Splits the price at its first dot to print the cents smaller: `$12.99` gives `$12` and `.99`,
  // and `$12` gives `$12` and an empty rest. A missing price is matched as an empty string and
  // shows nothing.
  const [, whole, rest] = /^([^.]*)(.*)$/.exec(getGoodsMinPrice(goods.goods_items) ?? '') ?? [];
  return (
    <TapArea
      style={[styles.cell, style]}
      onPress={() => PageNav.openProductDetail(goods.goods_uuid, { logInfo: { page_source: pageSource } })}
    >
      <GoodsImage goods={goods} containerStyle={[styles.image, styles.frame]} imageStyle={styles.image} />
      <Text numberOfLines={1} style={styles.brand}>
        {goods.brand}
      </Text>
      <SemiboldText numberOfLines={2} style={styles.title}>
        {productTitle(goods)}
      </SemiboldText>
      <View style={styles.bottomRow}>
        <BoldText numberOfLines={1} style={styles.price}>
          {whole}
          <BoldText style={styles.cents}>{rest}</BoldText>
        </BoldText>
        <RegistryIconButton goods={goods} pageSource={pageSource} />
      </View>
    </TapArea>
  );
}

/**
 * Minimum heights keep prices level across a row: the title reserves 2 × 20 = 40 even for one
 * line. A cell adds up to 140 + 8 + 18 + 2 + 40 + 4 + 30 = 242, which fits the block's 250, so the
 * row keeps its height when the spinner gives way.
 */
const styles = StyleSheet.create({
  block: { width: WIDTH, minHeight: 250 },
  cell: { width: WIDTH },
  image: { width: WIDTH, height: WIDTH },
  frame: { borderRadius: 16, borderWidth: StyleSheet.hairlineWidth },
  brand: { minHeight: 18, marginTop: 8, fontSize: 14, lineHeight: 18, color: J6Colors.lightText },
  title: { minHeight: 40, marginTop: 2, fontSize: 16, lineHeight: 20, color: J6Colors.darkText },
  bottomRow: { flexDirection: 'row', alignItems: 'center', minHeight: 30, marginTop: 4 },
  price: { flex: 1, fontSize: 20, color: J6Colors.darkText },
  cents: { fontSize: 16, color: J6Colors.darkText },
});
