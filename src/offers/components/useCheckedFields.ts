import { useState } from 'react';

/** Returns the error message, or nothing when the text passes. */
type FieldRule = (text: string) => string | undefined;

export interface CheckedField<Name extends string> {
  name: Name;
  defaultValue?: string;
  /** The rules run in order, up to the first failure. */
  validate?: readonly FieldRule[];
}

/** Makes a rule that fails with `message` unless `passes`. */
export const fieldRule =
  (message: string, passes: (text: string) => boolean): FieldRule =>
  (text) =>
    passes(text) ? undefined : message;

/** A form's texts and errors by field name. Errors change only when a check runs, not while the user types. */
export function useCheckedFields<Name extends string>(fields: readonly CheckedField<Name>[]) {
  type Texts = Partial<Record<Name, string>>;
  const byName = (textOf: (field: CheckedField<Name>) => string | undefined) =>
    Object.fromEntries(fields.map((field) => [field.name, textOf(field)])) as Texts;
  const [values, setValues] = useState(() => byName(({ defaultValue = '' }) => defaultValue));
  const [errors, setErrors] = useState<Texts>({});

  function errorOf({ name, validate = [] }: CheckedField<Name>): string | undefined {
    for (const rule of validate) {
      const error = rule(values[name] ?? '');
      if (error) return error;
    }
    return undefined;
  }

  return {
    values,
    errors,
    setValue: (name: Name, text: string) => setValues((old) => ({ ...old, [name]: text })),
    /** Checks one field, which need not be among `fields`. */
    validateField: (field: CheckedField<Name>) => setErrors((old) => ({ ...old, [field.name]: errorOf(field) })),
    /** Replaces all errors with those of `fields`, and returns whether there are none. */
    validateForm(): boolean {
      const found = byName(errorOf);
      setErrors(found);
      return !Object.values(found).some(Boolean);
    },
  };
}
