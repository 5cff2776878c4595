/*
 * Shows a date in a framed field and opens a picker anchored to that frame when pressed. A picked
 * day is stored here first and then passed to `onChange`, so the field works without a parent
 * holding its date. A truthy `value` takes precedence on display, but the stored date is still
 * kept.
 */
import dayjs, { type Dayjs } from 'dayjs';
import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { Pressable, type StyleProp, type ViewStyle } from 'react-native';
import { Icon } from '#components/Icon.tsx';
import { FieldFrame } from '#nivo-ui/FieldFrame.tsx';
import { type DateLike, mediumDate, toDate } from './dateValues.ts';
import { FieldLabel, FieldValue } from './FieldTexts.tsx';
import { type DateLimits, useDatePicker } from './useDatePicker.ts';

interface DateInputHandle {
  updateValue(value: DateLike): void;
}

interface Props extends DateLimits {
  label?: string;
  placeholder?: string;
  /** The style of the focus ring. */
  style?: StyleProp<ViewStyle>;
  disabled?: boolean;
  /** Shown in place of the field's own date. */
  value?: DateLike;
  /**
   * Read only at mount; use `updateValue` to change the stored date afterwards.
   */
  initDate?: DateLike;
  /** The date that the picker marks when it first opens. */
  initPickerDate?: DateLike;
  onFocus?: () => void;
  onChange?: (date: Dayjs) => void;
  ref?: Ref<DateInputHandle>;
}

export function DateInput({ label, placeholder, style, disabled, value, ref, ...props }: Props) {
  const [date, setDate] = useState(() => toDate(props.initDate));
  const hasOpened = useRef(false);
  const picker = useDatePicker(props, (day) => {
    setDate(day);
    props.onChange?.(day.clone());
  });
  // Setting the date this way does not call `onChange`.
  useImperativeHandle(ref, () => ({ updateValue: (next) => setDate(toDate(next)) }));

  const press = () => {
    props.onFocus?.();
    if (picker.isOpen) return;
    const initial = toDate(props.initPickerDate);
    // The first opening prefers `initPickerDate`, later ones the stored date, and today is the
    // last resort. With a stored 3 March and an `initPickerDate` of 10 March, the picker first
    // marks the 10th, and on the next opening the stored date.
    picker.open((hasOpened.current ? (date ?? initial) : (initial ?? date)) ?? dayjs());
    hasOpened.current = true;
  };
  return (
    <Pressable accessibilityRole="button" aria-expanded={picker.isOpen} disabled={disabled} onPress={press}>
      <FieldLabel text={label} />
      <FieldFrame ref={picker.anchor} focused={picker.isOpen} ringStyle={style}>
        <FieldValue text={mediumDate(value || date)} placeholder={placeholder} disabled={disabled} />
        <Icon name="calendar" />
      </FieldFrame>
    </Pressable>
  );
}
