/*
 * Shows a short form for businesses and sends the answers as an offer. One list of questions
 * drives it all: useCheckedFields takes the names, defaults and rules, the page draws a row for
 * each question, and `send` builds the request from the labels. Sending goes through validation,
 * logging, the request, a thank-you and a short wait before the page closes; a failure at
 * validation or at the request ends it there and leaves the form as it is.
 */
import { ScrollView, StyleSheet, type TextInputProps, View } from 'react-native';
import { submitBusinessOffer } from '#api/DorxAPIClient.ts';
import { succeeded } from '#api/succeeded.ts';
import { useAppSelector } from '#app/store.ts';
import { TitledPage } from '#common/TitledPage.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { SemiboldText, Text } from '#components/j6/Text.tsx';
import { TextInput } from '#components/j6/TextInput.tsx';
import { LoggingEvent } from '#logging/LoggingEvent.ts';
import { Toast } from '#native-modules/Toast.ts';
import { type CheckedField, useCheckedFields } from '#offers/components/useCheckedFields.ts';
import { useAction } from '#utils/hooks/useAction.ts';
import { useClosePage } from '#utils/hooks/useClosePage.ts';
import { useOnMount } from '#utils/hooks/useOnMount.ts';
import { waitXSecond } from '#utils/promises.ts';
import { contactRules } from './contactRules.ts';

/**
 * The name is tied to the keys of `contactRules`, so a question cannot use a name that has no
 * rules there.
 */
interface Question extends CheckedField<keyof typeof contactRules> {
  /** Also the key of the answer in the request. */
  label: string;
  /**
   * Only adds "(optional)" to the label. Whether a blank answer passes is up to the rules.
   */
  isOptional?: boolean;
  input: TextInputProps;
}

const ADDRESS_INPUT = { autoCapitalize: 'none', autoCorrect: false } as const;
const CLOSE_AFTER_S = 2;

/**
 * The order here is the order of the rows on the page.
 */
const questionsFor = (email?: string): Question[] => [
  {
    name: 'email',
    label: 'Email',
    defaultValue: email,
    validate: contactRules.email,
    input: { ...ADDRESS_INPUT, inputMode: 'email' },
  },
  {
    name: 'product',
    label: 'Product',
    validate: contactRules.product,
    input: { placeholder: 'Product and quantity you can offer' },
  },
  {
    name: 'website',
    label: 'Website',
    isOptional: true,
    validate: contactRules.website,
    input: { ...ADDRESS_INPUT, inputMode: 'url', placeholder: 'Enter Website' },
  },
];

/** The form with which a business offers its products. */
export function OfferBusinessContactPage() {
  // The email only sets the initial text. useCheckedFields reads defaults on the first render, so
  // a later change of account does not overwrite what the user has typed.
  const questions = questionsFor(useAppSelector((state) => state.currentUser?.email) ?? '');
  const { values, errors, setValue, validateForm } = useCheckedFields(questions);
  const closePage = useClosePage();
  useOnMount(() => {
    LoggingEvent.PAGE_IMP_OFFER_OF_THE_DAY_GET_IN_TOUCH();
  });

  const [send] = useAction(async () => {
    // Comes before the logging, so the event counts only presses with valid answers.
    if (!validateForm()) return;
    LoggingEvent.BTN_CLK_OFFER_OF_THE_DAY_GET_IN_TOUCH_DONE({ button_text: 'Send' });
    const answers = Object.fromEntries(questions.map(({ label, name }) => [label, values[name]]));
    const failure = { always: 'Sorry~ Something went wrong, please try again later.' };
    // `values` is not reset on failure, so the user can press "Send" again without retyping.
    if (!(await succeeded(submitBusinessOffer([answers]), failure))) return;
    Toast.showSuccessMessage("Thank you! We'll be in touch shortly!");
    // Leaves the thank-you on view for two seconds before the page closes.
    await waitXSecond(CLOSE_AFTER_S);
    return closePage();
  });

  return (
    <TitledPage title="Tell us more!" rightBtnIconOrText="Send" onPressRightBtn={() => send()}>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.form}>
        {questions.map(({ name, label, isOptional, input }) => (
          <View key={name}>
            <View style={styles.row}>
              <SemiboldText style={styles.label}>{label}</SemiboldText>
              {isOptional && <Text style={styles.optional}>(optional)</Text>}
              <TextInput
                {...input}
                accessibilityLabel={label}
                placeholderTextColor="rgb(199,199,205)"
                value={values[name]}
                style={styles.input}
                onChangeText={(text) => setValue(name, text)}
              />
            </View>
            <Text aria-live="polite" style={styles.hint}>
              {errors[name]}
            </Text>
          </View>
        ))}
      </ScrollView>
    </TitledPage>
  );
}

/**
 * `hint` keeps its minimum height while empty, so a one-line message does not push the rows below
 * it down.
 */
const styles = StyleSheet.create({
  form: { paddingTop: 15, paddingHorizontal: 20 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: J6Colors.border,
  },
  label: { fontSize: 14 },
  optional: { fontSize: 14, color: J6Colors.grey },
  input: { flex: 1, minWidth: 0, minHeight: 44, marginLeft: 8, fontSize: 14, textAlign: 'right' },
  hint: { minHeight: 16, paddingTop: 2, fontSize: 10, textAlign: 'right', color: 'rgb(253,67,67)' },
});
