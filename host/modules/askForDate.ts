/*
 * Shows a date request as a host alert and settles a promise from its buttons. Days become
 * day-only text, so the time of day is dropped.
 */
import dayjs from 'dayjs';
import type { StandInHost } from './StandInHost.ts';

type Day = Date | number | undefined;

export const dayText = (day: Day) => (day === undefined ? undefined : dayjs(day).format('YYYY-MM-DD'));

/** Android's date dialog. Resolves to null when the user cancels. */
export function askForDate(
  host: StandInHost,
  request: { value: Day; minimumDate?: Day; maximumDate?: Day },
): Promise<Date | null> {
  // OK reads this same object when pressed, so a changed day must be written into its value.
  const date = {
    value: dayText(request.value) ?? '',
    min: dayText(request.minimumDate),
    max: dayText(request.maximumDate),
  };
  return new Promise((resolve) => {
    const dismiss = () => resolve(null);
    const buttons = [
      { title: 'Cancel', press: dismiss },
      { title: 'OK', press: () => resolve(dayjs(date.value).toDate()) },
    ];
    host.ask({ kind: 'alert', date, buttons, cancel: dismiss });
  });
}
