/*
 * Holds the sizes, colours and spacing that several topic cells have in common, so that rows of
 * different kinds line up in one list.
 */
import { StyleSheet } from 'react-native';
import { J6Colors } from '#components/j6/J6Colors.ts';

/**
 * Kept outside the style sheet because the counter components take it as a `fontSize` prop.
 */
export const COUNTER_FONT_SIZE = 18;

/** The styles that the topic, story and product-poll cells share. */
export const topicCellStyles = StyleSheet.create({
  cell: { gap: 8, paddingHorizontal: 16, paddingVertical: 12, backgroundColor: 'white' },
  title: { fontSize: 17, lineHeight: 22 },
  description: { fontSize: 16, lineHeight: 22 },
  note: { fontSize: 13, color: J6Colors.lightText },
  besideThumbnail: { flexDirection: 'row', gap: 12 },
  fill: { flex: 1 },
  footer: { flexDirection: 'row', alignItems: 'center', gap: 20, marginTop: 4 },
  footerText: { flex: 1, textAlign: 'right', fontSize: 13, color: J6Colors.lightText },
});
