/*
 * Puts a `ProductReviewReplyCard` under its author, in two forms: a framed feed card with a
 * heading and a link, and bare content for use inside another container. Both build one `review`
 * object and give it to the inner card and to `openReview`, so a tap on the heading or the author
 * has the same effect as a tap on the review. Navigation comes first and the caller's click
 * callback second.
 */
import { StyleSheet, View } from 'react-native';
import type { GoodsRecord, ReplyRecord } from '#api/records.ts';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { SemiboldText, Text } from '#components/j6/Text.tsx';
import { PageNav } from '#native-modules/PageNav.ts';
import { CardBottomAction } from '#recommendations/cards/parts/CardBottomAction.tsx';
import { CardContainer } from '#recommendations/cards/parts/CardContainer.tsx';
import { CardHeading } from '#recommendations/cards/parts/CardHeading.tsx';
import { TapArea } from '#recommendations/cards/parts/TapArea.tsx';
import { CardAvatar, UserInfoBlock } from '#recommendations/cards/parts/UserInfoBlock.tsx';
import { CARD_PAGE_SOURCE, type FeedCardProps } from '../feedCard.ts';
import { openReview, ProductReviewReplyCard } from './ProductReviewReplyCard.tsx';

/** A highlighted review, with a link to all reviews of its product. */
export function ReplyGroupCard({ feed, onLogCardClick }: Pick<FeedCardProps, 'feed' | 'onLogCardClick'>) {
  const { reply, goods } = feed;
  // The frame is drawn here, so the check must be here too: the inner card's own null would leave
  // a heading and a link around nothing.
  if (!reply || !goods) return null;
  const logInfo = { page_source: CARD_PAGE_SOURCE, card_type: feed.type };
  // `onPress` runs after the page has opened, which is how a tap on the review reaches the click
  // log.
  const review = { reply, goods, logInfo, onPress: () => onLogCardClick?.(feed) };
  // Opens the product page without a highlighted reply, unlike `openReview`. It does not go
  // through that function, so it has to log the click itself.
  const openAllReviews = () => {
    PageNav.openProductDetail(goods.goods_uuid, { logInfo });
    onLogCardClick?.(feed);
  };
  return (
    <CardContainer>
      <TapArea onPress={() => openReview(review)}>
        <CardHeading subtitle={feed.subtitle} title={feed.title} color={feed.styles?.bg_color} />
        <UserInfoBlock user={reply.author} style={styles.author} />
        <ProductReviewReplyCard {...review} />
        <CardBottomAction name="See all reviews" onPress={openAllReviews} />
      </TapArea>
    </CardContainer>
  );
}

/**
 * Takes the card type and page source directly, where `ReplyGroupCard` reads the type from a feed
 * item and uses a fixed source.
 */
interface ContentProps {
  reply?: ReplyRecord;
  goods?: GoodsRecord;
  type: string;
  pageSource: string;
  onClickCard?: () => void;
}

/** An answer or a review under its author. */
export function ReplyCardContent({ reply, goods, type, pageSource, onClickCard }: ContentProps) {
  // `reply` and `goods` are optional for the caller, but a review needs both to have a page to
  // open.
  if (!reply || !goods) return null;
  const { author } = reply;
  const logInfo = { page_source: pageSource, card_type: type, date: '' };
  // `onClickCard` may be undefined; `openReview` then just navigates.
  const review = { reply, goods, logInfo, onPress: onClickCard };
  // The avatar is drawn even without an author, while the name and bio lines are left out. An
  // empty bio adds no second line.
  return (
    <TapArea onPress={() => openReview(review)}>
      <View style={[styles.author, styles.row]}>
        <CardAvatar user={author} size={34} fontSize={8} profileSource="ideas-reply-card" />
        {author && (
          <View style={styles.lines}>
            <SemiboldText numberOfLines={1} style={styles.line}>
              {author.first_name}
            </SemiboldText>
            {author.bio ? (
              <Text numberOfLines={1} style={styles.line}>
                {author.bio}
              </Text>
            ) : null}
          </View>
        )}
      </View>
      <ProductReviewReplyCard {...review} />
    </TapArea>
  );
}

const styles = StyleSheet.create({
  author: { marginTop: 14, marginHorizontal: 16 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  lines: { flex: 1 },
  line: { fontSize: 16, lineHeight: 20, color: J6Colors.darkText },
});
