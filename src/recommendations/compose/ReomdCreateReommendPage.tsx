/*
 * Lets the user write a review of a product, or answer a question by recommending one. A topic id
 * from the opener makes it an answer; otherwise the chosen product supplies the topic that the
 * reply goes to. That one distinction also decides where the tags are sent, whether a tag is
 * required, and whether the product page opens afterwards. Saving sends tags and reply side by
 * side, then publishes the new recommendation and closes the composer.
 */
import { StyleSheet, View } from 'react-native';
import { userAddTagsToGoods } from '#api/goods.ts';
import { userAddTagsToTopic } from '#api/posting.ts';
import type { Id } from '#api/records.ts';
import { succeeded } from '#api/succeeded.ts';
import { MaskActivityIndicator } from '#common/MaskActivityIndicator.tsx';
import { NetworkErrorView } from '#common/NetworkErrorView.tsx';
import { ComposerFrame } from '#community/components/composer/ComposerFrame.tsx';
import { useSave } from '#community/components/composer/useSave.ts';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { LoggingEvent } from '#logging/LoggingEvent.ts';
import { J6PubSub } from '#native-modules/J6PubSub.ts';
import { J6PubSubEvents } from '#native-modules/J6PubSubEvents.ts';
import { NativeNavigator } from '#native-modules/NativeNavigator.ts';
import { PageNav } from '#native-modules/PageNav.ts';
import { PhotoGrid } from '#recommendations/components/composer/PhotoGrid.tsx';
import { RichTextField } from '#recommendations/components/composer/RichTextField.tsx';
import { REVIEW_PLACEHOLDER, sendReview } from '#recommendations/components/composer/sendReview.ts';
import { useProductChoice } from '#recommendations/components/composer/useProductChoice.tsx';
import { useReviewPhotos } from '#recommendations/components/composer/useReviewPhotos.ts';
import { useRichText } from '#recommendations/components/composer/useRichText.ts';
import { useOnMount } from '#utils/hooks/useOnMount.ts';
import { productTitle } from '#utils/productTitle.ts';
import { afterClosing } from './afterClosing.ts';
import { ComposerBar } from './ComposerBar.tsx';
import { FilledRow, PromptRow } from './FormRow.tsx';
import { TagRow } from './TagRow.tsx';
import { useTags } from './useTags.tsx';

interface Props {
  /** The product to review, which the user cannot change. */
  goodsUuid?: string;
  parentPageId?: string;
  /** The question to answer. Without one, the reply is a review. */
  topicId?: Id;
  pageSource?: string;
  date?: string;
  hash_tag?: string;
}

/** A product with this many tags takes no more. */
const ENOUGH_TAGS = 5;

/** Reviews a product, or answers a question with one. */
export function ReomdCreateReommendPage({ goodsUuid, parentPageId, topicId, pageSource, date, hash_tag }: Props) {
  // With no product from the opener, the search starts open, since choosing a product is the first
  // step.
  const choice = useProductChoice({ initialUuid: goodsUuid, startsSearching: !goodsUuid, pageSource: 'add_recom' });
  const text = useRichText();
  const photos = useReviewPhotos();
  const tags = useTags();
  const logParams = { page_source: pageSource, date, topic_id: topicId, hash_tag };
  useOnMount(() => LoggingEvent.PAGE_IMP_PRODUCT_RECOM_ADD_RECOMMENDATION(logParams));

  const { product } = choice;
  const uuid = product?.goods_uuid;
  // The question wins over the product's own review topic. For a review this stays undefined until
  // a product has loaded, which keeps Post disabled.
  const targetTopicId = topicId || product?.review_topic_id;

  // Sends the tags to the question for an answer and to the product for a review. With no tags, or
  // with neither a question nor a product, no request is made.
  const addTags = async () => {
    if (tags.list.length === 0) return;
    if (topicId) await succeeded(userAddTagsToTopic(topicId, tags.list));
    else if (uuid) await succeeded(userAddTagsToGoods(uuid, tags.list));
  };
  const [save, saving] = useSave(
    async (target: Id, close) => {
      LoggingEvent.BTN_CLK_PRODUCT_RECOM_POST_RECOMMEND({ ...logParams, tgt_uuid: uuid });
      // Started without waiting, so the tag request runs alongside the reply. It is awaited
      // further down, before the event is published, so that listeners who reload find the tagging
      // finished.
      const tagging = addTags();
      // An answer passes a product id even when no product is loaded, as an empty string. A review
      // passes undefined, which marks it as not being an answer.
      const answerGoodsUuid = topicId ? (uuid ?? '') : undefined;
      const reply = await sendReview(target, { text, photos: photos.list, answerGoodsUuid });
      if (!reply) return;
      await tagging;
      J6PubSub.publish(J6PubSubEvents.RECOMMENDATION_CREATED, {
        pageId: parentPageId,
        page_source: 'add_recommend',
        goods_uuid: uuid,
        topicId: target,
        replyId: reply.id,
        formType: topicId ? 'question-answer' : 'review-recommendation',
      });
      const openNext = close();
      // An answer returns the user to where they came from. A review goes on to the product page,
      // with the new reply highlighted.
      if (topicId || !uuid) return;
      openNext(() => afterClosing(() => PageNav.openProductDetail(uuid, { highlightedReplyId: reply.id })));
    },
    { closePage: NativeNavigator.popOrDismiss },
  );

  // The error page replaces the composer just when the opener fixed the product, because the user
  // cannot pick another. After a failed choice of their own, the product row stays and can be
  // pressed again.
  if (goodsUuid && choice.failed) return <NetworkErrorView showClose onRefresh={choice.retry} />;

  const productTags = product?.tags?.length ?? 0;
  // An answer's tags go to the question, not to the product.
  const needsTag = !topicId && Boolean(product) && productTags === 0;
  const busy = choice.loading || saving;
  // Needs a target topic and text that is more than spaces. For a review of a product with 0 tags,
  // one tag must be added as well; with 1 tag already on the product, none is needed.
  const canPost = Boolean(targetTopicId && text.content.trim()) && !(needsTag && tags.list.length === 0) && !busy;
  return (
    <View style={styles.page}>
      <ComposerFrame
        saving={saving}
        renderBar={(close) => (
          <ComposerBar
            title={goodsUuid ? 'Recommend this product' : 'Recommend a product'}
            canPost={canPost}
            onClose={close}
            onPost={() => targetTopicId && save(targetTopicId)}
          />
        )}
      >
        <PromptRow
          icon="product"
          text={product ? productTitle(product) : 'Add a product to recommend'}
          textStyle={product && styles.product}
          hasArrow={!product}
          onPress={goodsUuid ? undefined : choice.search}
        />
        <View style={styles.review}>
          <RichTextField
            text={text}
            placeholder={REVIEW_PLACEHOLDER}
            photo={photos.isFull ? 'disabled' : 'enabled'}
            onInsertImage={photos.pick}
          />
        </View>
        {photos.list.length === 0 ? (
          <PromptRow icon="image" text="Add life photos of the product" onPress={photos.pick} />
        ) : (
          <FilledRow icon="image">
            <PhotoGrid photos={photos} />
          </FilledRow>
        )}
        {product && productTags < ENOUGH_TAGS && <TagRow tags={tags} isRequired={needsTag} />}
      </ComposerFrame>
      {/* These come after the frame, not inside it, so that a sheet that is open from the start gets the back key first. */}
      {choice.sheet}
      {text.stickerKeyboard}
      {tags.dialog}
      {busy && <MaskActivityIndicator />}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  product: { color: J6Colors.nivoPurple },
  review: { marginTop: 6 },
});
