/*
 * Displays a congratulation with a turning loader and logs one impression. It has no timer,
 * callback or button of its own in the content, so the parent decides when to replace it.
 */
import { StyleSheet, View } from 'react-native';
import { useAnalyticsComponent } from '#app/UnilogInfoManager.ts';
import { SemiboldText } from '#components/j6/Text.tsx';
import { TurningLoader } from '#components/TurningLoader.tsx';
import { AppInfo } from '#native-modules/AppInfo.ts';
import { useOnMount } from '#utils/hooks/useOnMount.ts';
import { QUIZ_BACKGROUND, QUIZ_PURPLE } from './quiz.ts';
import { CarSeatQuizHeader } from './quizParts.tsx';

/** Shown while the answers are saved. */
export function CarSeatQuizCongrats({ isEdit }: { isEdit: boolean }) {
  // Read during render because a hook may not be called inside the mount callback.
  const component = useAnalyticsComponent();
  // Logged on mount with the type 'edit' or 'quiz'; a later change of `isEdit` does not log again.
  useOnMount(() => AppInfo.logV2(component, 'page_impression_car_seat_congrats', { type: isEdit ? 'edit' : 'quiz' }));
  return (
    <View style={styles.page}>
      <CarSeatQuizHeader />
      <View style={styles.content}>
        <SemiboldText style={styles.text}>
          {'Congrats! \nYou are all set.\nYour personalized recommendations are on the way.'}
        </SemiboldText>
        <TurningLoader color={QUIZ_PURPLE} turnDuration={1800} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: QUIZ_BACKGROUND },
  content: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 40, padding: 32 },
  text: { fontSize: 28, lineHeight: 36, textAlign: 'center' },
});
