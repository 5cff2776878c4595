import { singleClickGuard } from '#utils/SingleClickUtil.ts';

/** For the UI kit's buttons, which do not share the pages' record. */
export const SingleClickUtil = singleClickGuard();
