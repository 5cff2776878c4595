import type { Id } from '#api/records.ts';

/**
 * What a page or feed tells its cells about itself, for analytics and for the pages that they open. Each reads what it
 * needs and hands the record on.
 */
export interface LogCtx {
  /** The feed or tab. */
  tabName?: string;
  pageSource?: string;
  groupId?: Id;
  categoryId?: Id;
  /** The list that a group cell stands in. */
  env?: string;
  /** Where a poll stands: "topic_list" or "topic_view". */
  pos?: string;
  topicId?: Id;
  card_type?: string;
  date?: string;
}
