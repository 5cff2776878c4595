import { CommentSortBy } from '../../community/CommunityEnums';

export const Constants = { CommentSortBy };
