/*
 * Chooses between three layouts for adding a comment, depending on the kind of topic and on
 * whether the app uses a floating action button. The checks run from top to bottom, and the first
 * match wins: a round button in the corner, nothing at all, or a centred row of buttons. The
 * component holds no state and reports presses through its two callbacks.
 */
import { StyleSheet } from 'react-native';
import type { TopicRecord } from '#api/records.ts';
import { BoxNoneView } from '#components/j6/BoxNoneView.tsx';
import { hasFloatingActionButton } from '#components/j6/FabEnabledApps.ts';
import { J6Button } from '#components/j6/J6Button.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { iosSafeBottomPadding } from '#utils/screen.ts';
import { isArticleTopic, isProductLikeTopic } from '#utils/TopicUtils.ts';

interface Props {
  topic: TopicRecord;
  /** Set when the page is embedded in the home, whose create button occupies the corner. */
  besideCreateButton?: boolean;
  onComment: () => void;
  /**
   * Reachable from the centred row alone, and not for product-like topics; the round button offers
   * no stickers.
   */
  onSticker: () => void;
}

/** The buttons that float over the bottom of the comments. */
export function CommentButtons({ topic, besideCreateButton, onComment, onSticker }: Props) {
  const isProductLike = isProductLikeTopic(topic);
  // Comes before the article check, so an article still gets the round button in apps with a
  // floating action button. Product-like topics skip this layout because their button needs its
  // text.
  if (!isProductLike && hasFloatingActionButton()) {
    return (
      <J6Button
        accessibilityLabel="Add a comment"
        image="comment"
        tintColor="white"
        style={[styles.button, styles.round, styles.corner, besideCreateButton && styles.besideCorner]}
        onPress={onComment}
      />
    );
  }
  // Without the floating button, an article gets no buttons here.
  if (isArticleTopic(topic)) return null;
  return (
    <BoxNoneView style={[styles.row, { bottom: iosSafeBottomPadding(10) }]}>
      <J6Button
        text={isProductLike ? 'Add a recommendation' : 'Add a comment'}
        image={isProductLike ? 'add-circle' : undefined}
        tintColor="white"
        style={[styles.button, styles.pill, !isProductLike && styles.comment]}
        textStyle={styles.text}
        imageStyle={styles.plus}
        onPress={onComment}
      />
      {!isProductLike && (
        <J6Button
          accessibilityLabel="Send a sticker"
          image="smile"
          style={[styles.button, styles.sticker]}
          onPress={onSticker}
        />
      )}
    </BoxNoneView>
  );
}

/**
 * The offset of besideCorner is 16 + 56 + 16 = 88: the margin of the corner, the width of a round
 * button and a gap of 16. It has to follow corner in the style array to replace its right offset
 * of 16. The radii are half the heights, which gives round ends.
 */
const styles = StyleSheet.create({
  row: { position: 'absolute', left: 0, right: 0, flexDirection: 'row', justifyContent: 'center', gap: 10 },
  button: { backgroundColor: J6Colors.nivoPurple, boxShadow: '0 2px 10px rgba(69, 64, 112, 0.3)' },
  round: { width: 56, height: 56, borderRadius: 28 },
  corner: { position: 'absolute', right: 16, bottom: 16 },
  besideCorner: { right: 16 + 56 + 16 },
  pill: { height: 50, paddingHorizontal: 20, borderRadius: 25 },
  comment: { width: 168 },
  text: { fontSize: 16 },
  plus: { width: 20, height: 20, marginRight: 6 },
  sticker: { width: 50, height: 50, borderRadius: 25, backgroundColor: 'white' },
});
