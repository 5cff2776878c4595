/*
 * Draws one equal segment for each step and colours those up to and including the current one.
 */
import { StyleSheet, View } from 'react-native';
import { J6Colors } from '#components/j6/J6Colors.ts';

interface Props {
  /** Counted from 0; its own segment is coloured too. */
  currentStep: number;
  totalStepCount: number;
  color?: string;
}

export function StepProgressBar({ currentStep, totalStepCount, color = J6Colors.nivoGreen }: Props) {
  const steps = Array.from({ length: totalStepCount }, (_, step) => step);
  // The congratulation screen passes a step equal to the total. With three steps, step 3 would be
  // announced as 4, so the value is capped at 3.
  return (
    <View
      accessibilityRole="progressbar"
      aria-valuemax={totalStepCount}
      aria-valuenow={Math.min(currentStep + 1, totalStepCount)}
      style={styles.bar}
    >
      {steps.map((step) => (
        <View key={step} style={[styles.segment, step <= currentStep && { backgroundColor: color }]} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', columnGap: 2, height: 3 },
  segment: { flex: 1, backgroundColor: 'white' },
});
