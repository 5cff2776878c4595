/*
 * Describes the Similac campaign as a `Partner` object and hands it to `PartnerForm`, which runs
 * the whole flow. The object supplies the requests, the event to publish, the pictures, the input
 * layout and the texts of both the form and the success page. No state is kept here.
 */
import { similacLinks } from '#app/settings.ts';
import { BR_APIClient } from '#baby-registry/data/BR_APIClient.ts';
import { J6PubSubEvents } from '#native-modules/J6PubSubEvents.ts';
import { HighlightText } from '#nivo-ui/HighlightText.tsx';
import { BoldText } from '#nivo-ui/Text.tsx';
import { OutsideLink, Paragraph, SmallPrint, Steps, textStyles } from './formParts.tsx';
import { SimilacLogo, SimilacTopPicture } from './img/partnerPictures.tsx';
import { PartnerForm } from './PartnerForm.tsx';
import type { CampaignProps, Partner } from './partner.ts';

/** Signs the user up for the formula brand's rewards programme. */
export const SimilacForm = (campaign: CampaignProps) => <PartnerForm partner={similac()} campaign={campaign} />;

/**
 * Called on each render, so the object and its elements are new every time, while the logo and
 * picture components keep their identity and are not remounted. The API functions are passed
 * without their object and must not rely on `this` being `BR_APIClient`. Leaving out `getPayers`
 * and `postImpression` makes `PartnerForm` skip those requests, and without `defaultGroupType` a
 * failed pre-fill offers no article. The order in `inputRows` is also the order of validation and
 * focus; keys in one inner array share a row.
 */
const similac = (): Partner => ({
  logType: 'similac',
  getPreFillInfo: BR_APIClient.getSimilacPreFillInfo,
  postLead: BR_APIClient.postSimilacLeads,
  submittedEvent: J6PubSubEvents.SIMILAC_FORM_SUBMITTED,
  Logo: SimilacLogo,
  TopPicture: SimilacTopPicture,
  topPictureMargins: { marginTop: 25, marginHorizontal: 25 },
  benefitsTitle: 'what do i get from $400† Similac benefits',
  benefits: (
    <>
      <Steps
        lines={[
          'Baby formula coupons and samples',
          'Nutrition guidance for you and baby',
          'Free‡ Shutterfly® photo book',
          `Savings on Schedule & Save purchases at ${similacLinks.shopName}`,
        ]}
      />
      <SmallPrint>† Offers may vary. ‡ Submit registration to read details.</SmallPrint>
    </>
  ),
  // Takes nothing from the pre-fill, although `LeadForm` shows the section only when the pre-fill
  // has `how_to`. The double asterisks mark the parts set in bold.
  renderLuckyDraw: () => (
    <HighlightText
      text="Nivo users who sign up through this campaign will be automatically enrolled for the lucky draw. **5 winners** will receive **$100** Amazon Gift Cards."
      textStyle={textStyles.paragraph}
      highlightFont="bold"
    />
  ),
  inputRows: [['email'], ['fname', 'lname'], ['address'], ['city'], ['state', 'zip_code'], ['dob'], ['due_date']],
  consent: (
    <SmallPrint>
      {"I understand and agree that the information I've provided will be used according to the terms of Abbott's "}
      <OutsideLink url={similacLinks.privacy}>Privacy Policy</OutsideLink>
      {'. Abbot will not share or distribution this information. Offers and values may vary.'}
      <OutsideLink url={similacLinks.terms}>Terms and conditions apply</OutsideLink>
    </SmallPrint>
  ),
  successHeadline: 'Welcome to Similac® Rewards!.',
  nextStepsTitle: "What's Next?",
  nextSteps: (
    <Paragraph>
      {"• Don't miss any email offers!\nAdd "}
      <OutsideLink url={`mailto:${similacLinks.rewardsEmail}`} style={textStyles.paragraph}>
        {similacLinks.rewardsEmail}
      </OutsideLink>
      {
        "to your address book or safe senders list. And, be sure to check your spam and promotion folders so you don't miss any weekly emails.\n\n"
      }
      {
        "• Keep your profile updated\nBy keeping your profile up to date, Similac can make sure we're sending you information and offers that matter most to you.\n\n"
      }
      {
        '• Claim your first FREE reward!\nCapture your favorite moments from pregnancy and parenthood. Watch your email for a promo code for a '
      }
      <BoldText style={textStyles.paragraph}>FREE 8x8 Shutterfly photo book.</BoldText>
    </Paragraph>
  ),
});
