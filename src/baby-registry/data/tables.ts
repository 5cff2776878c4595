/** Memoises a computation by table and column. This is safe because tables are never changed in place. */
export function perTable<Entry, Result>(compute: (table: Record<string, Entry>, column: string) => Result) {
  // Held weakly by table object, so results can be collected with their table, and a replaced
  // table starts with no results.
  const known = new WeakMap<object, Map<string, Result>>();
  return (table: Record<string, Entry>, column: string): Result => {
    const columns = known.get(table) ?? new Map<string, Result>();
    known.set(table, columns);
    // `has` tells a stored `undefined` from a missing entry, so such a result is not computed
    // again.
    const result = columns.has(column) ? (columns.get(column) as Result) : compute(table, column);
    columns.set(column, result);
    return result;
  };
}

export function groupBy<Entry>(entries: Entry[], keyOf: (entry: Entry) => unknown): Map<unknown, Entry[]> {
  // Keys match as Map keys do: 1 and '1' form two groups.
  const groups = new Map<unknown, Entry[]>();
  for (const entry of entries) {
    const key = keyOf(entry);
    const group = groups.get(key);
    if (group) group.push(entry);
    else groups.set(key, [entry]);
  }
  return groups;
}
