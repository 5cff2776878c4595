/**
 * Values that the back ends send or expect, odd spellings included. This file has no logic, so that the stand-in can
 * import it too.
 */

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

export const PostType = { topic: 1, comment: 2, reply: 3 } as const;

export const OfferType = { General: 1, LuckySpin: 2, ProductList: 3, ConsumerAdvocateLifeInsurance: 4 } as const;

export const OfferStatus = { Active: 1, Inactive: 2, SoldOut: 3 } as const;

export const CouponType = { Partner: 3 } as const;

/** The store of a product offer. */
export const GoodsChannelTypes = {
  /** Any store but those below. */
  TYPE_UNKNOW: 1,
  TYPE_AMAZON: 2,
  TYPE_WALMART: 3,
  TYPE_EBAY: 4,
  TYPE_TARGET: 5,
  TYPE_IKEA: 6,
  TYPE_BBBABY: 7,
} as const;

export const CommentSortBy = { UPVOTES: 0, TIME: 1, REP_DECAY: 2 } as const;

export const ChatMessageMimeType = { TEXT_PLAIN: 'text/plain', IMAGE_JPEG: 'image/jpeg' } as const;

export const ChatRelationStatus = {
  INIT: 0,
  REQ_SENT: 1,
  REQ_RCV: 2,
  NORMAL: 3,
  /** Rejected by this user. */
  REQ_REJ_ACTIVE: 4,
  /** Rejected by the other user. */
  REQ_REJ_PASSIVE: 5,
} as const;

export const ChatRequestResult = { SUCCESS: 0, EXIST: 1, REQUESTED: 2, REJECTED: 3, REMOVED: 4, INVALID: -1 } as const;

export const ChatRoomType = { P2P: 1, GROUP: 2 } as const;
