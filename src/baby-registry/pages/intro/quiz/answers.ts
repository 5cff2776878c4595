import type { BRPrefForm, BrOnboardingQuestion } from '#baby-registry/data/records.ts';

export type Question = Omit<BrOnboardingQuestion, 'br_pref'> & { br_pref?: BRPrefForm };

export const answersOf = (questions: Question[]): BRPrefForm[] => questions.flatMap(({ br_pref }) => br_pref ?? []);

export function chosenValues({ question_type, br_pref }: Question): string[] {
  if (!br_pref?.answer) return [];
  return question_type === 'multi_options' ? br_pref.answer.split(',') : [br_pref.answer];
}

/** The first question whose answer is not exactly one of its options; the very first if there is none. */
export function firstStep(questions: Question[]): number {
  const isOpen = ({ options = [], br_pref }: Question) => !options.some(({ value }) => value === br_pref?.answer);
  return Math.max(questions.findIndex(isOpen), 0);
}

/** The question with an option chosen, or toggled if it takes several. */
export function withChoice(question: Question, value: string, br_uuid: string): Question {
  const { question_id, question_type: type, br_pref } = question;
  const chosen = type === 'multi_options' ? chosenValues(question) : [];
  const values = chosen.includes(value) ? chosen.filter((other) => other !== value) : [...chosen, value];
  return { ...question, br_pref: { ...(br_pref ?? { br_uuid, question_id, type }), answer: values.join(',') } };
}

export const hasChanged = (questions: Question[], loaded: Question[]): boolean =>
  questions.some(({ br_pref }, step) => br_pref?.answer !== loaded[step]?.br_pref?.answer);
