/*
 * Fills the featured layout with one product: brand and title, image, and a row with the vote and
 * registry buttons. If the feed item has a reply, its text is quoted below with the author and a
 * link to more recommendations. The card and that link share one handler, which opens the product
 * page and then reports the click.
 */
import { StyleSheet } from 'react-native';
import { GoodsImage } from '#common/GoodsImage.tsx';
import { RegistryPillButton } from '#community/cards/RegistryPillButton.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { SemiboldText, Text } from '#components/j6/Text.tsx';
import { PageNav } from '#native-modules/PageNav.ts';
import { CardBottomAction } from '#recommendations/cards/parts/CardBottomAction.tsx';
import { VoteCommentBtn } from '#recommendations/cards/parts/ReactionRow.tsx';
import { UserInfoBlock } from '#recommendations/cards/parts/UserInfoBlock.tsx';
import { TopProductRibbon } from '#recommendations/img/ribbons.tsx';
import { SponsoredTagV2 } from '#recommendations/img/sponsored_tag_v2.tsx';
import { stripHtmlTags } from '#utils/html.ts';
import { productTitle } from '#utils/productTitle.ts';
import { CARD_PAGE_SOURCE, type FeedCardProps } from '../feedCard.ts';
import { FeaturedCard } from './FeaturedCard.tsx';

export function TopProductCard({ feed, pageSource, onLogCardClick, handleClickGetButton }: FeedCardProps) {
  const { goods, reply } = feed;
  // The whole card depends on the product, so a reply without one isn't shown.
  if (!goods) return null;
  // One is taken off for the reply quoted on the card. With 5 replies the link says "See 4 more
  // recommendations"; with 1 the result is 0, and with no count it is -1, and both give the text
  // without a number.
  const others = (goods.count_replies ?? 0) - 1;
  const open = () => {
    // The product page and the vote button get `CARD_PAGE_SOURCE`, while the registry button gets
    // the `pageSource` of the caller.
    PageNav.openProductDetail(goods.goods_uuid, { logInfo: { page_source: CARD_PAGE_SOURCE, card_type: feed.type } });
    onLogCardClick?.(feed);
  };
  // The sponsored tag is drawn as a child of the image to sit at its bottom centre, and
  // `allowShowSponsoredTag` is false so that it isn't shown twice. The reply's HTML tags are
  // stripped because the quote is plain text. A missing date reaches `handleClickGetButton` as an
  // empty string.
  return (
    <FeaturedCard
      feedStyle={feed.styles}
      Ribbon={TopProductRibbon}
      onPress={open}
      texts={
        <>
          <SemiboldText numberOfLines={1} style={{ fontSize: 14, color: feed.styles?.color }}>
            {goods.brand}
          </SemiboldText>
          <SemiboldText numberOfLines={2} style={styles.title}>
            {productTitle(goods)}
          </SemiboldText>
        </>
      }
      image={
        <GoodsImage
          goods={goods}
          imageStyle={styles.imageSize}
          allowShowSponsoredTag={false}
          containerStyle={styles.image}
        >
          {goods.showSponsoredTag ? <SponsoredTagV2 style={styles.sponsored} /> : null}
        </GoodsImage>
      }
      bottomRow={
        <>
          <VoteCommentBtn
            feed={feed}
            goods={goods}
            pageSource={CARD_PAGE_SOURCE}
            type="product recommendation"
            tintColor={J6Colors.darkText}
          />
          <RegistryPillButton
            outlined
            goods={goods}
            pageSource={pageSource}
            addToCart={() => handleClickGetButton?.(goods, feed.type, feed.date ?? '')}
          />
        </>
      }
    >
      {reply && (
        <>
          <Text numberOfLines={2} style={styles.quote}>{`“${stripHtmlTags(reply.content)}”`}</Text>
          <UserInfoBlock user={reply.author} style={styles.author} />
          <CardBottomAction
            name={others > 0 ? `See ${others} more recommendations` : 'See more recommendations'}
            onPress={open}
          />
        </>
      )}
    </FeaturedCard>
  );
}

/**
 * `imageSize` equals the 140 by 140 white box of `FeaturedCard`, so the image fills it; the two
 * have to change together.
 */
const styles = StyleSheet.create({
  title: { fontSize: 16, color: J6Colors.darkText },
  image: { borderWidth: 0 },
  imageSize: { width: 140, height: 140 },
  sponsored: { position: 'absolute', bottom: 0, alignSelf: 'center' },
  quote: { margin: 16, marginBottom: 12, fontSize: 16, lineHeight: 22, color: J6Colors.darkText },
  author: { marginHorizontal: 16, marginBottom: 14 },
});
