/** The ad rows under their public names. Our own code imports from the files. */
export { CommentListAd, TopicDetailAd, TopicListAd } from './AdRow.tsx';
export { CommunityBannerAd } from './CommunityBannerAd.tsx';
