/**
 * Turns the nulls of a response into `undefined`, so that defaults apply. The keys stay, so that a merge still clears
 * their fields. Null entries of lists are dropped.
 */
export function withoutNulls<Value>(value: Value): Value {
  if (value === null) return undefined as Value;
  if (typeof value !== 'object') return value;
  if (Array.isArray(value)) return value.filter((entry) => entry !== null).map(withoutNulls) as Value;
  return Object.fromEntries(Object.entries(value).map(([key, field]) => [key, withoutNulls(field)])) as Value;
}
