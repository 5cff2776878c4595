let last = 0;

/** The next number of the one counter behind all ids that must be unique within a run. */
export function uniqueId(): string {
  last += 1;
  return String(last);
}
