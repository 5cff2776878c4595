import { singleClickGuard } from '#utils/SingleClickUtil.ts';

/** A separate guard for the UI kit's buttons. */
export const SingleClickUtil = singleClickGuard();
