/*
 * Presents a select as a read-only `InputLine`, so that it shares the look and the validation of a
 * form's text fields. The value belongs to the parent: a choice goes straight to `onChange`, and
 * the line changes only when a new `value` comes back. That change then triggers validation in an
 * effect.
 */
import { type Ref, useEffect, useRef } from 'react';
import { Pressable, type StyleProp, type ViewStyle } from 'react-native';
import { useInnerField, type ValidatedField } from '#nivo-ui/fields/useInnerField.ts';
import { InputLine, type InputLineProps } from '#nivo-ui/InputLine.tsx';
import type { SelectOption, SelectValue } from './SelectOptionView.tsx';
import { useSelectList } from './useSelectList.ts';

interface Props
  extends Pick<
    InputLineProps,
    'placeholder' | 'emptyText' | 'onFocus' | 'backgroundColor' | 'message' | 'messageFixed'
  > {
  options: SelectOption[];
  value?: SelectValue | null;
  onChange: (value: SelectValue) => void;
  style?: StyleProp<ViewStyle>;
  /**
   * Gives the form the same field that this component focuses and validates itself.
   */
  ref?: Ref<ValidatedField>;
}

/** A select that lines up with a form's `InputLine`s and validates like them. */
export function Select2({ options, value, onChange, emptyText = 'Required', style, ref, ...line }: Props) {
  const field = useInnerField(ref);
  const list = useSelectList(options, value, onChange);

  // Starts as the first value, so the effect finds no difference on mount and an untouched field
  // shows no error.
  const validatedValue = useRef(value);
  useEffect(() => {
    // Runs after the commit, when the line already holds the new label. Going from undefined to 2,
    // for example, clears a "Required" message.
    if (value !== validatedValue.current) field.current?.validateText(true);
    validatedValue.current = value;
  }, [value, field]);

  const open = () => {
    // With no options there is nothing to pick, so the press neither focuses the field nor opens a
    // list.
    if (list.isOpen || options.length === 0) return;
    field.current?.focus();
    list.open();
  };
  return (
    <Pressable ref={list.anchor} accessibilityRole="button" aria-expanded={list.isOpen} style={style} onPress={open}>
      <InputLine
        {...line}
        ref={field}
        value={list.label ?? ''}
        emptyText={emptyText}
        editable={false}
        isPicking={list.isOpen}
        icon="chevron-down"
        iconStyle={list.arrowStyle}
      />
    </Pressable>
  );
}
