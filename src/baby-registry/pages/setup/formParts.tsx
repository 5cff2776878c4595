/*
 * Holds what the setup forms share: box and row styles, input defaults, and the label, hint and
 * error texts.
 */
import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { SemiboldText, Text } from '#components/j6/Text.tsx';
import { Color } from '#nivo-ui/Color.ts';

export const PLACEHOLDER_COLOR = '#2829334c';

/**
 * Capitalising and correcting are off because they would alter an e-mail address. The const
 * assertion keeps literal types such as 'none', which the input's props require.
 */
export const PLAIN_INPUT = {
  autoCapitalize: 'none',
  autoComplete: 'off',
  autoCorrect: false,
  clearButtonMode: 'while-editing',
  underlineColorAndroid: 'transparent',
} as const;

export const Label = ({ text }: { text: string }) => <SemiboldText style={formStyles.label}>{text}</SemiboldText>;

export const Hint = ({ text, style }: { text: string; style?: StyleProp<TextStyle> }) => (
  <Text style={[formStyles.hint, style]}>{text}</Text>
);

/**
 * Renders nothing for missing or empty text, so a field can pass its message unconditionally.
 */
export const ErrorMessage = ({ text }: { text?: string }) =>
  text ? (
    <Text accessibilityRole="alert" style={formStyles.error}>
      {text}
    </Text>
  ) : null;

/**
 * In a style array, invalid has to follow box, because the later borderColor wins.
 */
export const formStyles = StyleSheet.create({
  label: { marginTop: 12, fontSize: 16 },
  hint: { flexShrink: 1, fontSize: 14, lineHeight: 19, color: J6Colors.lightText },
  error: { marginTop: 4, fontSize: 14, color: Color.Red },
  box: { minHeight: 48, paddingHorizontal: 14, borderWidth: 1, borderRadius: 8, borderColor: J6Colors.gray },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  invalid: { borderColor: Color.Red },
});
