import { type Control, type FieldPath, type FieldValues, type PathValue, useController } from 'react-hook-form';
import { QXTextInput, type QXTextInputProps } from './QXTextInput.tsx';
import { type FieldFailures, type Rules, ruleResults, validatorsOf } from './validation.ts';

interface Props<Form extends FieldValues>
  extends Omit<QXTextInputProps, 'errors' | 'value' | 'onChangeText' | 'onBlur'> {
  control: Control<Form>;
  name: FieldPath<Form>;
  rules?: Rules;
  /** The field's `errors[name]?.types`, which a form with `criteriaMode: 'all'` reports. */
  errors?: FieldFailures;
}

/** Binds a `QXTextInput` to a field of a react-hook-form form. */
export function QXValidTextInput<Form extends FieldValues>({
  control,
  name,
  defaultValue,
  rules,
  errors,
  ...input
}: Props<Form>) {
  // The form passes all its values as a second argument, which a validator would take for `describe`.
  const validate = Object.fromEntries(
    Object.entries(validatorsOf(rules)).map(([rule, validator]) => [rule, (text?: string) => validator(text ?? '')]),
  );
  const { field } = useController({
    control,
    name,
    defaultValue: defaultValue as PathValue<Form, FieldPath<Form>>,
    rules: rules && { required: rules.required, validate },
  });
  const text: string = field.value ?? '';
  return (
    <QXTextInput
      {...input}
      value={text}
      errors={ruleResults(rules, errors, text)}
      onChangeText={field.onChange}
      onBlur={field.onBlur}
    />
  );
}
