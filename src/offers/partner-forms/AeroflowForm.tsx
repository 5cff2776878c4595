/*
 * Describes one partner's lead form as data and hands it to the shared PartnerForm together with
 * the campaign. The description bundles the API calls, the submitted event, the pictures, the
 * texts and the order of the input fields, so a change of wording or fields belongs here. The
 * lucky draw text is rendered by a function because its wording and link arrive as arguments,
 * whereas the other passages are ready-made elements.
 */
import { StyleSheet } from 'react-native';
import { aeroflowLinks } from '#app/settings.ts';
import { BR_APIClient } from '#baby-registry/data/BR_APIClient.ts';
import { J6PubSubEvents } from '#native-modules/J6PubSubEvents.ts';
import { NativeNavigator } from '#native-modules/NativeNavigator.ts';
import { Color } from '#nivo-ui/Color.ts';
import { HighlightText } from '#nivo-ui/HighlightText.tsx';
import { followLink } from '#utils/contentLinks.ts';
import { FullWidthPicture, OutsideLink, Paragraph, SmallPrint, Steps, textStyles } from './formParts.tsx';
import { AeroflowLogo, AeroflowTopPicture, DeliveryPicture } from './img/partnerPictures.tsx';
import { PartnerForm } from './PartnerForm.tsx';
import type { CampaignProps, Partner } from './partner.ts';

/** Collects what the partner needs to order a breast pump through the user's health insurance. */
export const AeroflowForm = (campaign: CampaignProps) => <PartnerForm partner={aeroflow()} campaign={campaign} />;

/**
 * A function rather than a constant, so the elements are built and aeroflowLinks is read at each
 * render of the form, when the styles declared below already exist. Each call returns a new
 * object, so its identity cannot serve as a stable hook dependency. The API methods are passed as
 * bare references and so must not rely on this being BR_APIClient. In inputRows an inner list
 * groups keys: fname stands with lname, and state with zip_code.
 */
const aeroflow = (): Partner => ({
  logType: 'aeroflow',
  defaultGroupType: 'article',
  getPayers: BR_APIClient.getAeroflowPayers,
  postImpression: BR_APIClient.postAeroflowFormPression,
  getPreFillInfo: BR_APIClient.getAeroflowPreFillInfo,
  postLead: BR_APIClient.postAeroflowLeads,
  submittedEvent: J6PubSubEvents.AEROFLOW_FORM_SUBMITTED,
  Logo: AeroflowLogo,
  TopPicture: AeroflowTopPicture,
  benefitsTitle: 'HOW DO I CLAIM MOTHERHOOD ESSENTIALS',
  benefits: (
    <>
      <Steps
        lines={[
          'You provide some necessary information.',
          'Aeroflow verifies your insurance benefits and gets a prescription from your doctor.',
          'You choose curated breast pump & maternity compression items covered by your insurance, and leave the rest of the paperwork to Aeroflow.',
        ]}
      />
      <FullWidthPicture picture={DeliveryPicture} />
      <Paragraph style={styles.closingLine}>Just wait for your breast pump to arrive!</Paragraph>
    </>
  ),
  // The highlighted parts of how_to share one press handler, so they all lead to how_to_link.
  renderLuckyDraw: ({ how_to, how_to_link }) => (
    <HighlightText
      text={how_to}
      textStyle={textStyles.paragraph}
      highlightFont="bold"
      highlightColor={Color.DarkText}
      onPressHighlightText={() => followLink(how_to_link, (url) => NativeNavigator.openURL(url))}
    />
  ),
  inputRows: [
    ['email'],
    ['phone'],
    ['fname', 'lname'],
    ['address'],
    ['city'],
    ['state', 'zip_code'],
    ['dob'],
    ['due_date'],
    ['primary_provider'],
    ['insurance_policy_num'],
  ],
  consent: (
    <SmallPrint>
      {
        "I authorize Aeroflow Healthcare to contact me by phone, email, or SMS. Aeroflow will not share or distribute this information. I also agree to Aeroflow's "
      }
      <OutsideLink url={aeroflowLinks.terms}>Terms and Conditions</OutsideLink>
      {' & '}
      <OutsideLink url={aeroflowLinks.privacy}>Privacy Policy</OutsideLink>
    </SmallPrint>
  ),
  successHeadline: 'You have entered the lucky draw to win.',
  nextStepsTitle: 'What’s Next?',
  nextSteps: (
    <Paragraph>
      {[
        '• Aeroflow Breastpumps will contact your insurance company to confirm your coverage.',
        '• Because a doctor’s prescription is needed prior to shipping your breast pump, you will receive an instruction email about how to send your prescription.',
        '• Once your prescription is ready, your breast pump is on its way!',
        '• The winner will be announced through email in early April.',
      ].join('\n\n')}
    </Paragraph>
  ),
});

/**
 * Read when aeroflow() runs, not when it is defined, so it can stand last in the module.
 */
const styles = StyleSheet.create({
  closingLine: { textAlign: 'center', color: Color.Purple },
});
