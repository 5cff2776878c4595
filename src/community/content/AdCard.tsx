/*
 * Shows a partner's product as a card that is one large link. Only the headline and the target are
 * required; each other part is left out when its value is missing. A press hands the target to
 * `followLink` and logs the click if the link was followed.
 */
import { Image, StyleSheet, View } from 'react-native';
import { RatingStar } from '#community/components/RatingStar.tsx';
import { Touchable } from '#components/base/Touchable.tsx';
import { Icon } from '#components/Icon.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { SemiboldText, Text } from '#components/j6/Text.tsx';
import { LoggingEvent } from '#logging/LoggingEvent.ts';
import { NativeNavigator } from '#native-modules/NativeNavigator.ts';
import { followLink } from '#utils/contentLinks.ts';

interface Props {
  /**
   * Serves as the card's title and as the product name in the log.
   */
  headline: string;
  targetUrl: string;
  /**
   * Shown as it comes, so it must already be formatted, with its currency.
   */
  price?: string;
  /**
   * Without a picture the facts take the full width of the card.
   */
  mainImage?: string;
  /**
   * A rating of 0 counts as no rating and hides the stars.
   */
  starRating?: number;
  callToActionText?: string;
  callToActionLeftIconUrl?: string;
  callToActionLeftIconWidth?: number;
  callToActionLeftIconHeight?: number;
  callToActionRightIconUrl?: string;
  callToActionRightIconWidth?: number;
  callToActionRightIconHeight?: number;
}

/**
 * React Native cannot size a remote image by itself, so an icon needs its address and both
 * measures. A width of 16 with a missing or zero height gives no icon, rather than an invisible
 * one that still takes up a gap in the row.
 */
function callToActionIcon(uri?: string, width?: number, height?: number) {
  return uri && width && height ? <Image source={{ uri }} style={{ width, height }} /> : null;
}

/** A partner's product, as a store would list it. */
export function AdCard(props: Props) {
  const { headline, targetUrl, price, mainImage, starRating, callToActionText } = props;
  const open = () => {
    // The link opens before the click is logged, and a link that was not followed is not logged at
    // all. Keep this order: a test checks that no event exists yet when the link opens.
    if (!followLink(targetUrl, NativeNavigator.openURL)) return;
    LoggingEvent.BTN_CLK_OFFER_OF_THE_DAY_THIRD_PARTY_AD_CARD({ link: targetUrl, product: headline });
  };
  // The optional parts use `? … : null` instead of `&&`, because `&&` would pass on a rating of 0
  // or an empty text, and React Native does not accept bare text or numbers inside a `View`.
  return (
    <Touchable accessibilityRole="link" activeOpacity={0.7} style={styles.card} onPress={open}>
      {mainImage ? <Image source={{ uri: mainImage }} style={styles.picture} /> : null}
      <View style={styles.facts}>
        <SemiboldText numberOfLines={2} style={styles.headline}>
          {headline}
        </SemiboldText>
        {starRating ? <RatingStar rating={starRating} style={styles.stars} /> : null}
        {price ? <Text style={styles.price}>{price}</Text> : null}
        <View style={styles.callToAction}>
          {callToActionIcon(
            props.callToActionLeftIconUrl,
            props.callToActionLeftIconWidth,
            props.callToActionLeftIconHeight,
          )}
          {callToActionText ? <Text style={styles.callToActionText}>{callToActionText}</Text> : null}
          {callToActionIcon(
            props.callToActionRightIconUrl,
            props.callToActionRightIconWidth,
            props.callToActionRightIconHeight,
          )}
          <Icon name="chevron-right" size={12} color={J6Colors.darkText} />
        </View>
      </View>
    </Touchable>
  );
}

/**
 * The call to action is 24 high with a radius of 12, half its height, which rounds its ends fully.
 * It only looks like a button: the press belongs to the whole card.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    padding: 16,
    borderRadius: 8,
    borderWidth: 1,
    borderColor: J6Colors.border,
    backgroundColor: 'white',
  },
  picture: { width: 68, height: 68, marginRight: 16, borderRadius: 4 },
  facts: { flex: 1 },
  headline: { fontSize: 16, lineHeight: 20, color: '#1a64b0' },
  stars: { marginTop: 4 },
  price: { marginTop: 4, fontSize: 14, color: '#a32a14' },
  callToAction: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-end',
    gap: 4,
    height: 24,
    marginTop: 4,
    paddingHorizontal: 10,
    borderRadius: 12,
    backgroundColor: J6Colors.nivoPurple3,
  },
  callToActionText: { fontSize: 12 },
});
