/*
 * Draws a store's registry offer: logo, list of features, users who signed up, rating and a
 * sign-up button. The content comes from the card's record, and the button logs the press before
 * it follows the store's link out of the app.
 */
import { Image, StyleSheet, View } from 'react-native';
import { Icon } from '#components/Icon.tsx';
import { J6Button } from '#components/j6/J6Button.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { MarkdownText } from '#components/j6/MarkdownText.tsx';
import { SemiboldText } from '#components/j6/Text.tsx';
import { LoggingEvent } from '#logging/LoggingEvent.ts';
import { HalfStar } from '#recommendations/img/half_star.tsx';
import { followLinkOutside } from '#utils/contentLinks.ts';
import { AvatarStrip } from './AvatarStrip.tsx';
import { cardFrame } from './cardFrame.ts';
import type { WeeklyReport } from './resolveReport.ts';

/** The offer to sign up for a partner store's registry. */
export function RegistryCard({ card }: { card: WeeklyReport['registryCards'][number] }) {
  // The event carries the card's key, for example "target", as its type, which tells the stores
  // apart in the log.
  const signUp = () => {
    LoggingEvent.BTN_CLCK_WEEKLY_REPORT_POPULAR_RECOMMENDATIONS_SIGNUP_BABY_REGISTRY({ type: card.key });
    followLinkOutside(card.create_registry_link);
  };
  // The logo is a remote image, for which React Native needs a given size, so width and height
  // travel with the record. The feature rows may be absent; their texts serve as keys, so they
  // must differ within a card. The avatar strip takes its total from user_count, as the records at
  // hand may cover just a few of the users. A missing or empty button text falls back to "Sign up
  // now!".
  return (
    <View style={[cardFrame, styles.card]}>
      <Image
        source={{ uri: card.logo_url }}
        resizeMode="contain"
        style={{ width: card.logo_width, height: card.logo_height }}
      />
      {card.feature_rows?.map((feature) => (
        <View key={feature} style={styles.feature}>
          <Icon name="check" size={20} color={J6Colors.nivoGreen} />
          <MarkdownText markdown={feature} style={styles.featureBox} textStyle={styles.text} />
        </View>
      ))}
      <AvatarStrip users={card.users} total={card.user_count} />
      <View style={styles.rating}>
        <SemiboldText style={[styles.text, styles.rate]}>{card.rate}</SemiboldText>
        {[1, 2, 3, 4].map((star) => (
          <Icon key={star} name="star-filled" size={18} color={J6Colors.nivoOrange} />
        ))}
        <HalfStar width={18} height={18} color={J6Colors.nivoOrange} />
      </View>
      <J6Button
        text={card.cta_text || 'Sign up now!'}
        style={styles.button}
        textStyle={styles.buttonText}
        onPress={signUp}
      />
    </View>
  );
}

/**
 * The card centres its children, so the feature rows and the button stretch themselves to the full
 * width. Within a row, the flexible box lets a long text wrap beside the check mark.
 */
const styles = StyleSheet.create({
  card: { alignItems: 'center', gap: 12, padding: 20 },
  feature: { flexDirection: 'row', alignSelf: 'stretch', gap: 8 },
  featureBox: { flex: 1 },
  text: { fontSize: 15, lineHeight: 20, color: J6Colors.darkText },
  rating: { flexDirection: 'row', alignItems: 'center', gap: 2 },
  rate: { marginRight: 4 },
  button: { alignSelf: 'stretch', height: 46, borderRadius: 8, backgroundColor: J6Colors.nivoPurple },
  buttonText: { fontSize: 16, color: 'white' },
});
