/*
 * Lets the user change quiz answers on a single scrolling page. The saved answers become local
 * picks, each option press updates those picks, and saving turns them back into answers for
 * `onFinish`. Until then nothing leaves the page, so going back to the result drops the changes.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { BoldText, SemiboldText } from '#components/j6/Text.tsx';
import { iosSafeBottomPadding } from '#utils/screen.ts';
import { QuizOptions } from './QuizOptions.tsx';
import { answersOf, CarSeatQuizeStage, picksOf, QUIZ_BACKGROUND, type QuestionsProps, useScreenLog } from './quiz.ts';
import { BackArrow, BOTTOM_BUTTON_ROOM, BottomButton, CarSeatQuizHeader } from './quizParts.tsx';

const SAVE = 'Save &';

/** All questions at once, with the saved answers. */
export function CarSeatQuizEditAnswersPage({ questions, answers, onNextStage, onFinish }: QuestionsProps) {
  // The function form runs `picksOf` for the first render only. Answers that change while the page
  // is open do not overwrite the user's picks.
  const [picks, setPicks] = useState(() => picksOf(answers));
  const log = useScreenLog('page_impression_car_seat_edit_answer');

  // Hands over the complete set of picks, including those that were not touched.
  function save() {
    log('button_click_car_seat_edit_answer_save', { btn_text: SAVE });
    onFinish(answersOf(picks));
  }

  // Groups are flattened before numbering, so the count runs on across them: after a group of
  // three, the next group starts at 4. A group without questions adds nothing. A pick is stored by
  // question id in a new object, which leaves the other picks as they were. The extra bottom
  // padding leaves room for the button, so that the last question can be scrolled clear of it.
  return (
    <View style={styles.page}>
      <CarSeatQuizHeader />
      <ScrollView
        contentContainerStyle={[styles.content, { paddingBottom: iosSafeBottomPadding(50) + BOTTOM_BUTTON_ROOM }]}
      >
        <BackArrow onPress={() => onNextStage(CarSeatQuizeStage.Result)} />
        <BoldText accessibilityRole="header" style={styles.title}>
          Edit your answers
        </BoldText>
        {questions
          .flatMap((group) => group.questions ?? [])
          .map((question, index) => (
            <View key={question.question_id} style={styles.question}>
              <SemiboldText
                style={styles.questionTitle}
              >{`${index + 1}. ${question.question_title ?? ''}`}</SemiboldText>
              <QuizOptions
                compact
                question={question}
                answer={picks[question.question_id]}
                onPick={(value) => setPicks({ ...picks, [question.question_id]: value })}
              />
            </View>
          ))}
      </ScrollView>
      <BottomButton text={SAVE} onPress={save} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: QUIZ_BACKGROUND },
  content: { gap: 16, paddingTop: 16, paddingHorizontal: 32 },
  title: { fontSize: 28 },
  question: { gap: 16, marginTop: 16 },
  questionTitle: { fontSize: 20 },
});
