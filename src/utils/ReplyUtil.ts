export { filterByAge as filterReplies } from './AgeFilter.ts';
export { getDateString } from './TopicUtils.ts';

/** These strings are both shown and sent. */
export const reportReasons = ['Rude', 'Obscene', 'Spam', 'Solicitation', 'Safety Concern'];
