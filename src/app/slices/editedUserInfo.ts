/*
 * Collects profile changes until they are saved or dropped, apart from the user record itself.
 * Edited fields gather in one partial record, while the two picked images are held as URIs beside
 * it. Clearing the edits and replacing an image are therefore separate actions.
 */
import type { UserRecord } from '#api/records.ts';
import { ActionConstants } from '#app/ActionConstants.ts';

/** The profile editor's unsaved changes. */
export interface EditedUserInfoState {
  user: Partial<UserRecord>;
  pickedCoverphotoUri: string;
  pickedProfilephotoUri: string;
}

/**
 * An empty URI stands for no picked image.
 */
const initialState: EditedUserInfoState = { user: {}, pickedCoverphotoUri: '', pickedProfilephotoUri: '' };

export const editUserInfo = (user: Partial<UserRecord>) => ({ type: ActionConstants.EDIT_USER_INFO, user });
/** Clears the edits, except the two picked images. */
export const clearEditedUserInfo = () => ({ type: ActionConstants.CLEAR_EDITED_USER_INFO });
/**
 * To drop a picked image, dispatch this with an empty string, as clearing the edits doesn't touch
 * it.
 */
export const profileImageSelected = (imgUri: string) => ({ type: ActionConstants.PROFILE_IMAGE_SELECTED, imgUri });
export const coverImageSelected = (imgUri: string) => ({ type: ActionConstants.COVER_IMAGE_SELECTED, imgUri });

type Action = ReturnType<
  typeof editUserInfo | typeof clearEditedUserInfo | typeof profileImageSelected | typeof coverImageSelected
>;

export function editedUserInfoReducer(state = initialState, action: Action): EditedUserInfoState {
  switch (action.type) {
    case ActionConstants.EDIT_USER_INFO:
      // Merges field by field: a changed name followed by a changed bio keeps both, and a second
      // name replaces the first.
      return { ...state, user: { ...state.user, ...action.user } };
    case ActionConstants.CLEAR_EDITED_USER_INFO:
      return { ...state, user: {} };
    case ActionConstants.PROFILE_IMAGE_SELECTED:
      return { ...state, pickedProfilephotoUri: action.imgUri };
    case ActionConstants.COVER_IMAGE_SELECTED:
      return { ...state, pickedCoverphotoUri: action.imgUri };
    default:
      return state;
  }
}
