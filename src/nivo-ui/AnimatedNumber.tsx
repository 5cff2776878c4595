/*
 * Animates a number by running a Countdown whose ticks set the shown value. The target ref
 * outlives renders, so a new value starts from the previous target.
 */
import { useEffect, useRef, useState } from 'react';
import { Text, type TextProps } from 'react-native';
import { Countdown } from '#utils/common/Countdown.ts';

interface AnimatedNumberProps extends Omit<TextProps, 'children'> {
  value: number;
  formatter?: (value: number) => string;
  steps?: number;
  /** Milliseconds between two steps. */
  interval?: number;
}

/** Counts up or down to its value in whole numbers. */
export function AnimatedNumber({ value, formatter = String, steps = 30, interval = 30, ...text }: AnimatedNumberProps) {
  const [shown, setShown] = useState(0);
  const target = useRef(0);
  const count = useRef<Countdown>(undefined);
  useEffect(() => {
    const [from, to] = [target.current, Math.floor(value)];
    target.current = to;
    // A change of steps or interval alone leaves a running countdown untouched.
    if (from === to) return;
    // Each tick moves at least one whole unit: 1000 to 995 takes 5 ticks, 0 to 1000 takes 30.
    const ticks = Math.min(Math.abs(to - from), steps);
    count.current?.stop();
    count.current = new Countdown({
      count: ticks,
      interval,
      onCountChange: (tick) => setShown(Math.floor(from + (tick * (to - from)) / ticks)),
    });
    count.current.start();
  }, [value, steps, interval]);
  useEffect(() => () => count.current?.stop(), []);
  return <Text {...text}>{formatter(shown)}</Text>;
}
