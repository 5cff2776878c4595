/*
 * Draws the bar at the bottom of an offer: an upvote button, the claim button and, in the offer's
 * last day, a countdown above them. The upvote state comes from useOfferUpvote, while claiming is
 * left to the caller.
 */
import { StyleSheet, View } from 'react-native';
import type { OfferRecord } from '#api/DorxAPIClient.ts';
import { UpvoteButton } from '#community/components/UpvoteButton.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { Text } from '#components/j6/Text.tsx';
import { CountdownText } from '#offers/components/CountdownText.tsx';
import { DAY_IN_SECONDS, timeLeft } from '#offers/data/timeLeft.ts';
import { CallToAction, OfferBar } from './offerParts.tsx';
import { useOfferUpvote } from './useOfferUpvote.ts';

interface Props {
  offer: OfferRecord;
  actionText: string;
  onClaim(): void;
}

export function ClaimBar({ offer, actionText, onClaim }: Props) {
  const { liked, count, upvote } = useOfferUpvote(offer);
  // An offer without an end time counts as ended in 1970, so it gets no countdown.
  const { seconds } = timeLeft(offer.end_time ?? 0);
  // Decided when the bar renders; CountdownText then ticks by itself and can reach "Expired" while
  // still mounted. The upper limit is the one at which it switches from days to a clock, so
  // exactly 86,400 seconds starts at 24:00:00.
  const countdown = seconds > 0 && seconds <= DAY_IN_SECONDS && (
    <View style={styles.countdown}>
      <Text style={styles.endingIn}>ENDING IN</Text>
      <CountdownText expirationTs={offer.end_time} prefixAfterExpiration="Expired" style={styles.time} />
    </View>
  );
  return (
    <OfferBar above={countdown}>
      <UpvoteButton
        highlighted={liked}
        text={count ? `${count}` : ''}
        fontSize={18}
        style={styles.upvote}
        onPress={upvote}
      />
      <CallToAction text={actionText} onPress={onClaim} />
    </OfferBar>
  );
}

const styles = StyleSheet.create({
  countdown: {
    minHeight: 30,
    paddingBottom: 6,
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-end',
    gap: 8,
  },
  endingIn: { fontSize: 14, color: '#8e8e93' },
  time: { fontSize: 18, color: '#fd4343' },
  upvote: { width: 108, height: 40, borderWidth: 1, borderRadius: 4, borderColor: J6Colors.border },
});
