/*
 * Lays out a product as a row with its picture, brand, title, price and votes, and a control at
 * the end. The card keeps no state: its parent says whether the product is added and whether an
 * add is running, and hears of taps through callbacks. A tap on the row opens the product's page,
 * and a tap on the control calls onAdd.
 */
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import type { GoodsWithItems } from '#baby-registry/data/registryThunks.ts';
import { GoodsImage } from '#common/GoodsImage.tsx';
import { GoodsPriceMinPlus } from '#common/GoodsPriceMinPlus.tsx';
import { UpvotesAndComments } from '#common/UpvotesAndComments.tsx';
import { type PictureSource, PictureView } from '#components/base/PictureView.tsx';
import { Touchable } from '#components/base/Touchable.tsx';
import { touchArea } from '#components/base/touchArea.ts';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { SemiboldText, Text } from '#components/j6/Text.tsx';
import { TurningLoader } from '#components/TurningLoader.tsx';
import { PageNav } from '#native-modules/PageNav.ts';
import { productTitle } from '#utils/productTitle.ts';

/**
 * The loader and the icon share this size, so the row keeps its layout when one replaces the
 * other.
 */
const CONTROL_SIZE = 36;

interface Props {
  goods: GoodsWithItems;
  /** The product is on the user's registry. */
  added?: boolean;
  /**
   * While this is true the loader stands in for the button, so a second tap can't call onAdd.
   */
  isAdding?: boolean;
  /**
   * The icon of the button once the product is added; a check mark unless given.
   */
  iconSelected?: PictureSource;
  /**
   * Passed on as the page source in the log info when the product's page is opened.
   */
  pageSource?: string;
  containerStyle?: StyleProp<ViewStyle>;
  /**
   * `added` is the state the card showed when it was tapped: false asks for an add, true for an
   * edit of the item.
   */
  onAdd(goods: GoodsWithItems, added: boolean): void;
  /** Called after the product's page has been opened. */
  onPress?(goods: GoodsWithItems): void;
}

/** A product row with a button that adds it to the registry. */
export function GoodsSearchCard(props: Props) {
  const { goods, added = false, iconSelected = 'check-circle' } = props;
  const openProduct = () => {
    PageNav.openProductDetail(goods.uuid, { logInfo: { page_source: props.pageSource } });
    props.onPress?.(goods);
  };
  return (
    // As one accessible element, the row would hide its button from screen readers.
    <Pressable accessible={false} style={[styles.row, props.containerStyle]} onPress={openProduct}>
      <GoodsImage goods={goods}>
        {added && (
          <View style={styles.band}>
            <Text style={styles.added}>Added</Text>
          </View>
        )}
      </GoodsImage>
      <View style={styles.details}>
        {goods.brand ? (
          <Text numberOfLines={1} style={styles.brand}>
            {goods.brand}
          </Text>
        ) : null}
        <SemiboldText numberOfLines={1} style={styles.title}>
          {productTitle(goods)}
        </SemiboldText>
        <View style={styles.bottom}>
          <View style={styles.figures}>
            <GoodsPriceMinPlus goodsItems={goods.goods_items} />
            <UpvotesAndComments goods={goods} />
          </View>
          {props.isAdding ? (
            // The loader must catch touches, or a second tap would open the product.
            <Pressable>
              <TurningLoader size={CONTROL_SIZE} turnDuration={1800} />
            </Pressable>
          ) : (
            <Touchable
              accessibilityRole="button"
              accessibilityLabel={added ? 'Edit item' : 'Add item'}
              hitSlop={touchArea(CONTROL_SIZE)}
              onPress={() => props.onAdd(goods, added)}
            >
              <PictureView
                source={added ? iconSelected : 'add-circle'}
                iconColor={added ? ADDED_COLOR : J6Colors.nivoGreen}
                style={styles.control}
              />
            </Touchable>
          )}
        </View>
      </View>
    </Pressable>
  );
}

/**
 * The component above can use this constant because it reads it on rendering, after the module has
 * loaded. The styles below read it at once, so it must stay above them.
 */
const ADDED_COLOR = '#0091ff';

/**
 * The band is laid over the bottom edge of the picture, so marking a product as added doesn't
 * change the row's height.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', padding: 16, backgroundColor: 'white' },
  band: { position: 'absolute', left: 0, right: 0, bottom: 0, paddingVertical: 2, backgroundColor: ADDED_COLOR },
  added: { fontSize: 14, color: 'white', textAlign: 'center' },
  details: { flex: 1, gap: 2, marginLeft: 12 },
  brand: { fontSize: 14, color: J6Colors.lightText },
  title: { fontSize: 16 },
  bottom: { flexDirection: 'row', alignItems: 'center', marginTop: 6 },
  figures: { flex: 1, gap: 2, marginRight: 8 },
  control: { width: CONTROL_SIZE, height: CONTROL_SIZE },
});
