import { useRef, useState } from 'react';
import type { Action } from 'redux';
import { type StoreState, useAppDispatch, useAppSelector } from '#app/store.ts';
import { useIsMounted } from '#utils/hooks/useIsMounted.ts';
import { useOnMount } from '#utils/hooks/useOnMount.ts';

export interface DraftSlice<Fields> {
  select: (state: StoreState) => Fields;
  edit: (fields: Partial<Fields>) => Action;
  clear: () => Action;
}

export interface Draft<Fields> {
  fields: Fields;
  change(fields: Partial<Fields>): void;
  /** Clears the store's draft once the page has unmounted, so that the fields stay filled while it slides away. */
  clear(): void;
}

/** A composer's fields. Those of a new topic live in the store; an edit keeps its own and leaves the store alone. */
export function useDraft<Fields>(slice: DraftSlice<Fields>, ofEditedTopic?: Fields): Draft<Fields> {
  const dispatch = useAppDispatch();
  const isMounted = useIsMounted();
  const [edited, setEdited] = useState(ofEditedTopic);
  const fields = useAppSelector((state) => edited ?? slice.select(state));
  const clearOnExit = useRef(false);
  useOnMount(() => () => {
    if (clearOnExit.current) dispatch(slice.clear());
  });
  if (edited) return { fields, change: (changed) => setEdited((old) => old && { ...old, ...changed }), clear() {} };
  return {
    fields,
    change: (changed) => dispatch(slice.edit(changed)),
    clear() {
      if (isMounted()) clearOnExit.current = true;
      else dispatch(slice.clear());
    },
  };
}
