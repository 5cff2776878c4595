/** Values that the back ends write into their records, without any logic, so that the stand-in can use them too. */

/** The bits of a topic's `flags`. */
export const Flag = {
  Anonymous: 1,
  Announcement: 2,
  Poll: 4,
  Photo: 8,
  Warning: 16,
  System: 32,
  URL: 64,
  NoComment: 128,
  Quiz: 256,
  AdminHide: 512,
  AdminUnhide: 1024,
  IsEvent: 8192,
  Video: 16384,
  Pending: 32768,
  Promotion: 65536,
  ProductQuestion: 131072,
  ProductPoll: 262144,
  DailyMotion: 524288,
  ProductReview: 1048576,
  GiftForward: 2097152,
  ArticleTopic: 4194304,
} as const;

export const UserTypes = { Normal: 10, Admin: 3, ForumAdmin: 11, Expert: 16, Staff: 17, Verified: 18 } as const;

export const UserStatus = {
  Created: 0,
  CreatedByPartner: 1,
  /** A guest. */
  Temporary: 2,
} as const;
