/*
 * Shows each slice of the store as a row, with the start of its JSON as a preview.
 */
import { memo } from 'react';
import type { ScreenApi } from './phone.tsx';
import { Records, Row } from './Records.tsx';
import { useChanges } from './useChanges.ts';

/**
 * Memo skips the JSON work for slices whose value is still the same object, so a slice must be
 * replaced, not mutated, to show its change.
 */
const Slice = memo(function Slice({ name, value }: { name: string; value: unknown }) {
  const text = JSON.stringify(value, null, 2);
  const title = (
    <>
      {name} <small>{text.slice(0, 200)}</small>
    </>
  );
  return <Row title={title}>{() => <pre>{text}</pre>}</Row>;
});

/** The pages' store, slice by slice. */
export function Store({ store }: { store: ScreenApi['store'] }) {
  useChanges(store);
  return (
    <Records title="Store">
      {Object.entries(store.read()).map(([name, value]) => (
        <Slice key={name} name={name} value={value} />
      ))}
    </Records>
  );
}
