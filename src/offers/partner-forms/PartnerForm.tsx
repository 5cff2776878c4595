/*
 * Takes a campaign from its first impression to an accepted lead for whichever partner it is
 * given. On mount it loads the payers and the pre-fill side by side, and only the pre-fill holds
 * back the form. `LeadForm` hands its values to `send`, and a successful post swaps the form for
 * `LeadSuccess`.
 */
import { useState } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { NavigationBar } from '#community/components/bars/NavigationBar.tsx';
import { LoggingData } from '#logging/LoggingData.ts';
import { J6PubSub } from '#native-modules/J6PubSub.ts';
import { Loading } from '#nivo-ui/Loading.tsx';
import { captureException } from '#utils/captureException.ts';
import { unFormatUSPhone } from '#utils/common/StringUtil.ts';
import { useClosePage } from '#utils/hooks/useClosePage.ts';
import { useLoad } from '#utils/hooks/useLoad.ts';
import { useOnMount } from '#utils/hooks/useOnMount.ts';
import { LeadForm } from './LeadForm.tsx';
import { LeadSuccess } from './LeadSuccess.tsx';
import { type LeadValues, textOf } from './leadInputs.ts';
import { type CampaignProps, extractUtmData, formLogger, type Partner } from './partner.ts';

/** A partner's lead form from its opening to its success page. A failed pre-fill leaves the form empty. */
export function PartnerForm({ partner, campaign }: { partner: Partner; campaign: CampaignProps }) {
  const { token = '' } = campaign;
  const log = formLogger(partner, campaign);
  const close = useClosePage();
  const [submitted, setSubmitted] = useState(false);
  // A partner without `getPayers` resolves to undefined here, with no request.
  const payers = useLoad(async () => (await partner.getPayers?.())?.result?.payers);
  const preFill = useLoad(async () => (await partner.getPreFillInfo(token)).result);
  useOnMount(() => {
    // Not awaited: a failed impression is reported and does not hold up the form.
    partner.postImpression?.(campaign.token, campaign.pageSource).catch(captureException);
    log(LoggingData.PAGE_IMPRESSION_BREAST_PUMP);
  });

  const send = async (values: LeadValues) => {
    const phone = unFormatUSPhone(textOf(values, 'phone'));
    // `phone` has to follow the spread, so that 5551234567 replaces the formatted (555) 123-4567.
    // A rejection skips the steps below, leaving the form open with no event published.
    await partner.postLead({ ...values, utm_data: extractUtmData(campaign), token, phone, session_id: '' });
    setSubmitted(true);
    J6PubSub.publish(partner.submittedEvent);
    log(LoggingData.PAGE_IMPRESSION_BREAST_PUMP_CONGRATS, { session_id: '' });
  };

  if (submitted) {
    // The default applies only when no pre-fill data arrived. Loaded data without a group gives
    // undefined, and so no article.
    const groupType = preFill.data ? preFill.data.group?.type : partner.defaultGroupType;
    return <LeadSuccess partner={partner} givesArticle={groupType === 'article'} onClose={close} />;
  }
  const logo = <partner.Logo />;
  return (
    <View style={[styles.sheet, { backgroundColor: preFill.data?.group?.bg?.[0] }]}>
      <NavigationBar title="" backButtonType="close" titleViewFlex={5} disableElevation onBackPressed={close}>
        {logo}
      </NavigationBar>
      {/* Android's bar does not render its children. */}
      {Platform.OS === 'android' && <View style={styles.overBar}>{logo}</View>}
      {preFill.status === 'loading' ? (
        <Loading />
      ) : (
        <LeadForm partner={partner} info={preFill.data ?? {}} payers={payers.data} log={log} onSend={send} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  sheet: { flex: 1 },
  overBar: { position: 'absolute', top: 2, alignSelf: 'center', pointerEvents: 'none' },
});
