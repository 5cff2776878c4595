import type { Id } from '#api/records.ts';

/** In seconds, like `now`. */
export const DAY = 86_400;

export const now = () => Math.floor(Date.now() / 1000);

/** The entry at an index, wrapping around at the end of the list. */
export const inTurn = <Entry>(entries: readonly Entry[], place: number) => entries[place % entries.length] as Entry;

export const hasKeyword = (text: string, keyword: string) => text.toLowerCase().includes(keyword.toLowerCase());

export const byKey = <Entry>(records: Entry[], keyOf: (record: Entry) => Id) =>
  Object.fromEntries(records.map((record) => [keyOf(record), record]));

export const byId = <Entry extends { id: Id }>(records: Entry[]) => byKey(records, ({ id }) => id);
