/*
 * Answers the hook's look-ups by hand, to pin down when a failure is reported and which record
 * survives it.
 */
import { act, renderHook } from '@testing-library/react';
import { expect, test } from 'vitest';
import type { LookUp } from '#api/lookUps.ts';
import { useLookUp } from './useLookUp.ts';

test('a failed look-up keeps the record of the same id; without one, it is reported each time', () => {
  const lookUps: LookUp<string>[] = [];
  const errors: unknown[] = [];
  const request = (lookUp: LookUp<string>) => void lookUps.push(lookUp);
  const onError = (reason: unknown) => void errors.push(reason);
  const { result, rerender } = renderHook(({ id }) => useLookUp(request, id, onError), { initialProps: { id: 'cot' } });
  const failFor = (id: string) => {
    rerender({ id });
    // Fails the newest look-up with its own id as the reason, so the list of errors names the ids
    // that were reported.
    act(() => lookUps.at(-1)?.onError(id));
    return [result.current, ...errors];
  };
  act(() => lookUps[0]?.onSuccess('Cot'));
  rerender({ id: 'lamp' });
  expect(failFor('cot')).toEqual(['Cot']);
  expect(failFor('lamp')).toEqual([null, 'lamp']);
  rerender({ id: 'cot' });
  // The first failure for lamp left no record, so the second one is reported too.
  expect(failFor('lamp')).toEqual([null, 'lamp', 'lamp']);
});
