export { filterByAge as filterReplies } from './AgeFilter';
export { getDateString } from './TopicUtils';

/** Sent as they are shown. */
export const reportReasons = ['Rude', 'Obscene', 'Spam', 'Solicitation', 'Safety Concern'];
