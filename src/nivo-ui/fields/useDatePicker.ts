import type { Dayjs } from 'dayjs';
import { useRef, useState } from 'react';
import type { View } from 'react-native';
import { openBuiltInModal } from '#nivo-ui/modal/builtInModals.ts';
import { useLatest } from '#utils/hooks/useLatest.ts';
import type { DateLike } from './dateValues.ts';

export interface DateLimits {
  minDate?: DateLike;
  maxDate?: DateLike;
}

/** Opens the kit's date picker under `anchor`. */
export function useDatePicker({ minDate, maxDate }: DateLimits, onSelected: (date: Dayjs) => void) {
  const anchor = useRef<View>(null);
  const [isOpen, setIsOpen] = useState(false);
  const latestOnSelected = useLatest(onSelected);

  const open = (currentSelected: Dayjs) => {
    openBuiltInModal('DatePicker', {
      anchor,
      minDate,
      maxDate,
      currentSelected,
      onClosed: () => setIsOpen(false),
      onSelected: (date) => {
        setIsOpen(false);
        latestOnSelected.current(date);
      },
    });
    setIsOpen(true);
  };
  return { anchor, isOpen, open };
}
