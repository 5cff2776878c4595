/*
 * Draws a card's heading as one highlighted text, made from either marked-up text or a subtitle
 * and a title.
 */
import { StyleSheet } from 'react-native';
import type { MarkedUp } from '#components/base/markedText.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { HighlightText } from '#nivo-ui/HighlightText.tsx';

interface Props {
  /** Plain text before the title. */
  subtitle?: string;
  /** Bold, in `color`. */
  title?: string;
  /** Marked-up text in place of both. */
  text?: MarkedUp;
  color?: string;
}

/**
 * A missing subtitle leaves an empty string in its place, so the title stays second, the position
 * that is highlighted. The space between the two is added only when there is a subtitle.
 */
export function CardHeading({ subtitle, title = '', text, color }: Props) {
  return (
    <HighlightText
      text={text ?? [subtitle ? `${subtitle} ` : '', title]}
      highlightFont="bold"
      highlightColor={color}
      style={styles.heading}
      textStyle={styles.text}
    />
  );
}

const styles = StyleSheet.create({
  heading: { minHeight: 20, marginTop: 16, marginHorizontal: 16 },
  text: { fontSize: 16, lineHeight: 20, color: J6Colors.darkText },
});
