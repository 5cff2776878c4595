/*
 * Draws one side of a poll between two products, both while the poll is being composed and after
 * it is published. The presence of a topic tells the two apart: without one the side offers to
 * pick or edit a product, with one it takes votes and opens the product. The picture and the rest
 * of the card react to presses differently, and veils over the picture show the hint, the pending
 * vote or the result. The price row below adds a button to get the product once the viewer has
 * voted.
 */
import type { ReactNode } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import type { GoodsRecord, ProductPollOption, TopicRecord } from '#api/records.ts';
import { updateUserViewProductPollTutorialMs } from '#app/slices/simplePersist.ts';
import { useAppDispatch, useAppSelector } from '#app/store.ts';
import { useRegistryStr } from '#baby-registry/data/RegistryStr.ts';
import { GoodsImage } from '#common/GoodsImage.tsx';
import { ADDED_BACKGROUND, AddToRegistryButton } from '#community/cards/AddToRegistryButton.tsx';
import { GoodsChannelIcons } from '#community/cards/GoodsChannelIcons.tsx';
import { Touchable } from '#components/base/Touchable.tsx';
import { Icon } from '#components/Icon.tsx';
import { J6Button } from '#components/j6/J6Button.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { BoldText, SemiboldText, Text } from '#components/j6/Text.tsx';
import { PageNav } from '#native-modules/PageNav.ts';
import { isSameId } from '#utils/ids.ts';
import { getGoodsPriceRange, getGoodsPriceRangeV2 } from '#utils/prices.ts';
import { productTitle } from '#utils/productTitle.ts';
import { ProductPollResult } from './ProductPollResult.tsx';

interface Props {
  /**
   * Missing while the poll is being composed.
   */
  topic?: TopicRecord | null;
  /**
   * The "Edit" button needs both this and the topic to be missing.
   */
  option?: ProductPollOption;
  product?: GoodsRecord;
  /** This side's share of all votes, as a whole percentage. */
  share: number;
  /** Whether this side has more votes than the other. */
  isHot: boolean;
  isLeft: boolean;
  /** Whether a vote for this side is in flight. */
  isVoting: boolean;
  isInTopicDetailPage?: boolean;
  pageSource?: string;
  /**
   * Chooses the layout with store icons and a wide button on a line of its own; otherwise price
   * and button share one line.
   */
  bottomBtnType?: 'goods-channels';
  /**
   * A height of 0 suppresses the result veil, and a width of 0 makes the wide button fall back to
   * a fixed width.
   */
  pictureSize: { width: number; height: number };
  onSelectProduct: () => void;
  onVote: (option: ProductPollOption) => void;
}

/**
 * Covers the picture without taking touches, so a press on the veil still reaches the picture
 * below it.
 */
const Veil = ({ children }: { children: ReactNode }) => (
  <View pointerEvents="none" style={[StyleSheet.absoluteFill, styles.veil]}>
    {children}
  </View>
);

export function ProductPollOptionItem(props: Props) {
  const { topic, option, product, pictureSize, pageSource, onSelectProduct } = props;
  const dispatch = useAppDispatch();
  // The store keeps the time at which the hint was dismissed, so one press dismisses it for both
  // sides and for other polls.
  const showsTutorial = useAppSelector((state) => !state.simplePersist.userViewProductPollTutorialMs);
  if (!product) {
    // The empty view still takes its flexible share of the space, so the other side doesn't spread
    // over it.
    if (topic) return <View style={styles.side} />;
    // The slot is 100 higher than the picture alone, so a 160 high picture gives a slot of 260.
    return (
      <Touchable
        accessibilityRole="button"
        style={[styles.side, styles.slot, { height: pictureSize.height + 100 }]}
        onPress={onSelectProduct}
      >
        <Icon name="search" size={32} color={J6Colors.nivoPurple} />
        <SemiboldText style={styles.slotText}>Add a Product</SemiboldText>
      </Touchable>
    );
  }

  // The order of the cases matters. While the hint is due, a press only dismisses it, and the next
  // one votes. After a vote, a press opens the topic, or does nothing if the viewer is already on
  // its page. A vote needs a topic and an option whose index is not 0.
  const onPressImage = () => {
    if (showsTutorial) dispatch(updateUserViewProductPollTutorialMs(Date.now()));
    else if (topic?.voted) {
      if (!props.isInTopicDetailPage) PageNav.openTopicById(topic.id);
    } else if (topic && option?.option_index) props.onVote(option);
  };
  // Used for presses on the card outside the picture. The inner touchable takes its own presses,
  // so voting doesn't open the product as well.
  const openProduct = () => PageNav.openProductDetail(product.goods_uuid, { logInfo: { page_source: pageSource } });
  const title = productTitle(product);
  // The result veil needs a vote, while the hint and the spinner need there to be none. So the
  // shares stay hidden until the viewer has voted, and the spinner gives way to the result as soon
  // as the topic counts as voted.
  const isVoted = Boolean(topic?.voted);
  return (
    // As one accessible element, the card would hide its buttons from screen readers.
    <Touchable accessible={false} activeOpacity={0.7} style={styles.side} onPress={topic ? openProduct : undefined}>
      <Touchable
        accessibilityRole="imagebutton"
        accessibilityLabel={title}
        activeOpacity={0.7}
        style={pictureSize}
        onPress={onPressImage}
      >
        <GoodsImage goods={product} containerStyle={styles.imageBox} imageStyle={pictureSize} />
        {isVoted && pictureSize.height > 0 && (
          <Veil>
            <ProductPollResult
              share={props.share}
              isHot={props.isHot}
              isLeft={props.isLeft}
              isChosen={isSameId(topic?.vote_index, option?.option_index)}
              pictureHeight={pictureSize.height}
            />
          </Veil>
        )}
        {showsTutorial && topic && !isVoted && (
          <Veil>
            <Icon name="pointer" size={40} color="white" />
            <SemiboldText style={styles.tutorial}>Tap to vote</SemiboldText>
          </Veil>
        )}
        {props.isVoting && !isVoted && (
          <Veil>
            <ActivityIndicator color="white" />
          </Veil>
        )}
      </Touchable>
      <Text numberOfLines={2} style={styles.title}>
        {title}
      </Text>
      <PriceRow {...props} product={product} />
      {!topic && !option && <J6Button text="Edit" style={styles.edit} onPress={onSelectProduct} />}
    </Touchable>
  );
}

type PriceRowProps = Pick<Props, 'topic' | 'bottomBtnType' | 'pictureSize' | 'pageSource'> & { product: GoodsRecord };

/** The product's price and, after the vote, the button to get it. */
function PriceRow({ topic, product, bottomBtnType, pictureSize, pageSource = '' }: PriceRowProps) {
  // Called before the layouts branch, since a hook may not depend on a condition.
  const { Registry } = useRegistryStr();
  // What both layouts share; each adds its own labels and styles. The suffix marks the source as a
  // poll, so "home" becomes "home_poll".
  const button = {
    goods: product,
    pageSource: `${pageSource}_poll`,
    successMessage: 'This product has been added!',
    addedText: 'ADDED',
    addedImage: 'check',
    addedImageStyle: styles.tick,
  } as const;
  if (bottomBtnType === 'goods-channels') {
    // Leaves 8 on either side, in line with the margins of the price row: a picture 180 wide gives
    // a button of 164. Until the picture has a width, 159 is used, which avoids a negative value.
    const width = pictureSize.width > 0 ? pictureSize.width - 16 : 159;
    return (
      <>
        <View style={styles.row}>
          <GoodsChannelIcons goodsItems={product.goods_items} iconSize={20} />
          <BoldText numberOfLines={1} style={[styles.price, styles.besideStores]}>
            {getGoodsPriceRangeV2(product.goods_items)}
          </BoldText>
        </View>
        {topic?.voted ? (
          <AddToRegistryButton
            {...button}
            normalText="GET IT"
            addText={`Add to ${Registry}`}
            normalStyle={[styles.wideButton, { width }]}
            normalTextStyle={styles.white}
            addingIndicatorColor="white"
            addedStyle={styles.added}
          />
        ) : null}
      </>
    );
  }
  // Beside the button there is little room, so a range is cut to its lower end: "$10 - $25" shows
  // as "$10+". A single price has no separator, leaves the second part undefined and shows
  // unchanged.
  const [lowest, highest] = getGoodsPriceRange(product.goods_items).split(' - ');
  return (
    <View style={styles.row}>
      <BoldText numberOfLines={1} style={styles.price}>
        {highest ? `${lowest}+` : lowest}
      </BoldText>
      {topic?.voted ? (
        <AddToRegistryButton
          {...button}
          normalText="Get it"
          addText="ADD"
          addStyle={styles.pill}
          addedStyle={[styles.pill, styles.added]}
          addedTextStyle={styles.white}
        />
      ) : null}
    </View>
  );
}

/**
 * The title reserves two lines of 18 even when it is short, which keeps the price rows of both
 * sides level. The "Edit" button is positioned over the card's top right corner and so takes no
 * space in the column.
 */
const styles = StyleSheet.create({
  imageBox: { borderWidth: 0, borderRadius: 0 },
  side: { flex: 1 },
  slot: { alignItems: 'center', justifyContent: 'center' },
  slotText: { marginTop: 8, fontSize: 16, color: J6Colors.nivoPurple },
  veil: { overflow: 'hidden', alignItems: 'center', justifyContent: 'center', backgroundColor: '#00000063' },
  tutorial: { marginTop: 8, fontSize: 16, color: 'white' },
  title: { minHeight: 36, marginTop: 8, marginHorizontal: 8, fontSize: 14, lineHeight: 18 },
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 32, marginVertical: 8, marginHorizontal: 8 },
  price: { flex: 1, fontSize: 14 },
  besideStores: { marginLeft: 8 },
  wideButton: {
    alignSelf: 'center',
    height: 36,
    marginBottom: 8,
    borderRadius: 18,
    backgroundColor: J6Colors.nivoPurple,
  },
  white: { color: 'white' },
  pill: { width: 74, height: 32, borderRadius: 16, backgroundColor: J6Colors.nivoPurple3 },
  added: { backgroundColor: ADDED_BACKGROUND },
  tick: { width: 12, height: 12, marginRight: 2, tintColor: 'white' },
  edit: {
    position: 'absolute',
    top: 8,
    right: 8,
    height: 24,
    paddingHorizontal: 10,
    borderRadius: 12,
    backgroundColor: 'white',
    borderWidth: 1,
    borderColor: J6Colors.border,
  },
});
