import { watchAccount } from '#app/watchAccount.ts';
import { isRecord } from '#utils/collections.ts';
import { includesId } from '#utils/ids.ts';
import type { Id, Outcome, WireFlag } from './records.ts';

/** Unlike `Date`, it does not jump when the phone's clock is set. */
declare const performance: { now(): number };

type WireRecord = Record<string, unknown>;

/** Returns a response's record as it is after the change; nothing for a deleted one. */
type Effect = (record: WireRecord) => WireRecord | undefined;

interface Change {
  /** Missing once the service has refused the change. */
  effect?: Effect;
  answeredAt: number;
  isSameAccount(): boolean;
}

/** The user's changes in this run, oldest first. */
const changes: Change[] = [];

/**
 * Makes the effects on one kind of record. Ids are unique only within a kind, so `mark` names a field that tells the
 * kind from the others.
 */
export const effectOn =
  <Entry extends object>(mark: keyof Entry, idKey = 'id') =>
  (ids: Id | Id[], edit: (record: Entry) => Entry | undefined): Effect =>
  (record) =>
    mark in record && includesId([ids].flat(), record[idKey] as Id) ? (edit(record as Entry) as WireRecord) : record;

/** Sets the viewer's vote. The count moves only in a record that lacks the vote. */
export const withVote =
  (liked: boolean, disliked = false) =>
  <Voted extends { liked?: WireFlag; count_likes?: number }>(record: Voted): Voted => ({
    ...record,
    liked,
    disliked,
    count_likes: (record.count_likes ?? 0) + Number(liked) - Number(Boolean(record.liked)),
  });

/**
 * Marks a request as a change of records: a response that may be older than the change gets its effect. The service may
 * answer a change without data, which means success.
 */
export async function change<Data>(request: Promise<Data>, effect: Effect): Promise<Data> {
  const entry: Change = { effect, answeredAt: Number.POSITIVE_INFINITY, isSameAccount: watchAccount() };
  changes.push(entry);
  try {
    const data: Outcome = (await request) ?? { rc: 0 };
    if (data.rc) entry.effect = undefined;
    return data as Data;
  } catch (error) {
    entry.effect = undefined;
    throw error;
  } finally {
    entry.answeredAt = performance.now();
  }
}

function withEffects(value: unknown, effects: Effect[]): unknown {
  if (Array.isArray(value))
    return value.map((entry) => withEffects(entry, effects)).filter((entry) => entry !== undefined);
  if (!isRecord(value)) return value;
  const fields = Object.entries(value).map(([key, field]) => [key, withEffects(field, effects), field] as const);
  // A deleted record leaves its table, but a field without a value stays.
  const kept = fields.filter(([, latest, field]) => latest !== undefined || field === undefined);
  return effects.reduce<WireRecord | undefined>((record, effect) => record && effect(record), Object.fromEntries(kept));
}

/** Called when a request leaves, it returns what adds to the response's data the changes that it may lack. */
export function followChanges() {
  const leftAt = performance.now();
  return <Data>(data: Data) => {
    const first = changes.findIndex(({ answeredAt }) => answeredAt >= leftAt);
    if (first < 0) return data;
    const effects = changes
      .slice(first)
      .flatMap(({ effect, isSameAccount }) => (effect && isSameAccount() ? effect : []));
    return (effects.length > 0 ? withEffects(data, effects) : data) as Data;
  };
}
