import { Keyboard } from 'react-native';
import { unlessRefused } from '#api/client.ts';
import { createReplyToTopic } from '#api/posting.ts';
import type { Id, ReplyRecord } from '#api/records.ts';
import { savedRecord } from '#community/components/composer/savedRecord.ts';
import { type ComposerImage, GoodsCardElement, htmlFromElements, reviewPhotoHtml } from '#utils/ElementUtils.ts';
import type { RichText } from './useRichText.ts';

export const REVIEW_PLACEHOLDER = 'Write a review (Your review will help people make better choices)';

interface Review {
  text: Pick<RichText, 'content' | 'getImageToUpload'>;
  photos: ComposerImage[];
  /** Makes the reply an answer, which starts with this product's card. Empty for an answer without a product. */
  answerGoodsUuid?: string;
}

function buildReviewContent({ text, photos, answerGoodsUuid }: Review): string {
  const card = answerGoodsUuid === undefined ? '' : htmlFromElements([GoodsCardElement(answerGoodsUuid)]);
  return card + text.content + photos.map(reviewPhotoHtml).join('\n');
}

/** Posts a review or an answer with its images. A failure shows a toast and resolves to undefined. */
export function sendReview(topicId: Id, review: Review): Promise<ReplyRecord | undefined> {
  const { text, photos, answerGoodsUuid = '' } = review;
  Keyboard.dismiss();
  const images = { ...text.getImageToUpload(), ...Object.fromEntries(photos.map((photo) => [photo.uri, photo])) };
  const request = createReplyToTopic(topicId, buildReviewContent(review), images, false, '', '', '', answerGoodsUuid);
  return savedRecord(request.then(unlessRefused), 'result', 'Failed to post recommendation.');
}
