/**
 * A value as it arrives on the other side of the host. Only plain data crosses: keys set to `undefined` are dropped,
 * functions become null, and a date, like any other instance, keeps only its own keys.
 */
export function copyAcross<Value>(value: Value): Value {
  if (typeof value === 'function') return null as Value;
  if (Array.isArray(value)) return Array.from(value, (item) => copyAcross(item) ?? null) as Value;
  if (typeof value !== 'object' || value === null) return value;
  const entries = Object.entries(value).filter(([, item]) => item !== undefined);
  return Object.fromEntries(entries.map(([key, item]) => [key, copyAcross(item)])) as Value;
}
