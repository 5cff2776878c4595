/*
 * Shows a search field over the current page and hands the uuid of one product to the parent. The
 * typed text drives the search, whose rows fill the list; a press on one of our products returns
 * its uuid directly. A press on a retailer opens its site with the same text, and a product picked
 * there is looked up or created before its uuid is returned. Cancel and the back button both close
 * through the sliding cover, which calls the parent only when it is closed.
 */
import { useState } from 'react';
import { Animated, Keyboard, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { unlessRefused } from '#api/client.ts';
import { createGoods, queryExistsGoods } from '#api/goods.ts';
import { Spinner } from '#common/Spinner.tsx';
import { Icon } from '#components/Icon.tsx';
import { J6Button } from '#components/j6/J6Button.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { TextInput } from '#components/j6/TextInput.tsx';
import { LoggingEvent } from '#logging/LoggingEvent.ts';
import { useAction } from '#utils/hooks/useAction.ts';
import { useBackButton } from '#utils/hooks/useBackButton.ts';
import { useLatest } from '#utils/hooks/useLatest.ts';
import { useOnMount } from '#utils/hooks/useOnMount.ts';
import { useStatusBarInset } from '#utils/hooks/useStatusBarInset.ts';
import { uuidV4 } from '#utils/ids.ts';
import { encodeText } from '#utils/url.ts';
import { GoodsSearchItemType, GoodsSearchList, type GoodsSearchRow } from './GoodsSearchList.tsx';
import type { OutsideSearch } from './outsideSearches.ts';
import { ProductLinkBrowser } from './ProductLinkBrowser.tsx';
import type { ScrapedProductInfo } from './scraperMessages.ts';
import { useGoodsSearch } from './useGoodsSearch.ts';
import { useSlidingCover } from './useSlidingCover.ts';

interface Props {
  initSearchText?: string;
  /** Whether the sheet slides in. It always slides out. */
  shouldPlayAnimation?: boolean;
  /**
   * Sent as `type` with the sheet's impression and selection events.
   */
  pageSource?: string;
  /** The parent must unmount the sheet in both callbacks. */
  onGoodsSelect(goodsUuid: string): void;
  onPressClose(): void;
  style?: StyleProp<ViewStyle>;
}

const ADD_IT_HERE: GoodsSearchRow[] = [
  { type: GoodsSearchItemType.NO_RESULT, heading: 'Try adding this product from:' },
];

/** The uuid of a store's product, which is created if the back end does not know it yet. */
async function resolveGoods(product: ScrapedProductInfo): Promise<string> {
  const { result } = await queryExistsGoods(product.channel_type, product.channel_goods_id ?? '', product.link);
  if (result?.goods_uuid) return result.goods_uuid;
  // The uuid is made here, so it can be returned without reading it from the response. A refused
  // creation must not get past the next line, or the parent would receive the uuid of a product
  // that does not exist.
  const goodsUuid = uuidV4();
  unlessRefused(await createGoods(goodsUuid, uuidV4(), product));
  return goodsUuid;
}

/** A layer over its page in which the user picks one product: ours, or one from a retailer's site. */
export function GoodsSearchSheet(props: Props) {
  const { initSearchText = '', shouldPlayAnimation = false, pageSource } = props;
  const statusBarInset = useStatusBarInset();
  const [searchText, setSearchText] = useState(initSearchText);
  const [isAddingHere, setAddingHere] = useState(false);
  // The browser is open exactly while this holds an address.
  const [browserAddress, setBrowserAddress] = useState<string>();
  const { rows, loading } = useGoodsSearch(searchText);
  const cover = useSlidingCover({ slidesIn: shouldPlayAnimation, slidesOut: true, onClosed: props.onPressClose });
  // Lets a handler that finishes after a wait use the current text and callback instead of those
  // from the render in which it began. The text is trimmed here once for the events and the
  // outside search.
  const latest = useLatest({ text: searchText.trim(), onGoodsSelect: props.onGoodsSelect });
  useOnMount(() => LoggingEvent.PAGE_IMPRESSION_PRODUCT_RECOM_SEARCH({ type: pageSource }));
  // Returning true marks the press as handled, so that it does not also leave the page below.
  useBackButton(() => {
    cover.close();
    return true;
  });

  // Typing must end the add-it-here mode, whose fixed row would otherwise hide the new results.
  const type = (text: string) => {
    setSearchText(text);
    setAddingHere(false);
  };
  // Only our own products come through here; a scraped one is handed over in `selectScraped`
  // without this event.
  const selectGoods = (goodsUuid: string) => {
    const { text, onGoodsSelect } = latest.current;
    onGoodsSelect(goodsUuid);
    LoggingEvent.BUTTON_CLICK_PRODUCT_RECOM_SEARCH({ text, tgt_uuid: goodsUuid, type: pageSource });
  };
  const addItHere = () => {
    Keyboard.dismiss();
    setAddingHere(true);
  };
  // Without a text there is nothing to look for, so it stops before logging or opening anything.
  // For 'hat & co' the address ends in 'hat%20%26%20co'.
  const searchOutside = (search: OutsideSearch) => {
    const { text } = latest.current;
    if (!text) return;
    LoggingEvent.BTN_CLK_PRODUCT_RECOM_SEARCH_THIRD_PARTY({ type: search.type });
    Keyboard.dismiss();
    setBrowserAddress(search.addressPrefix + encodeText(text));
  };
  const [selectScraped, isResolving] = useAction(async (product: ScrapedProductInfo) => {
    // Closes the browser first, so that the spinner below it is visible while the product is
    // resolved.
    setBrowserAddress(undefined);
    const goodsUuid = await resolveGoods(product);
    // The user may have cancelled during the requests. The product then stays created, but its
    // uuid is not handed to a parent that is closing the sheet.
    if (cover.isOpen()) latest.current.onGoodsSelect(goodsUuid);
  });

  // `style` replaces the one from the spread, so the cover's own style has to be listed again or
  // the sheet would not slide. The browser comes last in order to lie above the list.
  return (
    <Animated.View {...cover.coverProps} style={[cover.coverProps.style, styles.sheet, props.style]}>
      <View style={[styles.bar, { paddingTop: statusBarInset + 10 }]}>
        <View style={styles.box}>
          <Icon name="search" size={18} color={J6Colors.lightText} />
          <TextInput
            accessibilityLabel="Product name"
            placeholder="Type a product name"
            autoFocus
            returnKeyType="done"
            clearButtonMode="always"
            value={searchText}
            style={styles.input}
            onChangeText={type}
          />
        </View>
        <J6Button text="Cancel" textStyle={styles.cancel} onPress={cover.close} />
      </View>
      {loading || isResolving ? (
        <Spinner />
      ) : (
        <GoodsSearchList
          rows={isAddingHere ? ADD_IT_HERE : rows}
          onPressGoods={selectGoods}
          onPressAddItHere={addItHere}
          onPressOutsideSearch={searchOutside}
        />
      )}
      {browserAddress ? (
        <ProductLinkBrowser
          initAddress={browserAddress}
          onChoosedProduct={selectScraped}
          onPressClose={() => setBrowserAddress(undefined)}
        />
      ) : null}
    </Animated.View>
  );
}

/**
 * The box's radius is half its height, 36 / 2 = 18, which makes its ends round; change the two
 * together.
 */
const styles = StyleSheet.create({
  sheet: { backgroundColor: 'white' },
  bar: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 16, paddingBottom: 10 },
  box: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    height: 36,
    paddingLeft: 12,
    paddingRight: 6,
    borderRadius: 18,
    backgroundColor: '#f3f3f5',
  },
  input: { flex: 1, height: 36, padding: 0, fontSize: 16 },
  cancel: { fontSize: 16 },
});
