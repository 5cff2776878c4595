/*
 * Holds independent helpers that turn raw values into what the registry's pages show. They keep no
 * state, but two of them read the app switches or the current time, so equal arguments can give
 * different results.
 */
import dayjs from 'dayjs';
import type { RecommendFeedItem } from '#api/recommendations.ts';
import type { ResponseMap } from '#api/records.ts';
import { mapGoodsToOption } from '#utils/productPolls.ts';
import { isProductPollTopic } from '#utils/TopicUtils.ts';
import { appSwitches } from './appSwitches.ts';
import { Pregnancy } from './registryConstants.ts';

export const introPageABTest = (): boolean => appSwitches().introDesign === 'a';

/** The whole days since a pregnancy's first day; negative before it. `dueDate` is in seconds. */
export function daysPregnant(dueDate: number): number {
  // On the due date the result is `LENGTH - 1`, because day one lies that many days earlier.
  const dayOne = dayjs
    .unix(dueDate)
    .startOf('day')
    .subtract(Pregnancy.LENGTH - 1, 'day');
  return dayjs().diff(dayOne, 'day');
}

/**
 * Without the padding, 255 would give "#ff" instead of "#0000ff".
 */
export const numberToColorString = (color: number): string => `#${color.toString(16).padStart(6, '0')}`;

/**
 * These types pass through as the same object.
 */
const UNCONVERTED_TYPES = ['REVIEW_REPLY', 'ANSWER_REPLY', 'BR_STORY', 'BR_COMMENT_STORY', 'BR_GIFTING'];

/** Converts the items of the registry's new feed for its cards, and drops unknown types. */
export function adaptorNewFeedItem(feedItems: RecommendFeedItem[], map?: ResponseMap): RecommendFeedItem[] {
  return feedItems.flatMap((item) => {
    if (UNCONVERTED_TYPES.includes(item.type)) return [item];
    if (item.type !== 'QUESTION_OR_POLL' || !item.topic) return [];
    return isProductPollTopic(item.topic)
      ? [{ ...item, type: 'NEW_RECOMMEND_POLL', topic: mapGoodsToOption(item.topic, map) }]
      : [{ ...item, type: 'NEW_RECOMMEND_QUESTION' }];
  });
}

/**
 * A purchase without a quantity adds 0, so `[{ quantity: 2 }, {}]` gives 2.
 */
export const countGifts = (purchases: { quantity?: number }[]): number =>
  purchases.reduce((sum, { quantity }) => sum + (quantity || 0), 0);
