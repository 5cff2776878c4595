/*
 * Supplies the pieces that the quiz screens share: a logo header, two back buttons, a progress
 * bar, and a button that floats at the bottom. None of them keeps state; positions and step
 * numbers come in as props, and presses go out through callbacks. Those that touch a screen edge
 * add the status bar inset or the safe bottom padding themselves, so a parent should not add it
 * again.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Touchable } from '#components/base/Touchable.tsx';
import { touchArea } from '#components/base/touchArea.ts';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { VariantButton } from '#components/j6/VariantButton.tsx';
import {
  ArrowSources,
  ICArrow,
  ICChevron,
  IconDire,
  IconSizes,
  RotateDeg,
} from '#components/system-icons/systemIcons.tsx';
import { useStatusBarInset } from '#utils/hooks/useStatusBarInset.ts';
import { iosSafeBottomPadding } from '#utils/screen.ts';
import { NivoLogo } from './img/quizPictures.tsx';
import { QUIZ_PURPLE } from './quiz.ts';

export function CarSeatQuizHeader() {
  // In React Native the height includes the padding, so the inset is added to both. With an inset
  // of 44 the header is 100 high and the logo is still centred in the lower 56.
  const paddingTop = useStatusBarInset();
  return (
    <View style={[styles.header, { height: 56 + paddingTop, paddingTop }]}>
      <NivoLogo color={QUIZ_PURPLE} />
    </View>
  );
}

export function BackArrow({ onPress }: { onPress(): void }) {
  // The hit slop extends where a touch counts without changing the layout around the arrow.
  return (
    <Touchable
      accessibilityRole="button"
      accessibilityLabel="Back"
      hitSlop={touchArea(30)}
      style={styles.arrow}
      onPress={onPress}
    >
      <ICArrow direction={IconDire.Left} tintColor="#333333" />
    </Touchable>
  );
}

/** The white back button over a cover image. */
export function BackChevron({ onPress, style }: { onPress(): void; style: StyleProp<ViewStyle> }) {
  // The passed style comes after this offset, so a caller can override it. The button is
  // positioned absolutely and therefore measures from the top of its parent, which should start at
  // the top of the screen.
  const top = useStatusBarInset() + 25;
  return (
    <Touchable
      accessibilityRole="button"
      accessibilityLabel="Back"
      hitSlop={touchArea(24)}
      style={[styles.chevron, { top }, style]}
      onPress={onPress}
    >
      <ICChevron direction={IconDire.Left} tintColor="white" />
    </Touchable>
  );
}

interface StepBarProps {
  /**
   * Counted from 0, unlike the value that the progress bar announces.
   */
  currentStep: number;
  /**
   * Must be at least 1, because the bar's width is divided by it.
   */
  totalStepCount: number;
  onPressPrev(): void;
}

export function CarSeatQuizStepBar({ currentStep, totalStepCount, onPressPrev }: StepBarProps) {
  // The current step already counts as filled: step 0 of 8 gives 1 and a width of 12.5%. The cap
  // keeps the bar at 100% if the step runs past the last one.
  const filled = Math.min(currentStep + 1, totalStepCount);
  return (
    <View style={styles.stepBar}>
      <BackArrow onPress={onPressPrev} />
      <View
        accessibilityRole="progressbar"
        aria-valuemin={0}
        aria-valuemax={totalStepCount}
        aria-valuenow={filled}
        style={styles.track}
      >
        <View style={[styles.filled, { width: `${(100 * filled) / totalStepCount}%` }]} />
      </View>
    </View>
  );
}

/**
 * A later style with a transform of its own replaces this one entirely, so the rotation would be
 * lost.
 */
export const pointingRight = { transform: [{ rotate: RotateDeg.right }] };

/** The button that floats at the bottom and goes to the next screen. */
export function BottomButton({ text, onPress }: { text: string; onPress(): void }) {
  // Absolute positioning takes the button out of the layout, so the content beneath has to leave
  // room for it.
  return (
    <VariantButton
      text={text}
      color={QUIZ_PURPLE}
      fontStyle="semibold"
      endIcon={ArrowSources[IconSizes.P24]}
      iconStyle={[pointingRight, { tintColor: 'white' }]}
      style={[styles.bottom, { bottom: iosSafeBottomPadding(25) }]}
      onPress={onPress}
    />
  );
}

/** The bottom padding that a scroll view needs so that `BottomButton` covers nothing. */
export const BOTTOM_BUTTON_ROOM = 64;

const styles = StyleSheet.create({
  header: {
    alignItems: 'center',
    justifyContent: 'center',
    borderTopWidth: StyleSheet.hairlineWidth,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: J6Colors.border,
  },
  arrow: { width: 30, height: 30, alignItems: 'center', justifyContent: 'center' },
  chevron: { position: 'absolute' },
  stepBar: { flexDirection: 'row', alignItems: 'center', gap: 15, marginTop: 16, marginHorizontal: 32 },
  track: { flex: 1, height: 8, borderRadius: 4, backgroundColor: 'white' },
  filled: { height: 8, borderRadius: 4, backgroundColor: QUIZ_PURPLE },
  bottom: { position: 'absolute', left: 16, right: 16 },
});
