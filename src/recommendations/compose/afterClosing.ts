const SLIDE_AWAY_MS = 400;

/** Opens the next page once the composer has slid away. The timer outlives the composer on purpose. */
export function afterClosing(open: () => void): void {
  setTimeout(open, SLIDE_AWAY_MS);
}
