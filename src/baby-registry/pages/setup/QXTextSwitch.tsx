/*
 * Draws a labelled on/off row in the forms' bordered box, with an optional hint below it. The
 * switch is controlled: it shows the value it is given and reports the opposite of it, so the
 * parent must pass the new value back for the switch to stay flipped.
 */
import { type StyleProp, StyleSheet, Switch, type TextStyle, View, type ViewStyle } from 'react-native';
import { SemiboldText } from '#components/j6/Text.tsx';
import { formStyles, Hint } from './formParts.tsx';

interface Props {
  text: string;
  value: boolean;
  onValChanged: (value: boolean) => void;
  hintText?: string;
  /**
   * Goes to the outer block, hint included, while borderContainerStyle reaches just the bordered
   * row.
   */
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  borderContainerStyle?: StyleProp<ViewStyle>;
  hintTextStyle?: StyleProp<TextStyle>;
}

export function QXTextSwitch({ text, value, onValChanged, hintText, ...props }: Props) {
  return (
    <View style={[styles.block, props.style]}>
      <View style={[formStyles.box, formStyles.row, props.borderContainerStyle]}>
        <SemiboldText style={[styles.text, props.textStyle]}>{text}</SemiboldText>
        <Switch accessibilityLabel={text} value={value} onValueChange={() => onValChanged(!value)} />
      </View>
      {hintText ? <Hint style={props.hintTextStyle} text={hintText} /> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: 8 },
  text: { flex: 1, paddingVertical: 14, fontSize: 16 },
});
