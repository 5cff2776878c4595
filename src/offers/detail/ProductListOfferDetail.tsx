/*
 * Shows an offer as an article with its author, an upvote button and a bar that leads to a filled
 * cart. It differs from the coupon layout in that nothing is claimed: the cart button logs a
 * redeem and opens the link outside the app's own pages. The upvote state lives in
 * `useOfferUpvote`, and this component just displays it and passes on the press.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import type { OfferRecord } from '#api/DorxAPIClient.ts';
import { ProfilePhoto } from '#common/avatar/ProfilePhoto.tsx';
import { UpvoteButton } from '#community/components/UpvoteButton.tsx';
import { circle } from '#components/base/circle.ts';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { SemiboldText, Text } from '#components/j6/Text.tsx';
import { NavigationBarVSimple } from '#components/NavigationBars/NavigationBarVSimple.tsx';
import { LoggingEvent } from '#logging/LoggingEvent.ts';
import { NativeNavigator } from '#native-modules/NativeNavigator.ts';
import { StatusBar } from '#native-modules/StatusBar.tsx';
import { followLink } from '#utils/contentLinks.ts';
import { formatNumberWithCommas, pluralize } from '#utils/numbers.ts';
import { iosSafeBottomPadding } from '#utils/screen.ts';
import { CallToAction, OfferBar, OfferDescription, type OfferDetailProps, OfferRule } from './offerParts.tsx';
import { RelatedOffers } from './RelatedOffers.tsx';
import { useOfferUpvote } from './useOfferUpvote.ts';

const DISCLAIMER =
  'This information is provided for educational and entertainment purposes only. We do not accept any responsibility for any liability, loss or risk, personal or otherwise, incurred as a consequence, directly or indirectly, from any information or advice contained here. Nivo may earn compensation from affiliate links in this content.';

/** The layout of an offer that reads like an article. */
export function ProductListOfferDetail({ offer, relatedOffers }: OfferDetailProps) {
  const { title, subtitle, likes, author, add_to_cart_link } = offer;
  // `count` includes the user's own upvote, while `likes` in the heading stays as loaded. After a
  // press on "36 upvotes" the button says 37 and the heading still 36.
  const { liked, count, upvote } = useOfferUpvote(offer);
  // The event and the browser both get the link that `followLink` passes to the callback, not the
  // raw field, so the log matches what is opened.
  const addToCart = () =>
    followLink(add_to_cart_link, (link) => {
      LoggingEvent.BTN_CLK_OFFER_OF_THE_DAY_THIRD_PARTY_REDEEM({ reference_id: offer.id, link });
      NativeNavigator.openURL(link);
    });
  // Taps count as `handled` while the keyboard is open, so a button reacts to the first tap
  // instead of merely closing the keyboard. A count of zero turns the button's text into a plain
  // "Upvote". The bar at the bottom exists only with a cart link, so `addToCart` cannot be pressed
  // without one.
  return (
    <>
      <StatusBar statusBarStyle="default" />
      <NavigationBarVSimple title={title} />
      {/* The keyboard insets are needed because the description may hold a form. */}
      <ScrollView
        automaticallyAdjustKeyboardInsets
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={{ paddingBottom: 10 + iosSafeBottomPadding() }}
      >
        <View style={styles.heading}>
          {likes ? (
            <Text style={styles.small}>{`👍 ${formatNumberWithCommas(likes)} ${pluralize(likes, 'upvote')}`}</Text>
          ) : null}
          <Text style={styles.title}>{title}</Text>
          {subtitle ? <Text style={styles.subtitle}>{subtitle}</Text> : null}
        </View>
        {author && <Author {...author} />}
        <OfferDescription offer={offer} />
        <UpvoteButton
          highlighted={liked}
          text={count ? `${count} ${pluralize(count, 'upvote')}` : 'Upvote'}
          fontSize={18}
          style={styles.pill}
          onPress={upvote}
        />
        <Text style={styles.disclaimer}>{DISCLAIMER}</Text>
        <OfferRule />
        <RelatedOffers relatedOffers={relatedOffers} />
      </ScrollView>
      {add_to_cart_link ? (
        <OfferBar>
          <CallToAction image="cart" text={offer.call_to_action || 'Add all to cart'} onPress={addToCart} />
        </OfferBar>
      ) : null}
    </>
  );
}

/**
 * Shared by the round frame and the photo; if they differed, the photo would be cut off or leave a
 * gap.
 */
const PHOTO_SIZE = 40;

/**
 * The caller renders this only when the offer has an author, hence the NonNullable type. An empty
 * image address is passed on as undefined, so ProfilePhoto sees a missing photo and not an empty
 * one.
 */
function Author({ profile_image, first_name, bio }: NonNullable<OfferRecord['author']>) {
  return (
    <View style={styles.author}>
      <View style={[circle(PHOTO_SIZE), styles.photo]}>
        <ProfilePhoto uri={profile_image || undefined} size={PHOTO_SIZE} />
      </View>
      <View style={styles.authorTexts}>
        <SemiboldText style={styles.name}>{first_name}</SemiboldText>
        {bio ? <Text style={styles.small}>{bio}</Text> : null}
      </View>
    </View>
  );
}

/**
 * The pill's radius is half its height of 60, which makes its ends round; change both together.
 */
const styles = StyleSheet.create({
  heading: { padding: 16, gap: 6 },
  small: { fontSize: 14 },
  title: { fontSize: 24 },
  subtitle: { fontSize: 16, color: 'rgba(0,0,0,0.5)' },
  author: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    marginHorizontal: 16,
    paddingVertical: 12,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: J6Colors.border,
  },
  photo: { overflow: 'hidden' },
  authorTexts: { flex: 1 },
  name: { fontSize: 16 },
  pill: {
    alignSelf: 'center',
    height: 60,
    marginTop: 24,
    marginBottom: 8,
    paddingHorizontal: 36,
    borderRadius: 30,
    backgroundColor: 'white',
    boxShadow: '0 2px 10px rgba(0, 0, 0, 0.15)',
  },
  disclaimer: { margin: 16, fontSize: 14, color: '#999999' },
});
