import { captureException } from '#utils/captureException.ts';

/** A card's queued request for one record. */
export interface LookUp<Entry> {
  id: string;
  /** Called without a record when the id is unknown. */
  onSuccess(entry?: Entry): void;
  onError(reason: unknown): void;
}

/** Settles a batch of look-ups with one load of their distinct ids. */
export async function settleLookUps<Entry>(
  batch: LookUp<Entry>[],
  load: (ids: string[]) => Promise<(Entry | undefined)[]>,
  reasonOf: (error: unknown) => unknown = (error) => error,
): Promise<void> {
  const ids = [...new Set(batch.map(({ id }) => id))];
  const settle = await load(ids).then(
    (entries) => (lookUp: LookUp<Entry>) => lookUp.onSuccess(entries[ids.indexOf(lookUp.id)]),
    (error) => (lookUp: LookUp<Entry>) => lookUp.onError(reasonOf(error)),
  );
  for (const lookUp of batch) {
    try {
      settle(lookUp);
    } catch (error) {
      captureException(error);
    }
  }
}
