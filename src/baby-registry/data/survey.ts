import type { BRPref, BrOnboardingQuestion } from './records.ts';

/** Preferences by uuid, or as a list. */
type Prefs = Record<string, BRPref> | BRPref[];
type AnsweredQuestion = Omit<BrOnboardingQuestion, 'br_pref'> & { br_pref?: BRPref };

/** Replaces a question's `br_pref` uuid with the user's answer. */
export const assembleBrSurveyQuestions =
  (prefs: Prefs) =>
  (question: BrOnboardingQuestion): AnsweredQuestion => {
    const { br_pref: uuid, ...rest } = question;
    if (!uuid) return rest;
    return { ...rest, br_pref: Array.isArray(prefs) ? prefs.find((pref) => pref.uuid === uuid) : prefs[uuid] };
  };

export function surveyCompleted(questions: BrOnboardingQuestion[], prefs: Prefs): boolean {
  return (
    questions.length > 0 && questions.map(assembleBrSurveyQuestions(prefs)).every(({ br_pref }) => br_pref?.answer)
  );
}
