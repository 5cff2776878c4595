export { filterByAge as filterReplies } from './AgeFilter.ts';
export { getDateString } from './TopicUtils.ts';

/** Sent as they are shown. */
export const reportReasons = ['Rude', 'Obscene', 'Spam', 'Solicitation', 'Safety Concern'];
