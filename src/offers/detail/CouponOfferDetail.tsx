/*
 * Shows an offer with a banner, a claim count, prices and a coupon code, and sends the user on to
 * the partner's site. Scrolling feeds two channels: the animated `scrollY` drives the fade of
 * OfferTitleBar, while the boolean `isScrolled` switches what cannot fade, such as the status bar
 * style. A press in ClaimBar runs `claim`, which raises the count on screen at once and opens the
 * partner page without waiting for the server. The code band and the claim bar share one action
 * label, so the hint names the button as the user sees it.
 */
import { useMemo, useState } from 'react';
import { Animated, type NativeScrollEvent, StyleSheet, View } from 'react-native';
import { type OfferRecord, offersClaim } from '#api/DorxAPIClient.ts';
import { useAnalyticsComponent } from '#app/UnilogInfoManager.ts';
import { J6Banner } from '#community/ads/J6Banner.tsx';
import { J6Button } from '#components/j6/J6Button.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { SemiboldText, Text } from '#components/j6/Text.tsx';
import { Shade } from '#img/shade.tsx';
import { LoggingEvent } from '#logging/LoggingEvent.ts';
import { AppInfo } from '#native-modules/AppInfo.ts';
import { PageNav } from '#native-modules/PageNav.ts';
import { useCopyNotice } from '#offers/components/useCopyNotice.tsx';
import { captureException } from '#utils/captureException.ts';
import { formatNumberWithCommas } from '#utils/numbers.ts';
import { ClaimBar } from './ClaimBar.tsx';
import { OfferTitleBar, titleBarHeight } from './OfferTitleBar.tsx';
import { OfferDescription, type OfferDetailProps, OfferRule } from './offerParts.tsx';
import { RelatedOffers } from './RelatedOffers.tsx';

/**
 * Kept outside the component so that J6Banner gets the same object on every render.
 */
const BANNER_LOG_CTX = { tabName: 'offers-detail' };
/**
 * In points, and compared with a strict greater-than: an offset of 25 still counts as unscrolled,
 * 26 does not.
 */
const WHITE_BAR_OFFSET = 25;
const DISCLOSURE =
  'Nivo may earn a commission from the company if you claimed this offer and successfully made a purchase on their site. Keep in mind that we selected these partners because of the quality of their products and not because of the commission we receive from the purchases. The decision is yours, and whether or not you decide to buy something is completely up to you.';

/** The layout of an offer that the user claims and redeems on the partner's site. */
export function CouponOfferDetail({ offer, relatedOffers }: OfferDetailProps) {
  const component = useAnalyticsComponent();
  // Seeded from the loaded offer and then counted locally. A later change of `offer.claims` does
  // not reach this state while the component stays mounted.
  const [claims, setClaims] = useState(offer.claims);
  const [copy, copyNotice] = useCopyNotice();
  const [isScrolled, setScrolled] = useState(false);
  // The lazy initializer makes one Animated.Value for the life of the component. A new one per
  // render would cut the title bar off from the scroll position.
  const [scrollY] = useState(() => new Animated.Value(0));
  // Built once as well, because it is bound to `scrollY`. The native driver moves the animated
  // value without a render.
  const [onScroll] = useState(() =>
    Animated.event<NativeScrollEvent>([{ nativeEvent: { contentOffset: { y: scrollY } } }], {
      useNativeDriver: true,
      // Runs for each scroll event, but React skips the update while the boolean stays the same,
      // so the layout renders anew only when the offset crosses the limit.
      listener: ({ nativeEvent }) => setScrolled(nativeEvent.contentOffset.y > WHITE_BAR_OFFSET),
    }),
  );
  // Other media types and null entries are dropped, and the banner receives nothing but the url.
  // An offer without media gives an empty list.
  const slides = useMemo(
    () => (offer.media ?? []).filter((medium) => medium?.type === 'image').map(({ url }) => ({ url })),
    [offer.media],
  );
  const hasBanner = slides.length > 0;
  // An empty label falls back too, since the test is for truthiness.
  const actionText = offer.call_to_action || 'Buy Now';

  // Each press claims again; nothing here blocks a second one. The request is not awaited, so a
  // failure is reported but neither lowers the count nor keeps the partner page from opening.
  const claim = () => {
    offersClaim(offer.id).catch(captureException);
    // The updater form counts quick presses correctly, and its default makes an offer without a
    // count go from nothing to 1.
    setClaims((count = 0) => count + 1);
    // The log takes the offer's own label, so `button_text` is undefined when the button shows the
    // fallback.
    LoggingEvent.BTN_CLK_OFFER_OF_THE_DAY_THIRD_PARTY_REDEEM({
      reference_id: offer.id,
      link: offer.target_url,
      button_text: offer.call_to_action,
    });
    // `claims` is still the value of this render, before the increment above. With 1280 on screen,
    // the first press passes 1280 and the next one 1281.
    PageNav.openPartnerWebView({ offer: { ...offer, claims }, pageSource: AppInfo.currentPageName(component) });
  };

  // The title bar floats over the scroll view, so it has to come after it. Without a banner to lie
  // on, a spacer of the bar's height keeps the heading from starting underneath it.
  return (
    <>
      <Animated.ScrollView scrollEventThrottle={16} contentContainerStyle={styles.content} onScroll={onScroll}>
        {hasBanner ? (
          <View>
            <J6Banner sliders={slides} height={280} logCtx={BANNER_LOG_CTX} />
            <Shade from="top" style={styles.mask} />
          </View>
        ) : (
          <View style={{ height: titleBarHeight() }} />
        )}
        <Heading offer={offer} claims={claims} />
        <CodeBand code={offer.coupon_code} actionText={actionText} onCopy={copy} />
        {offer.subtitle ? <Text style={styles.subtitle}>{offer.subtitle}</Text> : null}
        <OfferDescription offer={offer} />
        <View style={styles.block}>
          <SemiboldText style={styles.disclosure}>Disclosure</SemiboldText>
          <Text style={styles.disclosure}>{DISCLOSURE}</Text>
        </View>
        <OfferRule />
        <RelatedOffers relatedOffers={relatedOffers} />
      </Animated.ScrollView>
      <OfferTitleBar title={offer.title} scrollY={hasBanner ? scrollY : undefined} isWhite={isScrolled || !hasBanner} />
      <ClaimBar offer={offer} actionText={actionText} onClaim={claim} />
      {copyNotice}
    </>
  );
}

/**
 * A count of zero or none hides the claims line, and a fraction is cut off, so 1280.9 reads 1,280.
 * The price row is left out when both prices are missing, which avoids an empty gap in the block.
 */
function Heading({ offer, claims }: { offer: OfferRecord; claims?: number }) {
  const { title, discount_price, original_price } = offer;
  return (
    <View style={styles.block}>
      {claims ? (
        <SemiboldText
          style={styles.claims}
        >{`🔥 ${formatNumberWithCommas(Math.trunc(claims))} OFFERS CLAIMED`}</SemiboldText>
      ) : null}
      <Text accessibilityRole="header" style={styles.title}>
        {title}
      </Text>
      {discount_price || original_price ? (
        <View style={styles.prices}>
          {discount_price ? <SemiboldText style={styles.discount}>{discount_price}</SemiboldText> : null}
          {original_price ? <Text style={styles.regularPrice}>{original_price}</Text> : null}
        </View>
      ) : null}
    </View>
  );
}

/**
 * An empty code counts as none. The hint then repeats the button's label: with `Get my box` it
 * reads "Click Get my box below to receive your discount".
 */
function CodeBand({ code, actionText, onCopy }: { code?: string; actionText: string; onCopy(code: string): void }) {
  return (
    <View style={styles.band}>
      {code ? (
        <>
          <Text style={styles.bandText}>Offer Code:</Text>
          <SemiboldText style={styles.code}>{code}</SemiboldText>
          <J6Button text="COPY CODE" style={styles.copy} textStyle={styles.copyText} onPress={() => onCopy(code)} />
        </>
      ) : (
        <Text style={[styles.bandText, styles.hint]}>{`Click ${actionText} below to receive your discount`}</Text>
      )}
    </View>
  );
}

/**
 * A long code shrinks instead of pushing the copy button out of the row, and the button's
 * automatic left margin holds it at the right edge.
 */
const styles = StyleSheet.create({
  content: { paddingBottom: 16 },
  mask: { height: 99 },
  block: { padding: 16, gap: 6 },
  claims: { fontSize: 16, color: '#fd4343' },
  title: { fontSize: 24 },
  prices: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: 8 },
  discount: { fontSize: 24, color: 'rgb(253,67,67)' },
  regularPrice: { fontSize: 16, color: J6Colors.grey, textDecorationLine: 'line-through' },
  band: { flexDirection: 'row', alignItems: 'center', gap: 8, padding: 16, backgroundColor: 'rgb(249,250,250)' },
  bandText: { fontSize: 16 },
  hint: { flex: 1 },
  code: {
    flexShrink: 1,
    paddingVertical: 4,
    paddingHorizontal: 8,
    fontSize: 16,
    borderWidth: 1,
    borderColor: J6Colors.border,
  },
  copy: { marginLeft: 'auto' },
  copyText: { fontSize: 14, color: 'rgb(82,101,221)' },
  subtitle: { marginTop: 16, marginHorizontal: 16, fontSize: 16 },
  disclosure: { fontSize: 12, color: '#999999' },
});
