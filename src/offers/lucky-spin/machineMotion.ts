import { Animated, Easing, type EasingFunction } from 'react-native';
import { CARD, RESULT_POSITIONS } from './reels.ts';

export const PAPER_HEIGHT = 92;

const UNIFORM_SPIN_CARDS = 9;
const OVERSHOOT = 30;

const move = (value: Animated.Value, toValue: number, duration: number, easing: EasingFunction) =>
  Animated.timing(value, { toValue, duration, easing, useNativeDriver: true, isInteraction: false });

/** The animated values of one slot machine, and the animations of a draw in their order. */
export function machineMotion() {
  const button = new Animated.Value(0);
  const handle = new Animated.Value(0);
  const paper = new Animated.Value(-PAPER_HEIGHT);
  const reels = [new Animated.Value(0), new Animated.Value(0), new Animated.Value(0)] as const;
  const easeOut = Easing.out(Easing.ease);
  const easeInOut = Easing.inOut(Easing.ease);
  const target = (reel: 0 | 1 | 2) => -CARD.height * RESULT_POSITIONS[reel];
  return {
    button,
    handle,
    paper,
    reels,
    pressAndPull: () => Animated.sequence([move(button, 2, 300, easeInOut), move(handle, 44, 600, easeInOut)]),
    // Each reel has a loop of its own, because only a loop of a single timing repeats on the native side.
    uniformSpin: () =>
      Animated.parallel(
        reels.map((reel) => Animated.loop(move(reel, -CARD.height * UNIFORM_SPIN_CARDS, 1000, Easing.linear))),
      ),
    slowDown: () =>
      Animated.parallel([
        move(reels[0], target(0), 1000, easeOut),
        move(reels[1], target(1), 2000, easeOut),
        Animated.sequence([
          move(reels[2], target(2), 3000, Easing.linear),
          move(reels[2], target(2) - OVERSHOOT, 200, easeOut),
          move(reels[2], target(2), 300, Easing.in(Easing.ease)),
        ]),
      ]),
    slidePaperOut: () => move(paper, -8, 1000, easeInOut),
    /** Stops all animations and resets their values. */
    recover(): void {
      paper.setValue(-PAPER_HEIGHT);
      for (const value of [button, handle, ...reels]) value.setValue(0);
    },
  };
}
