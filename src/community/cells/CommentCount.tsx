/*
 * Draws a comment icon and its count as one button, in the font size that the topic cells define.
 */
import { StyleSheet } from 'react-native';
import { J6Button } from '#components/j6/J6Button.tsx';
import { COUNTER_FONT_SIZE } from './topics/topicCellStyles.ts';

interface Props {
  text: string;
  /** Without it, the counter is disabled. */
  onPress?: () => void;
}

/**
 * The trim removes the space that an empty text would leave at the end of the label.
 */
export const CommentCount = ({ text, onPress }: Props) => (
  <J6Button
    accessibilityLabel={`Comments ${text}`.trim()}
    text={text}
    image="comment"
    imageStyle={styles.icon}
    textStyle={styles.count}
    disabled={!onPress}
    onPress={onPress}
  />
);

const styles = StyleSheet.create({
  icon: { width: 20, height: 20, marginRight: 5 },
  count: { fontSize: COUNTER_FONT_SIZE },
});
