/*
 * Compares the edit buffer with the fetched record and returns the fields that differ, so an empty
 * object means there is nothing to save.
 */
import type { UserRecord } from '#api/records.ts';
import type { EditedUserInfoState } from '#app/slices/editedUserInfo.ts';

/**
 * These lists drive both the loops below and the field types the form accepts, so a field added
 * here is compared as well.
 */
const TEXT_FIELDS = ['first_name', 'last_name', 'location', 'website', 'bio'] as const;
const SWITCH_FIELDS = ['hide_posts', 'discoverable', 'hide_from_web_community', 'chat_off', 'signature_on'] as const;

export type TextField = (typeof TEXT_FIELDS)[number];
export type SwitchField = (typeof SWITCH_FIELDS)[number];

/** The fields to send. A text is compared as it was typed, and trimmed afterwards. */
export function profileChanges(saved: UserRecord, edits: EditedUserInfoState): Partial<UserRecord> {
  const { user, pickedProfilephotoUri, pickedCoverphotoUri } = edits;
  const changes: Partial<UserRecord> = {};
  for (const field of TEXT_FIELDS) {
    const text = user[field] ?? '';
    if (text !== (saved[field] ?? '')) changes[field] = text.trim();
  }
  for (const field of SWITCH_FIELDS) {
    const isOn = Boolean(user[field]);
    // Missing and false count as the same, so an absent flag is not sent as false.
    if (isOn !== Boolean(saved[field])) changes[field] = isOn;
  }
  // An empty URI means that no picture was picked.
  if (pickedProfilephotoUri) changes.profile_image = pickedProfilephotoUri;
  if (pickedCoverphotoUri) changes.background_image = pickedCoverphotoUri;
  return changes;
}
