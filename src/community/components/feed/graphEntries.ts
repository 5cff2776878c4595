import type { GraphEntry } from '#api/records.ts';
import type { GraphLookup } from './useGraphLookup.ts';

export const entryKey = ({ topic, reply, user, action }: GraphEntry): string => [topic, reply, user, action].join('/');

/** Each entry once, at its first place. */
export const uniqueEntries = (entries: GraphEntry[]): GraphEntry[] => [
  ...new Map(entries.map((entry) => [entryKey(entry), entry])).values(),
];

/** An entry whose topic the lookup lacks has nothing to show. */
export const shownEntries = (entries: GraphEntry[], { topics }: GraphLookup): GraphEntry[] =>
  entries.filter(({ topic = '' }) => topics[topic]);
