import { useState } from 'react';
import { shallowEqual } from 'react-redux';
import { useAppSelector } from '#app/store.ts';
import { getBrPrefsFromQuestionIds, getBrUuid } from '#baby-registry/data/brSelectors.ts';
import { newPref } from '#baby-registry/data/prefs.ts';
import type { BRPrefForm } from '#baby-registry/data/records.ts';

/** A page's own copies of the registry's prefs, taken on mount. `stored` stays in sync with the store. */
export function usePrefDraft<Id extends string>(questionIds: Id[]) {
  const brUuid = useAppSelector(getBrUuid);
  const stored = useAppSelector((state) => getBrPrefsFromQuestionIds(state)(questionIds), shallowEqual);
  const [draft, setDraft] = useState<Record<Id, BRPrefForm | undefined>>(stored);

  const withAnswer = (id: Id, answer: string): BRPrefForm => ({ ...(draft[id] ?? newPref(brUuid, id)), answer });

  return {
    stored,
    /** A pref is missing here until the registry has it or the user has answered it. */
    draft,
    /** The draft's record, or a new one, with this answer. */
    withAnswer,
    setAnswer: (id: Id, answer: string) => setDraft((old) => ({ ...old, [id]: withAnswer(id, answer) })),
  };
}
