import type { Id, TopicRecord } from '#api/records.ts';

/** The seed of a sample topic; its options and products become a poll. */
export interface TopicSeed extends Partial<TopicRecord> {
  /** Samples and tests open topics by id: a new topic takes a free one from 5000 to 5999. */
  id: Id;
  /** Position in the feed, from which the age and the counts follow; by default the id minus 5000. */
  place?: number;
  title: string;
  choices?: string[];
  products?: string[];
  tags?: string[];
  /** The initial number of comments. */
  comments?: number;
}
