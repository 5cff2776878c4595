/*
 * Shows a number or short text in a rounded bubble. The minimum width of 16 less two paddings of 4
 * leaves 8 for the text: up to that width the bubble is a circle, as its radius is half its
 * height, and a wider text stretches it into a pill.
 */
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { Color } from '#nivo-ui/Color.ts';
import { SemiboldText } from '#nivo-ui/Text.tsx';

interface Props {
  number: number | string;
  style?: StyleProp<ViewStyle>;
  numStyle?: StyleProp<TextStyle>;
}

export function NumberBubble({ number, style, numStyle }: Props) {
  return (
    <View style={[styles.bubble, style]}>
      <SemiboldText style={[styles.number, numStyle]}>{number}</SemiboldText>
    </View>
  );
}

const styles = StyleSheet.create({
  bubble: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    height: 16,
    minWidth: 16,
    paddingHorizontal: 4,
    borderRadius: 8,
    backgroundColor: Color.PurpleTertiary,
  },
  number: { paddingTop: 2, fontSize: 12, lineHeight: 12, textAlign: 'center', color: Color.Purple },
});
