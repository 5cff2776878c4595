/*
 * Shows the closing message of the quiz with a spinner while a timer runs. On mount it logs the
 * impression and starts the timer, and the timer's end hands control back through `callback`.
 */
import { StyleSheet, View } from 'react-native';
import { BrAppInfo } from '#baby-registry/data/BrAppInfo.ts';
import { Res } from '#baby-registry/data/Res.ts';
import { SemiboldText } from '#components/j6/Text.tsx';
import { TurningLoader } from '#components/TurningLoader.tsx';
import { LoggingData } from '#logging/LoggingData.ts';
import { useOnMount } from '#utils/hooks/useOnMount.ts';
import { useTimers } from '#utils/hooks/useTimers.ts';

/**
 * In milliseconds.
 */
const DURATION = 3000;

/** Calls `callback` after three seconds, unless the user has left by then. */
export function OnboardingCongrats({ pageSource, callback }: { pageSource?: string; callback: () => void }) {
  const timers = useTimers();
  // The timer is set once and holds the `callback` of the first render; a function passed by a
  // later render is not picked up.
  useOnMount(() => {
    BrAppInfo.log(LoggingData.PAGE_IMPRESSION_NIVO_REGISTRY_ONBOARDING_CONGRATS, { page_source: pageSource });
    timers.after(DURATION, callback);
  });
  return (
    <View style={styles.content}>
      <SemiboldText style={styles.text}>
        {'Congrats! You are all set.\nYour personalized recommendations are on the way.'}
      </SemiboldText>
      <TurningLoader turnDuration={1800} color={Res.ColorOnboardingTheme} />
    </View>
  );
}

const styles = StyleSheet.create({
  content: { alignItems: 'center', rowGap: 32, paddingTop: 184, paddingHorizontal: 32 },
  text: { fontSize: 24, lineHeight: 28, textAlign: 'center' },
});
