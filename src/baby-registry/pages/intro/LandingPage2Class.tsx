/*
 * Logs the intro as page type 2 and shows the same slides as the landing page. Its start button
 * saves nothing and only proceeds to the next step.
 */
import { LoggingEvent } from '#logging/LoggingEvent.ts';
import { useAction } from '#utils/hooks/useAction.ts';
import { useOnMount } from '#utils/hooks/useOnMount.ts';
import { BRIntroSwiper } from './BRIntroSwiper.tsx';
import { BrQuickAddPage } from './quick-add/BrQuickAddPage.tsx';
import { type StepProps, useNextStep } from './useNextStep.ts';

/** The intro as a stage after the quiz, when the registry exists already. */
export function LandingPage2Class({
  pageSource = '',
  next_url,
  show_quick_add,
}: StepProps & { show_quick_add?: boolean }) {
  const { nextPage, proceed } = useNextStep({ next_url, pageSource });
  useOnMount(() => {
    LoggingEvent.PAGE_IMPRESSION_NIVO_REGISTRY_INTRO({ page_source: pageSource, page_type: 2 });
  });
  const [start] = useAction(() => {
    LoggingEvent.BUTTON_CLICK_NIVO_REGISTRY_INTRO_GET_START({
      page_source: pageSource,
      type: 'floating_button',
      page_type: 1,
    });
    // Without `show_quick_add` a falsy value is passed, so this page offers no following step of
    // its own.
    return proceed(show_quick_add && <BrQuickAddPage pageSource={pageSource} />);
  });
  return nextPage ?? <BRIntroSwiper onPressStart={start} />;
}
