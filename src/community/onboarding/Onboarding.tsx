/*
 * Runs the onboarding as three steps on one page, with the chosen interests held here and passed
 * on to the groups step. Each step reports its result through `onNext`: interests are stored,
 * groups are joined on the server, and the last step closes the page. Movement between the steps
 * goes through `moveTo` of `useSteps`. Back leads one step down, and from the first step it asks
 * whether to skip.
 */
import { useState } from 'react';
import { Alert, Animated, StyleSheet, useWindowDimensions, View } from 'react-native';
import { subscribeDefaultGroups } from '#api/groups.ts';
import type { Id } from '#api/records.ts';
import { LoggingEvent } from '#logging/LoggingEvent.ts';
import { Toast } from '#native-modules/Toast.ts';
import { useAction } from '#utils/hooks/useAction.ts';
import { useClosePage } from '#utils/hooks/useClosePage.ts';
import { useOnMount } from '#utils/hooks/useOnMount.ts';
import { completeOnboarding, joinChosenGroups } from './completeOnboarding.ts';
import { GroupsByInterest } from './GroupsByInterest.tsx';
import { Interests } from './Interests.tsx';
import { OnboardingFollow } from './OnboardingFollow.tsx';
import { useSteps } from './useSteps.ts';

/**
 * These numbers are the positions of the entries in `steps` below, which `Object.entries` returns
 * in the order they are written. Reordering one means reordering the other.
 */
const INTERESTS = 0;
const GROUPS = 1;
const FOLLOW = 2;

function askToSkip(closePage: () => void): void {
  const logChoice = (yes_button: string) => LoggingEvent.BTN_CLK_FORUM_ONBOARDING_INTERESTS_SKIP({ yes_button });
  async function skip() {
    logChoice('1');
    Toast.showMessage('Skipping...');
    // The request starts before the page closes and is awaited afterwards, so she need not wait
    // for it; a failure reaches her as a toast on whatever page is then shown.
    const completed = completeOnboarding(subscribeDefaultGroups());
    closePage();
    if (!(await completed)) Toast.showMessage('Error, please try again...');
  }
  LoggingEvent.PAGE_IMP_FORUM_ONBOARDING_INTERESTS_SKIP();
  Alert.alert('Skip customizing your interests?', '', [
    { text: 'No, take me back', onPress: () => logChoice('0') },
    { text: 'Yes', onPress: skip },
  ]);
}

/** Walks a new member through her interests, their groups and people to follow. */
export function Onboarding() {
  const { width } = useWindowDimensions();
  const closePage = useClosePage();
  const { step, lastMounted, isSliding, moveTo, slideStyle } = useSteps();
  const [selectedInterests, setSelectedInterests] = useState<Id[]>([]);
  useOnMount(() => LoggingEvent.PAGE_IMP_FORUM_ONBOARDING_INTERESTS());

  function chooseInterests(ids: Id[]) {
    setSelectedInterests(ids);
    moveTo(GROUPS);
  }

  // An empty choice is still sent, together with the interests, and leads on without the two
  // toasts.
  const [joinGroups, subscribing] = useAction(async (ids: Id[]) => {
    if (ids.length > 0) Toast.showMessage('Joining...');
    // On failure the step stays as it is, so she can press again.
    if (!(await joinChosenGroups(ids, selectedInterests, 'Failed to join the groups, please try again later.'))) return;
    if (ids.length > 0) Toast.showSuccessMessage('Successfully joined the groups!');
    moveTo(FOLLOW);
  });

  // The first step is always mounted, so its frame forwards Android's back key to this handler.
  function onBackPressed(): boolean {
    // Back is swallowed while the groups are being joined; otherwise the success would move her to
    // the last step after she had left this one.
    if (subscribing) return true;
    if (step === INTERESTS) askToSkip(closePage);
    else moveTo(step - 1);
    return true;
  }

  const stepProps = <Result,>(index: number, onResult: (result: Result) => void) => ({
    onBackPressed,
    onNext(result: Result) {
      // Accepts a result only from the step at rest. A quick second press arrives when `step` has
      // already moved on, or while the slide still runs, and is dropped.
      if (index === step && !isSliding) onResult(result);
    },
  });

  // Elements are created for all three steps, but only those up to `lastMounted` are rendered, so
  // a later step does not load before it is reached.
  const steps = {
    interests: <Interests allowMultipleSelect includeSupport={0} {...stepProps(INTERESTS, chooseInterests)} />,
    groups: <GroupsByInterest interests={selectedInterests} {...stepProps(GROUPS, joinGroups)} />,
    follow: <OnboardingFollow {...stepProps<void>(FOLLOW, closePage)} />,
  };

  return (
    <View style={styles.page}>
      {Object.entries(steps)
        .slice(0, lastMounted + 1)
        .map(([name, content], index) => (
          <Animated.View
            key={name}
            aria-hidden={index !== step}
            pointerEvents={index === step ? 'auto' : 'none'}
            style={[StyleSheet.absoluteFill, slideStyle(index, width)]}
          >
            {content}
          </Animated.View>
        ))}
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, overflow: 'hidden', backgroundColor: 'white' } });
