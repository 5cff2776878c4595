import type { GraphEntry } from '#api/records.ts';
import type { GraphLookup } from './useGraphLookup.ts';

export const entryKey = ({ topic, reply, user, action }: GraphEntry): string => [topic, reply, user, action].join('/');

/** Removes duplicate entries, keeping the first of each. */
export const uniqueEntries = (entries: GraphEntry[]): GraphEntry[] => [
  ...new Map(entries.map((entry) => [entryKey(entry), entry])).values(),
];

/** Drops the entries whose topic is not in the lookup. */
export const shownEntries = (entries: GraphEntry[], { topics }: GraphLookup): GraphEntry[] =>
  entries.filter(({ topic = '' }) => topics[topic]);
