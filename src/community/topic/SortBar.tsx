/*
 * Shows a heading and a choice of sort orders above the comments. The current order comes in
 * through sortBy and a new one goes out through onSort, so the bar keeps no state and the
 * highlight moves once the parent passes the new value. Product-like topics get a heading with a
 * count and a note about commissions.
 */
import { StyleSheet, View } from 'react-native';
import type { TopicRecord } from '#api/records.ts';
import { J6Button } from '#components/j6/J6Button.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { SemiboldText, Text } from '#components/j6/Text.tsx';
import { formatCount, pluralize } from '#utils/numbers.ts';
import { CommentSortBy } from '#utils/recordValues.ts';
import { countTopLevelComments, isProductLikeTopic } from '#utils/TopicUtils.ts';

/**
 * Shown from left to right in this order. The texts also serve as React keys, so they must differ
 * from each other.
 */
const ORDERS = [
  { text: 'Top', order: CommentSortBy.UPVOTES },
  { text: 'New', order: CommentSortBy.TIME },
];

interface Props {
  topic: TopicRecord;
  /**
   * One of the orders above; with any other value neither button is highlighted, and both can be
   * pressed.
   */
  sortBy: number;
  onSort: (sortBy: number) => void;
}

/** The bar above the comments that changes their order. */
export function SortBar({ topic, sortBy, onSort }: Props) {
  const isProductLike = isProductLikeTopic(topic);
  // Appears in the heading of product-like topics alone; other topics show the plain word without
  // a number.
  const count = countTopLevelComments(topic);
  return (
    <View style={styles.area}>
      <View style={styles.bar}>
        <SemiboldText accessibilityRole="header" style={styles.title}>
          {isProductLike ? `${pluralize(count, 'Recommendation')} (${formatCount(count)})` : 'Comment'}
        </SemiboldText>
        {ORDERS.map(({ text, order }) => (
          <J6Button
            key={text}
            text={text}
            selected={sortBy === order}
            style={styles.order}
            textStyle={[styles.orderText, sortBy !== order && styles.otherOrder]}
            onPress={() => {
              // Pressing the current order does nothing, which spares the parent a needless
              // change.
              if (sortBy !== order) onSort(order);
            }}
          />
        ))}
      </View>
      {isProductLike && (
        <Text style={styles.disclosure}>
          Nivo may earn a commission from the company if a purchase is successfully made on their site.
        </Text>
      )}
    </View>
  );
}

/**
 * The order buttons are as tall as the bar, 44, so the whole height reacts to touches although the
 * text is small. The colour of otherOrder is applied after orderText and dims the order that is
 * not in use.
 */
const styles = StyleSheet.create({
  area: {
    paddingHorizontal: 16,
    backgroundColor: 'white',
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: J6Colors.border,
  },
  bar: { flexDirection: 'row', alignItems: 'center', height: 44 },
  title: { flex: 1, fontSize: 16 },
  order: { height: 44, marginLeft: 20 },
  orderText: { fontSize: 14 },
  otherOrder: { color: J6Colors.lightText },
  disclosure: { marginBottom: 10, fontSize: 12, lineHeight: 16, color: J6Colors.lightText },
});
