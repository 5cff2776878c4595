/*
 * Shows the intro slides and decides what their start button does. Normally it loads the registry,
 * saves the onboarded preference and then proceeds to the quiz within the same page. As a preview
 * it publishes a request to launch the pregnancy app and closes the page, without touching the
 * registry. Once there is a next page, it is rendered in place of the intro.
 */
import { pregnancyAppId } from '#app/settings.ts';
import { useAppDispatch } from '#app/store.ts';
import { toastFailure } from '#baby-registry/components/toastFailure.ts';
import { introPageABTest } from '#baby-registry/data/brHelpers.ts';
import { savePref } from '#baby-registry/data/prefs.ts';
import { PrefQuestionId } from '#baby-registry/data/registryConstants.ts';
import { fetchBabyRegistry } from '#baby-registry/data/registryThunks.ts';
import { Spinner } from '#common/Spinner.tsx';
import { LoggingData } from '#logging/LoggingData.ts';
import { LoggingEvent } from '#logging/LoggingEvent.ts';
import { AppInfo } from '#native-modules/AppInfo.ts';
import { J6PubSub } from '#native-modules/J6PubSub.ts';
import { J6PubSubEvents } from '#native-modules/J6PubSubEvents.ts';
import { useAction } from '#utils/hooks/useAction.ts';
import { useOnMount } from '#utils/hooks/useOnMount.ts';
import { BRIntroSwiper } from './BRIntroSwiper.tsx';
import { OnboardingPageClass } from './OnboardingPageClass.tsx';
import { type StepProps, useNextStep } from './useNextStep.ts';

interface Props extends StepProps {
  /**
   * Makes the start button open the pregnancy app instead. In a link, any non-empty text sets this flag or the next.
   */
  forPreview?: boolean | string;
  /**
   * Only selects the logged event. Even `brinetInstalled=0` in a link logs a launch, because the
   * text "0" is truthy.
   */
  brinetInstalled?: boolean | string;
}

/** The first visit: starting marks the registry as onboarded and goes on to the quiz. */
export function BRLandingPageClass(props: Props) {
  const { pageSource, forPreview, brinetInstalled } = props;
  const dispatch = useAppDispatch();
  const { nextPage, proceed, closePage } = useNextStep(props);
  useOnMount(() => {
    LoggingEvent.PAGE_IMPRESSION_NIVO_REGISTRY_INTRO({
      page_source: pageSource,
      page_type: 1,
      target_type: introPageABTest() ? 'design_a' : 'design_b',
    });
  });

  const button = { page_source: pageSource, type: 'floating-btn' };
  const logStart = () => LoggingEvent.BUTTON_CLICK_NIVO_REGISTRY_INTRO_GET_START({ ...button, page_type: 1 });

  const [launchPregnancyApp] = useAction(() => {
    logStart();
    J6PubSub.publish(J6PubSubEvents.LAUNCH_APP, { packageId: pregnancyAppId });
    const event = brinetInstalled ? LoggingData.BTN_CLK_LAUNCH_APP : LoggingData.BTN_CLK_DOWNLOAD_APP;
    AppInfo.log(event, { ...button, app_name: AppInfo.getAppName() });
    return closePage();
  });

  // The spinner replaces the slides while this runs. On failure the intro returns and the user can
  // press start again.
  const [start, loading] = useAction(async () => {
    logStart();
    try {
      const registry = await dispatch(fetchBabyRegistry());
      // Null means that another member has signed in meanwhile.
      if (registry === null) return;
      // An undefined result is turned into an error here, so it ends in the toast below.
      if (!registry) throw new Error('The response holds no registry.');
      // Awaited before proceeding, so the quiz does not open when the preference could not be
      // saved.
      await dispatch(savePref(PrefQuestionId.ID_ONBOARDED));
      return proceed(<OnboardingPageClass pageSource={pageSource} />);
    } catch (error) {
      toastFailure(error);
    }
  });

  return nextPage ?? (loading ? <Spinner /> : <BRIntroSwiper onPressStart={forPreview ? launchPregnancyApp : start} />);
}
