import { blockUser, unBlockUser } from '#api/people.ts';
import type { Id } from '#api/records.ts';
import { captureException } from '#utils/captureException.ts';

/** Blocks or unblocks a user, and resolves to whether the service did so. A failure shows nothing. */
export async function setBlocked(userId: Id, blocked: boolean): Promise<boolean> {
  const response = await (blocked ? blockUser : unBlockUser)(userId).catch(captureException);
  return response?.result === 1;
}
