import type { GroupRecord, ReplyRecord, TopicRecord } from '#api/records.ts';
import type { LogCtx } from '#community/LogCtx.ts';

/** The props of `TopicCell`, which passes them all on to the story and product-poll cells. */
export interface TopicCellProps {
  topic: TopicRecord;
  group?: GroupRecord | null;
  /** A press on the cell opens the topic at this reply. */
  reply?: ReplyRecord | null;
  /** Why the topic is in this feed. */
  reason?: string;
  logCtx?: LogCtx;
  /** Only a visible row has a video player. */
  isVisible?: boolean;
  /** The focused row's video starts by itself. */
  isFocused?: boolean;
  /** Keeps the menu on other people's topics in the groups that the viewer has joined. */
  keepsMenu?: boolean;
  onRecommendGroupDismissed?: (group: GroupRecord) => void;
  showGroup?: boolean;
  showBadge?: boolean;
  showAuthor?: boolean;
  /**
   * When false, the author bars show the time instead of the author's counts, and the separate time lines are hidden.
   */
  showAuthorMeta?: boolean;
  showActions?: boolean;
  showReason?: boolean;
  showReply?: boolean;
  showTopicTime?: boolean;
  showReplyTime?: boolean;
  /** An anonymous topic keeps its author bar and gets a badge. */
  showAnonymousBadge?: boolean;
  expandVideo?: boolean;
  showsFollowButton?: boolean;
  keepsFollowButton?: boolean;
  shouldClickIntoProfile?: boolean;
}

export const authorBarProps = ({ showsFollowButton, keepsFollowButton, shouldClickIntoProfile }: TopicCellProps) => ({
  showsFollowButton,
  keepsFollowButton,
  shouldClickIntoProfile,
});
