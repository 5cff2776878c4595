import { type ReactNode, useContext, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PageContext } from '#app/contexts.ts';
import { PageStack } from '#app/PageStack.ts';
import { J6PubSub } from '#native-modules/J6PubSub.ts';
import { J6PubSubEvents } from '#native-modules/J6PubSubEvents.ts';
import { StatusBar } from '#native-modules/StatusBar.tsx';
import { useClosePage } from '#utils/hooks/useClosePage.ts';
import { useOnMount } from '#utils/hooks/useOnMount.ts';
import { ProdRecommFirstRecommendStep } from './ProdRecommFirstRecommendStep.tsx';
import { ProdRecommInterestsStep } from './ProdRecommInterestsStep.tsx';
import { ProdRecommIntroStep } from './ProdRecommIntroStep.tsx';
import { STEPS, type StepCallbacks, type StepEntry } from './steps.ts';

function renderStep(entry: StepEntry, callbacks: StepCallbacks): ReactNode {
  switch (entry.step) {
    case STEPS.INTERESTS:
      return <ProdRecommInterestsStep {...callbacks} />;
    case STEPS.RECOMME_INTRO:
      return <ProdRecommIntroStep {...callbacks} />;
    case STEPS.RECOMME:
      return <ProdRecommFirstRecommendStep {...callbacks} {...entry.stepProps} />;
    default:
      return null;
  }
}

/** Interests, a question, and a first recommendation that answers it. Each step covers the earlier ones. */
export function ProdRecommOnboarding() {
  const [entries, setEntries] = useState<StepEntry[]>([{ step: STEPS.INTERESTS }]);
  const page = useContext(PageContext);
  const closePage = useClosePage();
  const hasEnded = useRef(false);

  const reportEnd = () => {
    if (hasEnded.current) return;
    hasEnded.current = true;
    J6PubSub.publish(J6PubSubEvents.PRODRECOMM_ONBOARDING_INTERESTS_DONE);
  };
  const end = () => {
    reportEnd();
    closePage();
  };
  // The home waits for the end, also when the user swipes the page away. A remount after an account switch is no end.
  useOnMount(() => () => {
    if (PageStack.isClosed(page)) reportEnd();
  });
  // Each step navigates from its own index, so a second tap while the next one slides in has no further effect.
  const callbacksAt = (index: number): StepCallbacks => ({
    onBack: () => (index === 0 ? end() : setEntries((shown) => shown.slice(0, index))),
    onNext: (entry) =>
      entry.step === STEPS.END ? end() : setEntries((shown) => (shown.length > index + 1 ? shown : [...shown, entry])),
    onSkip: end,
  });

  return (
    <View style={styles.page}>
      <StatusBar statusBarStyle="dark-content" />
      {entries.map((entry, index) => (
        // These views must not be flattened, or Android would raise an elevated control above the next step.
        <View
          key={entry.step}
          collapsable={false}
          aria-hidden={index < entries.length - 1}
          style={StyleSheet.absoluteFill}
        >
          {renderStep(entry, callbacksAt(index))}
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: 'white', overflow: 'hidden' } });
