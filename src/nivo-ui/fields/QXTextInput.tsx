/*
 * Renders a labelled text input inside a frame, with validation results listed below it. The
 * component holds the focus state alone: the text and the `errors` map come from the caller, and
 * no rule is run here. The entries of `errors` are split once into failures, which mark the frame
 * as failed, and the full list, which is shown on request.
 */
import { useState } from 'react';
import { type StyleProp, StyleSheet, TextInput, type TextInputProps, View, type ViewStyle } from 'react-native';
import { Icon } from '#components/Icon.tsx';
import { Color } from '#nivo-ui/Color.ts';
import { FieldFrame } from '#nivo-ui/FieldFrame.tsx';
import { FontStyles } from '#nivo-ui/FontStyles.ts';
import { SemiboldText, Text } from '#nivo-ui/Text.tsx';
import { TextStyles } from '#nivo-ui/TextStyles.ts';
import { FieldLabel } from './FieldTexts.tsx';
import type { RuleResult } from './validation.ts';

export interface QXTextInputProps extends Omit<TextInputProps, 'style'> {
  label?: string;
  /** A fixed text before the input, such as a currency sign. */
  prefix?: string;
  /**
   * Keyed by rule name, which also serves as the React key of the result line. An entry may
   * describe a passed rule, so a non-empty map doesn't by itself mean failure.
   */
  errors?: Record<string, RuleResult>;
  /** Lists every rule, passed or failed; otherwise only the first failure shows. */
  displayAllValidateResult?: boolean;
  style?: StyleProp<ViewStyle>;
}

export function QXTextInput({
  label,
  prefix,
  errors = {},
  displayAllValidateResult,
  style,
  ...input
}: QXTextInputProps) {
  const [focused, setFocused] = useState(false);
  // Entries come in the order in which the names were added, so the caller decides which failure
  // is the one shown.
  const results = Object.entries(errors);
  const failures = results.filter(([, { valid }]) => !valid);
  return (
    <View style={style}>
      <FieldLabel text={label} />
      <FieldFrame focused={focused} failed={failures.length > 0} style={styles.box}>
        {prefix ? <SemiboldText style={styles.prefix}>{prefix}</SemiboldText> : null}
        <TextInput
          accessibilityLabel={label || input.placeholder}
          placeholderTextColor={Color.Black30}
          {...input}
          style={[FontStyles.baseStyle, FontStyles.semiboldFont, styles.input, TextStyles.noOutline]}
          onFocus={(event) => {
            // This handler comes after the spread and replaces the caller's own, so it has to pass
            // the event on. The same holds for `onBlur`, through which `QXValidTextInput` tells
            // its form that the field was left.
            setFocused(true);
            input.onFocus?.(event);
          }}
          onBlur={(event) => {
            setFocused(false);
            input.onBlur?.(event);
          }}
        />
      </FieldFrame>
      {(displayAllValidateResult ? results : failures.slice(0, 1)).map(([rule, result]) => (
        <ResultLine key={rule} {...result} />
      ))}
    </View>
  );
}

function ResultLine({ msg, valid }: RuleResult) {
  // A failure gets the `alert` role as well as the colour, while a passed rule has no role.
  const color = valid ? Color.Green : Color.Red;
  return (
    <View accessibilityRole={valid ? undefined : 'alert'} style={styles.result}>
      <Icon name={valid ? 'check' : 'close'} size={14} color={color} />
      <Text style={[styles.message, { color }]}>{msg}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { minHeight: 56, paddingVertical: 0 },
  prefix: { marginRight: 4, fontSize: 16, color: Color.Steel },
  input: { flex: 1, alignSelf: 'stretch', minWidth: 0, padding: 0, fontSize: 16 },
  result: { flexDirection: 'row', alignItems: 'center', marginTop: 6 },
  message: { flex: 1, marginLeft: 4, fontSize: 14 },
});
