/*
 * Adds and removes ids without changing the given list, which is returned itself when nothing
 * changes.
 */
import type { Id } from '#api/records.ts';

export function withIds(list: Id[], ids: Id[]): Id[] {
  const seen = new Set(list.map(String));
  // `Set.add` returns the set, which is truthy, so a new id passes and its repeats don't.
  const added = ids.filter((id) => !seen.has(String(id)) && seen.add(String(id)));
  return added.length ? [...list, ...added] : list;
}

export function withoutIds(list: Id[], ids: Id[]): Id[] {
  const removed = new Set(ids.map(String));
  const kept = list.filter((id) => !removed.has(String(id)));
  return kept.length < list.length ? kept : list;
}
