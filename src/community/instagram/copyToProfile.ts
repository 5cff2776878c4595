import { type IgInfoRecord, updateProfileFromIg } from '#api/people.ts';
import type { UserRecord } from '#api/records.ts';
import { succeeded } from '#api/succeeded.ts';
import { updateCurrentUser } from '#app/slices/currentUser.ts';
import { editUserInfo } from '#app/slices/editedUserInfo.ts';
import { reduxStore } from '#app/store.ts';
import { watchAccount } from '#app/watchAccount.ts';
import { J6PubSub } from '#native-modules/J6PubSub.ts';
import { J6PubSubEvents } from '#native-modules/J6PubSubEvents.ts';
import { Toast } from '#native-modules/Toast.ts';
import type { Copied } from './AccountView.tsx';

/** Copies the ticked parts of an account into the user's profile. Resolves with false if that has failed. */
export async function copyToProfile(info: IgInfoRecord | null, { photo, description }: Copied): Promise<boolean> {
  if (!info || !(photo || description)) return true;
  const isSameAccount = watchAccount();
  const change: Partial<UserRecord> = {
    ...(photo && { profile_image: info.profile_pic_url ?? '' }),
    ...(description && { bio: info.biography ?? '' }),
  };
  if (!(await succeeded(updateProfileFromIg(change.profile_image, change.bio, info.followers ?? 0)))) {
    if (isSameAccount()) Toast.showWarningMessage('Failed to update profile info. Please try again later.');
    return false;
  }
  if (isSameAccount()) {
    const updated = { ...reduxStore.getState().currentUser, ...change } as UserRecord;
    reduxStore.dispatch(editUserInfo(updated));
    reduxStore.dispatch(updateCurrentUser(updated));
    J6PubSub.publish(J6PubSubEvents.USER_PROFILE_UPDATED, updated);
  }
  return true;
}
