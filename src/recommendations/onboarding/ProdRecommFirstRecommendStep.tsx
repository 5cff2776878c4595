/*
 * Lets the member answer the onboarding question with a product, a text and optional photos. The
 * hooks for product, text and photos each hold their part of the draft, and submit brings the
 * parts together in one post. Posting and skipping both report to the callbacks only after the
 * server has accepted, so a failure leaves the form open with its contents. While either runs, the
 * mask shows and the frame ignores back.
 */
import { useContext } from 'react';
import { KeyboardAvoidingView, Platform, ScrollView, StyleSheet, View } from 'react-native';
import { saveOnboardingQuestion } from '#api/recommendations.ts';
import { succeeded } from '#api/succeeded.ts';
import { ContainerTopContext } from '#app/contexts.ts';
import { MaskActivityIndicator } from '#common/MaskActivityIndicator.tsx';
import { useSave } from '#community/components/composer/useSave.ts';
import { AndroidSoftInputMode } from '#components/j6/AndroidSoftInputMode.ts';
import { FooterButton } from '#components/j6/FooterButton.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { AppInfo } from '#native-modules/AppInfo.ts';
import { Toast } from '#native-modules/Toast.ts';
import { PhotoGrid } from '#recommendations/components/composer/PhotoGrid.tsx';
import { RichTextField } from '#recommendations/components/composer/RichTextField.tsx';
import { REVIEW_PLACEHOLDER, sendReview } from '#recommendations/components/composer/sendReview.ts';
import { useProductChoice } from '#recommendations/components/composer/useProductChoice.tsx';
import { useReviewPhotos } from '#recommendations/components/composer/useReviewPhotos.ts';
import { useRichText } from '#recommendations/components/composer/useRichText.ts';
import { useAction } from '#utils/hooks/useAction.ts';
import { useOnMount } from '#utils/hooks/useOnMount.ts';
import { useTimers } from '#utils/hooks/useTimers.ts';
import { QuestionHeading } from './OnboardingBanner.tsx';
import { HINT_COLOR, ProductPanel } from './ProductPanel.tsx';
import { SlidingStep } from './SlidingStep.tsx';
import { type FormProps, logFirstRecommendation, STEPS, type StepCallbacks } from './steps.ts';

/** Long enough for the step to slide in. */
const FIRST_FOCUS_MS = 400;

/** The form that answers the onboarding question with a product. */
export function ProdRecommFirstRecommendStep({ focusInput, topic, onBack, onNext, onSkip }: StepCallbacks & FormProps) {
  // The keyboard offset has to include what lies above this view on the screen, which the view
  // can't learn from its own layout.
  const containerTop = useContext(ContainerTopContext);
  const choice = useProductChoice({ sheetStyle: Platform.OS === 'android' && styles.androidSheet });
  const text = useRichText();
  const photos = useReviewPhotos();
  const timers = useTimers();
  // The tapped entry decides what opens first. Product search and photo picker wait for the slide,
  // while the review field takes its focus through autoFocus below. On Android the window itself
  // shrinks for the keyboard, which is why KeyboardAvoidingView gets no behavior there.
  useOnMount(() => {
    AppInfo.setAndroidInputSoftMode(AndroidSoftInputMode.SOFT_INPUT_ADJUST_RESIZE);
    if (focusInput === 'input-goods') timers.after(FIRST_FOCUS_MS, choice.search);
    if (focusInput === 'input-images') timers.after(FIRST_FOCUS_MS, photos.pick);
  });

  const [submit, posting] = useSave(
    async (answerGoodsUuid: string, close) => {
      // Logged before sending, so an attempt that fails counts too: one failure and one success
      // give two events.
      logFirstRecommendation({ type: 'add_recom', tgt_uuid: answerGoodsUuid });
      // Returning without close() keeps the form open, and the member can submit the same draft
      // again.
      if (!(await sendReview(topic.id, { text, photos: photos.list, answerGoodsUuid }))) return;
      Toast.showSuccessMessage('Post recommendation successful.');
      close();
    },
    { closePage: () => onNext({ step: STEPS.END }) },
  );
  // Unlike the intro's Skip, this one first records the question on the server. If that fails,
  // onSkip isn't called and the form stays, ready for another tap.
  const [skip, skipping] = useAction(async () => {
    logFirstRecommendation({ type: 'skip' });
    if (await succeeded(saveOnboardingQuestion(topic.id))) onSkip();
  });

  // Undefined until a product has been chosen and loaded. The footer button needs it and a text
  // that isn't just whitespace; photos are not required.
  const { product } = choice;
  // The sheet, sticker keyboard and mask are siblings after the sliding frame, so they lie over
  // the whole step and don't move with it.
  return (
    <>
      <SlidingStep saving={posting || skipping} onBack={onBack} onSkip={skip}>
        <KeyboardAvoidingView
          behavior={Platform.OS === 'ios' ? 'padding' : undefined}
          keyboardVerticalOffset={containerTop}
          style={styles.form}
        >
          <ScrollView keyboardShouldPersistTaps="handled" keyboardDismissMode="on-drag">
            <QuestionHeading title={topic.title} />
            <View style={styles.panel}>
              <ProductPanel product={product} onPress={choice.search} />
            </View>
            <View style={[styles.panel, styles.review]}>
              <RichTextField
                text={text}
                placeholder={REVIEW_PLACEHOLDER}
                placeholderColor={HINT_COLOR}
                autoFocus={focusInput === 'input-review'}
                photo="hidden"
              />
            </View>
            <View style={[styles.panel, styles.photos]}>
              <PhotoGrid photos={photos} />
            </View>
          </ScrollView>
          <FooterButton
            text="Add Recommendation"
            disabled={!product || !text.content.trim()}
            onPress={() => product && submit(product.goods_uuid)}
          />
        </KeyboardAvoidingView>
      </SlidingStep>
      {choice.sheet}
      {text.stickerKeyboard}
      {(choice.loading || posting || skipping) && <MaskActivityIndicator />}
    </>
  );
}

const styles = StyleSheet.create({
  form: { flex: 1 },
  panel: { marginHorizontal: 16, marginBottom: 12, borderRadius: 8, backgroundColor: J6Colors.nivoPurple3 },
  review: { paddingTop: 8 },
  photos: { padding: 16 },
  androidSheet: { paddingTop: 56 },
});
