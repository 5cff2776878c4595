/*
 * Lays out the preference quiz around the state that `useQuiz` keeps. The step decides what is
 * shown: a spinner while loading, then a question, and after the last one the congratulations.
 * Choices and "Next" go back into the hook, which changes the step and so the screen. When the
 * congratulations have run their time they call the hook's save.
 */
import { StyleSheet, View } from 'react-native';
import { Res } from '#baby-registry/data/Res.ts';
import { Spinner } from '#common/Spinner.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { NavigationBarVSimple } from '#components/NavigationBars/NavigationBarVSimple.tsx';
import { NativeNavigator } from '#native-modules/NativeNavigator.ts';
import { useBackButton } from '#utils/hooks/useBackButton.ts';
import { useLatest } from '#utils/hooks/useLatest.ts';
import { iosSafeBottomPadding } from '#utils/screen.ts';
import { OnboardingCongrats } from './OnboardingCongrats.tsx';
import { PreferenceQuestionView } from './PreferenceQuestionView.tsx';
import { StepProgressBar } from './StepProgressBar.tsx';
import { type QuizProps, useQuiz } from './useQuiz.ts';

const FIRST_HINT = 'Take a preference quiz to get your personalized checklist.\n\n';

export function PreferenceQuiz(props: QuizProps) {
  const quiz = useQuiz(props);
  // The back handler reads the quiz through this ref, so that it acts on the current step and not
  // on the one it was registered with.
  const latest = useLatest(quiz);
  useBackButton(() => {
    latest.current.back();
    // Marks the key as handled; otherwise the system would also run its own back action.
    return true;
  });
  const { currentStep, stepCount, question, completed } = quiz;
  const { ColorOnboardingBg = 'white', ImgOnboardingBg, ColorOnboardingTheme } = Res;
  const isFirst = currentStep === 0;
  // With three questions this is step 2. On the congratulations the step is 3, and while loading
  // it is null, so neither matches. The first hint wins if there is a single question.
  const lastHint = currentStep === stepCount - 1 ? 'The last one' : undefined;

  const askToExit = () =>
    NativeNavigator.popDialogWithTitle('Are you sure you want to exit?', [
      { title: 'Save & Exit', action: quiz.saveAndExit },
    ]);

  // The question's id is the view's key, so a new question mounts a fresh view and does not
  // inherit the scroll position of the one before.
  return (
    <View style={[styles.page, { backgroundColor: ColorOnboardingBg }]}>
      {ImgOnboardingBg && <ImgOnboardingBg width="100%" height="100%" resizeMode="cover" style={styles.background} />}
      <NavigationBarVSimple
        bgColor="transparent"
        tintColor={J6Colors.darkText}
        hideBottomBorder
        backBtnMode={question && !isFirst ? 'back' : 'close'}
        rightBtnIconOrText={completed ? undefined : 'Skip all'}
        onPressClose={quiz.back}
        onPressRightBtn={askToExit}
      />
      {quiz.isLoading && <Spinner />}
      {currentStep !== null && (
        <StepProgressBar currentStep={currentStep} totalStepCount={stepCount} color={ColorOnboardingTheme} />
      )}
      {completed && <OnboardingCongrats pageSource={props.pageSource} callback={quiz.save} />}
      {question && (
        <PreferenceQuestionView
          key={question.question_id}
          question={question}
          hintText={isFirst ? FIRST_HINT : lastHint}
          hintTextStyle={isFirst ? 'light' : 'regular'}
          onChoose={quiz.choose}
          onContinue={quiz.next}
        />
      )}
      <View style={{ height: iosSafeBottomPadding() }} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  background: { position: 'absolute', top: 0, left: 0 },
});
