/*
 * Draws one coupon with its logo, texts, validity and status tag, and for partner coupons adds a
 * code box and a site button. The status computed at each render decides the tag, the dimming and
 * which controls respond. The card holds no state: pressing a hidden code logs the event and calls
 * the parent, which passes isRevealed back, and a later press copies the code. The site button
 * copies the code too, revealed or not.
 */
import Clipboard from '@react-native-clipboard/clipboard';
import { StyleSheet, View } from 'react-native';
import type { CouponRecord } from '#api/DorxAPIClient.ts';
import { Touchable } from '#components/base/Touchable.tsx';
import { J6Button } from '#components/j6/J6Button.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { ResizeImage } from '#components/j6/J6Image.tsx';
import { SemiboldText, Text } from '#components/j6/Text.tsx';
import { LoggingEvent } from '#logging/LoggingEvent.ts';
import { NativeNavigator } from '#native-modules/NativeNavigator.ts';
import { Toast } from '#native-modules/Toast.ts';
import { couponEventParams } from '#offers/data/couponEventParams.ts';
import { couponValidity } from '#offers/data/couponValidity.ts';
import { followLink } from '#utils/contentLinks.ts';
import { CouponType } from '#utils/recordValues.ts';
import { couponStatus } from './couponStatus.ts';

interface Props {
  coupon: CouponRecord;
  /**
   * Owned by the parent: the code stays hidden after a press until this comes back true.
   */
  isRevealed: boolean;
  onReveal(): void;
}

const GREY = 'rgb(155,155,155)';

/**
 * The checks run in order of precedence: a used coupon reads USED even if its end is near or past.
 * A coupon that is neither used, ending soon nor expired gets no tag.
 */
function tagOf({ isUsed, endsSoon, isExpired }: ReturnType<typeof couponStatus>) {
  if (isUsed) return { text: 'USED', color: GREY };
  if (endsSoon) return { text: 'EXPIRE SOON！', color: 'rgb(253,67,67)' };
  return isExpired ? { text: 'EXPIRED', color: GREY } : undefined;
}

/**
 * Without a code it leaves the clipboard alone and shows no message, so openSite can call it for
 * any coupon.
 */
function copyCode({ coupon_code, coupon_name = '' }: CouponRecord): void {
  if (!coupon_code) return;
  Clipboard.setString(coupon_code);
  Toast.showSuccessMessage(`Coupon code for ${coupon_name} has been copied to your clipboard!`);
}

function openSite(coupon: CouponRecord): void {
  // The copy comes before the link opens, so the code is ready to paste on the partner's site.
  copyCode(coupon);
  LoggingEvent.BTN_CLK_OFFER_OF_THE_DAY_MY_OFFERS_OPEN_SITE({
    ...couponEventParams(coupon),
    button_text: 'Copy code & open site!',
  });
  // An empty target_url falls back to landing_page just as a missing one does.
  followLink(coupon.target_url || coupon.landing_page, NativeNavigator.openURL);
}

export function CouponCard({ coupon, isRevealed, onReveal }: Props) {
  const { coupon_name, coupon_description, coupon_code } = coupon;
  // The clock is read at render, so a coupon that ends while the card is on screen changes only
  // with the next render.
  const status = couponStatus(coupon);
  // A spent card is dimmed and its code box disabled, but the site button checks isExpired alone:
  // a used coupon that has not ended can still copy its code and open the site.
  const isSpent = status.isExpired || status.isUsed;
  const tag = tagOf(status);
  const logo = coupon.company_logo || coupon.icon_url;
  const validity = couponValidity(coupon);
  // Runs only while the code is hidden; once isRevealed is true, the box calls copyCode instead
  // and logs no further view.
  const reveal = () => {
    LoggingEvent.BTN_CLK_OFFER_OF_THE_DAY_MY_OFFERS_VIEW_CODE({
      ...couponEventParams(coupon),
      button_text: 'Tap to view code!',
    });
    onReveal();
  };
  return (
    <View testID="coupon" style={[styles.card, isSpent && styles.spent]}>
      <View style={styles.info}>
        <View style={styles.logo}>
          {logo ? <ResizeImage source={{ uri: logo }} resizeMode="contain" style={styles.logo} /> : null}
        </View>
        <View style={styles.texts}>
          <SemiboldText style={styles.name}>{coupon_name}</SemiboldText>
          {coupon_description ? <Text style={styles.description}>{coupon_description}</Text> : null}
          {validity ? <Text style={styles.validity}>{`Valid: ${validity}`}</Text> : null}
        </View>
      </View>
      {coupon.type === CouponType.Partner && (
        <View style={styles.footer}>
          {coupon_code ? (
            <Touchable
              accessibilityRole="button"
              disabled={isSpent}
              style={styles.codeBox}
              onPress={isRevealed ? () => copyCode(coupon) : reveal}
            >
              <Text style={styles.code}>{isRevealed ? coupon_code : 'Tap to view coupon code'}</Text>
            </Touchable>
          ) : null}
          <J6Button
            text={coupon_code ? 'Copy code & open site' : 'Open site to redeem'}
            disabled={status.isExpired}
            style={styles.action}
            textStyle={styles.actionText}
            onPress={() => openSite(coupon)}
          />
        </View>
      )}
      {tag && (
        <View style={[styles.tag, { backgroundColor: tag.color }]}>
          <SemiboldText style={styles.tagText}>{tag.text}</SemiboldText>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { padding: 16, backgroundColor: 'white' },
  spent: { opacity: 0.54 },
  info: { flexDirection: 'row', gap: 12 },
  logo: { width: 100, height: 75 },
  texts: { flex: 1, gap: 2, paddingTop: 6 },
  name: { fontSize: 16 },
  description: { fontSize: 14 },
  validity: { fontSize: 12, color: J6Colors.lightText },
  footer: { marginTop: 8, gap: 12 },
  codeBox: {
    padding: 16,
    borderWidth: 1,
    borderRadius: 4,
    borderStyle: 'dotted',
    borderColor: 'rgba(91,98,210,1)',
    backgroundColor: 'rgba(91,98,210,0.1)',
  },
  code: { fontSize: 16, textAlign: 'center', color: '#5b62d2' },
  action: { alignSelf: 'center', width: 174, height: 32, borderRadius: 16, backgroundColor: J6Colors.nivoPurple },
  actionText: { fontSize: 14, color: 'white' },
  tag: {
    position: 'absolute',
    top: 0,
    right: 0,
    paddingVertical: 2,
    paddingHorizontal: 12,
    borderBottomLeftRadius: 14,
  },
  tagText: { fontSize: 12, color: 'white' },
});
