import { fetchProfileGiftingFeed, getUsersByIds } from '#api/people.ts';
import type { ReplyRecord, UserRecord } from '#api/records.ts';
import { getRepliesByIds } from '#api/topics.ts';
import { toastError } from '#utils/errorText.ts';
import { type Load, useLoad } from '#utils/hooks/useLoad.ts';
import { useOnSettled } from '#utils/hooks/useOnSettled.ts';
import { isSameId } from '#utils/ids.ts';

export interface Gift {
  isSent: boolean;
  /** The comment that carries the gift. */
  reply: ReplyRecord;
  /** The receiver of a gift that the profile's user sent. */
  receiver?: UserRecord;
}

export interface GiftFeeds {
  /** The counts include the gifts without a comment, which are not listed. */
  giftSendCount: number;
  giftReceivedCount: number;
  gifts: Gift[];
}

async function loadGiftFeeds(userId: string): Promise<GiftFeeds> {
  const items = (await fetchProfileGiftingFeed(userId)) ?? [];
  const listed = items.filter(({ reply_id }) => reply_id);
  const [replies, receivers] = await Promise.all([
    getRepliesByIds(listed.flatMap(({ reply_id }) => reply_id ?? [])),
    getUsersByIds(listed.flatMap(({ receiver_user_id: id }) => (id ? String(id) : []))),
  ]);
  return {
    giftSendCount: items.filter(({ type }) => type === 'sent').length,
    giftReceivedCount: items.filter(({ type }) => type === 'received').length,
    gifts: listed.flatMap(({ type, receiver_user_id }, at) => {
      const reply = replies[at];
      const receiver = receivers.find((user) => isSameId(user?.id, receiver_user_id));
      return reply ? { isSent: type === 'sent', reply, receiver } : [];
    }),
  };
}

/** The gifts that a user has sent and received. They are loaded once. */
export function useGiftFeeds(userId: string): Load<GiftFeeds> {
  const feeds = useLoad(() => loadGiftFeeds(userId));
  useOnSettled(feeds, ({ error }) => error !== undefined && toastError(error));
  return feeds;
}
