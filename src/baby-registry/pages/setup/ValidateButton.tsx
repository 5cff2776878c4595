/*
 * Draws a button in the shape of a form field, showing the picked value or a placeholder, with an
 * error line below. It does not change the value itself: the page opens a picker from onPress and
 * passes the result back in.
 */
import { Keyboard, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Touchable } from '#components/base/Touchable.tsx';
import { Icon } from '#components/Icon.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { SemiboldText } from '#components/j6/Text.tsx';
import { ErrorMessage, formStyles, PLACEHOLDER_COLOR } from './formParts.tsx';

interface Props {
  placeholder?: string;
  /**
   * Null, undefined and empty text all bring up the placeholder.
   */
  value?: string | null;
  errorMsg?: string;
  disabled?: boolean;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
}

/** A field that opens a picker. */
export function ValidateButton({ placeholder, value, errorMsg, disabled, onPress, style }: Props) {
  return (
    <View style={[style, disabled && styles.disabled]}>
      <Touchable
        accessibilityRole="button"
        disabled={disabled}
        style={[formStyles.box, formStyles.row, errorMsg ? formStyles.invalid : null]}
        onPress={() => {
          // Comes before onPress so that the keyboard is not left in front of the picker.
          Keyboard.dismiss();
          onPress();
        }}
      >
        <SemiboldText numberOfLines={1} style={[styles.value, !value && styles.placeholder]}>
          {value || placeholder}
        </SemiboldText>
        <Icon name="chevron-down" size={18} color={J6Colors.grey} />
      </Touchable>
      <ErrorMessage text={errorMsg} />
    </View>
  );
}

const styles = StyleSheet.create({
  disabled: { opacity: 0.5 },
  value: { flex: 1, fontSize: 16 },
  placeholder: { color: PLACEHOLDER_COLOR },
});
