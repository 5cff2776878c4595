import { useState } from 'react';
import type { Animated } from 'react-native';
import { useAction } from '#utils/hooks/useAction.ts';
import { useIsMounted } from '#utils/hooks/useIsMounted.ts';
import { useOnMount } from '#utils/hooks/useOnMount.ts';
import { useTimers } from '#utils/hooks/useTimers.ts';
import { type Reward, SECOND_CHANCE } from './builtInCoupons.ts';
import { machineMotion } from './machineMotion.ts';
import { firstStrips, spinningStrips, withResult } from './reels.ts';
import { fetchReward, spendChance } from './spinRequests.ts';

const MIN_SPIN_MS = 5000;
const RESET_AFTER_MS = 300;

/** Animates the service's draws on a slot machine. `onResult` is called when the coupon paper has come out. */
export function useDraw(onResult: (reward: Reward) => void) {
  const [motion] = useState(machineMotion);
  const [strips, setStrips] = useState(firstStrips);
  const [reward, setReward] = useState<Reward>();
  const timers = useTimers();
  const isMounted = useIsMounted();
  useOnMount(() => motion.recover);

  // Neither resolves once the page has closed, which ends a draw at its current step.
  const wait = (ms: number) => new Promise<void>((resolve) => timers.after(ms, resolve));
  const play = (animation: Animated.CompositeAnimation) =>
    new Promise<void>((resolve) => animation.start(() => isMounted() && resolve()));

  async function spinUntilDrawn(): Promise<Reward> {
    const startedAt = Date.now();
    const drawn = fetchReward().then(async (won) => {
      setReward(won);
      setStrips((old) => withResult(old, won));
      await wait(1000 - ((Date.now() - startedAt) % 1000));
      return won;
    });
    // A rejection is handled only after the pull animation, and must not count as unhandled until then.
    drawn.catch(() => {});
    await play(motion.pressAndPull());
    const spin = motion.uniformSpin();
    spin.start();
    const [won] = await Promise.all([drawn, wait(MIN_SPIN_MS)]).finally(() => spin.stop());
    return won;
  }

  const [start, playing] = useAction(async () => {
    let resting = strips;
    setStrips(spinningStrips(resting));
    try {
      const won = await spinUntilDrawn();
      await play(motion.slowDown());
      await play(motion.slidePaperOut());
      onResult(won);
      await wait(RESET_AFTER_MS);
      if (won.icon_name !== SECOND_CHANCE) spendChance();
      resting = resting.map(() => [won]);
    } finally {
      motion.recover();
      setStrips(resting);
    }
  });

  return { motion, strips, reward, playing, start };
}

export type Draw = ReturnType<typeof useDraw>;
