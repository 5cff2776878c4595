/*
 * Stands in for the date picker in its two forms: an Android call that asks the host for a date,
 * and an iOS component drawn as a browser date input. Both report through `onChange` with an event
 * built by `eventOf`.
 */
import type { AndroidNativeProps, IOSNativeProps } from '@react-native-community/datetimepicker';
import dayjs from 'dayjs';
import { View } from 'react-native-web';
import { askForDate, dayText } from '../modules/askForDate.ts';
import { host } from './current.ts';

/**
 * JavaScript counts the minutes behind UTC, so the sign is flipped: two hours ahead is -120 there
 * and 120 here.
 */
const eventOf = (type: 'set' | 'dismissed', date: Date) => ({
  type,
  nativeEvent: { timestamp: date.getTime(), utcOffset: -date.getTimezoneOffset() },
});

export const DateTimePickerAndroid = {
  async open({ onChange, ...request }: AndroidNativeProps): Promise<void> {
    const picked = await askForDate(host, request);
    // Without a picked date, the callback gets "dismissed" and the date that the request came
    // with.
    onChange?.(eventOf(picked ? 'set' : 'dismissed', picked ?? request.value), picked ?? request.value);
  },
  dismiss: async () => false,
};

/** The iOS wheel. */
export default function DateTimePicker({ value, minimumDate, maximumDate, onChange, style }: IOSNativeProps) {
  return (
    <View style={[{ height: 216, alignItems: 'center', justifyContent: 'center' }, style]}>
      <input
        type="date"
        aria-label="Date"
        value={dayText(value)}
        min={dayText(minimumDate)}
        max={dayText(maximumDate)}
        style={{ font: '22px sans-serif', border: 0 }}
        onChange={(event) => {
          // A cleared input has an empty value, which isn't a valid date, so `onChange` isn't
          // called.
          const picked = dayjs(event.currentTarget.value);
          if (picked.isValid()) onChange?.(eventOf('set', picked.toDate()), picked.toDate());
        }}
      />
    </View>
  );
}
