/*
 * Lets the member choose interest tags, starting from those she has or else from the server's
 * defaults. Next saves the choice and moves on to the question; closing asks for confirmation,
 * saves the defaults if she would otherwise have none, and leaves through onBack, which ends the
 * onboarding from this first step.
 */
import { useRef, useState } from 'react';
import { ScrollView } from 'react-native';
import {
  getAllCategoryTags,
  getUserInterestProdRecommTags,
  updateUserInterestProdRecommTags,
} from '#api/recommendations.ts';
import { succeeded } from '#api/succeeded.ts';
import { MaskActivityIndicator } from '#common/MaskActivityIndicator.tsx';
import { Spinner } from '#common/Spinner.tsx';
import { confirm } from '#community/components/moderation.ts';
import { FooterButton } from '#components/j6/FooterButton.tsx';
import { NavigationBarVSimple } from '#components/NavigationBars/NavigationBarVSimple.tsx';
import { LoggingEvent } from '#logging/LoggingEvent.ts';
import { Toast } from '#native-modules/Toast.ts';
import { useAction } from '#utils/hooks/useAction.ts';
import { useBackButton } from '#utils/hooks/useBackButton.ts';
import { useLatest } from '#utils/hooks/useLatest.ts';
import { useLoad } from '#utils/hooks/useLoad.ts';
import { InterestGrid } from './InterestGrid.tsx';
import { OnboardingBanner } from './OnboardingBanner.tsx';
import { STEPS, type StepCallbacks } from './steps.ts';

const HINTS = ["Discover and recommend products you're shopping for.", 'What are your interests?'];

export function ProdRecommInterestsStep({ onBack, onNext }: StepCallbacks) {
  const categories = useLoad(getAllCategoryTags);
  const interests = useLoad(getUserInterestProdRecommTags);
  // Undefined until the first tap, so the server's proposal applies. After that the list stands by
  // itself, and an emptied one stays empty. With nursery and feeding proposed, tapping Bath and
  // then Nursery gives feeding and bath.
  const [picked, setPicked] = useState<string[]>();
  const isSaved = useRef(false);

  const tags = categories.data ?? [];
  const { tag_uuids: own = [], default_tag_uuids: defaults = [] } = interests.data?.result ?? {};
  const proposed = own.length > 0 ? own : defaults;
  // An answer with another rc preselects nothing.
  const selected = picked ?? (interests.data?.rc === 0 ? proposed : []);
  const toggle = (uuid: string) =>
    setPicked(selected.includes(uuid) ? selected.filter((other) => other !== uuid) : [...selected, uuid]);

  const logChoice = (type: 'next' | 'skip') => {
    // The names follow the order of the tags, not of the taps, and uuids without a known tag are
    // left out of the count.
    const names = tags.filter(({ uuid }) => selected.includes(uuid)).map(({ tag_name }) => tag_name);
    const params = { hash_tag: names.join(','), number_value: names.length, type };
    LoggingEvent.BTN_CLK_ONBOARDING_PRODUCT_INTEREST(params);
  };
  const save = (uuids: string[], failure: string) =>
    succeeded(updateUserInterestProdRecommTags(uuids), { always: failure });

  const [next, saving] = useAction(async () => {
    logChoice('next');
    // A failed save doesn't hold the member up. The ref remembers a success, because she can come
    // back from the question and then skip, which must not overwrite her choice with the defaults.
    if (await save(selected, 'Failed to save interest categories.')) isSaved.current = true;
    onNext({ step: STEPS.RECOMME_INTRO });
  });
  const [skip, skipping] = useAction(async () => {
    Toast.showMessage('Skipping...');
    logChoice('skip');
    const hasInterests = isSaved.current || own.length > 0;
    if (!hasInterests && defaults.length > 0) await save(defaults, 'Failed to save default interest categories.');
    onBack();
  });

  // Lets the back handler see the current state, so no question pops up during a save.
  const busy = useLatest(saving || skipping);
  const askToSkip = () => {
    if (!busy.current) confirm({ title: 'Skip customizing your interests?', no: 'No, take me back' }, () => skip());
  };
  useBackButton(() => {
    askToSkip();
    return true;
  });

  return (
    <>
      <NavigationBarVSimple title="Pick your interests" backBtnMode="close" onPressClose={askToSkip} />
      {categories.status === 'loading' || interests.status === 'loading' ? (
        <Spinner />
      ) : (
        <>
          <ScrollView>
            <OnboardingBanner hints={HINTS} />
            <InterestGrid tags={tags} selected={selected} onToggle={toggle} />
          </ScrollView>
          <FooterButton text="Next" disabled={selected.length === 0 || skipping} onPress={() => next()} />
        </>
      )}
      {saving && <MaskActivityIndicator />}
    </>
  );
}
