/*
 * Draws a checkbox with optional text and hint, holding no state of its own. A press reports the
 * opposite of `checked`, and the mark changes only when the parent passes the new value back. The
 * box and the text share one toggle, but the pressable around the text is no accessibility element
 * of its own; the box carries the role, the state and the label.
 */
import type { ComponentProps } from 'react';
import { Pressable, type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { type MarkedUp, markedRuns } from '#components/base/markedText.tsx';
import { Touchable } from '#components/base/Touchable.tsx';
import { touchArea } from '#components/base/touchArea.ts';
import { Icon } from '#components/Icon.tsx';
import { Color } from '#nivo-ui/Color.ts';
import { HighlightText } from '#nivo-ui/HighlightText.tsx';
import { Text } from '#nivo-ui/Text.tsx';

const MARKS = {
  rect: { on: 'checkbox-checked', off: 'checkbox' },
  circle: { on: 'round-checkbox-checked', off: 'round-checkbox' },
} as const;

interface Props {
  checked?: boolean;
  /**
   * Picks the pair of icons; a circle also gets a white disc behind it.
   */
  shape?: keyof typeof MARKS;
  text?: MarkedUp;
  /**
   * Also serves as the box's accessibility label when `text` yields an empty one.
   */
  hintText?: string;
  /**
   * Spread after `onPressHighlightText`, so a handler in here wins; `text` and `textStyle` are set
   * after the spread and can't be overridden from here.
   */
  highlightTextProps?: ComponentProps<typeof HighlightText>;
  /** Whether a press on the text changes the box too. */
  textCheckable?: boolean;
  centerAlign?: boolean;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  onCheckChanged?: (checked: boolean) => void;
  onPressHighlightText?: (piece: string) => void;
}

export function CheckBox({ checked = false, shape = 'rect', text, hintText, textCheckable = true, ...props }: Props) {
  // With `checked` false this reports true; without `onCheckChanged` a press changes nothing.
  const toggle = () => props.onCheckChanged?.(!checked);
  return (
    <View style={[styles.row, props.centerAlign && styles.centred, props.style]}>
      <Touchable
        accessibilityRole="checkbox"
        accessibilityLabel={markedRuns(text).join('') || hintText}
        aria-checked={checked}
        hitSlop={touchArea(24)}
        style={shape === 'circle' && styles.disc}
        onPress={toggle}
      >
        <Icon name={MARKS[shape][checked ? 'on' : 'off']} color={checked ? Color.Purple : undefined} />
      </Touchable>
      <Pressable accessible={false} style={styles.texts} onPress={textCheckable ? toggle : undefined}>
        {text ? (
          <HighlightText
            onPressHighlightText={props.onPressHighlightText}
            {...props.highlightTextProps}
            text={text}
            style={[styles.indent, props.highlightTextProps?.style]}
            textStyle={[styles.text, props.textStyle]}
          />
        ) : null}
        {hintText ? <Text style={styles.hint}>{hintText}</Text> : null}
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  centred: { alignItems: 'center' },
  disc: { height: 24, borderRadius: 12, backgroundColor: Color.White },
  texts: { flex: 1, justifyContent: 'center' },
  indent: { marginLeft: 4 },
  text: { fontSize: 14 },
  hint: { fontSize: 14, lineHeight: 17, color: Color.Steel },
});
