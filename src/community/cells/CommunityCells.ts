/** The community's list cells under their public names. Our own code imports from the files. */

export { ReplyCell } from './comments/ReplyCell.tsx';
export { SubreplyCell } from './comments/SubreplyCell.tsx';
export { GroupCell } from './groups/GroupCell.tsx';
export { GroupDetailCell } from './groups/GroupDetailCell.tsx';
export { GroupsCell } from './groups/GroupsCell.tsx';
export { RecGroupCell } from './groups/RecGroupCell.tsx';
export { SearchGroupCell } from './groups/SearchGroupCell.tsx';
export { SelectorGroupCell } from './groups/SelectorGroupCell.tsx';
export { TopContributorCell } from './groups/TopContributorCell.tsx';
export { TopicGroupCell } from './groups/TopicGroupCell.tsx';
export { InterestCell } from './InterestCell.tsx';
export { J6OfferCell } from './J6OfferCell.tsx';
export { ProfileImageFeedCell } from './ProfileImageFeedCell.tsx';
export { TopicCell } from './topics/TopicCell.tsx';
