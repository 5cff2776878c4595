/*
 * Renders the input page of a partner's lead form and decides when its values may be sent. The
 * partner's rows give the layout, and the same keys in flat order drive validation and the return
 * key. `useLeadInputs` holds the values, the field handles and the name of the open picker, and a
 * picker writes its choice back through `closePicker`. A submit validates the fields, then checks
 * the consent, then logs and awaits `onSend`.
 */
import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { privacyPage } from '#app/settings.ts';
import type { PartnerPrefillInfo } from '#baby-registry/data/BR_APIClient.ts';
import { CalendarLayer } from '#components/calendar/CalendarLayer.tsx';
import { J6CheckBox } from '#components/j6/J6CheckBox.tsx';
import { PickListModal } from '#components/overlay/PickListModal.tsx';
import { LoggingData } from '#logging/LoggingData.ts';
import { Toast } from '#native-modules/Toast.ts';
import { ButtonV2 } from '#nivo-ui/ButtonV2.tsx';
import { Color } from '#nivo-ui/Color.ts';
import { useAction } from '#utils/hooks/useAction.ts';
import { useKeyboardHeight } from '#utils/hooks/useKeyboardHeight.ts';
import { iosSafeBottomPadding } from '#utils/screen.ts';
import { FoldingSection, FullWidthPicture, OutsideLink, Paragraph, SmallPrint } from './formParts.tsx';
import { LeadField } from './LeadField.tsx';
import { calendarFor, isDateKey, type LeadValues } from './leadInputs.ts';
import type { LogFormEvent, Partner } from './partner.ts';
import { useLeadInputs } from './useLeadInputs.ts';
import { US_STATES } from './usStates.ts';

/**
 * Room left above a failing field after the scroll: a field at 340 scrolls the page to 240, and
 * one at 60 is clamped to 0.
 */
const SPACE_ABOVE_FAILED_FIELD = 100;

interface Props {
  partner: Partner;
  /**
   * Empty after a failed pre-fill, so reads of its members have to cope with missing ones.
   */
  info: PartnerPrefillInfo;
  /**
   * Undefined until the payers have loaded, and for a partner without `getPayers`; the form is
   * usable meanwhile.
   */
  payers?: Record<string, string[]>;
  log: LogFormEvent;
  /**
   * The submit button shows its loading state until this settles. After a rejection the form stays
   * mounted with its values, so the user can send again.
   */
  onSend: (values: LeadValues) => Promise<void>;
}

export function LeadForm({ partner, info, payers, log, onSend }: Props) {
  // Order matters here: rows `[['email'], ['fname', 'lname']]` become email, fname, lname, which
  // is the order of validation and of focus.
  const keys = partner.inputRows.flat();
  const inputs = useLeadInputs({ keys, preFilled: info.form_data, payers, log });
  const { values, fields, picker, closePicker } = inputs;
  const [agrees, setAgrees] = useState(false);
  const scroller = useRef<ScrollView>(null);
  // Field positions are measured against this view and used directly as scroll offsets, so it has
  // to wrap the whole scrolled content. `collapsable={false}` keeps Android from optimising the
  // native view away.
  const content = useRef<View>(null);
  const keyboardHeight = useKeyboardHeight();

  const [submit, submitting] = useAction(async () => {
    // `find` stops at the first failure, so later fields are not validated and show no message
    // yet. A key without a mounted field counts as failed.
    const failed = keys.find((key) => !fields[key]?.validate());
    if (failed) {
      const scrollTo = (top: number) => scroller.current?.scrollTo({ y: Math.max(0, top - SPACE_ABOVE_FAILED_FIELD) });
      if (content.current) fields[failed]?.measureTop(content.current, scrollTo);
      log(LoggingData.BUTTON_CLICK_BREAST_PUMP, { success: 0, reason: failed, session_id: '' });
    } else if (!agrees) {
      Toast.showErrorMessage('Please check agree to Terms');
    } else {
      // Logged before the request, so `success: 1` means that the inputs and the consent passed,
      // not that the partner accepted the lead.
      log(LoggingData.BUTTON_CLICK_BREAST_PUMP, { success: 1, session_id: '' });
      await onSend(values);
    }
  });

  // The state list shows names but stores ids, so California is saved as CA. Picking a state also
  // clears the provider, because the provider list depends on the state. The bottom bar rises with
  // the keyboard: a height of 300 gives a padding of 308, and without a keyboard the safe area
  // takes its place.
  return (
    <>
      <View style={styles.body}>
        <ScrollView ref={scroller} keyboardShouldPersistTaps="handled">
          <View ref={content} collapsable={false}>
            <FullWidthPicture picture={partner.TopPicture} uri={info.group?.asset} style={partner.topPictureMargins} />
            <View style={styles.card}>
              <FoldingSection title={partner.benefitsTitle}>{partner.benefits}</FoldingSection>
              {info.how_to ? (
                <FoldingSection title="HOW DO I JOIN THE LUCKY DRAW">{partner.renderLuckyDraw(info)}</FoldingSection>
              ) : null}
              <Paragraph>To get started, please fill out the required information in the form below.</Paragraph>
              {partner.inputRows.map((row) => (
                <View key={row[0]} style={styles.row}>
                  {row.map((key) => (
                    <LeadField
                      key={key}
                      ref={(field) => {
                        // React passes null when the field unmounts, which is why the handles are
                        // read with `?.`.
                        fields[key] = field;
                      }}
                      name={key}
                      values={values}
                      onType={inputs.type}
                      onOpenPicker={inputs.openPicker}
                      onReturn={() => {
                        // After the last key the index runs past the end and gives undefined, so
                        // the return key moves no focus.
                        const next = keys[keys.indexOf(key) + 1];
                        if (next) fields[next]?.focus();
                      }}
                    />
                  ))}
                </View>
              ))}
              <J6CheckBox
                isChecked={agrees}
                style={styles.consent}
                rightTextView={<View style={styles.consentText}>{partner.consent}</View>}
                onClick={setAgrees}
              />
            </View>
          </View>
        </ScrollView>
        {isDateKey(picker) && (
          <CalendarLayer
            key={picker}
            {...calendarFor(values, picker)}
            onSelect={(day) => closePicker({ [picker]: day.format('YYYY-MM-DD') })}
            onClose={() => closePicker()}
          />
        )}
      </View>
      <View style={[styles.bar, { paddingBottom: 8 + (keyboardHeight || iosSafeBottomPadding()) }]}>
        <ButtonV2
          text="submit"
          color={Color.Green}
          loading={submitting}
          style={styles.button}
          textStyle={styles.buttonText}
          onPress={submit}
        />
        <SmallPrint style={styles.privacy}>
          Your <OutsideLink url={privacyPage}>privacy</OutsideLink> is important to us. By clicking the above button,
          you are submitting your information to Nivo and the partner indicated above.
        </SmallPrint>
      </View>
      {picker === 'state' && (
        <PickListModal
          names={US_STATES.map(({ val }) => val)}
          onPick={(name) =>
            closePicker({ state: US_STATES.find(({ val }) => val === name)?.id, primary_provider: undefined })
          }
          onClose={() => closePicker()}
        />
      )}
      {picker === 'primary_provider' && (
        <PickListModal
          names={inputs.providers}
          onPick={(name) => closePicker({ primary_provider: name })}
          onClose={() => closePicker()}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  body: { flex: 1 },
  card: { gap: 16, margin: 12, padding: 16, borderRadius: 12, backgroundColor: Color.White },
  row: { flexDirection: 'row', gap: 12 },
  consent: { alignItems: 'flex-start' },
  consentText: { flex: 1, marginLeft: 10 },
  bar: { gap: 8, paddingHorizontal: 20, paddingTop: 12, backgroundColor: Color.White },
  button: { height: 40 },
  buttonText: { fontSize: 20 },
  privacy: { textAlign: 'center' },
});
