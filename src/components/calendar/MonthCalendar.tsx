/*
 * Shows a title, weekday names and a pager with one page for each month in range. The list of
 * months is built once, and `index` says which of them is current. Arrows and swipes both set
 * `index`, from which follow the title, the disabled arrows and the grids to mount. The limits and
 * the marked day pass through to each `MonthGrid`, which decides what can be pressed.
 */
import dayjs, { type Dayjs } from 'dayjs';
import { useRef, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Touchable } from '#components/base/Touchable.tsx';
import { Icon } from '#components/Icon.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { SemiboldText, Text } from '#components/j6/Text.tsx';
import { Pager, type PagerHandle } from '#components/Pager.tsx';
import { dows } from '#utils/dates.ts';
import { type DayChoice, MonthGrid } from './MonthGrid.tsx';

/** How far the months reach on a side that has no limit. */
const OPEN_END_MONTHS = 60;

export interface MonthCalendarProps extends DayChoice {
  /** The day whose month is shown first, even outside the limits. Defaults to the marked day, else today. */
  opensAt?: Dayjs;
  /** Defaults to the window's width. */
  width?: number;
}

/**
 * Puts months on one scale, so that subtracting works across years: December 2027 is 24335 and
 * February 2028 is 24337, two months apart.
 */
const monthNumber = (day: Dayjs) => day.year() * 12 + day.month();

/** A calendar with one month per page; the user swipes or presses the arrows. The range of months is fixed on mount. */
export function MonthCalendar({ opensAt, width, ...choice }: MonthCalendarProps) {
  const window = useWindowDimensions();
  const pager = useRef<PagerHandle>(null);
  // Kept in state because `index` and the pager's pages count from the first month; a rebuilt list
  // would make the same index mean another month.
  const [{ months, initialIndex }] = useState(() => monthsAround(opensAt ?? choice.selected ?? dayjs(), choice));
  const [index, setIndex] = useState(initialIndex);

  // Beyond either end `months` has no entry, which disables the arrow.
  const arrow = (step: -1 | 1, label: string) => {
    const disabled = !months[index + step];
    return (
      <Touchable
        accessibilityRole="button"
        accessibilityLabel={label}
        disabled={disabled}
        style={[styles.arrow, disabled && styles.disabled]}
        onPress={() => {
          // The pager does not follow `index`, as it gets just the initial one, so an arrow must
          // set both.
          setIndex(index + step);
          pager.current?.goTo(index + step);
        }}
      >
        <Icon name={step < 0 ? 'chevron-left' : 'chevron-right'} color={J6Colors.nivoPurple} />
      </Touchable>
    );
  };

  // Only the current month and its neighbours get a grid, at most three of the 121 months of an
  // unlimited calendar. The other pages stay as empty views, so each month keeps its position in
  // the pager.
  return (
    <View style={[styles.calendar, { width: width ?? window.width }]}>
      <View style={styles.row}>
        {arrow(-1, 'Previous month')}
        <SemiboldText accessibilityRole="header" style={styles.title}>
          {months[index]?.format('MMMM YYYY')}
        </SemiboldText>
        {arrow(1, 'Next month')}
      </View>
      <View aria-hidden style={styles.row}>
        {dows.map((name) => (
          <Text key={name} style={styles.weekday}>
            {name}
          </Text>
        ))}
      </View>
      <Pager ref={pager} width={width} initialIndex={initialIndex} onSelect={setIndex}>
        {months.map((month, position) => (
          <View key={month.valueOf()} aria-hidden={position !== index}>
            {Math.abs(position - index) <= 1 && <MonthGrid month={month} {...choice} />}
          </View>
        ))}
      </Pager>
    </View>
  );
}

/**
 * Opening on December 15, 2027 with limits on that day and February 10, 2028 gives 0 months before
 * and 2 after: three months, starting at index 0.
 */
function monthsAround(day: Dayjs, { minDate, maxDate }: DayChoice) {
  // Clamping to 0 keeps the opening month in the list when it lies outside a limit. February 2028
  // with a first limit in May becomes the first page, its days disabled.
  const before = minDate ? Math.max(0, monthNumber(day) - monthNumber(minDate)) : OPEN_END_MONTHS;
  const after = maxDate ? Math.max(0, monthNumber(maxDate) - monthNumber(day)) : OPEN_END_MONTHS;
  // Counting from the first of the month matters twice: adding months never meets a missing day
  // such as February 31, and `MonthGrid` takes the weekday of this date as the offset of its first
  // row.
  const first = day.startOf('month').subtract(before, 'month');
  const months = Array.from({ length: before + 1 + after }, (_, position) => first.add(position, 'month'));
  return { months, initialIndex: before };
}

const styles = StyleSheet.create({
  calendar: { paddingVertical: 8, backgroundColor: 'white' },
  row: { flexDirection: 'row', alignItems: 'center' },
  arrow: { width: 56, height: 44, alignItems: 'center', justifyContent: 'center' },
  disabled: { opacity: 0.25 },
  title: { flex: 1, fontSize: 17, textAlign: 'center' },
  weekday: { flex: 1, paddingVertical: 6, fontSize: 13, textAlign: 'center', color: J6Colors.lightText },
});
