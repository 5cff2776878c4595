/*
 * Shows the onboarding question with three numbered entries, each of which opens the answer form
 * at a different field. The question is loaded on mount and handed on to the form through onNext,
 * so the form doesn't load it again. This step stays mounted beneath the form and is there again
 * after back.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { getOnboardingQuestion } from '#api/recommendations.ts';
import type { TopicRecord } from '#api/records.ts';
import { Loaded } from '#common/Loaded.tsx';
import { Touchable } from '#components/base/Touchable.tsx';
import { Icon } from '#components/Icon.tsx';
import { FooterButton } from '#components/j6/FooterButton.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { BoldText, SemiboldText } from '#components/j6/Text.tsx';
import { LoggingEvent } from '#logging/LoggingEvent.ts';
import { RefusedError } from '#utils/ApiErrors.ts';
import { useLoad } from '#utils/hooks/useLoad.ts';
import { useOnMount } from '#utils/hooks/useOnMount.ts';
import { QuestionHeading } from './OnboardingBanner.tsx';
import { SlidingStep } from './SlidingStep.tsx';
import { type FocusInput, logFirstRecommendation, STEPS, type StepCallbacks } from './steps.ts';

/**
 * The position gives the number on the disc, 1 to 3. The second value is the React key as well, so
 * it must be unique, and it tells the form what to open or focus.
 */
const ENTRIES: [label: string, focusInput: FocusInput][] = [
  ['Find a product', 'input-goods'],
  ['Write a review', 'input-review'],
  ['Add photos (optional)', 'input-images'],
];

/**
 * Turns an answer without a question into a failed load, so that Loaded offers a reload and the
 * content below can rely on a topic with an id.
 */
async function loadQuestion(): Promise<TopicRecord> {
  const question = (await getOnboardingQuestion())?.result;
  if (!question?.id) throw new RefusedError({});
  return question;
}

/** The question, and three buttons that open the form for answering it. */
export function ProdRecommIntroStep({ onBack, onNext, onSkip }: StepCallbacks) {
  const question = useLoad(loadQuestion);
  // Counts once per mount, even if the question fails to load; coming back from the form adds no
  // second impression.
  useOnMount(() => LoggingEvent.PAGE_IMP_PRODUCT_FIRST_RECOM());
  // Saves nothing, so it also works when there is no question to refer to.
  const skip = () => {
    logFirstRecommendation({ type: 'skip' });
    onSkip();
  };
  // Only the content depends on the load; close and Skip belong to the frame and work meanwhile.
  // The footer button is permanently disabled here, and the form's button with the same text does
  // the posting.
  return (
    <SlidingStep onBack={onBack} onSkip={skip}>
      <Loaded load={question}>
        {(topic) => (
          <>
            <ScrollView>
              <QuestionHeading title={topic.title} />
              {ENTRIES.map(([label, focusInput], index) => (
                <Touchable
                  key={focusInput}
                  accessibilityRole="button"
                  activeOpacity={0.8}
                  style={styles.entry}
                  onPress={() => onNext({ step: STEPS.RECOMME, stepProps: { focusInput, topic } })}
                >
                  <View style={styles.disc}>
                    <BoldText style={styles.number}>{index + 1}</BoldText>
                  </View>
                  <SemiboldText style={styles.label}>{label}</SemiboldText>
                  <Icon name="chevron-right" color="white" />
                </Touchable>
              ))}
            </ScrollView>
            <FooterButton text="Add Recommendation" disabled />
          </>
        )}
      </Loaded>
    </SlidingStep>
  );
}

const styles = StyleSheet.create({
  entry: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    height: 64,
    marginHorizontal: 16,
    marginBottom: 16,
    paddingHorizontal: 16,
    borderRadius: 8,
    backgroundColor: J6Colors.nivoPurple,
  },
  disc: {
    width: 30,
    height: 30,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 15,
    backgroundColor: 'white',
  },
  number: { fontSize: 18, color: J6Colors.nivoPurple },
  label: { flex: 1, fontSize: 18, color: 'white' },
});
