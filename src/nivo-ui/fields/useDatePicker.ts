/*
 * Binds date limits to the built-in `DatePicker` modal, so that a caller of `open` passes just the
 * current date. `onSelected` goes to `useBuiltInModal`, and the picker is handed the `choose` it
 * returns instead.
 */
import type { Dayjs } from 'dayjs';
import { useBuiltInModal } from '#nivo-ui/modal/useBuiltInModal.ts';
import type { DateLike } from './dateValues.ts';

export interface DateLimits {
  minDate?: DateLike;
  maxDate?: DateLike;
}

/** Opens the kit's date picker under `anchor`. */
export function useDatePicker({ minDate, maxDate }: DateLimits, onSelected: (date: Dayjs) => void) {
  const { choose, ...picker } = useBuiltInModal('DatePicker', onSelected);
  const open = (currentSelected: Dayjs) => picker.open({ minDate, maxDate, currentSelected, onSelected: choose });
  return { ...picker, open };
}
