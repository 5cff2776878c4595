/*
 * Renders the quiz until a next page exists, then that page in its place.
 */
import { LandingPage2Class } from './LandingPage2Class.tsx';
import { BrQuickAddPage } from './quick-add/BrQuickAddPage.tsx';
import { PreferenceQuiz } from './quiz/PreferenceQuiz.tsx';
import { type StepProps, useNextStep } from './useNextStep.ts';

/** The preference quiz, and then the step that follows it. */
export function OnboardingPageClass(props: StepProps & { show_landing_page?: boolean }) {
  const { pageSource, show_landing_page } = props;
  const { nextPage, proceed, closePage } = useNextStep(props);
  // When set, this stage follows the quiz in both cases. Otherwise saved answers lead to the
  // quick-add page, while unchanged ones offer no step.
  const landingStage = show_landing_page && <LandingPage2Class pageSource={pageSource} show_quick_add />;
  return (
    nextPage ?? (
      <PreferenceQuiz
        pageSource={pageSource}
        onSaved={() => proceed(landingStage || <BrQuickAddPage pageSource={pageSource} />)}
        onUnchanged={() => proceed(landingStage)}
        closePage={closePage}
      />
    )
  );
}
