import { memo, useState } from 'react';
import { type ImageStyle, Pressable, type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { AnimatedUpvote } from '#components/AnimatedUpvote.tsx';
import { PictureView } from '#components/base/PictureView.tsx';
import { labelWidth, touchAreaOf } from '#components/base/touchArea.ts';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { SemiboldText } from '#components/j6/Text.tsx';

export interface UpvoteButtonProps {
  /** Whether the viewer has upvoted. The parent changes it when the button is pressed. */
  highlighted?: boolean;
  /** Replaces "Upvote" and "Upvoted"; may be empty. */
  text?: string | null;
  fontSize?: number;
  textStyle?: StyleProp<TextStyle>;
  iconStyle?: StyleProp<ImageStyle>;
  animatedSize?: number;
  animatedStyle?: StyleProp<ViewStyle>;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
}

/** The burst plays only when a press leads to `highlighted`, not for an earlier upvote. */
export const UpvoteButton = memo(function UpvoteButton(props: UpvoteButtonProps) {
  const { highlighted = false, fontSize = 16, animatedSize = 44, iconStyle, onPress } = props;
  const [pressed, setPressed] = useState(false);
  const wording = highlighted ? 'Upvoted' : 'Upvote';
  const text = props.text ?? wording;
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={/upvote/i.test(text) ? undefined : `${wording} ${text}`.trim()}
      aria-selected={highlighted}
      hitSlop={touchAreaOf(props.style, { width: ICON_SIZE + labelWidth(text, fontSize), height: ICON_SIZE })}
      onPress={() => {
        setPressed(true);
        onPress?.();
      }}
      style={[styles.row, props.style]}
    >
      {highlighted ? (
        <AnimatedUpvote
          size={animatedSize}
          animated={pressed}
          iconStyle={iconStyle}
          // The margins give the burst the plain icon's height, so that the row does not grow.
          style={[styles.burst, { marginVertical: (ICON_SIZE - animatedSize) / 2 }, props.animatedStyle]}
        />
      ) : (
        <PictureView source="like" style={[styles.icon, iconStyle]} />
      )}
      <SemiboldText style={[styles.text, { fontSize }, props.textStyle]}>{text}</SemiboldText>
    </Pressable>
  );
});

const ICON_SIZE = 20;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  icon: { width: ICON_SIZE, height: ICON_SIZE, marginRight: 5, tintColor: J6Colors.nivoPurple },
  burst: { marginLeft: -12, marginRight: -7 },
  text: { color: J6Colors.nivoPurple, backgroundColor: 'transparent' },
});
