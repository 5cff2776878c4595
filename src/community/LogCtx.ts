import type { Id } from '#api/records.ts';

/** The context that a page or feed passes to its cells, for analytics and for the pages that they open. */
export interface LogCtx {
  /** The feed or tab. */
  tabName?: string;
  pageSource?: string;
  groupId?: Id;
  categoryId?: Id;
  /** The list that contains a group cell. */
  env?: string;
  /** Where a poll is shown: "topic_list" or "topic_view". */
  pos?: string;
  topicId?: Id;
  card_type?: string;
  date?: string;
}
