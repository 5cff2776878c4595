/*
 * Lays out the products of a poll as a horizontal strip of cells. Before the vote, each cell has a
 * VOTE button and the products keep the order they came in; after it, they are sorted by votes and
 * show a share and a bar. The strip keeps no state: `voted` chooses the mode, and presses go back
 * to the parent with the whole product.
 */
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import type { GoodsRecord, ProductPollOption } from '#api/records.ts';
import { GoodsImage } from '#common/GoodsImage.tsx';
import { PillButton } from '#components/j6/J6Button.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { BoldText, SemiboldText } from '#components/j6/Text.tsx';
import { TapArea } from '#recommendations/cards/parts/TapArea.tsx';
import { productTitle } from '#utils/productTitle.ts';
import { totalVotes, votesOf } from '#utils/TopicUtils.ts';
import { PercentageBar } from './PercentageBar.tsx';

/**
 * Only the first three places get a "#1" to "#3" label; the rest show just their share.
 */
const RANKED_PRODUCTS = 3;

export type PollProduct = ProductPollOption & { goods: GoodsRecord };

interface Props {
  products: PollProduct[];
  /** Shows the products by rank, with their shares in place of the vote buttons. */
  voted: boolean;
  onVote: (product: PollProduct) => void;
  onPress: (product: PollProduct) => void;
}

export function PollProductStrip({ products, voted, onVote, onPress }: Props) {
  // Leaves room for three and a half cells, so the cut-off one hints at scrolling. A window 428
  // wide gives (428 - 78) / 3.5 = 100.
  const width = (useWindowDimensions().width - 78) / 3.5;
  const total = totalVotes(products);
  // `sort` reorders an array in place, so a copy is sorted to leave the caller's `products` as
  // they were. Products with equal votes keep their original order.
  const shown = voted ? [...products].sort((a, b) => votesOf(b) - votesOf(a)) : products;

  // `place` is the zero-based index in `shown`. It is a rank only after the vote, hence the check
  // on `voted` before the label is drawn.
  const renderCell = (product: PollProduct, place: number) => {
    // Without votes the share is 0, which avoids dividing by zero. One vote of three gives 33.33:
    // the label rounds it to "33%" while the bar gets the unrounded 0.3333, so labels may not add
    // up to 100.
    const percent = total ? (votesOf(product) * 100) / total : 0;
    return (
      <TapArea key={product.option_index} style={[styles.cell, { width }]} onPress={() => onPress(product)}>
        <GoodsImage uri={product.goods.main_image} imageStyle={{ width, height: width }} containerStyle={styles.image}>
          {voted && place < RANKED_PRODUCTS && (
            <View style={styles.rank}>
              <BoldText style={styles.rankText}>{`#${place + 1}`}</BoldText>
            </View>
          )}
        </GoodsImage>
        <SemiboldText numberOfLines={2} style={styles.title}>
          {productTitle(product.goods)}
        </SemiboldText>
        {voted ? (
          <>
            <BoldText style={styles.share}>{`${Math.round(percent)}%`}</BoldText>
            <PercentageBar percentage={percent / 100} style={styles.bar} />
          </>
        ) : (
          <PillButton highlighted text="VOTE" style={styles.vote} onPress={() => onVote(product)} />
        )}
      </TapArea>
    );
  };
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      scrollsToTop={false}
      contentContainerStyle={styles.strip}
    >
      {shown.map(renderCell)}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  strip: { paddingLeft: 16 },
  cell: { marginRight: 8 },
  image: { borderRadius: 8, borderWidth: StyleSheet.hairlineWidth },
  rank: {
    position: 'absolute',
    top: 0,
    left: 0,
    paddingHorizontal: 6,
    paddingVertical: 2,
    borderBottomRightRadius: 8,
    backgroundColor: J6Colors.nivoOrange,
  },
  rankText: { fontSize: 12, color: 'white' },
  title: { minHeight: 36, marginVertical: 6, fontSize: 14, lineHeight: 18, color: J6Colors.darkText },
  share: { fontSize: 16, color: J6Colors.nivoPurple },
  bar: { height: 6, marginTop: 4 },
  vote: { width: 68, height: 24, paddingHorizontal: 0 },
});
