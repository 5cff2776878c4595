/*
 * Draws a review's text and images, the product it belongs to and its reactions, as one area that
 * opens the product page at that review. `openReview` holds the navigation and is exported, so
 * that a surrounding card can do the same on a tap outside this one. `ReviewBody` picks a layout
 * by the number of images.
 */
import { Image, StyleSheet, View } from 'react-native';
import type { GoodsRecord, ReplyRecord } from '#api/records.ts';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { SemiboldText, Text } from '#components/j6/Text.tsx';
import { PageNav } from '#native-modules/PageNav.ts';
import { ReplyReactionRow } from '#recommendations/cards/parts/ReactionRow.tsx';
import { TapArea } from '#recommendations/cards/parts/TapArea.tsx';
import { stripHtmlTags } from '#utils/html.ts';
import type { LogInfo } from '../feedCard.ts';
import { ProductReviewGoodsCard } from './ProductReviewGoodsCard.tsx';

/**
 * The places in the image row, used both as keys and as indexes into the images. Its length also
 * sets how many images count as hidden.
 */
const IMAGE_SLOTS = [0, 1, 2];

interface Props {
  goods?: GoodsRecord;
  reply?: ReplyRecord;
  goodsCardBGColor?: string;
  logInfo?: LogInfo;
  /** Called after the product page has been opened. */
  onPress?: () => void;
}

/** Opens the product page at the reply. */
export function openReview({ goods, reply, logInfo, onPress }: Props): void {
  // Without a product or a reply, neither the navigation nor the callback happens, so a caller
  // that logs in `onPress` logs only taps that opened a page.
  if (!goods || !reply) return;
  PageNav.openProductDetail(goods.goods_uuid, { logInfo, highlightedReplyId: reply.id });
  onPress?.();
}

/** A review or an answer, with the product that it recommends. */
export function ProductReviewReplyCard(props: Props) {
  const { goods, reply } = props;
  if (!goods || !reply) return null;
  // Shared by the card, the product and its channel icons, so a tap on the product also leads to
  // this review and not just to the top of the product page.
  const open = () => openReview(props);
  return (
    <TapArea style={styles.card} onPress={open}>
      <ReviewBody reply={reply} />
      <ProductReviewGoodsCard
        goods={goods}
        logInfo={props.logInfo}
        goodsCardBGColor={props.goodsCardBGColor}
        onPress={open}
        onPressChannelIcons={open}
      />
      <ReplyReactionRow reply={reply} style={styles.bottomLine} />
    </TapArea>
  );
}

/**
 * Three layouts: text alone, text beside a single image, or text above a row of three slots.
 */
function ReviewBody({ reply }: { reply: ReplyRecord }) {
  const images = reply.review_images ?? [];
  // `||` also skips an empty preview, in which case the full content is used with its HTML tags
  // removed.
  const words = reply.preview_content || stripHtmlTags(reply.content);
  // Null for an empty text, so that no blank `Text` takes up a line or a gap.
  const text = words ? (
    <Text numberOfLines={3} style={styles.text}>
      {words}
    </Text>
  ) : null;
  // With neither words nor images this returns null, and the product follows directly.
  if (images.length === 0) return text && <View style={styles.column}>{text}</View>;
  if (images.length === 1) {
    return (
      <View style={styles.row}>
        <View style={styles.besideImage}>{text}</View>
        <Image source={{ uri: images[0] }} style={styles.singleImage} />
      </View>
    );
  }
  // Five images give 2, so the third slot is covered with "+2". Three give 0 and two give -1,
  // which show no mask; with two images the third slot stays empty but keeps its width, so the
  // others don't grow.
  const hidden = images.length - IMAGE_SLOTS.length;
  return (
    <View style={styles.column}>
      {text}
      <View style={styles.slots}>
        {IMAGE_SLOTS.map((slot) => (
          <View key={slot} style={styles.slot}>
            {images[slot] ? <Image source={{ uri: images[slot] }} style={styles.slotImage} /> : null}
            {hidden > 0 && slot === IMAGE_SLOTS.length - 1 && (
              <View style={styles.mask}>
                <SemiboldText style={styles.more}>{`+${hidden}`}</SemiboldText>
              </View>
            )}
          </View>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { paddingHorizontal: 16, backgroundColor: 'white' },
  text: { fontSize: 16, lineHeight: 22, color: J6Colors.darkText },
  column: { gap: 6, marginTop: 10 },
  row: { flexDirection: 'row', gap: 6, marginTop: 16 },
  besideImage: { flex: 1 },
  singleImage: { width: 68, height: 68, borderRadius: 8 },
  slots: { flexDirection: 'row', gap: 4 },
  slot: { flex: 1, aspectRatio: 1, borderRadius: 8, overflow: 'hidden' },
  slotImage: { flex: 1, backgroundColor: J6Colors.gray },
  mask: {
    position: 'absolute',
    inset: 0,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0, 0, 0, 0.41)',
  },
  more: { fontSize: 24, color: 'white' },
  bottomLine: { marginTop: -6 },
});
