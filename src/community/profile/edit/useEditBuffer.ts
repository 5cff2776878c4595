import { useLayoutEffect } from 'react';
import type { UserRecord } from '#api/records.ts';
import {
  clearEditedUserInfo,
  coverImageSelected,
  type EditedUserInfoState,
  editUserInfo,
  profileImageSelected,
} from '#app/slices/editedUserInfo.ts';
import { useAppDispatch, useAppSelector } from '#app/store.ts';

/** The edits of the fetched record. The store's buffer starts from that record, and is cleared on unmount. */
export function useEditBuffer(saved: UserRecord | undefined): EditedUserInfoState {
  const dispatch = useAppDispatch();
  const buffer = useAppSelector((state) => state.editedUserInfo);
  useLayoutEffect(() => {
    if (!saved) return;
    const clear = () => {
      dispatch(clearEditedUserInfo());
      dispatch(profileImageSelected(''));
      dispatch(coverImageSelected(''));
    };
    clear();
    dispatch(editUserInfo(saved));
    return clear;
  }, [dispatch, saved]);
  // The saved record fills the gaps, because a second editor clears the buffer when it closes.
  return { ...buffer, user: { ...saved, ...buffer.user } };
}
