import type { Id } from '#api/records.ts';

/** A user's actions on a record. A vote's value is the chosen option; the value of a news mark is a time. */
type Mark =
  | 'like topic'
  | 'dislike topic'
  | 'bookmark topic'
  | 'vote'
  | 'like reply'
  | 'dislike reply'
  | 'like goods'
  | 'browse goods'
  | 'skip question'
  | 'follow'
  | 'block'
  | 'join'
  | 'bookmark group'
  | 'dismiss group'
  | 'read notification'
  | 'mute notification'
  | 'own store registry'
  | 'close ad promo'
  | 'see registry news'
  | 'give as guest'
  | 'lead';

export class Marks {
  private readonly values = new Map<string, Map<string, number>>();

  set(by: Id, mark: Mark, target: Id, value: unknown = 1): void {
    const key = `${mark} ${target}`;
    const marked = this.values.get(key) ?? new Map<string, number>();
    marked.delete(String(by));
    if (Number(value)) marked.set(String(by), Number(value));
    this.values.delete(key);
    this.values.set(key, marked);
  }
  get(by: Id, mark: Mark, target: Id): number {
    return this.values.get(`${mark} ${target}`)?.get(String(by)) ?? 0;
  }
  count(mark: Mark, target: Id): number {
    return this.values.get(`${mark} ${target}`)?.size ?? 0;
  }
  /** The records that a user has marked, the latest first. */
  targets(by: Id, mark: Mark): string[] {
    const keys = [...this.values].filter(([key, marked]) => key.startsWith(`${mark} `) && marked.has(String(by)));
    return keys.map(([key]) => key.slice(mark.length + 1)).reverse();
  }
  people(mark: Mark, target: Id): string[] {
    return [...(this.values.get(`${mark} ${target}`)?.keys() ?? [])];
  }
}
