/*
 * Keeps the state of the preference quiz: the questions as loaded, the same questions with the
 * user's answers, and the step. A load on mount fills both lists and picks the first step.
 * `choose` stores an answer and may advance, while `next` and `back` move the step. Going past the
 * last question means completion, after which `save` compares the two lists, sends the answers if
 * they differ and reports through `onSaved`.
 */
import { useEffect, useState } from 'react';
import { useAppDispatch, useAppSelector } from '#app/store.ts';
import { toastFailure } from '#baby-registry/components/toastFailure.ts';
import { BrAppInfo } from '#baby-registry/data/BrAppInfo.ts';
import { getBrUuid } from '#baby-registry/data/brSelectors.ts';
import { isOnboarded, newPref } from '#baby-registry/data/prefs.ts';
import { PrefQuestionId } from '#baby-registry/data/registryConstants.ts';
import { fetchBrConfig, fetchBrOnboardingQuestions, updateBrPrefs } from '#baby-registry/data/registryThunks.ts';
import type { EventParams } from '#logging/EventParams.ts';
import { LoggingData } from '#logging/LoggingData.ts';
import { useAction } from '#utils/hooks/useAction.ts';
import { useIsMounted } from '#utils/hooks/useIsMounted.ts';
import { useOnMount } from '#utils/hooks/useOnMount.ts';
import { answersOf, firstStep, hasChanged, type Question, withChoice } from './answers.ts';

/** Each event's name during the onboarding, and when the quiz was opened from the setup checklist. */
const EVENTS = {
  question: ['PAGE_IMPRESSION_NIVO_REGISTRY_ONBOARDING_PREFERENCE', 'PAGE_IMPRESSION_NIVO_REGISTRY_UPDATE_PREFERENCE'],
  answer: [
    'BUTTON_CLICK_NIVO_REGISTRY_ONBOARDING_PREFERENCE_ANSWER',
    'BUTTON_CLICK_NIVO_REGISTRY_UPDATE_PREFERENCE_ANSWER',
  ],
  skipAll: [
    'BUTTON_CLICK_NIVO_REGISTRY_ONBOARDING_PREFERENCE_SKIP_ALL',
    'BUTTON_CLICK_NIVO_REGISTRY_UPDATE_PREFERENCE_SKIP_ALL',
  ],
} as const;

/**
 * Events from the checklist use the second name and leave out the page source.
 */
function log(event: keyof typeof EVENTS, pageSource: string | undefined, params: EventParams): void {
  const [onboarding, update] = EVENTS[event];
  if (pageSource === 'preference_update') BrAppInfo.log(LoggingData[update], params);
  else BrAppInfo.log(LoggingData[onboarding], { page_source: pageSource, ...params });
}

export interface QuizProps {
  pageSource?: string;
  /** Called after the save, also if there was nothing to send. */
  onSaved(): unknown;
  /** Called for "Next" on the last question when no answer has changed. */
  onUnchanged(): void;
  /**
   * Called for going back from the first question or while loading, and after a failed load.
   */
  closePage(): void;
}

/** The quiz's steps. `currentStep` is null while loading, and past the last question on the congratulation screen. */
export function useQuiz({ pageSource, onSaved, onUnchanged, closePage }: QuizProps) {
  const dispatch = useAppDispatch();
  const brUuid = useAppSelector(getBrUuid);
  const onboarded = useAppSelector(isOnboarded);
  const isMounted = useIsMounted();
  const [hasFailed, setFailed] = useState(false);
  const [loaded, setLoaded] = useState<Question[]>([]);
  // Replaced by new arrays on each choice, while `loaded` stays as fetched. The comparison goes by
  // position, so both must keep the same order.
  const [questions, setQuestions] = useState(loaded);
  const [currentStep, setStep] = useState<number | null>(null);
  const step = currentStep ?? 0;
  const lastStep = questions.length - 1;
  const question = questions[step];
  const questionId = question?.question_id;

  useOnMount(() => {
    dispatch(fetchBrOnboardingQuestions())
      .then((list) => {
        // Thrown so that an empty result takes the same path as a failed request.
        if (!list) throw new Error('There is no registry to ask about.');
        setLoaded(list);
        setQuestions(list);
        setStep(firstStep(list));
      })
      .catch((error) => {
        // The user may have gone on to another step meanwhile; closing now would close that one.
        if (!isMounted()) return;
        // The step stays null after a failure, so this flag is what ends the loading state.
        setFailed(true);
        toastFailure(error);
        closePage();
      });
  });

  useEffect(() => {
    // Depends on the id and not on the question object, which is replaced by each choice;
    // otherwise an answer would log the impression again. Going back does log it again.
    if (questionId) log('question', pageSource, { question: questionId, index: step + 1 });
  }, [pageSource, questionId, step]);

  const choose = (value: string) => {
    if (!question) return;
    const answered = questions.map((other) => (other === question ? withChoice(question, value, brUuid) : other));
    // Checks `answered`, because `questions` still holds the old answers during this call. On the
    // last question an unchanged answer of an onboarded user keeps the quiz there.
    const hasNothingToSave = step === lastStep && onboarded && !hasChanged(answered, loaded);
    setQuestions(answered);
    if (question.question_type === 'single_option' && !hasNothingToSave) setStep(step + 1);
    const text = question.options.find((option) => option.value === value)?.display_text ?? '';
    log('answer', pageSource, { question: questionId, answer: value, text, index: step + 1 });
  };

  const [save] = useAction(async (skipsAll = false) => {
    const answers = answersOf(questions);
    if (skipsAll) log('skipAll', pageSource, { count_answered_questions: answers.length });
    try {
      if (hasChanged(questions, loaded)) {
        // For a user not yet onboarded the mark travels in the same request as the answers.
        await dispatch(updateBrPrefs(onboarded ? answers : [...answers, newPref(brUuid, PrefQuestionId.ID_ONBOARDED)]));
        await dispatch(fetchBrConfig());
      }
      return onSaved();
    } catch (error) {
      toastFailure(error);
      // Leads from the congratulations back to the last question: with three questions, step 3
      // becomes 2. A failed "Save & Exit" on an earlier question leaves the step as it is.
      setStep((shown) => Math.min(shown ?? 0, lastStep));
    }
  });

  return {
    isLoading: currentStep === null && !hasFailed,
    currentStep,
    stepCount: questions.length,
    question,
    completed: currentStep !== null && !question,
    choose,
    // On the last question a change leads to the congratulations, whose timer then saves.
    next: () => (step < lastStep || hasChanged(questions, loaded) ? setStep(step + 1) : onUnchanged()),
    back: () => (step > 0 ? setStep(step - 1) : closePage()),
    // Wrapped so that an argument given by a caller is not taken for `skipsAll`.
    save: () => save(),
    saveAndExit: () => save(true),
  };
}
