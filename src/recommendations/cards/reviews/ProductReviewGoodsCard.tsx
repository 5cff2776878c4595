import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import type { GoodsRecord } from '#api/records.ts';
import { GoodsImage } from '#common/GoodsImage.tsx';
import { GoodsPriceMinPlus } from '#common/GoodsPriceMinPlus.tsx';
import { UpvotesAndComments } from '#common/UpvotesAndComments.tsx';
import { GoodsChannelIcons } from '#community/cards/GoodsChannelIcons.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { SemiboldText, Text } from '#components/j6/Text.tsx';
import { PageNav } from '#native-modules/PageNav.ts';
import { RegistryPillButton } from '#recommendations/cards/parts/registryButtons.tsx';
import { TapArea } from '#recommendations/cards/parts/TapArea.tsx';
import type { LogInfo } from '../feedCard.ts';

interface Props {
  goods?: GoodsRecord;
  goodsCardBGColor?: string;
  logInfo?: LogInfo;
  /** Replaces opening the product page. */
  onPress?: () => void;
  onPressChannelIcons?: () => void;
  style?: StyleProp<ViewStyle>;
}

export function ProductReviewGoodsCard({ goods, goodsCardBGColor = 'white', logInfo, style, ...props }: Props) {
  if (!goods) return null;
  const { onPress = () => PageNav.openProductDetail(goods.goods_uuid, { logInfo }) } = props;
  return (
    <TapArea style={[styles.box, { backgroundColor: goodsCardBGColor }, style]} onPress={onPress}>
      <View style={styles.product}>
        <GoodsImage goods={goods} imageStyle={styles.imageSize} containerStyle={styles.image} />
        <View style={styles.texts}>
          <Text numberOfLines={1} style={styles.small}>
            {goods.brand}
          </Text>
          <SemiboldText numberOfLines={1} style={styles.title}>
            {goods.title}
          </SemiboldText>
          <UpvotesAndComments goods={goods} textStyle={styles.small} />
        </View>
      </View>
      <View style={styles.offers}>
        <GoodsChannelIcons goodsItems={goods.goods_items} iconSize={24} onClick={props.onPressChannelIcons} />
        <View style={styles.price}>
          <GoodsPriceMinPlus goodsItems={goods.goods_items} />
        </View>
        <RegistryPillButton goods={goods} pageSource={logInfo?.page_source} />
      </View>
    </TapArea>
  );
}

const styles = StyleSheet.create({
  box: { marginVertical: 10, borderWidth: 1, borderRadius: 8, borderColor: J6Colors.border },
  product: { flexDirection: 'row', alignItems: 'center', gap: 10, padding: 10 },
  image: { borderWidth: 0, borderRadius: 4 },
  imageSize: { width: 64, height: 64 },
  texts: { flex: 1, gap: 2 },
  small: { fontSize: 12, color: J6Colors.lightText },
  title: { fontSize: 16, color: J6Colors.darkText },
  offers: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    height: 50,
    paddingHorizontal: 10,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: J6Colors.border,
  },
  price: { flex: 1 },
});
