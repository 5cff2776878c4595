/*
 * Draws an offer as a pressable card and takes the user to its page or to the lucky spin. The
 * offer's type decides three things that have to agree: where a press leads, which event is
 * logged, and whether the card shows a title with a corner tag or the footer of the spin. The
 * spin's state does not come from the offer record but from separate props, which OfferCard
 * gathers and hands to SpinFooter. The card holds no state of its own, so what it shows follows
 * from its props and the time of the render.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import type { OfferRecord } from '#api/DorxAPIClient.ts';
import { fillPath } from '#api/urls.ts';
import { fontFace } from '#components/base/fonts.ts';
import { ResizeImage } from '#components/j6/J6Image.tsx';
import { BoldText, SemiboldText } from '#components/j6/Text.tsx';
import { Shade } from '#img/shade.tsx';
import { LoggingEvent } from '#logging/LoggingEvent.ts';
import { NativeNavigator } from '#native-modules/NativeNavigator.ts';
import { PageNav } from '#native-modules/PageNav.ts';
import { CountdownText } from '#offers/components/CountdownText.tsx';
import { pluralize } from '#utils/numbers.ts';
import { OfferType } from '#utils/recordValues.ts';
import { YellowBtn } from './img/yellow_btn.tsx';
import { LAST_DAY, offerTag } from './offerTag.ts';

interface SpinProps {
  /**
   * Zero or missing means that no spin is left, and the footer then counts down to `nextSpinTime`.
   */
  remainingChances?: number;
  /** Seconds since 1970. */
  nextSpinTime?: number;
}

interface Props extends SpinProps {
  offer: OfferRecord;
  /** Without it the card is a portrait tile. */
  isFullWidthRender?: boolean;
}

/**
 * The spin has a page of its own and its event carries no offer id. All other types go to the
 * detail page, which picks the layout by itself.
 */
function openOffer({ id, type }: OfferRecord): void {
  if (type === OfferType.LuckySpin) {
    LoggingEvent.BTN_CLK_OFFER_OF_THE_DAY_LUCKY_SPIN();
    PageNav.openLuckySpin({ page_source: 'offer_list' });
  } else {
    LoggingEvent.BTN_CLK_OFFER_OF_THE_DAY_THIRD_PARTY({ reference_id: id });
    NativeNavigator.showURL(fillPath`/offers/${id}/detail?page_source=offer_list`);
  }
}

/**
 * The rest parameter collects the two spin props, so a new field in SpinProps reaches the footer
 * without a change here.
 */
export function OfferCard({ offer, isFullWidthRender, ...spin }: Props) {
  // Each shape has its own picture, with no fallback from one to the other; without a picture the
  // grey background of the card shows.
  const cover = isFullWidthRender ? offer.cover_image : offer.portrait_cover_image;
  const isSpin = offer.type === OfferType.LuckySpin;
  // A spin card renders no title text, so the title becomes its accessibility label. The ratio is
  // width to height: a full-width card 343 points wide is about 240 high, and a tile 164 wide is
  // 200 high. The inner view does the clipping, which cuts the cover and the corner tag to the
  // rounded corners while the shadow stays on the outer view.
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={isSpin ? offer.title : undefined}
      style={[styles.card, { aspectRatio: isFullWidthRender ? 1.43 : 0.82 }]}
      onPress={() => openOffer(offer)}
    >
      <View style={styles.clipped}>
        {cover ? <ResizeImage source={{ uri: cover }} resizeMode="cover" style={StyleSheet.absoluteFill} /> : null}
        {isSpin ? (
          <SpinFooter {...spin} />
        ) : (
          <>
            <TitleBlock offer={offer} />
            <CornerTag offer={offer} />
          </>
        )}
      </View>
    </Pressable>
  );
}

/**
 * General offers are measured by claims and all others by upvotes. A count of zero or none gives
 * undefined instead of a line that says 0.
 */
function claimsLine({ type, claims, likes }: OfferRecord): string | undefined {
  if (type === OfferType.General) return claims ? `🔥 ${claims} ${pluralize(claims, 'offer')} claimed` : undefined;
  return likes ? `👍 ${likes} ${pluralize(likes, 'upvote')}` : undefined;
}

/**
 * `claims` is either undefined or a text that is not empty, so the `&&` below cannot leave a bare
 * 0 or an empty string inside the View, which React Native rejects outside a Text.
 */
function TitleBlock({ offer }: Pick<Props, 'offer'>) {
  const claims = claimsLine(offer);
  return (
    <View style={styles.titleBlock}>
      <Shade from="top" />
      {claims && <SemiboldText style={styles.smallText}>{claims}</SemiboldText>}
      <SemiboldText numberOfLines={4} style={styles.title}>
        {offer.title}
      </SemiboldText>
    </View>
  );
}

/**
 * The symbol has to be told apart before the tag is rendered, since React cannot show a symbol as
 * text. On the last day the text comes from a running countdown to `end_time`; any other tag is a
 * fixed string worked out at render.
 */
function CornerTag({ offer }: Pick<Props, 'offer'>) {
  const tag = offerTag(offer);
  if (!tag) return null;
  return tag === LAST_DAY ? (
    <View style={[styles.tag, styles.countdownTag]}>
      <CountdownText
        trimed
        prefix="EXPIRE IN "
        prefixAfterExpiration="EXPIRED"
        expirationTs={offer.end_time}
        style={[styles.text, fontFace('semibold')]}
      />
    </View>
  ) : (
    <View style={styles.tag}>
      <SemiboldText style={styles.smallText}>{tag}</SemiboldText>
    </View>
  );
}

/**
 * The defaults send a card without spin props to the waiting branch. One chance gives "1 MORE
 * SPIN", three give "3 MORE SPINS".
 */
function SpinFooter({ remainingChances = 0, nextSpinTime = 0 }: SpinProps) {
  return (
    <View style={styles.footer}>
      <Shade from="bottom" />
      {remainingChances > 0 ? (
        <View style={styles.spinButton}>
          <YellowBtn style={StyleSheet.absoluteFill} />
          <BoldText numberOfLines={1} style={styles.text}>
            {`${remainingChances} MORE ${remainingChances > 1 ? 'SPINS' : 'SPIN'}`}
          </BoldText>
        </View>
      ) : (
        <>
          <SemiboldText style={styles.text}>COME BACK IN</SemiboldText>
          <CountdownText trimed expirationTs={nextSpinTime} style={styles.figures} numberBackground={styles.box} />
        </>
      )}
    </View>
  );
}

/**
 * The spin button takes its size from the picture behind it, so label and artwork stay aligned if
 * the picture changes.
 */
const styles = StyleSheet.create({
  card: { width: '100%', borderRadius: 8, backgroundColor: '#EEEEEE', boxShadow: '0 2px 6px rgba(0, 0, 0, 0.15)' },
  clipped: { flex: 1, borderRadius: 8, overflow: 'hidden' },
  titleBlock: { padding: 12, paddingBottom: 40, gap: 4 },
  title: {
    fontSize: 19,
    color: 'white',
    textShadowColor: 'rgba(0, 0, 0, 0.3)',
    textShadowOffset: { width: 0, height: 1 },
    textShadowRadius: 2,
  },
  text: { fontSize: 14, color: 'white' },
  smallText: { fontSize: 12, color: 'white' },
  tag: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    paddingVertical: 5,
    paddingHorizontal: 10,
    borderTopLeftRadius: 14,
    backgroundColor: 'rgb(253,67,67)',
  },
  countdownTag: { minWidth: 128 },
  footer: { marginTop: 'auto', alignItems: 'center', gap: 6, paddingTop: 36, paddingBottom: 14 },
  spinButton: { ...YellowBtn.size, alignItems: 'center', justifyContent: 'center', paddingBottom: 4 },
  figures: { fontSize: 16, color: 'white', marginHorizontal: 2 },
  box: {
    minWidth: 24,
    minHeight: 24,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 6,
    borderColor: 'rgb(255,57,110)',
    backgroundColor: 'rgba(255,57,110,0.5)',
  },
});
