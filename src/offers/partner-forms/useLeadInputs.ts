/*
 * Holds the state of a lead form: the values, the open picker and the handles of the fields.
 * Typing and picking both merge into the values through change, and an effect then logs fields
 * that have gained a value. The providers are derived from the stored state on each render, so
 * they follow it without being stored themselves.
 */
import { useEffect, useRef, useState } from 'react';
import { Keyboard } from 'react-native';
import { LoggingData } from '#logging/LoggingData.ts';
import { formatUSPhone } from '#utils/common/StringUtil.ts';
import { useFirstTime } from '#utils/hooks/useFirstTime.ts';
import type { LeadFieldHandle } from './LeadField.tsx';
import { type LeadKey, type LeadValues, type PickedKey, textOf } from './leadInputs.ts';
import type { LogFormEvent } from './partner.ts';

interface Options {
  keys: LeadKey[];
  preFilled?: LeadValues;
  payers?: Record<string, string[]>;
  log: LogFormEvent;
}

/** A lead form's values, its fields' handles and its open picker. Logs each field once, when it first has a value. */
export function useLeadInputs({ keys, preFilled = {}, payers, log }: Options) {
  // The pre-filled data is the initial state only: passing other data on a later render does not
  // change the values.
  const [values, setValues] = useState(preFilled);
  const [picker, setPicker] = useState<PickedKey>();
  const fields = useRef<Partial<Record<LeadKey, LeadFieldHandle | null>>>({}).current;
  const providers = payers?.[textOf(values, 'state')] ?? [];

  const isFirstValue = useFirstTime();
  // Without a dependency list this runs after every render, and isFirstValue keeps it from logging
  // a field again.
  useEffect(() => {
    for (const key of keys) {
      // The value is checked first, so an empty field does not use up its first time before it has
      // something to log.
      if (!values[key] || !isFirstValue(key)) continue;
      log(LoggingData.BREAST_PUMP_INFO_INPUT, {
        type: preFilled[key] ? 'pre-fill' : 'manual',
        target_type: key,
        session_id: '',
        ...(key === 'due_date' && { due_date: textOf(values, key) }),
      });
    }
  });

  // Merges into the latest state instead of the rendered one, so two changes before the next
  // render are both kept.
  const change = (changes: LeadValues) => setValues((old) => ({ ...old, ...changes }));
  return {
    values,
    fields,
    picker,
    providers,
    type: (key: LeadKey, text: string) => change({ [key]: key === 'phone' ? formatUSPhone(text) : text }),
    openPicker(key: PickedKey) {
      Keyboard.dismiss();
      // With no providers for the state, the provider picker stays closed and its field is
      // validated instead. If that gives a falsy result, or the field has no handle, the state
      // field is validated too, since the providers depend on it.
      if (key !== 'primary_provider' || providers.length > 0) setPicker(key);
      else if (!fields.primary_provider?.validate()) fields.state?.validate();
    },
    /** Closes the picker, and stores what was picked in it. */
    closePicker(picked: LeadValues = {}) {
      change(picked);
      setPicker(undefined);
    },
  };
}
