import { useState } from 'react';
import { Animated } from 'react-native';

const SLIDE_DURATION = 300;

/** The position in a row of sliding steps. */
export function useSteps() {
  const [animatedStep] = useState(() => new Animated.Value(0));
  /** The step that is shown, or that the running slide leads to. */
  const [step, setStep] = useState(0);
  /** The last mounted step. After going back, later steps stay mounted until the slide has ended. */
  const [lastMounted, setLastMounted] = useState(0);
  const [isSliding, setSliding] = useState(false);

  function moveTo(target: number): void {
    setStep(target);
    setLastMounted((old) => Math.max(old, target));
    setSliding(true);
    const slide = Animated.timing(animatedStep, { toValue: target, duration: SLIDE_DURATION, useNativeDriver: true });
    slide.start(({ finished }) => {
      if (!finished) return;
      setLastMounted(target);
      setSliding(false);
    });
  }

  /** A step slides in from the right, and drifts left and fades while the next one covers it. */
  const slideStyle = (index: number, width: number) => ({
    opacity: animatedStep.interpolate({
      inputRange: [index - 2, index - 1, index, index + 1],
      outputRange: [0, 1, 1, 0],
      extrapolate: 'clamp',
    }),
    transform: [
      {
        translateX: animatedStep.interpolate({
          inputRange: [index - 1, index, index + 1],
          outputRange: [width, 0, -0.3 * width],
          extrapolate: 'clamp',
        }),
      },
    ],
  });

  return { step, lastMounted, isSliding, moveTo, slideStyle };
}
