/**
 * A list's `windowSize`, in screens, that keeps every row mounted, so that rows keep their state. The rows beyond the
 * first screen follow in batches. `disableVirtualization` would add them only once the user has reached the end.
 */
export const EVERY_ROW = 100_000;
