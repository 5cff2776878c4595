/*
 * Draws a poll as a bordered box with its title and, per item, a label, a percentage and a bar
 * filled to the same share.
 */
import { StyleSheet, View } from 'react-native';
import { inOrder } from '#components/base/inOrder.ts';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { SemiboldText, Text } from '#components/j6/Text.tsx';

interface Item {
  title: string;
  /** From 0 to 100. */
  percent: number;
}

/**
 * The number is rounded to one decimal but the bar is not: 33.37 reads "33.4%" and fills 33.37% of
 * the track. The track hides overflow, so its round corners clip the bar, and a percent above 100
 * would look like a full one.
 */
const renderItem = ({ title, percent }: Item) => (
  <View style={styles.item}>
    <View style={styles.texts}>
      <Text style={styles.itemTitle}>{title}</Text>
      <Text style={styles.percent}>{percent.toFixed(1)}%</Text>
    </View>
    <View style={styles.track}>
      <View style={[styles.fill, { width: `${percent}%` }]} />
    </View>
  </View>
);

/** The final result of a poll. */
export function PollResult({ title, items }: { title: string; items: Item[] }) {
  return (
    <View style={styles.box}>
      <SemiboldText style={styles.title}>{title}</SemiboldText>
      {inOrder(items, renderItem)}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { padding: 16, borderRadius: 8, borderWidth: 1, borderColor: J6Colors.border },
  title: { fontSize: 18, lineHeight: 24 },
  item: { marginTop: 12 },
  texts: { flexDirection: 'row', marginBottom: 6 },
  itemTitle: { flex: 1, fontSize: 16, lineHeight: 20 },
  percent: { marginLeft: 12, fontSize: 16, lineHeight: 20, color: J6Colors.lightText },
  track: { height: 5, borderRadius: 2.5, backgroundColor: J6Colors.gray, overflow: 'hidden' },
  fill: { height: 5, backgroundColor: J6Colors.nivoPurple },
});
