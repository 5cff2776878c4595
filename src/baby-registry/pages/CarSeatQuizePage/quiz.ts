import { useEffect } from 'react';
import type { Id } from '#api/records.ts';
import { useAnalyticsComponent } from '#app/UnilogInfoManager.ts';
import type {
  CarSeatAnswer,
  CarSeatOption,
  CarSeatQuestion,
  CarSeatQuestionGroup,
} from '#baby-registry/data/carSeatRecords.ts';
import type { EventParams } from '#logging/EventParams.ts';
import { AppInfo } from '#native-modules/AppInfo.ts';

export const CarSeatQuizeStage = { Loading: 0, Intro: 1, Quize: 2, Submitting: 3, Result: 4, Editing: 5 } as const;
export type Stage = (typeof CarSeatQuizeStage)[keyof typeof CarSeatQuizeStage];

export const QUIZ_PURPLE = '#7165E3';
export const QUIZ_BACKGROUND = '#F7F7F7';

export interface QuestionsProps {
  questions: CarSeatQuestionGroup[];
  answers: CarSeatAnswer[];
  onNextStage(stage: Stage): void;
  onFinish(answers: CarSeatAnswer[]): void;
}

/** By question id. An object lists whole-number keys first and in rising order, as the service expects the answers. */
export type Picks = Record<string, Id>;

export const picksOf = (answers: CarSeatAnswer[]): Picks =>
  Object.fromEntries(answers.map(({ question_id, answer }) => [question_id, answer]));

export const answersOf = (picks: Picks): CarSeatAnswer[] =>
  Object.entries(picks).map(([question_id, answer]) => ({ question_id, answer }));

export const optionValue = ({ option_id, option }: CarSeatOption): Id => option_id ?? option;

/** The questions in order, each group led by its heading if it has one. */
export const stepsOf = (groups: CarSeatQuestionGroup[]): CarSeatQuestion[] =>
  groups.flatMap(({ title, desc, questions = [] }, index) =>
    title || desc
      ? [{ question_id: `question_group_${index}`, question_title: title, question_desc: desc }, ...questions]
      : questions,
  );

/**
 * Logs a screen's impression on mount and whenever `key` changes. Returns a logger that adds the time since that
 * impression.
 */
export function useScreenLog(impression: string, params?: EventParams, key?: number) {
  const component = useAnalyticsComponent();
  const log = (event: string, more?: EventParams) => AppInfo.logV2(component, event, { ...more });
  // biome-ignore lint/correctness/useExhaustiveDependencies: only a new `key` means a new screen
  useEffect(() => {
    AppInfo.recordEnterTime(component);
    log(impression, params);
  }, [key]);
  return log;
}
