/** The ad rows, for lists of other features. */
export { CommentListAd, TopicDetailAd, TopicListAd } from './AdRow';
export { CommunityBannerAd } from './CommunityBannerAd';
