/*
 * Draws initials in a tinted circle with a border, as an avatar for someone without a photo. The
 * font size follows from the diameter and the number of letters.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { circle } from '#components/base/circle.ts';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { avatarLetters } from '#components/j6/J6Letter.tsx';
import { Text } from '#nivo-ui/Text.tsx';
import { opacityColor } from '#utils/colors.ts';

interface Props {
  text?: string | null;
  /** The diameter without the border. */
  innerCycleSize?: number;
  borderWidth?: number;
  borderColor?: string;
  color?: string;
}

export function J6LetterV2(props: Props): ReactNode {
  const {
    text,
    innerCycleSize: size = 28,
    borderWidth = 2,
    borderColor = 'white',
    color = J6Colors.nivoPurple,
  } = props;
  const letters = avatarLetters(text);
  // At a size of 28, two letters get 14 points and one letter 14 * 1.41, about 20. `length` counts
  // UTF-16 units, so a single emoji such as 😂 counts as two and gets the smaller size.
  const fontSize = (size / 2) * (letters.length === 1 ? Math.SQRT2 : 1);
  // The outer circle adds the border on both sides: 28 + 2 * 2 = 32.
  return (
    <View style={[circle(size + 2 * borderWidth), styles.outer, { borderWidth, borderColor }]}>
      <View style={[circle(size), styles.inner, { backgroundColor: opacityColor(color, 0.2) }]}>
        <Text numberOfLines={1} style={[styles.letters, { color, fontSize, lineHeight: fontSize }]}>
          {letters}
        </Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  outer: { backgroundColor: 'white', overflow: 'hidden' },
  inner: { alignItems: 'center', justifyContent: 'center' },
  letters: { paddingTop: 1, textAlign: 'center' },
});
