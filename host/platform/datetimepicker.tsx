import type { AndroidNativeProps, IOSNativeProps } from '@react-native-community/datetimepicker';
import dayjs from 'dayjs';
import { View } from 'react-native-web';
import { host } from './current.ts';

const textOf = (date: Date | undefined) => date && dayjs(date).format('YYYY-MM-DD');

const eventOf = (type: 'set' | 'dismissed', date: Date) => ({
  type,
  nativeEvent: { timestamp: date.getTime(), utcOffset: -date.getTimezoneOffset() },
});

/** Android's dialog, as a prompt of the host. */
export const DateTimePickerAndroid = {
  open({ value, minimumDate, maximumDate, onChange }: AndroidNativeProps): void {
    const date = { value: textOf(value) ?? '', min: textOf(minimumDate), max: textOf(maximumDate) };
    const set = () => {
      const picked = dayjs(date.value).toDate();
      onChange?.(eventOf('set', picked), picked);
    };
    const dismiss = () => onChange?.(eventOf('dismissed', value), value);
    host.ask({
      kind: 'alert',
      date,
      buttons: [
        { title: 'Cancel', style: 'cancel', press: dismiss },
        { title: 'OK', press: set },
      ],
      cancel: dismiss,
    });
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
        value={textOf(value)}
        min={textOf(minimumDate)}
        max={textOf(maximumDate)}
        style={{ font: '22px sans-serif', border: 0 }}
        onChange={(event) => {
          const picked = event.currentTarget.valueAsDate && dayjs(event.currentTarget.value).toDate();
          if (picked) onChange?.(eventOf('set', picked), picked);
        }}
      />
    </View>
  );
}
