/*
 * Draws a radio button with an optional picture, marked-up text and a hint below. It keeps no
 * state: `checked` comes from the parent, and a press only asks for a change through
 * `onCheckChanged`. The whole content, hint included, lies inside one touchable, so a press on the
 * text counts as a press on the mark.
 */
import { type ImageStyle, type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import type { MarkedUp } from '#components/base/markedText.tsx';
import { type PictureSource, PictureView } from '#components/base/PictureView.tsx';
import { Touchable } from '#components/base/Touchable.tsx';
import { touchArea } from '#components/base/touchArea.ts';
import { Color } from '#nivo-ui/Color.ts';
import { FontFamily } from '#nivo-ui/FontFamily.ts';
import { HighlightText } from '#nivo-ui/HighlightText.tsx';
import { Text } from '#nivo-ui/Text.tsx';
import { RadioMark } from './RadioMark.tsx';

interface Props {
  checked?: boolean;
  /**
   * Without text, or with an empty one, the mark stands alone and gets a larger touch area through
   * `hitSlop`.
   */
  text?: MarkedUp;
  hintText?: string;
  icon?: PictureSource;
  iconStyle?: StyleProp<ImageStyle>;
  style?: StyleProp<ViewStyle>;
  /**
   * Applied last, so it can override the semibold font as well as the size.
   */
  textStyle?: StyleProp<TextStyle>;
  /** Called only while the radio is not checked. */
  onCheckChanged?: (checked: true) => void;
}

export function Radio({ checked = false, text, hintText, icon, iconStyle, style, textStyle, onCheckChanged }: Props) {
  // A press can only turn the radio on. Unchecking is left to the parent, for instance when
  // another radio of the group is chosen.
  const press = () => {
    if (!checked) onCheckChanged?.(true);
  };
  return (
    <View style={style}>
      <Touchable
        accessibilityRole="radio"
        aria-checked={checked}
        hitSlop={text ? undefined : touchArea(24)}
        onPress={press}
      >
        <View style={styles.row}>
          <View style={styles.mark}>
            <RadioMark checked={checked} />
          </View>
          {icon && <PictureView source={icon} style={[styles.icon, iconStyle]} />}
          {text ? (
            <HighlightText text={text} textStyle={[styles.text, { fontFamily: FontFamily.semibold }, textStyle]} />
          ) : null}
        </View>
        {hintText ? <Text style={styles.hint}>{hintText}</Text> : null}
      </Touchable>
    </View>
  );
}

/**
 * The hint's margin of 29 is the mark's width plus its gap, 24 + 5, so the hint starts where the
 * picture or the text starts.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  mark: { width: 24, height: 24, marginRight: 5, alignItems: 'center', justifyContent: 'center' },
  icon: { width: 14, height: 14, marginRight: 6 },
  text: { flexShrink: 1, fontSize: 16, lineHeight: 16 },
  hint: { marginLeft: 29, fontSize: 14, lineHeight: 17, color: Color.Steel },
});
