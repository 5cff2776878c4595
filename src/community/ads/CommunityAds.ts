/** The ad rows, for lists of other features. */
export { CommentListAd, TopicDetailAd, TopicListAd } from './AdRow.tsx';
export { CommunityBannerAd } from './CommunityBannerAd.tsx';
