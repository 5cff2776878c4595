import { CommentSortBy } from '../../utils/recordValues';

export const Constants = { CommentSortBy };
