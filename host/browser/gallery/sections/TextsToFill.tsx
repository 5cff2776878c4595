/*
 * Shows two growing text views and a date picker that is mounted only while a date is being asked
 * for. The button shows the chosen date and mounts the picker, whose callback unmounts it again.
 */
import { useState } from 'react';
import { J6TextView } from '#community/components/J6TextView.tsx';
import { DatePicker } from '#components/calendar/DatePicker.tsx';
import { J6Button } from '#components/j6/J6Button.tsx';
import { Specimen } from '../Specimen.tsx';

export const title = 'Growing text, dates';

export function Section() {
  const [asking, setAsking] = useState(false);
  // Months count from 0, so this is 15 January in local time.
  const [date, setDate] = useState(new Date(2027, 0, 15));
  return (
    <>
      <Specimen name="J6TextView: empty, with three lines" wide>
        <J6TextView placeholder="Write a reply..." />
        <J6TextView text={'One line,\nanother line,\nand a third.'} />
      </Specimen>
      <Specimen name="DatePicker">
        <J6Button text={date.toDateString()} onPress={() => setAsking(true)} />
        {asking && (
          <DatePicker
            chosenDate={date}
            callback={(chosen) => {
              setAsking(false);
              // A callback without a date closes the picker and keeps the previous date.
              if (chosen) setDate(chosen);
            }}
          />
        )}
      </Specimen>
    </>
  );
}
