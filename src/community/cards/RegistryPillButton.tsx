/*
 * Dresses the shared registry button as a small pill, filled or outlined. It sets only texts,
 * colours and sizes; product, page source and GET handler pass through to AddToRegistryButton,
 * which receives the looks for the normal, adding and added states.
 */
import { StyleSheet } from 'react-native';
import type { GoodsRecord } from '#api/records.ts';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { ADDED_BACKGROUND, AddToRegistryButton } from './AddToRegistryButton.tsx';

interface Props {
  goods: GoodsRecord;
  pageSource?: string;
  /** The variant for a coloured background. */
  outlined?: boolean;
  /** Replaces the button's own handling of GET. */
  addToCart?: (goods: GoodsRecord) => void;
}

/** GET for users without a registry; ADD or ADDED for owners. */
export function RegistryPillButton({ outlined, ...props }: Props) {
  // One colour for the text and the spinner, so the button keeps its tone while it is adding.
  const color = outlined ? J6Colors.darkText : J6Colors.nivoPurple;
  return (
    <AddToRegistryButton
      {...props}
      successMessage="This product has been added!"
      normalText="GET"
      normalStyle={[styles.pill, outlined ? styles.outlined : styles.filled]}
      normalTextStyle={{ fontSize: 14, color }}
      addText="ADD"
      addingIndicatorColor={color}
      addedText="ADDED"
      addedImage="check"
      addedImageStyle={styles.tick}
      addedStyle={!outlined && styles.added}
      addedTextStyle={!outlined && styles.addedText}
    />
  );
}

/**
 * The width is fixed, so the pill keeps its size when ADD becomes ADDED; the radius is half of the
 * height, which rounds the ends fully.
 */
const styles = StyleSheet.create({
  pill: { width: 74, height: 30, borderRadius: 15 },
  filled: { backgroundColor: J6Colors.nivoPurple3 },
  outlined: { borderWidth: 1, borderColor: J6Colors.darkText },
  tick: { width: 11, height: 11, marginRight: 1 },
  added: { backgroundColor: ADDED_BACKGROUND },
  addedText: { color: 'white' },
});
