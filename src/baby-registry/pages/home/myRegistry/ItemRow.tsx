/*
 * Draws one item of the registry as a row, together with the line that separates rows. A link
 * shows only its image, title and edit button; other items add brand, wanted and purchased
 * numbers, and price. Pressing the row or its pencil opens the same edit page. Stacking follows
 * the order of the children: the highlight of a new row lies behind the content, and the veil of
 * an item out of stock lies over it. Row heights come from `listLayout.ts` and are fixed, so the
 * content has to fit them.
 */
import { Animated, StyleSheet, View } from 'react-native';
import { MustHaveBand } from '#baby-registry/components/MustHaveBand.tsx';
import { BR_ITEM_TYPE_LINK } from '#baby-registry/data/registryConstants.ts';
import { GoodsImage } from '#common/GoodsImage.tsx';
import { GoodsPriceMinPlus } from '#common/GoodsPriceMinPlus.tsx';
import { Touchable } from '#components/base/Touchable.tsx';
import { touchArea } from '#components/base/touchArea.ts';
import { Icon } from '#components/Icon.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { SemiboldText, Text } from '#components/j6/Text.tsx';
import { PageNav } from '#native-modules/PageNav.ts';
import { stripHtmlTags } from '#utils/html.ts';
import type { MyRegistryRow } from './categoryRows.ts';
import { FIRST_ROW_HEIGHT, ROW_HEIGHT, separatorHeight } from './listLayout.ts';

/**
 * Shared by the row's highlight and the separator below it, so that both read as one area.
 */
const HIGHLIGHT = '#feffd5';

/**
 * The first row has less space above it and its own height; the later style wins where both set a
 * value.
 */
export const rowStyle = (isFirst: boolean) => [styles.row, isFirst && styles.firstRow];

interface Props {
  row: MyRegistryRow;
  isFirst: boolean;
  /** The opacity of a new row's highlight. */
  highlight?: Animated.Value;
}

export function ItemRow({ row, isFirst, highlight }: Props) {
  const { outOfStock, quantity, purchased } = row;
  const isLink = row.item_type === BR_ITEM_TYPE_LINK;
  const edit = () => PageNav.openEditBrItem(row.uuid, 'my_registry');

  // In a link row the title takes the free width and pushes the pencil to the right edge.
  const title = (
    <Text numberOfLines={1} style={[styles.title, isLink && styles.fill]}>
      {stripHtmlTags(row.goods_title, false, false)}
    </Text>
  );
  // Not a separate accessibility element, since the row around it does the same. In a link row it
  // sits in the line; in others it is pinned to the corner and drawn after the veil, so it stays
  // at full strength when the item is out of stock.
  const editButton = (
    <Touchable
      accessible={false}
      accessibilityRole="button"
      accessibilityLabel="Edit item"
      hitSlop={touchArea(30)}
      style={[styles.edit, !isLink && styles.corner]}
      onPress={edit}
    >
      <Icon name="pencil" size={16} color={J6Colors.lightText} />
    </Touchable>
  );

  // Both layers let touches through, so they don't block the row. A missing brand becomes a space
  // to keep its line, as the facts are spread over the full height. The check mark needs at least
  // one purchase and no open demand: 1 wanted and 1 purchased shows it, 2 wanted and 1 purchased
  // does not.
  return (
    <Touchable accessibilityRole="link" activeOpacity={0.8} style={rowStyle(isFirst)} onPress={edit}>
      {highlight && (
        <Animated.View testID="highlight" style={[styles.layer, { backgroundColor: HIGHLIGHT, opacity: highlight }]} />
      )}
      <ItemImage row={row} />
      {isLink ? (
        <View style={[styles.fill, styles.line]}>
          {title}
          {editButton}
        </View>
      ) : (
        <View style={[styles.fill, styles.facts]}>
          <Text numberOfLines={1} style={styles.small}>
            {row.brand || ' '}
          </Text>
          {title}
          <View style={styles.line}>
            <Text style={styles.small}>
              Want <SemiboldText style={styles.number}>{quantity}</SemiboldText>
              {purchased > 0 && ' | '}
            </Text>
            {purchased > 0 && quantity <= purchased && (
              <Icon name="check-circle" size={14} color={J6Colors.nivoGreen} style={styles.check} />
            )}
            {purchased > 0 && (
              <Text style={styles.small}>
                Purchased<SemiboldText style={styles.number}>{` ${purchased}`}</SemiboldText>
              </Text>
            )}
          </View>
          <View style={styles.price}>
            <GoodsPriceMinPlus brItem={row} goodsItems={row.goodsItems} />
          </View>
        </View>
      )}
      {outOfStock && <View style={[styles.layer, styles.veil]} />}
      {!isLink && editButton}
    </Touchable>
  );
}

/**
 * Out of stock, the picture and the must-have band fade to 0.3, while the disc with the text is
 * not faded here. The ternary on `must_have` gives React null for any falsy value, since a bare 0
 * would be drawn as text.
 */
function ItemImage({ row }: { row: MyRegistryRow }) {
  const faded = row.outOfStock && styles.faded;
  return (
    <GoodsImage
      brItem={row}
      goods={row.goods}
      allowShowSponsoredTag={false}
      containerStyle={styles.image}
      imageStyle={faded}
    >
      {row.must_have ? <MustHaveBand style={faded} /> : null}
      {row.outOfStock && (
        <View style={styles.disc}>
          <SemiboldText style={styles.badgeText}>Out of Stock</SemiboldText>
        </View>
      )}
    </GoodsImage>
  );
}

/**
 * `leadingItem` is the row above the line. If that is new, its colour fills the 16 points on
 * either side of the line, which would otherwise leave gaps beside the highlight.
 */
export function RowSeparator({ leadingItem }: { leadingItem?: MyRegistryRow }) {
  return (
    <View style={[styles.separator, leadingItem?.isNew && { backgroundColor: HIGHLIGHT }]}>
      <View style={{ height: separatorHeight(), backgroundColor: J6Colors.border }} />
    </View>
  );
}

/**
 * An 88 high image with 22 above and below takes 132; in the first row, with 4 above, it takes
 * 114. Check the heights in `listLayout.ts` when changing these.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12, height: ROW_HEIGHT, paddingVertical: 22, paddingHorizontal: 16 },
  firstRow: { height: FIRST_ROW_HEIGHT, paddingTop: 4 },
  layer: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  veil: { backgroundColor: 'white', opacity: 0.7 },
  image: { width: 88, height: 88 },
  faded: { opacity: 0.3 },
  disc: {
    position: 'absolute',
    width: 54,
    height: 54,
    padding: 6,
    borderRadius: 27,
    justifyContent: 'center',
    backgroundColor: '#b5b7bb',
  },
  badgeText: { fontSize: 11, lineHeight: 13, color: 'white', textAlign: 'center' },
  fill: { flex: 1 },
  facts: { justifyContent: 'space-between' },
  line: { flexDirection: 'row', alignItems: 'center' },
  title: { fontSize: 16, color: J6Colors.darkText },
  small: { fontSize: 14, color: J6Colors.lightText },
  number: { fontSize: 14, color: J6Colors.darkText },
  check: { marginRight: 3 },
  price: { minHeight: 24, justifyContent: 'flex-end' },
  edit: {
    width: 30,
    height: 30,
    borderRadius: 15,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#f3f3f5',
  },
  corner: { position: 'absolute', right: 16, bottom: 20 },
  separator: { paddingHorizontal: 16 },
});
