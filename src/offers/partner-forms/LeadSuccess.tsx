/*
 * Shows the page that replaces the form once a lead is accepted: a headline, the partner's next
 * steps and, for an article campaign, a claim button. The texts come from the partner, and both
 * ways out of the page call the same `onClose`.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { Touchable } from '#components/base/Touchable.tsx';
import { Icon } from '#components/Icon.tsx';
import { ButtonV2 } from '#nivo-ui/ButtonV2.tsx';
import { Color } from '#nivo-ui/Color.ts';
import { SemiboldText } from '#nivo-ui/Text.tsx';
import { useStatusBarInset } from '#utils/hooks/useStatusBarInset.ts';
import { iosSafeBottomPadding } from '#utils/screen.ts';
import { OkPicture } from './img/sharedPictures.tsx';
import type { Partner } from './partner.ts';

interface Props {
  partner: Partner;
  /** The campaign rewards the lead with access to an article. */
  givesArticle: boolean;
  /**
   * Shared by the close icon and the claim button. Claiming does nothing beyond closing, so
   * whatever opens the article has to happen outside this component.
   */
  onClose: () => void;
}

export function LeadSuccess({ partner, givesArticle, onClose }: Props) {
  // `PartnerForm` returns this page without its navigation bar, so the page has to keep clear of
  // the status bar itself.
  const paddingTop = useStatusBarInset();
  // The claim button sits outside the scroll view and stays visible however long the next steps
  // are. `upperCase={false}` keeps its label as written.
  return (
    <View style={[styles.page, { paddingTop, paddingBottom: iosSafeBottomPadding() }]}>
      <Touchable accessibilityRole="button" accessibilityLabel="Close" style={styles.close} onPress={onClose}>
        <Icon name="close" size={16} />
      </Touchable>
      <ScrollView contentContainerStyle={styles.content}>
        <OkPicture />
        <SemiboldText accessibilityRole="header" style={styles.headline}>
          {`Great News!\n${partner.successHeadline}`}
        </SemiboldText>
        <View style={styles.box}>
          <SemiboldText style={styles.boxTitle}>{partner.nextStepsTitle}</SemiboldText>
          {partner.nextSteps}
        </View>
      </ScrollView>
      {givesArticle && (
        <ButtonV2
          text="Claim the article access"
          upperCase={false}
          color={Color.Green}
          style={styles.claim}
          textStyle={styles.claimText}
          onPress={onClose}
        />
      )}
    </View>
  );
}

/**
 * `page` fills the screen, which lets the scroll view take the height left over by the close icon
 * and the claim button.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  close: { alignSelf: 'flex-start', padding: 16 },
  content: { alignItems: 'center', gap: 20, paddingHorizontal: 20, paddingBottom: 20 },
  headline: { fontSize: 19, lineHeight: 26, textAlign: 'center' },
  box: { gap: 12, maxWidth: 330, padding: 20, borderRadius: 12, backgroundColor: Color.GrayBackground },
  boxTitle: { fontSize: 17 },
  claim: { height: 40, marginHorizontal: 20, marginVertical: 12 },
  claimText: { fontSize: 16, letterSpacing: 0 },
});
