import type { Id } from '#api/records.ts';

export class Table<Entry extends { id: Id }> extends Map<string, Entry> {
  constructor(entries: Entry[]) {
    super(entries.map((entry) => [String(entry.id), entry]));
  }
  all(): Entry[] {
    return [...this.values()];
  }
  add(entry: Entry): Entry {
    this.set(String(entry.id), entry);
    return entry;
  }
  /** The records of these ids, without those that are gone. */
  of(ids: Id[]): Entry[] {
    return ids.flatMap((id) => this.get(String(id)) ?? []);
  }
}
