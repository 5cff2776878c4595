/**
 * The props of a list that keeps every row mounted, so that rows keep their state. The rows beyond the first screen
 * follow in batches. `disableVirtualization` would add them only once the user has reached the end.
 */
export const EVERY_ROW = {
  /** In screens. */
  windowSize: 100_000,
  /** Without it, the list's own views around all these rows render again whenever the list does. */
  strictMode: true,
};
