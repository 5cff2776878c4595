import { memo, useEffect, useState } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { BoldText, Text } from '#components/j6/Text.tsx';
import { DAY_IN_SECONDS, timeLeft } from '#offers/data/timeLeft.ts';

interface Props {
  /** Seconds since 1970. */
  expirationTs?: number;
  prefix?: string;
  /** Shown when the countdown reaches its end. One that had expired before mount has no label. */
  prefixAfterExpiration?: string;
  /** Applies to the label and to the time. */
  style?: StyleProp<TextStyle>;
  /** The style of each of the three number boxes. */
  numberBackground?: StyleProp<ViewStyle>;
  /** Leaves out the spaces around the numbers. */
  trimed?: boolean;
}

const TICK_MS = 100;

/**
 * The current time in milliseconds, ticking until `endTime` has passed. It is undefined if the end was never in the
 * future.
 */
function useClockUntil(endTime: number): number | undefined {
  const [now, setNow] = useState(() => (timeLeft(endTime).hasEnded ? undefined : Date.now()));
  useEffect(() => {
    setNow((old) => (old === undefined && timeLeft(endTime).hasEnded ? undefined : Date.now()));
  }, [endTime]);
  const isRunning = now !== undefined && timeLeft(endTime, now).seconds >= 0;
  useEffect(() => {
    if (!isRunning) return;
    const timer = setInterval(() => setNow(Date.now()), TICK_MS);
    return () => clearInterval(timer);
  }, [isRunning]);
  return now;
}

function clockParts(seconds: number, now: number): string[] {
  const twoDigits = (count: number) => String(count % 60).padStart(2, '0');
  const tenth = 9 - (Math.floor(now / TICK_MS) % 10);
  return [
    `${Math.floor(seconds / 3600)} `,
    ` ${twoDigits(Math.floor(seconds / 60))} `,
    ` ${twoDigits(seconds)} `,
    ` ${tenth}`,
  ];
}

/** The time left: whole days, and within the last day hours, minutes, seconds and tenths. */
export const CountdownText = memo(function CountdownText(props: Props) {
  const { expirationTs = 0, prefix = '', prefixAfterExpiration = '', style, numberBackground, trimed } = props;
  const now = useClockUntil(expirationTs);
  const left = timeLeft(expirationTs, now).seconds;
  const labelStyle = [styles.label, style];
  const time = (text: string) => <BoldText style={[styles.time, style]}>{text}</BoldText>;

  if (left > DAY_IN_SECONDS) {
    const days = Math.floor(left / DAY_IN_SECONDS);
    return (
      <Text role="timer" style={labelStyle}>
        {prefix}
        {time(`${days} ${days === 1 ? 'DAY' : 'DAYS'}`)}
      </Text>
    );
  }

  const isRunning = now !== undefined && left >= 0;
  const label = isRunning ? prefix : now !== undefined && prefixAfterExpiration;
  const parts = isRunning ? clockParts(left, now) : [];
  const [hours = '', minutes = '', seconds = '', tenth = ''] = trimed ? parts.map((part) => part.trim()) : parts;
  return (
    <View role="timer" style={styles.row}>
      {label ? <Text style={labelStyle}>{label}</Text> : null}
      <View style={numberBackground}>{time(hours)}</View>
      {time(':')}
      <View style={numberBackground}>{time(minutes)}</View>
      {time(':')}
      <View style={numberBackground}>{time(`${seconds}.${tenth}`)}</View>
    </View>
  );
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  label: { fontSize: 14, color: '#8e8e93' },
  // Digits of equal width keep the row still while it ticks.
  time: { fontSize: 18, color: '#fd4343', fontVariant: ['tabular-nums'] },
});
