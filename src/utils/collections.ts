type List = readonly unknown[];

/** Whether both hold the same distinct elements, whatever their order and repetitions. */
export function isSetsEqual(a: Iterable<unknown> | null | undefined, b: Iterable<unknown> | null | undefined): boolean {
  if (!a || !b) return false;
  const [first, second] = [new Set(a), new Set(b)];
  return first.size === second.size && [...second].every((element) => first.has(element));
}

export function areArraysEqual(a: List, b: List): boolean {
  return a.length === b.length && a.every((element, index) => element === b[index]);
}

export function isNilOrEmpty(value: { length: number } | string | null | undefined): value is null | undefined | '' {
  return value == null || value.length === 0;
}

/** "page_source" becomes "pageSource". Underscores at either end stay. */
export function camelCase(key: string): string {
  // The pattern cannot fail after a run of underscores; one that could would take quadratic time.
  return key.replace(/(_+)([a-z0-9]?)/gi, (run, _, next: string, at: number) =>
    next && /\w/.test(key[at - 1] ?? '') ? next.toUpperCase() : run,
  );
}

export function mapKeyToCamelCase(record: Record<string, unknown>): Record<string, unknown> {
  return Object.fromEntries(Object.entries(record).map(([key, value]) => [camelCase(key), value]));
}

/** A list from a response, or an empty one for anything else. */
export const listOf = <Entry>(list: Entry[] | undefined): Entry[] => (Array.isArray(list) ? list : []);

/** Whether parsed JSON is an object, as opposed to a list or a plain value. */
export const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

export const mapValues = <Value, Result>(
  record: Record<string, Value>,
  change: (value: Value, key: string) => Result,
): Record<string, Result> =>
  Object.fromEntries(Object.entries(record).map(([key, value]) => [key, change(value, key)]));
