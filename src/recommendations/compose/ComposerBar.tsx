/*
 * Draws the top bar of a composer, with a close button, a centred title and a Post button. It
 * holds no state: the parent decides through `canPost` whether posting is possible and handles
 * both presses.
 */
import { Keyboard, StyleSheet, View } from 'react-native';
import { J6Button, PillButton } from '#components/j6/J6Button.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { SemiboldText } from '#components/j6/Text.tsx';
import { NavigationBarContainer } from '#components/NavigationBars/NavigationBarContainer.tsx';
import { StatusBar } from '#native-modules/StatusBar.tsx';
import { opacityColor } from '#utils/colors.ts';

interface Props {
  title: string;
  /**
   * When false, the button is disabled and its colour fades to 40% opacity.
   */
  canPost: boolean;
  onClose: () => void;
  onPost: () => void;
}

export function ComposerBar({ title, canPost, onClose, onPost }: Props) {
  // Puts the keyboard away before the parent's handler runs, so it does not stay up while the page
  // closes.
  const close = () => {
    Keyboard.dismiss();
    onClose();
  };
  return (
    <NavigationBarContainer bgColor="white" hideBottomBorder>
      <StatusBar statusBarStyle="dark-content" />
      <View style={styles.side}>
        <J6Button image="close" accessibilityLabel="Close" tintColor={J6Colors.nivoPurple} onPress={close} />
      </View>
      <SemiboldText accessibilityRole="header" numberOfLines={1} style={styles.title}>
        {title}
      </SemiboldText>
      <View style={[styles.side, styles.right]}>
        <PillButton
          highlighted
          text="Post"
          disabled={!canPost}
          style={!canPost && { backgroundColor: opacityColor(J6Colors.nivoPurple, 0.4), elevation: 0 }}
          onPress={onPost}
        />
      </View>
    </NavigationBarContainer>
  );
}

/**
 * Both sides share a minimum width, which keeps the title centred as long as neither side's
 * content is wider than 64.
 */
const styles = StyleSheet.create({
  side: { minWidth: 64, alignItems: 'flex-start' },
  right: { alignItems: 'flex-end' },
  title: { flex: 1, fontSize: 17, textAlign: 'center' },
});
