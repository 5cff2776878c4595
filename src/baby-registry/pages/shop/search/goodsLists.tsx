/*
 * Renders products in two forms: a scrolling list and a footer of recommendations that sits inside
 * such a list. Both draw the same row, which reads from the registry whether its product is
 * already added and from the shared adder whether an add is under way. Only the list tracks seen
 * rows, and it reports taps only when given a keyword.
 */
import { Fragment, type ReactElement } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import Svg, { Line } from 'react-native-svg';
import { logSponsoredImpression, reportSearchHit } from '#baby-registry/data/foundGoods.ts';
import type { GoodsWithItems } from '#baby-registry/data/registryThunks.ts';
import { useRegistryItem } from '#baby-registry/data/useOwnRegistry.ts';
import { Icon } from '#components/Icon.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { SemiboldText } from '#components/j6/Text.tsx';
import { ListSeparator } from '#components/list/ListSeparator.tsx';
import { RowBoundary } from '#components/list/RowBoundary.tsx';
import { useRowRenderer } from '#components/list/useRowRenderer.tsx';
import { useSeenRows } from '#components/list/useSeenRows.ts';
import { Color } from '#nivo-ui/Color.ts';
import { GoodsSearchCard } from '#scenes/cards/GoodsSearchCard.tsx';
import { iosSafeBottomPadding } from '#utils/screen.ts';
import { type GoodsAdder, SEARCH_SOURCE } from './useAddGoods.ts';

interface RowProps {
  goods: GoodsWithItems;
  adder: GoodsAdder;
  /**
   * Left out for recommended products in the footer, whose taps belong to no search.
   */
  onHit?: (type: 'add' | 'view') => void;
}

/**
 * `added` comes from the registry through a hook in the row itself, so it follows the registry and
 * not the search result, which may be older.
 */
function GoodsRow({ goods, adder, onHit }: RowProps) {
  const added = Boolean(useRegistryItem(goods.uuid));
  return (
    <GoodsSearchCard
      goods={goods}
      added={added}
      isAdding={adder.addingUuids.includes(goods.uuid)}
      pageSource={SEARCH_SOURCE}
      onAdd={() => {
        // The hit is reported before the add starts, so it counts the tap and not the outcome.
        onHit?.('add');
        adder.add(goods);
      }}
      onPress={() => onHit?.('view')}
    />
  );
}

interface ListProps {
  goods: readonly GoodsWithItems[];
  /**
   * Passed down from the page rather than created here, so that every list on the page shows the
   * same adds in progress.
   */
  adder: GoodsAdder;
  /** The keyword that found these products. Taps on them are reported as hits of that search. */
  keyword?: string;
  header: ReactElement;
  footer?: ReactElement;
}

/** A list of products that reports the impressions of its sponsored rows. */
export function GoodsList({ goods, adder, keyword, header, footer }: ListProps) {
  const seen = useSeenRows(logSponsoredImpression);
  // `index` is the position in `goods`, counted from 0, and goes into the hit report. The keyword
  // and the uuids being added are handed over next to the callback because a row's output depends
  // on them as well as on its item.
  const renderItem = useRowRenderer<GoodsWithItems>(
    ({ item, index }) => (
      <GoodsRow goods={item} adder={adder} onHit={(type) => keyword && reportSearchHit(keyword, type, item, index)} />
    ),
    { keyword, adding: adder.addingUuids },
  );
  return (
    <FlatList
      {...seen}
      data={goods}
      keyExtractor={({ uuid }) => uuid}
      renderItem={renderItem}
      keyboardDismissMode="on-drag"
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={{ paddingBottom: iosSafeBottomPadding() }}
      ItemSeparatorComponent={ListSeparator}
      ListHeaderComponent={header}
      ListFooterComponent={footer}
    />
  );
}

/**
 * The dashed line is 2 thick and centred at y = 1, so it fills the drawing's height of 2 exactly
 * without being clipped.
 */
export function RecommendedHeading() {
  return (
    <View style={styles.heading}>
      <Svg width="100%" height={2}>
        <Line x1={0} y1={1} x2="100%" y2={1} stroke={J6Colors.border} strokeWidth={2} strokeDasharray="2 4" />
      </Svg>
      <View style={styles.titleRow}>
        <Icon name="hot" size={20} color={Color.Orange} />
        <SemiboldText accessibilityRole="header" style={styles.title}>
          New best recommendations:
        </SemiboldText>
      </View>
    </View>
  );
}

/** The recommended products under a search's results. They log no impressions there. */
export function RecommendedFooter({ goods, adder }: Pick<ListProps, 'goods' | 'adder'>) {
  // Returning null also drops the heading, which would otherwise stand above nothing.
  if (goods.length === 0) return null;
  // These rows are all rendered at once, since a footer is a single element to the enclosing
  // `FlatList`. Separators are therefore placed by hand before each row but the first: three
  // products get two.
  return (
    <>
      <RecommendedHeading />
      {goods.map((entry, index) => (
        <Fragment key={entry.uuid}>
          {index > 0 && <ListSeparator />}
          <RowBoundary record={entry}>
            <GoodsRow goods={entry} adder={adder} />
          </RowBoundary>
        </Fragment>
      ))}
    </>
  );
}

const styles = StyleSheet.create({
  heading: { gap: 16, paddingHorizontal: 16, paddingTop: 16 },
  titleRow: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  title: { fontSize: 16 },
});
