/*
 * Draws a comment's "Reply" button, an icon with a label, and leaves what a press does to the
 * caller.
 */
import { StyleSheet } from 'react-native';
import { J6Button } from '#components/j6/J6Button.tsx';

export const ReplyButton = ({ onPress }: { onPress: () => void }) => (
  <J6Button text="Reply" image="comment" imageStyle={styles.icon} textStyle={styles.text} onPress={onPress} />
);

const styles = StyleSheet.create({
  icon: { width: 18, height: 18, marginRight: 5 },
  text: { fontSize: 14 },
});
