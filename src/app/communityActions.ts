/** What the community's pages dispatch, in one place. */
export { getBlockedUsers, searchGroups } from './communityRequests';
export { blockUser, unblockUser } from './slices/blockUser';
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
} from './slices/coupons';
export { updateCurrentUser } from './slices/currentUser';
export { clearEditedUserInfo, coverImageSelected, editUserInfo, profileImageSelected } from './slices/editedUserInfo';
export { mergeUsers } from './slices/entities';
export { addFollowingUserIDs, removeFollowingUserIDs, updateFollowingUserIDs } from './slices/following';
export { resetGlobalState, updateGlobalState } from './slices/globalState';
export { hideReply, unhideReply } from './slices/hiddenReplies';
export { hideTopic, unhideTopic } from './slices/hiddenTopics';
export { clearNewReply, editNewReply } from './slices/newReply';
export { clearEditTopic, editNewTopic } from './slices/newTopic';
export { clearPhotoTopic, editPhotoTopic } from './slices/photoTopic';
export { visitGroup } from './slices/recentlyVisitedGroups';
export { addSearchHistory, clearSearchHistory, updateSearchConfig } from './slices/search';
export { clearSearchedGroups } from './slices/searchedGroups';
export {
  getMyGroupSuccess,
  groupBookmarkSuccess,
  joinGroupSuccess,
  leaveGroupSuccess,
} from './slices/subscribedGroups';
