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

/** The edits of the fetched record. The store's buffer starts from that record, and is emptied when the page goes. */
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
  // A second editor that has closed leaves this one an empty buffer.
  return { ...buffer, user: { ...saved, ...buffer.user } };
}
