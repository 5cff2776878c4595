/*
 * Turns the `goods_list` of a feed item into rows with an image, brand, title, price and actions.
 * `ProductItems` passes its own props to each row and adds the product. A press on a row opens the
 * product page and then reports the click on the feed item, while the buttons in the row handle
 * their own presses.
 */
import { StyleSheet, View } from 'react-native';
import type { GoodsRecord } from '#api/records.ts';
import { GoodsImage } from '#common/GoodsImage.tsx';
import { GoodsPriceMinPlus } from '#common/GoodsPriceMinPlus.tsx';
import { RegistryPillButton } from '#community/cards/RegistryPillButton.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { SemiboldText, Text } from '#components/j6/Text.tsx';
import { PageNav } from '#native-modules/PageNav.ts';
import { VoteCommentBtn } from '#recommendations/cards/parts/ReactionRow.tsx';
import { TapArea } from '#recommendations/cards/parts/TapArea.tsx';
import { productTitle } from '#utils/productTitle.ts';
import { cardLogInfo, type FeedCardProps } from '../feedCard.ts';
import { useFitsReactions } from './useFitsReactions.ts';

interface Props extends FeedCardProps {
  goods: GoodsRecord;
  /** The page source of the product page and of the upvote; `pageSource` is that of the add button. */
  itemPageSource: string;
  /**
   * Goes to the vote button as its `type`, so each card can name its own kind of upvote.
   */
  likeType: string;
}

/**
 * `itemPageSource` is taken out by name while `pageSource` stays in `props`, which keeps the two
 * sources apart: the first goes to the product page and the reactions, the second to the pill.
 */
function ProductItem({ goods, feed, itemPageSource, ...props }: Props) {
  const fitsReactions = useFitsReactions();
  const open = () => {
    PageNav.openProductDetail(goods.goods_uuid, { logInfo: cardLogInfo(feed, itemPageSource) });
    props.onLogCardClick?.(feed);
  };
  // Reactions need both a registry and enough room; without them the pill stays at the right
  // through `flex-end`. `addToCart` adds the type and date of the feed item, which the pill itself
  // doesn't know.
  return (
    <TapArea style={styles.row} onPress={open}>
      <GoodsImage goods={goods} containerStyle={styles.image} />
      <View style={styles.details}>
        <Text numberOfLines={1} style={styles.brand}>
          {goods.brand}
        </Text>
        <SemiboldText numberOfLines={1} style={styles.title}>
          {productTitle(goods)}
        </SemiboldText>
        <GoodsPriceMinPlus goodsItems={goods.goods_items} />
        <View style={styles.actions}>
          {props.userHasRegistry && fitsReactions && (
            <VoteCommentBtn
              feed={feed}
              goods={goods}
              pageSource={itemPageSource}
              type={props.likeType}
              cellStyle={styles.reactions}
            />
          )}
          <RegistryPillButton
            goods={goods}
            pageSource={props.pageSource}
            addToCart={() => props.handleClickGetButton?.(goods, feed.type, feed.date)}
          />
        </View>
      </View>
    </TapArea>
  );
}

/** A row for each product of the item's `goods_list`. */
export function ProductItems(props: Omit<Props, 'goods'>) {
  // Empty entries in the list are skipped, and without a list the result is undefined. The uuid is
  // the key, so it must be unique within one list. `goods` follows the spread to give each row its
  // own product.
  return props.feed.goods_list?.map(
    (goods) => goods && <ProductItem key={goods.goods_uuid} {...props} goods={goods} />,
  );
}

/**
 * `details` is at least 88 high, and the automatic top margin of `actions` pushes the buttons to
 * its bottom, even when the texts are short.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    marginHorizontal: 16,
    paddingVertical: 12,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: J6Colors.border,
  },
  image: { borderWidth: StyleSheet.hairlineWidth },
  details: { flex: 1, minHeight: 88 },
  brand: { fontSize: 14, color: J6Colors.lightText },
  title: { fontSize: 16, color: J6Colors.darkText },
  actions: { flexDirection: 'row', justifyContent: 'flex-end', marginTop: 'auto' },
  reactions: { flex: 1 },
});
