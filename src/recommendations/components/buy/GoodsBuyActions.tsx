/*
 * Picks the buttons for a product from its list of offers. A single offer without a registry link
 * leads to one button, which hands over that offer. In the remaining cases a pair of buttons works
 * on the whole product. The component keeps no state and leaves the buying to its owner through
 * optional callbacks, so a press without a callback does nothing.
 */
import { memo } from 'react';
import { Image, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import type { GoodsItemRecord, GoodsRecord } from '#api/records.ts';
import { useRegistryStr } from '#baby-registry/data/RegistryStr.ts';
import { AddToRegistryButton } from '#community/cards/AddToRegistryButton.tsx';
import { Touchable } from '#components/base/Touchable.tsx';
import { Icon } from '#components/Icon.tsx';
import { J6Button } from '#components/j6/J6Button.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { SemiboldText } from '#components/j6/Text.tsx';
import { appHasRegistry } from '#utils/apps.ts';
import { getGoodsItemPriceText } from '#utils/prices.ts';
import { GoodsChannelTypes } from '#utils/recordValues.ts';

interface Props {
  /**
   * Its goods_items alone decide which buttons appear. A missing list counts as an empty one.
   */
  goods: GoodsRecord;
  style?: StyleProp<ViewStyle>;
  /**
   * Affects the pair only; the button for a single offer ignores it.
   */
  shouldRenderButtonIcon?: boolean;
  /** Without it, a single offer of a listed store gets no button. */
  shouldRenderNormalBuyButton?: boolean;
  /**
   * Receives the product's only offer, so the owner needn't choose one.
   */
  onPressBuyButton?: (offer: GoodsItemRecord) => void;
  /**
   * Receives the whole product, because GET IT also appears when there are several offers or none.
   */
  onPressAddToCartButton?: (goods: GoodsRecord) => void;
  /** Only for users without a registry in the app; the offers are those of stores with a registry. */
  onPressAddToRegistryButton?: (goods: GoodsRecord, registryOffers: GoodsItemRecord[]) => void;
}

/**
 * Shows the store's icon, or its call to action when there is no icon, with the price and a
 * chevron at the other end. The caller's style comes last and so overrides the store's colour.
 */
function StoreButton({
  offer,
  style,
  onPress,
}: { offer: GoodsItemRecord; onPress: () => void } & Pick<Props, 'style'>) {
  // An offer without styles falls back to the text label and the red background. An empty colour
  // string gets the red too, because the fallback uses || and not ??.
  const { background_color, icon_url, icon_width, icon_height } = offer.buy_action_styles ?? {};
  const price = getGoodsItemPriceText(offer);
  return (
    <Touchable
      accessibilityRole="button"
      style={[styles.button, styles.store, { backgroundColor: background_color || 'rgb(253, 67, 67)' }, style]}
      onPress={onPress}
    >
      {icon_url ? (
        <Image
          accessibilityLabel={offer.cta_text}
          source={{ uri: icon_url }}
          resizeMode="contain"
          style={{ width: icon_width, height: icon_height }}
        />
      ) : (
        <SemiboldText numberOfLines={1} style={styles.label}>
          {offer.cta_text}
        </SemiboldText>
      )}
      <View style={styles.storePrice}>
        {price ? <SemiboldText style={styles.label}>{price}</SemiboldText> : null}
        <Icon name="chevron-right" size={18} color="white" />
      </View>
    </Touchable>
  );
}

/**
 * GET IT is always there. The registry button joins it only if an offer has a registry link and
 * the app has a registry; otherwise GET IT fills the row alone.
 */
function ButtonPair({ goods, style, shouldRenderButtonIcon, ...props }: Props) {
  // Of two offers where one has a link, only that one is kept and later handed to the owner.
  const registryOffers = (goods.goods_items ?? []).filter((offer) => offer.add_to_baby_registry_link);
  // The wording depends on the user: "Add to Registry" or, for a guest, "Add to Wishlist". The
  // hook runs on each render, outside the condition below, as React requires a fixed order of
  // hooks.
  const addText = `Add to ${useRegistryStr().Registry}`;
  const addImage = shouldRenderButtonIcon ? 'add-circle' : undefined;
  return (
    <View style={[styles.pair, style]}>
      <J6Button
        text="GET IT"
        image={shouldRenderButtonIcon ? 'cart' : undefined}
        style={[styles.button, styles.half]}
        textStyle={styles.label}
        imageStyle={styles.icon}
        onPress={() => props.onPressAddToCartButton?.(goods)}
      />
      {registryOffers.length > 0 && appHasRegistry() && (
        <AddToRegistryButton
          goods={goods}
          pageSource="weekly_report"
          normalText={addText}
          normalImage={addImage}
          normalStyle={[styles.button, styles.half]}
          normalTextStyle={styles.label}
          normalImageStyle={styles.icon}
          addText={addText}
          addImage={addImage}
          addingIndicatorColor="white"
          addedText="Added"
          addedImage="check"
          addedStyle={styles.added}
          addToCart={() => props.onPressAddToRegistryButton?.(goods, registryOffers)}
        />
      )}
    </View>
  );
}

/** One button for a product's only offer; GET IT and the registry button when there is a choice. */
export const GoodsBuyActions = memo(function GoodsBuyActions(props: Props) {
  const [offer, ...others] = props.goods.goods_items ?? [];
  // No offer, several offers, or a single one with a registry link all go to the pair. Past this
  // line there is exactly one offer and it has no link.
  if (!offer || others.length > 0 || offer.add_to_baby_registry_link) return <ButtonPair {...props} />;

  const buy = () => props.onPressBuyButton?.(offer);
  // This kind of offer gets its button whatever shouldRenderNormalBuyButton says. With an empty
  // call to action the button would have no name for screen readers, hence the label.
  if (offer.channel_type === GoodsChannelTypes.TYPE_UNKNOW) {
    return (
      <J6Button
        accessibilityLabel={offer.cta_text ? undefined : 'Buy'}
        text={offer.cta_text}
        style={[styles.button, props.style]}
        textStyle={styles.label}
        onPress={buy}
      />
    );
  }
  // The owner must allow this button explicitly; without the flag nothing is rendered.
  return props.shouldRenderNormalBuyButton ? <StoreButton offer={offer} style={props.style} onPress={buy} /> : null;
});

/**
 * In a pair, both halves grow equally after the gap is taken off: a row 308 points wide gives (308
 * - 8) / 2 = 150 points to each.
 */
const styles = StyleSheet.create({
  pair: { flexDirection: 'row', gap: 8 },
  button: { alignSelf: 'stretch', height: 44, borderRadius: 4, backgroundColor: J6Colors.nivoPurple },
  half: { flex: 1 },
  added: { backgroundColor: '#9197a3' },
  label: { flexShrink: 1, fontSize: 15, color: 'white' },
  icon: { width: 18, height: 18, marginRight: 6 },
  store: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    paddingHorizontal: 16,
  },
  storePrice: { flexDirection: 'row', alignItems: 'center', gap: 4 },
});
