/** Returns true for a valid text, else the message. With `describe` it returns the message whatever the text. */
type Validator = (text: string, describe?: boolean) => string | boolean | undefined;

export interface RuleResult {
  msg: string;
  valid: boolean;
}

/** An empty text passes, because only `required` rejects it. */
const validator =
  (passes: (text: string) => boolean, message: string): Validator =>
  (text, describe) =>
    !describe && (!text || passes(text)) ? true : message;

export const BUILD_IN_VALIDATION = {
  minLength: (length: number, message = `At least ${length} characters`) =>
    validator((text) => text.length >= length, message),
  maxLength: (length: number, message = `At most ${length} characters`) =>
    validator((text) => text.length <= length, message),
  pattern: (pattern: RegExp, message = 'Invalid format') => validator((text) => text.search(pattern) >= 0, message),
};

type BuiltIns = typeof BUILD_IN_VALIDATION;
type Setting<Value> = Value | { value: Value; message?: string };

export type Rules = { [Name in keyof BuiltIns]?: Setting<Parameters<BuiltIns[Name]>[0]> } & {
  required?: boolean | string;
  validate?: Record<string, Validator>;
};

/** The failed rules of a field, each with its message or a flag. */
export type FieldFailures = Record<string, unknown>;

/** The validators of `validate`, and one for each built-in rule that is set. */
export function validatorsOf(rules: Rules | undefined): Record<string, Validator> {
  const validators = { ...rules?.validate };
  for (const [name, build] of Object.entries(BUILD_IN_VALIDATION)) {
    const setting = rules?.[name as keyof BuiltIns];
    if (setting === undefined) continue;
    const { value, message } =
      typeof setting === 'object' && 'value' in setting ? setting : { value: setting, message: undefined };
    validators[name] = build(value as never, message);
  }
  if (Object.values(validators).some((validate) => typeof validate !== 'function')) throw new Error('Unknown case');
  return validators;
}

/** The failures, and after them the passed rules of a required field that has a text. */
export function ruleResults(rules: Rules | undefined, errors: FieldFailures | undefined, text: string) {
  const results: Record<string, RuleResult> = {};
  for (const [name, failure] of Object.entries(errors ?? {})) {
    if (typeof failure === 'string') results[name] = { msg: failure, valid: false };
    else if (name === 'required') results[name] = { msg: 'This field is required', valid: false };
  }
  if (rules?.required !== true || text === '') return results;
  for (const [name, validate] of Object.entries(validatorsOf(rules))) {
    const msg = validate('', true);
    if (typeof msg === 'string') results[name] ??= { msg, valid: true };
  }
  return results;
}
