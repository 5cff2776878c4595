/*
 * Renders one button whose look and action depend on whether the user has a registry and whether
 * the product is in it. The state is `normal`, `add` or `added`, and its name picks the matching
 * text, image and style props. Users without a registry buy the product or use the caller's
 * `addToCart`; the others dispatch `addToRegistry`, and a spinner takes the button's place while
 * that runs.
 */
import { useContext } from 'react';
import {
  ActivityIndicator,
  type ImageStyle,
  Pressable,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import type { GoodsRecord } from '#api/records.ts';
import { PageContext } from '#app/contexts.ts';
import { useAppDispatch, useAppSelector } from '#app/store.ts';
import { UnilogInfoManager, useAnalyticsComponent } from '#app/UnilogInfoManager.ts';
import { addToRegistry } from '#baby-registry/components/addToRegistry.ts';
import { buyProduct } from '#baby-registry/components/buyProduct.ts';
import { useRegistryItem } from '#baby-registry/data/useOwnRegistry.ts';
import type { PictureSource } from '#components/base/PictureView.tsx';
import { J6Button } from '#components/j6/J6Button.tsx';
import { AppInfo } from '#native-modules/AppInfo.ts';
import { hasRegistry } from '#utils/apps.ts';
import { useAction } from '#utils/hooks/useAction.ts';

interface Props {
  goods: GoodsRecord;
  pageSource?: string;
  successMessage?: string;
  /** Replaces buying, for users without a registry. */
  addToCart?: (goods: GoodsRecord) => void;

  /** The button's default appearance, for users without a registry. The other states override it. */
  normalText?: string;
  /**
   * Unlike the styles, the text and image of this state are not inherited by the others: without
   * `addText` and `addImage`, the "add" state has neither.
   */
  normalImage?: PictureSource;
  normalStyle?: StyleProp<ViewStyle>;
  normalTextStyle?: StyleProp<TextStyle>;
  normalImageStyle?: StyleProp<ImageStyle>;

  /**
   * The prefixes of these props must equal the state names, because the button builds the prop
   * names from them.
   */
  addText?: string;
  addImage?: PictureSource;
  addStyle?: StyleProp<ViewStyle>;
  addTextStyle?: StyleProp<TextStyle>;
  addImageStyle?: StyleProp<ImageStyle>;

  /** The style of the box around the spinner; defaults to that of the "add" state. */
  addingStyle?: StyleProp<ViewStyle>;
  /**
   * Left out, the spinner has the platform's default colour.
   */
  addingIndicatorColor?: string;

  /**
   * Used when the user's registry has an item for this product.
   */
  addedText?: string;
  addedImage?: PictureSource;
  addedStyle?: StyleProp<ViewStyle>;
  addedTextStyle?: StyleProp<TextStyle>;
  addedImageStyle?: StyleProp<ImageStyle>;
}

export const ADDED_BACKGROUND = '#9197a3';

/**
 * Read out only in a state without a text; otherwise the text itself is the label. The keys must
 * match the state names.
 */
const ICON_LABELS = { normal: 'Get', add: 'Add', added: 'Added' };

/** Buys a product. For users with a registry, it adds the product instead, or opens its item if it was added before. */
export function AddToRegistryButton(props: Props) {
  const { goods, pageSource = '' } = props;
  const page = useContext(PageContext);
  const component = useAnalyticsComponent();
  const dispatch = useAppDispatch();
  const isOwner = useAppSelector(hasRegistry);
  const itemUuid = useRegistryItem(goods.goods_uuid);

  const onPressAddToCart = () => {
    // The caller's handler replaces the whole purchase, including the logging that goes with it.
    if (props.addToCart) {
      props.addToCart(goods);
      return;
    }
    const linkSource = UnilogInfoManager.genPageSource(component);
    buyProduct(goods, page, {
      // `params` is spread last, so a `page_source` in it would win over this one.
      log: (eventName, params) => AppInfo.logV2(component, eventName, { page_source: pageSource, ...params }),
      linkSource,
      sheetSource: pageSource || linkSource,
    });
  };

  // Runs for both "add" and "added", passing only the product's id, so the choice between adding
  // and opening the item is left to `addToRegistry`.
  const [add, adding] = useAction(() => {
    const source = pageSource || AppInfo.currentPageName(component);
    const origin = { page, pageSource: source, successMessage: props.successMessage };
    return dispatch(addToRegistry({ goods_uuid: goods.goods_uuid }, origin));
  });

  // The box takes the first style that is given and does not merge them. With both `addStyle` and
  // `normalStyle` it uses `addStyle` alone, while the button would combine the two.
  if (isOwner && adding) {
    return (
      // The spinner must catch touches, or a second tap would reach the card behind it.
      <Pressable
        accessibilityLabel="Adding"
        style={[styles.adding, props.addingStyle ?? props.addStyle ?? props.normalStyle]}
      >
        <ActivityIndicator color={props.addingIndicatorColor} />
      </Pressable>
    );
  }
  // Having a registry is checked first, so a user without one gets "normal" whatever the item
  // lookup returns.
  const state = !isOwner ? 'normal' : itemUuid ? 'added' : 'add';
  return (
    <J6Button
      accessibilityLabel={props[`${state}Text`] ? undefined : ICON_LABELS[state]}
      text={props[`${state}Text`]}
      image={props[`${state}Image`]}
      style={[props.normalStyle, props[`${state}Style`]]}
      textStyle={[props.normalTextStyle, props[`${state}TextStyle`]]}
      imageStyle={[props.normalImageStyle, props[`${state}ImageStyle`]]}
      onPress={isOwner ? () => add() : onPressAddToCart}
    />
  );
}

/**
 * Only centres the spinner; the size of the box has to come from the styles passed in.
 */
const styles = StyleSheet.create({ adding: { alignItems: 'center', justifyContent: 'center' } });
