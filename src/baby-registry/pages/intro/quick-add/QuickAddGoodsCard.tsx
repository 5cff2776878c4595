/*
 * Draws one suggested product as a card with three separate press areas: the product facts, an
 * optional quoted review and a checkbox. The first two open the product's detail page, the quote
 * with its comment highlighted. The checkbox keeps no state of its own; it reports the press to
 * the parent, which passes a new `selected` back.
 */
import { type ImageStyle, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import type { Id } from '#api/records.ts';
import type { Goods, GoodsItem, QuickAddEntry } from '#baby-registry/data/records.ts';
import { GoodsImage } from '#common/GoodsImage.tsx';
import { GoodsPriceMinPlus } from '#common/GoodsPriceMinPlus.tsx';
import { type PictureSource, PictureView } from '#components/base/PictureView.tsx';
import { Touchable } from '#components/base/Touchable.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { ItalicText, SemiboldText } from '#components/j6/Text.tsx';
import { PageNav } from '#native-modules/PageNav.ts';
import { productTitle } from '#utils/productTitle.ts';
import { QuoteMark } from '../img/quote_mark.tsx';

/**
 * `labels` and `review` take their types from the entry, so the card follows when the record
 * changes.
 */
interface Props extends Pick<QuickAddEntry, 'labels' | 'review'> {
  goods: Goods;
  goodsItems?: GoodsItem[];
  /** The comment that `review` quotes. */
  replyId?: Id;
  /**
   * Passed on as log information when the product page is opened.
   */
  pageSource?: string;
  selected: boolean;
  /**
   * Replaces the default picture for the selected state; the unselected picture is fixed.
   */
  iconSelected?: PictureSource;
  /**
   * Applied to the checkbox picture while it is selected, so a tint given here does not reach the
   * empty circle.
   */
  iconStyle?: StyleProp<ImageStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  /** `selected` is the state before the press. */
  onChange(goods: Goods, selected: boolean): void;
}

/**
 * The checkbox is a sibling of the product area and comes last, so it lies on top and its press
 * does not also open the product.
 */
export function QuickAddGoodsCard(props: Props) {
  // The defaults stand in for undefined, which lets a parent pass `iconSelected={undefined}` to
  // get the usual round checkbox.
  const { goods, labels = [], review, selected, iconSelected = 'round-checkbox-checked' } = props;
  // Used as the visible title and as the checkbox's accessibility label, so a screen reader can
  // tell which product a box belongs to.
  const title = productTitle(goods);
  // The optional argument adds to the navigation options. The press handlers wrap this call in an
  // arrow function, since the press event would otherwise be taken for `more`.
  const openProduct = (more?: { highlightedReplyId?: Id }) =>
    PageNav.openProductDetail(goods.uuid, { logInfo: { page_source: props.pageSource }, ...more });
  return (
    <View style={[styles.card, props.containerStyle]}>
      <Touchable accessibilityRole="button" activeOpacity={0.8} style={styles.product} onPress={() => openProduct()}>
        <GoodsImage goods={goods} imageStyle={styles.image} />
        <View style={styles.facts}>
          <SemiboldText numberOfLines={1} style={styles.title}>
            {title}
          </SemiboldText>
          {labels.length > 0 && (
            <View style={styles.labels}>
              {labels.map(({ text, text_color: color, bg_color: backgroundColor }) => (
                <SemiboldText key={text} style={[styles.label, { color, backgroundColor }]}>
                  {text}
                </SemiboldText>
              ))}
            </View>
          )}
          <GoodsPriceMinPlus goodsItems={props.goodsItems} />
        </View>
      </Touchable>
      {review ? (
        <Touchable
          accessibilityRole="button"
          activeOpacity={0.8}
          style={styles.quote}
          onPress={() => openProduct({ highlightedReplyId: props.replyId })}
        >
          <QuoteMark />
          <ItalicText numberOfLines={2} style={styles.review}>
            {review}
          </ItalicText>
        </Touchable>
      ) : null}
      <Touchable
        accessibilityRole="checkbox"
        accessibilityLabel={title}
        aria-checked={selected}
        style={styles.check}
        onPress={() => props.onChange(goods, selected)}
      >
        <PictureView
          source={selected ? iconSelected : 'round-checkbox'}
          style={[styles.icon, selected && props.iconStyle]}
        />
      </Touchable>
    </View>
  );
}

/**
 * The checkbox floats over the top right corner: a 28 wide icon with 10 padding on both sides
 * takes 48, which is the right padding that `product` reserves. Changing one of these sizes means
 * changing the other, or long titles run under the icon.
 */
const styles = StyleSheet.create({
  card: { borderRadius: 12, backgroundColor: 'white', boxShadow: '0 1px 8px rgba(69, 64, 112, 0.1)' },
  product: { flexDirection: 'row', columnGap: 12, padding: 12, paddingRight: 48 },
  image: { width: 72, height: 72 },
  facts: { flex: 1, justifyContent: 'space-between', rowGap: 4 },
  title: { fontSize: 16 },
  labels: { flexDirection: 'row', flexWrap: 'wrap', gap: 4 },
  label: { overflow: 'hidden', paddingHorizontal: 6, paddingVertical: 2, borderRadius: 4, fontSize: 11 },
  quote: { flexDirection: 'row', columnGap: 8, paddingHorizontal: 12, paddingBottom: 12 },
  review: { flex: 1, fontSize: 14, lineHeight: 18, color: J6Colors.lightText },
  check: { position: 'absolute', top: 0, right: 0, padding: 10 },
  icon: { width: 28, height: 28 },
});
