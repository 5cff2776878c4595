/*
 * Lets the user pick one day and reports it, or null, through `callback`. On Android, mounting
 * opens the system's dialog, whose single answer goes straight to the callback. On iOS the wheel
 * writes to the `date` state, and nothing is reported until a button is pressed. Both start from
 * the same date, moved within the limits.
 */
import DateTimePicker, { DateTimePickerAndroid } from '@react-native-community/datetimepicker';
import { useState } from 'react';
import { Modal, Platform, StyleSheet, View } from 'react-native';
import { J6Button } from '#components/j6/J6Button.tsx';
import { useLatest } from '#utils/hooks/useLatest.ts';
import { useOnMount } from '#utils/hooks/useOnMount.ts';
import { iosSafeBottomPadding } from '#utils/screen.ts';

interface Props {
  chosenDate?: Date;
  minDate?: Date;
  maxDate?: Date;
  /** Called once, with the chosen date or with null when the user cancels. The parent then unmounts the picker. */
  callback: (date: Date | null) => void;
}

/**
 * Returns the nearer limit for a date outside the range: with a maximum of January 31, 2027, May
 * 31, 2028 becomes that maximum. A missing limit leaves its side open.
 */
function limited(date: Date, minDate?: Date, maxDate?: Date): Date {
  if (minDate && date < minDate) return minDate;
  return maxDate && date > maxDate ? maxDate : date;
}

/** A full-screen date picker: the system's dialog on Android, its wheel on iOS. */
export function DatePicker({ chosenDate, minDate, maxDate, callback }: Props) {
  // Computed on mount only, so a later change of `chosenDate` or of the limits does not move the
  // date.
  const [date, setDate] = useState(() => limited(chosenDate ?? new Date(), minDate, maxDate));
  const limits = { minimumDate: minDate, maximumDate: maxDate };
  // The dialog opens once and keeps its first `onChange`; the ref lets that handler reach the
  // callback of the latest render.
  const latest = useLatest(callback);
  useOnMount(() => {
    if (Platform.OS !== 'android') return;
    DateTimePickerAndroid.open({
      ...limits,
      mode: 'date',
      value: date,
      // An answer other than 'set' counts as cancelling. A picked date is cut to local midnight.
      onChange: ({ type }, picked = date) =>
        latest.current(type === 'set' ? new Date(picked.getFullYear(), picked.getMonth(), picked.getDate()) : null),
    });
  });

  // On Android the modal holds no sheet, just the dimmed screen.
  return (
    <Modal transparent animationType="fade" supportedOrientations={['portrait']} onRequestClose={() => callback(null)}>
      <View style={styles.screen}>
        {Platform.OS === 'ios' && (
          <View style={[styles.sheet, { paddingBottom: iosSafeBottomPadding() }]}>
            <View style={styles.bar}>
              <J6Button text="Cancel" textStyle={styles.button} onPress={() => callback(null)} />
              <J6Button text="Confirm" textStyle={styles.button} onPress={() => callback(date)} />
            </View>
            <DateTimePicker
              {...limits}
              mode="date"
              display="spinner"
              themeVariant="light"
              value={date}
              onChange={(_event, turned = date) => setDate(turned)}
            />
          </View>
        )}
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'flex-end', backgroundColor: 'rgba(0, 0, 0, 0.7)' },
  sheet: { backgroundColor: 'white' },
  bar: { flexDirection: 'row', justifyContent: 'space-between', height: 40, paddingHorizontal: 16 },
  button: { fontSize: 16, color: '#5b62d2' },
});
