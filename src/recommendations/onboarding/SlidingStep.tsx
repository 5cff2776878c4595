/*
 * Slides a step in when it mounts and out when the member goes back. The close button and the
 * system's back button share goBack, which hides the keyboard, plays the animation and only then
 * calls onBack.
 */
import type { ReactNode } from 'react';
import { Animated, Keyboard, StyleSheet } from 'react-native';
import { NavigationBarVSimple } from '#components/NavigationBars/NavigationBarVSimple.tsx';
import { useAction } from '#utils/hooks/useAction.ts';
import { useBackButton } from '#utils/hooks/useBackButton.ts';
import { useOnMount } from '#utils/hooks/useOnMount.ts';
import { useAnimCoverHorizontal } from './useAnimCoverHorizontal.ts';

interface Props {
  /** While set, back has no effect. */
  saving?: boolean;
  /** Called once the step has slid out. */
  onBack(): void;
  /**
   * Called at once, without sliding out and even while saving is set.
   */
  onSkip(): void;
  children: ReactNode;
}

/** The frame of the two recommendation steps. */
export function SlidingStep({ saving, onBack, onSkip, children }: Props) {
  const { animationStyle, modalStyle, playAnim } = useAnimCoverHorizontal(true);
  // The caller removes the step in onBack, so calling it before the animation has finished would
  // cut the slide short. Touches are off meanwhile.
  const [goBack, isLeaving] = useAction(async () => {
    if (saving) return;
    Keyboard.dismiss();
    await playAnim(0);
    onBack();
  });
  useOnMount(() => void playAnim(1));
  useBackButton(() => {
    goBack();
    return true;
  });
  return (
    <Animated.View pointerEvents={isLeaving ? 'none' : 'auto'} style={[modalStyle, styles.step, animationStyle]}>
      <NavigationBarVSimple
        title="Add your first recommendation"
        backBtnMode="close"
        rightBtnIconOrText="Skip"
        onPressClose={goBack}
        onPressRightBtn={() => onSkip()}
      />
      {children}
    </Animated.View>
  );
}

const styles = StyleSheet.create({ step: { backgroundColor: 'white' } });
