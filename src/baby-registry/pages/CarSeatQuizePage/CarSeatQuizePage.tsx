/*
 * Loads the quiz and then acts as a small state machine over its screens. A user with saved
 * answers starts at the result, others at the intro, and the screens move on through onNextStage
 * or by submitting answers. Submitting saves first, then fetches new matches, and shows either
 * congratulations or a retry view in the meantime.
 */
import { useState } from 'react';
import { BR_APIClient } from '#baby-registry/data/BR_APIClient.ts';
import type { CarSeatAnswer } from '#baby-registry/data/carSeatRecords.ts';
import { Loaded } from '#common/Loaded.tsx';
import { NetworkErrorView } from '#common/NetworkErrorView.tsx';
import { useAction } from '#utils/hooks/useAction.ts';
import { useLoad } from '#utils/hooks/useLoad.ts';
import { CarSeatQuizCongrats } from './CarSeatQuizCongrats.tsx';
import { CarSeatQuizEditAnswersPage } from './CarSeatQuizEditAnswersPage.tsx';
import { CarSeatQuizIntro } from './CarSeatQuizIntro.tsx';
import { CarSeatQuizQuestionsPage } from './CarSeatQuizQuestionsPage.tsx';
import { CarSeatQuizResultPage } from './CarSeatQuizResultPage.tsx';
import { CarSeatQuizeStage, type Stage } from './quiz.ts';

const loadRecommends = async () => (await BR_APIClient.getRecommendCarSeats()).result?.products ?? [];

/**
 * Matches are requested only when saved answers exist, so a new user waits for one request. The
 * enter time is taken last, which keeps loading time out of the time spent on the page.
 */
async function loadQuiz() {
  const { questions = [], answers = [] } = (await BR_APIClient.getCarSeatQuestions()).result ?? {};
  const recommends = answers.length > 0 ? await loadRecommends() : [];
  return { questions, answers, recommends, enterTime: Date.now() };
}

/** Asks what car seat the user needs, and shows the seats that match. */
export function CarSeatQuizePage() {
  const quiz = useLoad(loadQuiz);
  return (
    <Loaded load={quiz} showClose>
      {(loaded) => <Stages {...loaded} />}
    </Loaded>
  );
}

/**
 * Mounted once loading has succeeded, so the loaded values can seed the state directly. After that
 * the state is the current copy, and submissions update it.
 */
function Stages({ questions, enterTime, ...loaded }: Awaited<ReturnType<typeof loadQuiz>>) {
  const [stage, setStage] = useState<Stage>(
    loaded.answers.length > 0 ? CarSeatQuizeStage.Result : CarSeatQuizeStage.Intro,
  );
  const [answers, setAnswers] = useState(loaded.answers);
  const [recommends, setRecommends] = useState(loaded.recommends);
  // Keeps the last submitted list and its kind, so a retry can send the same answers again and
  // show the same congratulations.
  const [submission, setSubmission] = useState({ answers, isEdit: false, hasFailed: false });

  // The order matters: the matches are stored before the stage becomes Result, because the result
  // page reads them once on mount. A failure in either request leads to the retry view, and a
  // retry repeats both.
  const [submit] = useAction(async (list: CarSeatAnswer[], isEdit: boolean) => {
    setSubmission({ answers: list, isEdit, hasFailed: false });
    setStage(CarSeatQuizeStage.Submitting);
    try {
      // The server's version of the answers wins; the submitted list is used if the response has
      // none.
      setAnswers((await BR_APIClient.bulkSaveAnwsers(list)).result?.answers ?? list);
      setRecommends(await loadRecommends());
      setStage(CarSeatQuizeStage.Result);
    } catch (error) {
      // Stays in the submitting stage, where the flag switches to the error view. The error is
      // then passed on to useAction.
      setSubmission({ answers: list, isEdit, hasFailed: true });
      throw error;
    }
  });

  const questionProps = { questions, answers, onNextStage: setStage };
  switch (stage) {
    case CarSeatQuizeStage.Quize:
      return <CarSeatQuizQuestionsPage {...questionProps} onFinish={(list) => submit(list, false)} />;
    case CarSeatQuizeStage.Editing:
      return <CarSeatQuizEditAnswersPage {...questionProps} onFinish={(list) => submit(list, true)} />;
    case CarSeatQuizeStage.Submitting:
      if (!submission.hasFailed) return <CarSeatQuizCongrats isEdit={submission.isEdit} />;
      return <NetworkErrorView showClose onRefresh={() => submit(submission.answers, submission.isEdit)} />;
    case CarSeatQuizeStage.Result:
      return <CarSeatQuizResultPage recommends={recommends} onNextStage={setStage} />;
    default:
      return <CarSeatQuizIntro enterTime={enterTime} onNextStage={setStage} />;
  }
}
