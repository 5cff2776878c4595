import type { Id } from './records.ts';

/**
 * A queue that passes its items to the handler in batches: after a pause that every new item restarts, or at once when
 * the limit is exceeded.
 */
export function batchRequest<Item>(handler: (batch: Item[]) => void, quietMs = 10, limit = 50): (item: Item) => void {
  let pending: Item[] = [];
  let timer: ReturnType<typeof setTimeout> | undefined;
  const flush = () => {
    const batch = pending;
    pending = [];
    handler(batch);
  };
  return (item) => {
    pending.push(item);
    clearTimeout(timer);
    if (pending.length > limit) flush();
    else timer = setTimeout(flush, quietMs);
  };
}

/** Serves all look-ups that begin within one window with a single fetch of their distinct ids. */
export class BulkFetcher<Entry extends object> {
  private openWindow: { ids: Id[]; entries: Promise<Map<string, Entry>> } | undefined;

  constructor(
    private readonly fetchFn: (ids: Id[]) => Promise<Entry[] | undefined>,
    private readonly idKey = 'id' as keyof Entry,
    private readonly throttleMs = 100,
  ) {}

  /** Resolves to one entry for each id, in order; unknown ids give `undefined`. */
  async fetch(ids: Id[]): Promise<(Entry | undefined)[]> {
    this.openWindow ??= this.newWindow();
    this.openWindow.ids.push(...ids);
    const entries = await this.openWindow.entries;
    return ids.map((id) => entries.get(String(id)));
  }

  private newWindow() {
    const ids: Id[] = [];
    const closed = new Promise<void>((resolve) => setTimeout(resolve, this.throttleMs));
    const entries = closed.then(async () => {
      this.openWindow = undefined;
      const fetched = (await this.fetchFn([...new Set(ids)])) ?? [];
      return new Map(fetched.map((entry) => [String(entry[this.idKey]), entry]));
    });
    return { ids, entries };
  }
}
