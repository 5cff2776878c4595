/*
 * Renders a life insurance quote form and posts what was entered as one lead. The field
 * definitions come from a shared list, and a single form object with the values and checks is
 * handed to the field components. A press on the button validates first; a valid form is then
 * converted and sent. An answer with rc 0 replaces the form with a thank-you block, while a
 * failure leaves it mounted with its entries.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { caFormSubmit } from '#api/DorxAPIClient.ts';
import { MaskActivityIndicator } from '#common/MaskActivityIndicator.tsx';
import { J6Button } from '#components/j6/J6Button.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { SemiboldText, Text } from '#components/j6/Text.tsx';
import { Toast } from '#native-modules/Toast.ts';
import { JohnHancockLogo, MutualOfOmahaLogo, PrudentialLogo } from '#offers/img/carrierLogos.tsx';
import { isSilent } from '#utils/ApiErrors.ts';
import { captureException } from '#utils/captureException.ts';
import { useAction } from '#utils/hooks/useAction.ts';
import { QuoteField } from './quote-form/QuoteField.tsx';
import { lifeInsuranceLead, QUOTE_FIELDS } from './quote-form/quoteFields.ts';
import { useCheckedFields } from './useCheckedFields.ts';

/**
 * Both the check of the prop and the request use this value, so the form cannot be sent under
 * another vertical.
 */
const VERTICAL = 'life-insurance';
const FAILED = 'Failed to submit, please try again later.';
/**
 * The consent quotes the label of the button, so the two texts have to change together.
 */
const CONSENT =
  'By clicking "View Rates", I provide my express written consent for a representative of ConsumersAdvocate or one of its partners to call or text me at the telephone number I provided to discuss buying life insurance. I further agree that ConsumersAdvocate or one of its partners may utilize pre-recorded messages or contact me using autodialer technology. I hereby consent to receive such calls and text messages at the telephone number I designated. I understand that this consent is not a condition of purchase.';

/**
 * Puts the fields in pairs: even indexes start a row and odd ones add an empty array, which
 * flatMap drops. Five fields would give rows of 2, 2 and 1. The list is constant, so this runs
 * once, at load.
 */
const ROWS = QUOTE_FIELDS.flatMap((_, index) => (index % 2 ? [] : [QUOTE_FIELDS.slice(index, index + 2)]));

/** A partner's quote form inside content. Only life insurance has one. */
export const ConsumersAdvocateForm = ({ vertical }: { vertical: string }) =>
  vertical === VERTICAL ? <QuoteForm /> : null;

/**
 * Being a component of its own, it runs its hooks just for the vertical that has a form.
 */
function QuoteForm() {
  const form = useCheckedFields(QUOTE_FIELDS);
  const [submitted, setSubmitted] = useState(false);
  // submitting drives the mask over the block. submit() makes no check of its own for a running
  // request, so a replacement for useAction must still let two quick presses send one lead.
  const [send, submitting] = useAction(async () => {
    try {
      const { rc, error_msg } = await caFormSubmit(VERTICAL, lifeInsuranceLead(form.values));
      // A refusal comes as an ordinary answer with a nonzero rc, not as an exception. Its
      // error_msg, such as 'Please check your zip code.', is shown; an empty or missing one gives
      // way to the general text.
      if (rc !== 0) return Toast.showErrorMessage(error_msg || FAILED);
      setSubmitted(true);
      // The block that replaces the long form may lie above the screen.
      Toast.showSuccessMessage("Thank You! We'll be in touch");
    } catch (error) {
      // Silent errors are neither reported nor shown. Other errors are captured with their
      // details, and the user sees the general text instead.
      if (isSilent(error)) return;
      captureException(error);
      Toast.showErrorMessage(FAILED);
    }
  });
  // The conversion relies on checked values, so a form that fails validation stops here and
  // nothing is sent.
  const submit = () => {
    if (form.validateForm()) send();
  };

  // The title stays in both states. A row is keyed by the name of its first field, so field names
  // must be unique. The mask comes last, over the form.
  return (
    <View style={styles.block}>
      <SemiboldText accessibilityRole="header" style={styles.title}>
        {'Compare Life\nInsurance Quotes'}
      </SemiboldText>
      {submitted ? (
        <View style={[styles.inner, styles.thanks]}>
          <Text style={[styles.thanksText, styles.finished]}>Finished!</Text>
          <Text style={[styles.thanksText, styles.thankYou]}>Thank You!</Text>
          <Text style={styles.thanksText}>We'll be in touch</Text>
        </View>
      ) : (
        <View style={[styles.inner, styles.form]}>
          {ROWS.map((row) => (
            <View key={row[0]?.name} style={styles.row}>
              {row.map((field) => (
                <QuoteField key={field.name} field={field} form={form} />
              ))}
            </View>
          ))}
          <J6Button text="View Rates" style={styles.button} textStyle={styles.buttonText} onPress={submit} />
          <Text style={styles.smallPrint}>{CONSENT}</Text>
          <Text style={styles.smallPrint}>Working with over 20 top rated carriers such as:</Text>
          <View style={styles.carriers}>
            <PrudentialLogo />
            <JohnHancockLogo />
            <MutualOfOmahaLogo />
          </View>
        </View>
      )}
      {submitting && <MaskActivityIndicator maskColor="rgba(0, 0, 0, 0.7)" />}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { paddingHorizontal: 4, paddingBottom: 4, backgroundColor: '#d2d7fd' },
  title: { paddingVertical: 16, fontSize: 21, textAlign: 'center' },
  inner: { padding: 12, backgroundColor: 'white' },
  form: { gap: 16 },
  row: { flexDirection: 'row', gap: 10 },
  button: { height: 44, borderRadius: 22, backgroundColor: J6Colors.nivoPurple },
  buttonText: { fontSize: 16, color: 'white' },
  smallPrint: { fontSize: 12, color: J6Colors.lightText },
  carriers: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-around' },
  thanks: { alignItems: 'center', justifyContent: 'center', height: 240 },
  thanksText: { fontSize: 16, color: '#212529' },
  finished: { marginBottom: 50, fontSize: 20 },
  thankYou: { fontSize: 24 },
});
