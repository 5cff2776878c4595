import type { TopicRecord } from '#api/records.ts';
import { getDateStringWithoutYear } from './dates.ts';
import { imagesInHtml } from './html.ts';
import { Flag } from './recordValues.ts';

export { filterByAge as filterTopics } from './AgeFilter.ts';
export { imagesInHtml, stickersInHtml, stripHtmlTags } from './html.ts';
export { Flag } from './recordValues.ts';

type Topic = TopicRecord | null | undefined;

/** These strings are both shown and sent. */
export const reportReasons = ['Wrong group', 'Rude', 'Obscene', 'Spam', 'Solicitation', 'Safety Concern'];

/** Whether the topic has every bit of the flag. */
export function hasFlag(topic: Topic, flag: number): boolean {
  return Boolean(topic?.flags) && ((topic?.flags ?? 0) & flag) === flag;
}

const test = (flag: number) => (topic: Topic) => hasFlag(topic, flag);

export const isAnonymous = test(Flag.Anonymous);
export const isPinned = test(Flag.Announcement);
export const isPollTopic = test(Flag.Poll);
export const isPhotoTopic = test(Flag.Photo);
export const containsTMI = test(Flag.Warning);
export const isURLTopic = test(Flag.URL);
export const isNoComment = test(Flag.NoComment);
export const shouldHideTopic = test(Flag.AdminHide);
export const isVideoTopic = test(Flag.Video);
export const isPending = test(Flag.Pending);
export const isPromotionTopic = test(Flag.Promotion);
export const isProductQuestionTopic = test(Flag.ProductQuestion);
export const isProductPollTopic = test(Flag.ProductPoll);
export const isProductReviewTopic = test(Flag.ProductReview);
export const isGiftForward = test(Flag.GiftForward);
export const isArticleTopic = test(Flag.ArticleTopic);

export const isEvent = (topic: Topic): boolean => hasFlag(topic, Flag.IsEvent) && Boolean(topic?.event_id);
export const isProductLikeTopic = (topic: Topic): boolean => isProductPollTopic(topic) || isProductQuestionTopic(topic);
export const isStoryTopic = (topic: Topic): boolean => /^(?:LISTICLE|STORY)$/.test(topic?.show_as_br_story ?? '');

/** The votes of an option, also when the count is missing or no number. */
export const votesOf = (option?: { votes?: number }): number => Number(option?.votes) || 0;

export const totalVotes = (options: { votes?: number }[] = []): number =>
  options.reduce((sum, option) => sum + votesOf(option), 0);

/** "3 votes ", with a trailing space for the text that follows; empty without votes. */
export function getTotoalVotedString(topic: Topic): string {
  if (!isPollTopic(topic)) return '';
  const votes = totalVotes(topic?.options);
  return votes ? `${votes} vote${votes === 1 ? '' : 's'} ` : '';
}

/** The comments without their sub-comments. On a product topic they are its recommendations. */
export const countTopLevelComments = ({ count_replies = 0, count_subreplies = 0 }: TopicRecord): number =>
  count_replies - count_subreplies;

export const imagesInTopic = (topic: Topic, limit = 0): string[] => imagesInHtml(topic?.content, limit);

export function getDateString({ time_created }: { time_created?: number }): string {
  return time_created ? getDateStringWithoutYear(time_created) : '';
}
