/*
 * Shows letters centred on a square tile whose background is a pale tint of the letters' own
 * colour.
 */
import { processColor, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import type { TextElement } from './styledText.tsx';

/** The colour at a tenth of its strength on white; a colour that cannot be parsed gives white. */
export function paleTint(color: string): string {
  // The number is read as alpha, red, green, blue from the top byte down; the shifts below leave
  // alpha out.
  const value = Number(processColor(color) ?? 0xffffffff);
  // `>>>` also copes with a negative number, which `processColor` can return on Android.
  const channels = [16, 8, 0].map((shift) => Math.round(0.9 * 255 + 0.1 * ((value >>> shift) & 255)));
  // No padding is needed: a channel of 0 gives 229.5, rounded to 230 or `e6`, so each one has two
  // digits.
  return `#${channels.map((channel) => channel.toString(16)).join('')}`;
}

interface Props {
  Text: TextElement;
  letters: string;
  color: string;
  fontSize: number;
  style?: StyleProp<ViewStyle>;
}

export function LetterTile({ Text, letters, color, fontSize, style }: Props) {
  return (
    <View style={[styles.tile, { backgroundColor: paleTint(color) }, style]}>
      <Text allowFontScaling={false} numberOfLines={1} style={[styles.letters, { color, fontSize }]}>
        {letters}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  tile: { width: 68, height: 68, borderRadius: 8, justifyContent: 'center' },
  letters: { textAlign: 'center', backgroundColor: 'transparent' },
});
