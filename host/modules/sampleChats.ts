/*
 * Builds a user and a relation for each sample chat, tied together by ids derived from the same
 * number.
 */
import type { ChatRelation, ChatUser } from '#native-modules/host.ts';
import { ChatRelationStatus } from '#utils/recordValues.ts';

const { NORMAL, REQ_RCV } = ChatRelationStatus;

/**
 * The newest chat stands last (5 minutes against 12 and 190), so the result is not sorted by time.
 */
const CHATS = [
  {
    id: 105,
    firstName: 'Farah',
    status: NORMAL,
    unread: 1,
    minutes: 12,
    body: 'Shall we walk on Sunday? I’ll bring the double buggy.',
  },
  { id: 106, firstName: 'Juno', status: REQ_RCV, unread: 1, minutes: 190, body: 'Hi! I liked your post.' },
  { id: 103, firstName: 'Odile', status: NORMAL, unread: 0, minutes: 5, body: 'Any time.' },
];

export const sampleChats = (): { user: ChatUser; relation: ChatRelation }[] =>
  CHATS.map(({ id, firstName, status, unread, minutes, body }) => {
    // Ages count back from the call: 12 minutes gives now minus 720,000 ms.
    const timeCreated = Date.now() - minutes * 60_000;
    return {
      user: { firebaseId: `u${id}`, rawUID: String(id), firstName, profileImage: `/pictures/face/${id}.svg` },
      relation: {
        firebaseID: `u${id}`,
        uid: String(id),
        status,
        unread,
        lastMessage: { body, timeCreated },
        timeModified: timeCreated,
      },
    };
  });
