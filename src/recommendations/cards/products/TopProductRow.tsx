/*
 * Lays out one product as a tappable row, with its picture on the left and its brand, title and
 * lowest price on the right. Users for whom hasRegistry holds also get a bottom line with
 * reactions and a registry button. Two page sources run through it separately: pageSource reaches
 * the product page's log info and the reactions, while brPageSource reaches the registry button
 * alone.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import type { GoodsRecord } from '#api/records.ts';
import { useAppSelector } from '#app/store.ts';
import { GoodsImage } from '#common/GoodsImage.tsx';
import { RegistryPillButton } from '#community/cards/RegistryPillButton.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { BoldText, SemiboldText, Text } from '#components/j6/Text.tsx';
import { PageNav } from '#native-modules/PageNav.ts';
import { ReactionRow } from '#recommendations/cards/parts/ReactionRow.tsx';
import { TapArea } from '#recommendations/cards/parts/TapArea.tsx';
import { No1Badge, No2Badge, No3Badge } from '#recommendations/img/rank_badges.tsx';
import { hasRegistry } from '#utils/apps.ts';
import { getGoodsMinPrice } from '#utils/prices.ts';
import { productTitle } from '#utils/productTitle.ts';

import { useFitsReactions } from './useFitsReactions.ts';

interface Props {
  product: GoodsRecord;
  /** Counted from 0. The first three ranks get a badge. */
  rank?: number;
  /**
   * Leaves out the brand line even for a product that has a brand; a product without one never
   * shows the line.
   */
  hideBrand?: boolean;
  style?: StyleProp<ViewStyle>;
  pageSource?: string;
  /** The page source of the registry button. */
  brPageSource?: string;
  /** Called before the product page opens. */
  onPress?: () => void;
}

export function TopProductRow({ product, rank = -1, hideBrand, style, pageSource, brPageSource, onPress }: Props) {
  const userHasRegistry = useAppSelector(hasRegistry);
  // In a window 320 wide or less the reactions are dropped and the button stands alone. It still
  // sits at the right edge, because bottomLine justifies to the end when nothing with flex: 1
  // fills the line.
  const fitsReactions = useFitsReactions();
  // Reading past the array gives undefined, so the default of -1 and ranks from 3 on draw no
  // badge. Rank 0 picks No1Badge and is announced as "Rank 1".
  const Badge = [No1Badge, No2Badge, No3Badge][rank];
  const open = () => {
    onPress?.();
    PageNav.openProductDetail(product.goods_uuid, { logInfo: { page_source: pageSource } });
  };
  return (
    <TapArea style={[styles.row, style]} onPress={open}>
      <GoodsImage uri={product.main_image} containerStyle={styles.frame} imageStyle={styles.image} />
      {Badge && (
        <View accessible accessibilityLabel={`Rank ${rank + 1}`} style={styles.badge}>
          <Badge />
        </View>
      )}
      <View style={styles.texts}>
        {product.brand && !hideBrand ? (
          <Text numberOfLines={1} style={styles.brand}>
            {product.brand}
          </Text>
        ) : null}
        <SemiboldText numberOfLines={1} style={styles.line}>
          {productTitle(product)}
        </SemiboldText>
        <BoldText style={styles.line}>{getGoodsMinPrice(product.goods_items)}</BoldText>
        {userHasRegistry && (
          <View style={styles.bottomLine}>
            {fitsReactions && (
              <ReactionRow goods={product} logParams={{ page_source: pageSource }} style={styles.reactions} />
            )}
            <RegistryPillButton goods={product} pageSource={brPageSource} />
          </View>
        )}
      </View>
    </TapArea>
  );
}

/**
 * The badge's offsets count from the row's edge, not the picture's. The picture starts at the
 * padding of 16, so left: 9 lets the badge stick out by 7 and top: 26 puts it 10 below the
 * picture's top. A change to the row's padding needs the same change in both offsets.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: 14, padding: 16, backgroundColor: 'white' },
  frame: { width: 86, height: 86, borderRadius: 8, borderWidth: StyleSheet.hairlineWidth },
  image: { width: 86, height: 86 },
  badge: { position: 'absolute', left: 9, top: 26 },
  texts: { flex: 1, gap: 3 },
  brand: { fontSize: 14, color: J6Colors.lightText },
  line: { fontSize: 16, color: J6Colors.darkText },
  bottomLine: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end' },
  reactions: { flex: 1 },
});
