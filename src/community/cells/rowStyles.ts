import { StyleSheet } from 'react-native';
import { J6Colors } from '#components/j6/J6Colors.ts';

/** The rows of groups and offers: an image, a few lines of text and a control. */
export const rowStyles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 16,
    paddingVertical: 12,
    backgroundColor: 'white',
  },
  texts: { flex: 1, gap: 2 },
  name: { fontSize: 16, lineHeight: 20 },
  count: { fontSize: 13, lineHeight: 16, color: J6Colors.grey },
  description: { fontSize: 14, lineHeight: 18, color: J6Colors.lightText },
  pill: { width: 64, height: 30, paddingHorizontal: 0, borderRadius: 15, elevation: 0 },
});
