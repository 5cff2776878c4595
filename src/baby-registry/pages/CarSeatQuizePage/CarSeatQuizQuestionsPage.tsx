/*
 * Leads through the questions one step at a time and keeps the picks in local state until the last
 * step passes them to onFinish. Choosing an option records it and moves on at once, while a step
 * without options offers a Continue button instead. Going back keeps the picks, but going back
 * from the first step returns to the intro and drops this state.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { SemiboldText, Text } from '#components/j6/Text.tsx';
import { StatusBar } from '#native-modules/StatusBar.tsx';
import { iosSafeBottomPadding } from '#utils/screen.ts';
import { QuizOptions } from './QuizOptions.tsx';
import {
  answersOf,
  CarSeatQuizeStage,
  type Picks,
  picksOf,
  QUIZ_BACKGROUND,
  type QuestionsProps,
  stepsOf,
  useScreenLog,
} from './quiz.ts';
import { BOTTOM_BUTTON_ROOM, BottomButton, CarSeatQuizHeader, CarSeatQuizStepBar } from './quizParts.tsx';

/** The progress bar has this many segments, regardless of the number of steps. */
const SEGMENTS = 10;

/** The questions, one at a time. */
export function CarSeatQuizQuestionsPage({ questions, answers, onNextStage, onFinish }: QuestionsProps) {
  // Steps and picks are worked out once, on mount, so later changes to the questions or answers
  // props do not disturb a run in progress.
  const [steps] = useState(() => stepsOf(questions));
  const [picks, setPicks] = useState(() => picksOf(answers));
  const [currStep, setCurrStep] = useState(0);
  // Undefined when there are no steps. The page then shows just the Continue button, and pressing
  // it finishes, because 0 + 1 >= 0.
  const step = steps[currStep];
  const hasOptions = Boolean(step?.options?.length);
  // Logged steps count from 1: index 2 is reported as step 3.
  const facts = { step: currStep + 1, step_name: currStep + 1, title: step?.question_title ?? '' };
  const log = useScreenLog('page_impression_car_seat_quiz', facts, currStep);
  const logPress = (btn_text: string) => log('button_click_car_seat_quiz', { ...facts, btn_text });

  // Takes the new picks as an argument because setPicks shows its effect only in the next render.
  // Reading picks here would leave the answer to the last question out of onFinish.
  function next(btnText: string, chosen: Picks) {
    logPress(btnText);
    setPicks(chosen);
    if (currStep + 1 >= steps.length) onFinish(answersOf(chosen));
    else setCurrStep(currStep + 1);
  }

  function back() {
    logPress('prev');
    if (currStep === 0) onNextStage(CarSeatQuizeStage.Intro);
    else setCurrStep(currStep - 1);
  }

  // The key remounts the scroll view at each step, so a new question starts at the top. Extra
  // bottom room is added just for steps without options, where the Continue button is shown.
  return (
    <View style={styles.page}>
      <StatusBar statusBarStyle="dark-content" />
      <CarSeatQuizHeader />
      <CarSeatQuizStepBar currentStep={currStep} totalStepCount={SEGMENTS} onPressPrev={back} />
      <ScrollView
        key={currStep}
        contentContainerStyle={[
          styles.step,
          { paddingBottom: iosSafeBottomPadding(50) + (hasOptions ? 0 : BOTTOM_BUTTON_ROOM) },
        ]}
      >
        {step?.question_title ? (
          <SemiboldText accessibilityRole="header" style={styles.title}>
            {step.question_title}
          </SemiboldText>
        ) : null}
        {step?.question_desc ? <Text style={styles.desc}>{step.question_desc}</Text> : null}
        {step?.options?.length ? (
          <QuizOptions
            question={step}
            answer={picks[step.question_id]}
            onPick={(value) => next(`option_${value}`, { ...picks, [step.question_id]: value })}
          />
        ) : null}
      </ScrollView>
      {!hasOptions && <BottomButton text="Continue" onPress={() => next('continue', picks)} />}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: QUIZ_BACKGROUND },
  step: { gap: 24, padding: 32 },
  title: { fontSize: 28, lineHeight: 36 },
  desc: { fontSize: 18, lineHeight: 25 },
});
