/**
 * Turns the nulls of a parsed response into `undefined`, so that defaults apply. The keys stay, so that a merge still
 * clears their fields. Null entries of lists are dropped. Records are changed in place: a copy takes longer than parsing.
 */
export function withoutNulls<Value>(value: Value): Value {
  if (value === null) return undefined as Value;
  if (typeof value !== 'object') return value;
  const hasNullEntries = Array.isArray(value) && value.includes(null);
  const fields = (hasNullEntries ? value.filter((entry) => entry !== null) : value) as Record<string, unknown>;
  for (const key in fields) fields[key] = withoutNulls(fields[key]);
  return fields as Value;
}
