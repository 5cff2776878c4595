import { captureException } from '#utils/captureException.ts';

/** One record wanted by its id, as cards queue it. */
export interface LookUp<Entry> {
  id: string;
  /** Called without a record when the back end knows none of this id. */
  onSuccess(entry?: Entry): void;
  onError(reason: unknown): void;
}

/** Answers a batch of look-ups from one load of their distinct ids, which gives an entry or nothing for each id. */
export async function answerLookUps<Entry>(
  batch: LookUp<Entry>[],
  load: (ids: string[]) => Promise<(Entry | undefined)[]>,
  reasonOf: (error: unknown) => unknown = (error) => error,
): Promise<void> {
  const ids = [...new Set(batch.map(({ id }) => id))];
  const answer = await load(ids).then(
    (entries) => (lookUp: LookUp<Entry>) => lookUp.onSuccess(entries[ids.indexOf(lookUp.id)]),
    (error) => (lookUp: LookUp<Entry>) => lookUp.onError(reasonOf(error)),
  );
  for (const lookUp of batch) {
    try {
      answer(lookUp);
    } catch (error) {
      captureException(error);
    }
  }
}
