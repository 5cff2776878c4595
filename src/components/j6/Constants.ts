/*
 * Exposes `CommentSortBy` as a property of one `Constants` object.
 */
import { CommentSortBy } from '#utils/recordValues.ts';

export const Constants = { CommentSortBy };
