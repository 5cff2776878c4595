/*
 * Shows one product, with the product load deciding whether the page has anything to render, while
 * the community's mentions load beside it and fill their sections as they arrive. One hook scrolls
 * to reviews and is shared by the deals, the photos and the recommendations; another turns scroll
 * events into the buy bar's offset. A bus event about a new recommendation for this product makes
 * the reviews and the product load again.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import type { Id } from '#api/records.ts';
import { useFetchPartnerStoreStatus } from '#baby-registry/data/useFetchPartnerStoreStatus.ts';
import { Loaded } from '#common/Loaded.tsx';
import { MarkdownText } from '#components/j6/MarkdownText.tsx';
import { RowBoundary } from '#components/list/RowBoundary.tsx';
import { Sections } from '#components/list/Sections.tsx';
import { NavigationBarVSimple } from '#components/NavigationBars/NavigationBarVSimple.tsx';
import { SectionSeparator } from '#components/SectionSeparator.tsx';
import { useBusEvent } from '#native-modules/J6PubSub.ts';
import { J6PubSubEvents } from '#native-modules/J6PubSubEvents.ts';
import { StatusBar } from '#native-modules/StatusBar.tsx';
import { productTitle } from '#utils/productTitle.ts';
import { BuyBar, buyBarHeight } from './BuyBar.tsx';
import { CommunityPhotos } from './CommunityPhotos.tsx';
import { Deals } from './Deals.tsx';
import { AmazonReviews, Description } from './details.tsx';
import { mentionLine } from './mentions.ts';
import { ProductHeader } from './ProductHeader.tsx';
import { Recommendations } from './Recommendations.tsx';
import { RelatedPolls } from './RelatedPolls.tsx';
import { useBarShift } from './useBarShift.ts';
import { useMentions } from './useMentions.ts';
import { useProduct, type Visit } from './useProduct.ts';
import { useReviewScroll } from './useReviewScroll.ts';

interface Props extends Visit {
  /** A review to load first, scroll to and flash. */
  highlightedReplyId?: Id;
}

/** A product with its deals and with what the community has said about it. */
export function ReomdProductDetailPage(props: Props) {
  // The props are themselves a Visit, so channel_type and logInfo reach the impression log through
  // this call.
  const { load, toggleLike } = useProduct(props);
  const mentions = useMentions(props.goodsUuid, props.highlightedReplyId);
  // Takes the highlight from the mentions and not from the props, so that a review passed to
  // showReview later becomes the one to scroll to.
  const scroll = useReviewScroll(mentions.highlightedReplyId);
  const bar = useBarShift(buyBarHeight());

  useFetchPartnerStoreStatus();
  useBusEvent(J6PubSubEvents.RECOMMENDATION_CREATED, ({ goods_uuid, replyId }) => {
    // Before the product has loaded there is no uuid to compare with, so an earlier event is
    // dropped, as is one about another product.
    if (!load.data || goods_uuid !== load.data.goods_uuid) return;
    // Reloads only the reviews; the polls and questions stay as they are.
    mentions.showReview(replyId);
    // Loading the product again also records another visit, because the loader does both.
    load.refresh();
  });

  // Replaces the product's own retry, so that one press covers the mentions too: their failed
  // lists just stay empty and offer no retry. Only the product's result is returned, so the caller
  // doesn't wait for the mentions.
  const retry = () => {
    mentions.refresh();
    return load.retry();
  };
  // These lists have already lost the hidden replies, so a question whose answers are all hidden
  // isn't counted.
  const summary = mentionLine(mentions.reviews.length, mentions.questions.length, mentions.polls.length);
  return (
    <View style={styles.page}>
      <StatusBar statusBarStyle="dark-content" />
      <NavigationBarVSimple title={productTitle(load.data)} />
      <Loaded load={{ ...load, retry }}>
        {(product) => (
          <>
            <ScrollView ref={scroll.scrollView} {...bar.scrollProps}>
              <Sections record={product}>
                <ProductHeader product={product} onUpvote={() => toggleLike(product)}>
                  <Deals offers={product.goods_items} onToggle={scroll.stopFollowing} />
                  {summary ? <MarkdownText lightFont markdown={summary} textStyle={styles.summary} /> : null}
                </ProductHeader>
                <SectionSeparator />
                <CommunityPhotos photos={mentions.photos} onPressReviewPhoto={scroll.scrollToAnswerReview} />
                <Description html={product.description} />
                <AmazonReviews product={product} />
                <Recommendations product={product} mentions={mentions} scroll={scroll} />
                <RelatedPolls polls={mentions.polls} goodsUuid={product.goods_uuid} />
              </Sections>
              <View style={{ height: buyBarHeight() - 10 }} />
            </ScrollView>
            <RowBoundary record={product}>
              <BuyBar product={product} shift={bar.shift} />
            </RowBoundary>
          </>
        )}
      </Loaded>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white', overflow: 'hidden' },
  summary: { fontSize: 14, lineHeight: 20 },
});
