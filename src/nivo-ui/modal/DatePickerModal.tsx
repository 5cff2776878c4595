/*
 * Shows a calendar in a shell anchored to a view, and closes the shell as soon as a date is
 * picked.
 */
import { useRef } from 'react';
import { Calendar, type CalendarProps } from '#nivo-ui/Calendar.tsx';
import { type DateLike, toDate } from '#nivo-ui/fields/dateValues.ts';
import { AnchoredModal, type AnchorProps, useAnchorFrame } from './AnchoredModal.tsx';
import type { ModalHandle } from './Modal.tsx';

const NOMINAL_SIZE = { width: 328, height: 373 };

interface Props extends AnchorProps, Pick<CalendarProps, 'currentSelected' | 'onSelected'> {
  minDate?: DateLike;
  maxDate?: DateLike;
}

export function DatePickerModal({ anchor, minDate, maxDate, currentSelected, onSelected, onClosed }: Props) {
  const shell = useRef<ModalHandle>(null);
  const frame = useAnchorFrame(anchor);
  // Without a frame there is nothing to place the calendar against, so nothing is rendered.
  if (!frame) return null;
  return (
    <AnchoredModal ref={shell} frame={frame} nominalSize={NOMINAL_SIZE} onClosed={onClosed}>
      <Calendar
        minDate={toDate(minDate)}
        maxDate={toDate(maxDate)}
        currentSelected={currentSelected}
        onSelected={(date) => {
          // The close is not awaited, so `onSelected` runs without waiting for the hide animation.
          shell.current?.close();
          onSelected(date);
        }}
      />
    </AnchoredModal>
  );
}
