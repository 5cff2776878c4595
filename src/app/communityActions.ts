/** The community pages' action creators, in one place. */
export { getBlockedUsers, searchGroups } from './communityRequests.ts';
export { blockUser, unblockUser } from './slices/blockUser.ts';
export {
  getCouponsSuccess,
  showOnboarding,
  updateCoupons,
  updateCouponsLastCheckTime,
  updateNextSpinTime,
  updateRemainingChances,
  updateUserConfirmedHasRegistry,
  updateUserLastAccessNewListTime,
  updateUserLastClickChecklistTime,
  updateUserLastClickWeeklyReportTime,
  userClosedEssentialBanner,
} from './slices/coupons.ts';
export { updateCurrentUser } from './slices/currentUser.ts';
export {
  clearEditedUserInfo,
  coverImageSelected,
  editUserInfo,
  profileImageSelected,
} from './slices/editedUserInfo.ts';
export { mergeUsers } from './slices/entities.ts';
export { addFollowingUserIDs, removeFollowingUserIDs, updateFollowingUserIDs } from './slices/following.ts';
export { resetGlobalState, updateGlobalState } from './slices/globalState.ts';
export { hideReply, unhideReply } from './slices/hiddenReplies.ts';
export { hideTopic, unhideTopic } from './slices/hiddenTopics.ts';
export { clearNewReply, editNewReply } from './slices/newReply.ts';
export { clearEditTopic, editNewTopic } from './slices/newTopic.ts';
export { clearPhotoTopic, editPhotoTopic } from './slices/photoTopic.ts';
export { visitGroup } from './slices/recentlyVisitedGroups.ts';
export { addSearchHistory, clearSearchHistory, updateSearchConfig } from './slices/search.ts';
export { clearSearchedGroups } from './slices/searchedGroups.ts';
export {
  getMyGroupSuccess,
  groupBookmarkSuccess,
  joinGroupSuccess,
  leaveGroupSuccess,
} from './slices/subscribedGroups.ts';
