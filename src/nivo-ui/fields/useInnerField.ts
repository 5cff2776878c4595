import { type Ref, useImperativeHandle, useRef } from 'react';
import type { InputLineHandle } from '#nivo-ui/InputLine.tsx';

export type ValidatedField = Pick<InputLineHandle, 'validateText'>;

/** Returns the ref for an inner `InputLine`, whose `validateText` it offers on the outer ref. */
export function useInnerField(ref: Ref<ValidatedField> | undefined) {
  const field = useRef<InputLineHandle>(null);
  useImperativeHandle(ref, () => ({ validateText: (isChanging) => field.current?.validateText(isChanging) ?? true }));
  return field;
}
