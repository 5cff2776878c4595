let last = 0;

/** Returns an id that is unique within this app run. */
export function uniqueId(): string {
  last += 1;
  return String(last);
}
