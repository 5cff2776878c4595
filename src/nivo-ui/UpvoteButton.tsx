/*
 * Shows an upvote as an icon with a label, and swaps the still icon for the animated one while
 * `highlighted` is set. A press is reported through `onPress` and remembered here, but does not
 * change the highlight itself. That memory is what tells the animated icon whether to play.
 */
import { useState } from 'react';
import { type ImageStyle, Pressable, type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { PictureView } from '#components/base/PictureView.tsx';
import { AnimatedUpvote } from './AnimatedUpvote.tsx';
import { Color } from './Color.ts';
import { SemiboldText } from './Text.tsx';

interface Props {
  highlighted?: boolean;
  /** Replaces "Upvote" and "Upvoted"; may be empty. */
  text?: string | null;
  fontSize?: number;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  iconStyle?: StyleProp<ImageStyle>;
  onPress?: () => void;
}

/** The parent changes `highlighted`. The burst plays only once this button has been pressed. */
export function UpvoteButton({
  highlighted = false,
  text,
  fontSize = 16,
  style,
  textStyle,
  iconStyle,
  onPress,
}: Props) {
  // Never goes back to false, so an item that is already upvoted when first shown stays still,
  // while later upvotes after a press can play.
  const [pressed, setPressed] = useState(false);
  const wording = highlighted ? 'Upvoted' : 'Upvote';
  const press = () => {
    setPressed(true);
    onPress?.();
  };
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={text || wording}
      aria-selected={highlighted}
      style={[styles.row, style]}
      onPress={press}
    >
      {highlighted ? (
        <AnimatedUpvote size={44} animated={pressed} iconStyle={iconStyle} />
      ) : (
        <PictureView source="like" style={[styles.icon, iconStyle]} />
      )}
      <SemiboldText style={[styles.label, { fontSize }, textStyle]}>{text ?? wording}</SemiboldText>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  /** With its margins the icon takes the burst's 44 points. */
  icon: { width: 20, height: 20, margin: 12, tintColor: Color.Purple },
  label: { color: Color.Purple, backgroundColor: 'transparent' },
});
