/*
 * Wraps a read-only `InputLine` in one of two pickers: the kit's own, or the browser's when asked
 * for on the web. Both start from the same date, and the shown text comes from `value` alone, so
 * the parent has to store what `onChange` reports. The browser's path checks the limits itself and
 * passes any error to the line through a ref that `validate` reads.
 */
import dayjs, { type Dayjs } from 'dayjs';
import { type Ref, useRef } from 'react';
import { Platform, Pressable, type StyleProp, View, type ViewStyle } from 'react-native';
import { InputLine, type InputLineProps } from '#nivo-ui/InputLine.tsx';
import { BrowserDateInput } from './BrowserDateInput.tsx';
import { type DateLike, mediumDate, toDate } from './dateValues.ts';
import { useDatePicker } from './useDatePicker.ts';
import { useInnerField, type ValidatedField } from './useInnerField.ts';

interface Props extends Pick<InputLineProps, 'placeholder' | 'onFocus' | 'backgroundColor'> {
  style?: StyleProp<ViewStyle>;
  value?: DateLike;
  /** In the form YYYY-MM-DD. */
  minDate?: string;
  maxDate?: string;
  /** The date that the picker marks while there is no value. */
  initPickerDate?: DateLike;
  onChange?: (date: Dayjs) => void;
  /** Uses the browser's own date picker; has no effect on a phone. */
  useMobileNativeDatePicker?: boolean;
  nativeDatePickerStyle?: StyleProp<ViewStyle>;
  ref?: Ref<ValidatedField>;
}

/**
 * Both limits are inclusive for a date at midnight: with a `maxDate` of 2024-05-10, the 10th
 * passes and the 11th gives "Max date is 2024-05-10".
 */
function rangeErrorOf(date: Dayjs, { minDate, maxDate }: Props): string | undefined {
  if (maxDate && date.isAfter(maxDate)) return `Max date is ${maxDate}`;
  if (minDate && date.isBefore(minDate)) return `Min date is ${minDate}`;
  return undefined;
}

/** A date field that lines up with a form's `InputLine`s. */
export function DateInput2(props: Props) {
  const { value, style, onChange } = props;
  const field = useInnerField(props.ref);
  // A ref and not state, because `validateText` runs in the same handler that sets it and has to
  // see the new message at once.
  const rangeError = useRef<string>(undefined);
  // Without an `onChange` there is no parent to take the date, so the pick only makes the line
  // validate itself.
  const picker = useDatePicker(props, (date) => {
    if (onChange) onChange(date.clone());
    else field.current?.validateText(false);
  });
  // The value comes first, then `initPickerDate`, then today.
  const pickerDate = toDate(value || props.initPickerDate) ?? dayjs();

  const line = (
    <InputLine
      ref={field}
      editable={false}
      isPicking={picker.isOpen}
      icon="calendar"
      value={mediumDate(value) ?? ''}
      placeholder={props.placeholder}
      backgroundColor={props.backgroundColor}
      validate={() => (rangeError.current ? { type: 'failed', message: rangeError.current } : {})}
      onFocus={props.onFocus}
    />
  );

  if (Platform.OS === 'web' && props.useMobileNativeDatePicker) {
    return (
      <View style={style}>
        {line}
        <BrowserDateInput
          value={pickerDate}
          min={props.minDate}
          max={props.maxDate}
          style={props.nativeDatePickerStyle}
          onOpen={() => field.current?.focus()}
          onChange={(date) => {
            // The order matters: the message is stored, the line is validated against it, and only
            // a date within the limits goes to the parent. A rejected date therefore leaves
            // `value` as it was.
            rangeError.current = rangeErrorOf(date, props);
            field.current?.validateText(false);
            if (!rangeError.current) onChange?.(date);
          }}
        />
      </View>
    );
  }

  const open = () => {
    // Focuses the line before the picker opens, as the browser's path does through `onOpen`.
    field.current?.focus();
    picker.open(pickerDate);
  };
  return (
    <Pressable
      ref={picker.anchor}
      accessibilityRole="button"
      aria-expanded={picker.isOpen}
      style={style}
      onPress={open}
    >
      {line}
    </Pressable>
  );
}
