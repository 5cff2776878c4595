import dayjs, { type Dayjs } from 'dayjs';
import { StyleSheet, View } from 'react-native';
import { Touchable } from '#components/base/Touchable.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { Text } from '#components/j6/Text.tsx';

export interface DayChoice {
  /** The first day that can be chosen; the time of day does not count. */
  minDate?: Dayjs;
  maxDate?: Dayjs;
  /** The day to mark. */
  selected?: Dayjs;
  /** Called with the start of the pressed day, in local time. */
  onSelect: (day: Dayjs) => void;
}

/** Every month has six rows, so that the calendar keeps its height. */
const WEEKS = [0, 1, 2, 3, 4, 5];
const WEEKDAYS = [0, 1, 2, 3, 4, 5, 6];

/** The days of the month that starts at `month`, in weeks from Sunday. */
export function MonthGrid({ month, minDate, maxDate, selected, onSelect }: DayChoice & { month: Dayjs }) {
  const today = dayjs();
  const dayCount = month.daysInMonth();

  const renderDay = (date: number) => {
    if (date < 1 || date > dayCount) return <View key={date} style={styles.cell} />;
    const day = month.date(date);
    const disabled = Boolean(minDate?.isAfter(day, 'day') || maxDate?.isBefore(day, 'day'));
    const isSelected = Boolean(selected?.isSame(day, 'day'));
    return (
      <Touchable
        key={date}
        accessibilityRole="button"
        accessibilityLabel={day.format('MMMM D, YYYY')}
        aria-selected={isSelected}
        disabled={disabled}
        style={styles.cell}
        onPress={() => onSelect(day)}
      >
        <View style={[styles.disc, isSelected && styles.selectedDisc]}>
          <Text
            style={[
              styles.date,
              day.isSame(today, 'day') && styles.today,
              disabled && styles.disabled,
              isSelected && styles.selected,
            ]}
          >
            {date}
          </Text>
        </View>
      </Touchable>
    );
  };

  return WEEKS.map((week) => (
    <View key={week} style={styles.week}>
      {WEEKDAYS.map((weekday) => renderDay(week * 7 + weekday - month.day() + 1))}
    </View>
  ));
}

const styles = StyleSheet.create({
  week: { flexDirection: 'row' },
  cell: { flex: 1, height: 44, alignItems: 'center', justifyContent: 'center' },
  disc: { width: 36, height: 36, borderRadius: 18, alignItems: 'center', justifyContent: 'center' },
  selectedDisc: { backgroundColor: J6Colors.nivoPurple },
  date: { fontSize: 16 },
  today: { color: J6Colors.nivoPurple },
  disabled: { color: J6Colors.border },
  selected: { color: 'white' },
});
