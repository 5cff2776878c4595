/*
 * Draws one question of the quote form: its label, the control that suits its type and the error
 * of its last check. QuoteField picks the control from CONTROLS; the controls share one set of
 * props, so each reads and writes its text in the `form` that comes from useCheckedFields. Text
 * inputs check themselves on blur, while the choices and the date just store a value, so their
 * errors change only when the whole form is checked.
 */
import dayjs from 'dayjs';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Touchable } from '#components/base/Touchable.tsx';
import { DatePicker } from '#components/calendar/DatePicker.tsx';
import { Icon } from '#components/Icon.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { SemiboldText, Text } from '#components/j6/Text.tsx';
import { TextInput } from '#components/j6/TextInput.tsx';
import { NativeNavigator } from '#native-modules/NativeNavigator.ts';
import type { useCheckedFields } from '../useCheckedFields.ts';
import { type CAFormField, INCHES } from './quoteFields.ts';

const PLACEHOLDER_COLOR = '#868e96';

interface Props {
  field: CAFormField;
  form: ReturnType<typeof useCheckedFields<string>>;
}

export function QuoteField({ field, form }: Props) {
  // Every `type` that CAFormField allows needs an entry in CONTROLS. The table is declared further
  // down but read during rendering, when the module has been loaded in full.
  const Control = CONTROLS[field.type];
  const error = form.errors[field.name];
  return (
    <View style={styles.share}>
      <SemiboldText style={styles.label}>{field.label}</SemiboldText>
      <Control field={field} form={form} />
      {error ? <Text style={styles.error}>{error}</Text> : null}
    </View>
  );
}

/**
 * A name outside the form's table, such as that of the inches, has no value until the user types,
 * hence the fallback to an empty text. Typing does not touch the errors, so a red border stays
 * until the next blur or form check.
 */
function TextBox({ field, form }: Props) {
  return (
    <View style={[styles.box, Boolean(form.errors[field.name]) && styles.failed]}>
      <TextInput
        accessibilityLabel={field.label}
        value={form.values[field.name] ?? ''}
        placeholder={field.placeHolder}
        placeholderTextColor={PLACEHOLDER_COLOR}
        keyboardType={field.keyboardType ?? 'default'}
        autoCapitalize={field.autoCapitalize ?? 'none'}
        style={[styles.value, styles.input]}
        onChangeText={(text) => form.setValue(field.name, text)}
        onBlur={() => form.validateField(field)}
      />
      {field.unit && <Text style={styles.unit}>{field.unit}</Text>}
    </View>
  );
}

/**
 * Feet and inches are two separate fields of the form, and each box checks itself on blur.
 * QuoteField prints the message of `field`, the feet; a failed check of the inches shows as a red
 * border alone.
 */
function HeightBoxes({ field, form }: Props) {
  return (
    <View style={styles.height}>
      {[field, INCHES].map((part) => (
        <View key={part.name} style={styles.share}>
          <TextBox field={part} form={form} />
        </View>
      ))}
    </View>
  );
}

function RadioButtons({ field, form }: Props) {
  return (
    <View accessibilityRole="radiogroup" accessibilityLabel={field.label} style={styles.radios}>
      {field.options?.map(({ label, value }) => {
        // Compares the option's value, not its label: a stored "f" selects FEMALE.
        const isSelected = form.values[field.name] === value;
        return (
          <Touchable
            key={value}
            accessibilityRole="radio"
            aria-checked={isSelected}
            style={[styles.box, styles.radio, isSelected && styles.selected]}
            onPress={() => form.setValue(field.name, value)}
          >
            <SemiboldText numberOfLines={1} style={styles.unit}>
              {label}
            </SemiboldText>
          </Touchable>
        );
      })}
    </View>
  );
}

function SelectBox({ field: { name, label, options = [] }, form }: Props) {
  // The form stores the value, so the label has to be looked up: "term_life" shows as "Term Life
  // (10-30yrs)". If no option matches, the box has no text.
  const shown = options.find(({ value }) => value === form.values[name])?.label;
  const choose = () =>
    NativeNavigator.popDialog(
      options.map(({ label: title, value }) => ({ title, action: () => form.setValue(name, value) })),
    );
  return (
    <Touchable
      accessibilityRole="button"
      accessibilityLabel={label}
      aria-valuetext={shown}
      style={styles.box}
      onPress={choose}
    >
      <Text numberOfLines={1} style={styles.value}>
        {shown}
      </Text>
      <Icon name="chevron-down" size={12} />
    </Touchable>
  );
}

/** The form holds the date as "YYYY-MM-DD", since a phone's engine parses no other format. */
function DateBox({ field, form }: Props) {
  const [isPicking, setPicking] = useState(false);
  const value = form.values[field.name];
  // With no stored text there must be no date object: an undefined `date` brings up the
  // placeholder and leaves the picker without a chosen date. A stored "1987-09-02" is shown as
  // "Sep 2, 1987".
  const date = value ? dayjs(value) : undefined;
  const shown = date?.format('MMM D, YYYY');
  // A null leaves the stored date as it was. The picker is closed in both cases.
  const onPicked = (picked: Date | null) => {
    if (picked) form.setValue(field.name, dayjs(picked).format('YYYY-MM-DD'));
    setPicking(false);
  };
  return (
    <>
      <Touchable
        accessibilityRole="button"
        accessibilityLabel={field.label}
        aria-valuetext={shown}
        style={styles.box}
        onPress={() => setPicking(true)}
      >
        <Text style={[styles.value, !date && styles.placeholder]}>{shown ?? field.placeHolder}</Text>
      </Touchable>
      {isPicking && (
        <DatePicker chosenDate={date?.toDate()} minDate={field.minDate} maxDate={field.maxDate} callback={onPicked} />
      )}
    </>
  );
}

const CONTROLS = {
  text: TextBox,
  select: SelectBox,
  'date-select': DateBox,
  'CA-radio': RadioButtons,
  'CA-height': HeightBoxes,
};

/**
 * `failed` and `selected` override colors of `box`, so they must come after it in a style array.
 */
const styles = StyleSheet.create({
  share: { flex: 1 },
  label: { marginBottom: 6, fontSize: 13 },
  error: { marginTop: 4, fontSize: 12, color: 'red' },
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 44,
    paddingHorizontal: 8,
    borderWidth: 1,
    borderRadius: 6,
    borderColor: '#dddddd',
    backgroundColor: '#dddddd',
  },
  failed: { borderColor: 'red' },
  value: { flex: 1, fontSize: 14 },
  input: { minWidth: 0, height: '100%', padding: 0 },
  placeholder: { color: PLACEHOLDER_COLOR },
  unit: { fontSize: 13, color: 'white' },
  height: { flexDirection: 'row', gap: 3 },
  radios: { flexDirection: 'row', gap: 10 },
  radio: { flex: 1, justifyContent: 'center', paddingHorizontal: 0 },
  selected: { borderColor: J6Colors.nivoPurple, backgroundColor: J6Colors.nivoPurple },
});
