/*
 * Renders one input of a lead form, looked up by its key, and lets the parent validate, focus and
 * locate it through a ref. The values live in the parent: typed text goes out through onType, and
 * the shown text is derived from values. A picked key gets a read-only input that opens a picker
 * instead.
 */
import { type Ref, useImperativeHandle, useRef } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Color } from '#nivo-ui/Color.ts';
import { InputLine, type InputLineHandle } from '#nivo-ui/InputLine.tsx';
import { SemiboldText } from '#nivo-ui/Text.tsx';
import {
  inputValidate,
  isPickedKey,
  LEAD_INPUTS,
  type LeadKey,
  type LeadValues,
  type PickedKey,
  shownText,
} from './leadInputs.ts';

export interface LeadFieldHandle {
  /** Whether the field passes; if not, it shows why. */
  validate(): boolean;
  focus(): void;
  /**
   * Passes on the field's top edge relative to the ancestor. The result comes through a callback,
   * as measureLayout delivers it, and nothing is called while the box is unmounted.
   */
  measureTop(ancestor: View, onMeasured: (top: number) => void): void;
}

interface Props {
  name: LeadKey;
  values: LeadValues;
  onType: (key: LeadKey, text: string) => void;
  onOpenPicker: (key: PickedKey) => void;
  onReturn: () => void;
  ref: Ref<LeadFieldHandle>;
}

export function LeadField({ name, values, onType, onOpenPicker, onReturn, ref }: Props) {
  const box = useRef<View>(null);
  const input = useRef<InputLineHandle>(null);
  useImperativeHandle(ref, () => ({
    // Without a mounted input the field counts as failing.
    validate: () => Boolean(input.current?.validateText(false)),
    focus: () => input.current?.focus(),
    measureTop: (ancestor, onMeasured) => box.current?.measureLayout(ancestor, (_left, top) => onMeasured(top)),
  }));

  const { label, props } = LEAD_INPUTS[name];
  const text = shownText(values, name);
  // Defined for picked keys only; its presence makes the input read-only and wraps it in a
  // Pressable.
  const openPicker = isPickedKey(name) ? () => onOpenPicker(name) : undefined;
  // While no state is chosen, an empty provider field asks for the state instead of the provider.
  const lacksState = name === 'primary_provider' && !shownText(values, 'state');
  // The order of props matters: those after the spread, such as editable and validate, override
  // LEAD_INPUTS, while those before it, such as emptyText, can be overridden by it.
  const line = (
    <InputLine
      ref={input}
      value={text}
      placeholder={label}
      backgroundColor={Color.White}
      returnKeyType="next"
      emptyText={lacksState ? 'Please select your state of residence' : undefined}
      {...props}
      editable={!openPicker}
      validate={(checked, isChanging) => inputValidate(name, checked, isChanging)}
      onFocus={openPicker}
      onChangeText={(typed) => onType(name, typed)}
      onSubmitEditing={onReturn}
    />
  );
  return (
    <View ref={box} style={styles.field}>
      <SemiboldText aria-hidden style={styles.label}>
        {label}
      </SemiboldText>
      {openPicker ? (
        <Pressable accessibilityRole="button" accessibilityLabel={label} aria-valuetext={text} onPress={openPicker}>
          {line}
        </Pressable>
      ) : (
        line
      )}
    </View>
  );
}

/**
 * The flex of 1 lets fields placed side by side share the width evenly.
 */
const styles = StyleSheet.create({
  field: { flex: 1 },
  label: { marginBottom: 6, fontSize: 13, color: Color.Steel },
});
