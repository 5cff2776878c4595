/*
 * Shows the countdown, the clock and the offer card at different distances from a deadline. End
 * times are worked out from the current time, so the samples do not go stale as fixed dates would.
 */
import { View } from 'react-native';
import { AnimatingClock } from '#offers/components/AnimatingClock.tsx';
import { CountdownText } from '#offers/components/CountdownText.tsx';
import { DAY_IN_SECONDS } from '#offers/data/timeLeft.ts';
import { OfferCard } from '#offers/detail/OfferCard.tsx';
import { OfferType } from '#utils/recordValues.ts';
import { Specimen } from '../Specimen.tsx';

export const title = 'Offers';

/**
 * Turns a distance in days into a Unix time in whole seconds: Date.now() is in milliseconds, hence
 * the division. 0.5 lands half a day ahead, and -1 a day in the past.
 */
const inDays = (days: number) => Math.round(Date.now() / 1000 + days * DAY_IN_SECONDS);
const offer = { id: 1, type: OfferType.General, title: 'A third off warm things', claims: 12 };
const spin = { id: 2, type: OfferType.LuckySpin, title: 'Spin for a treat' };

/**
 * Deadlines here are fixed once, when the module loads, whereas the countdown texts compute theirs
 * at each render. The keys become part of the specimen names.
 */
const TILES = {
  'last day': { offer: { ...offer, end_time: inDays(0.5) } },
  'last week': { offer: { ...offer, end_time: inDays(4.5) } },
  'spins left': { offer: spin, remainingChances: 2 },
  'no spin left': { offer: spin, nextSpinTime: inDays(0.3) },
};

export function Section() {
  return (
    <>
      <Specimen name="CountdownText: days, the last day, never started">
        {[3.5, 0.1, -1].map((days) => (
          <CountdownText key={days} prefix="ENDING IN " expirationTs={inDays(days)} />
        ))}
      </Specimen>
      <Specimen name="AnimatingClock">
        <AnimatingClock />
      </Specimen>
      {Object.entries(TILES).map(([name, props]) => (
        <Specimen key={name} name={`OfferCard as a tile: ${name}`}>
          <View style={{ width: 180 }}>
            <OfferCard {...props} />
          </View>
        </Specimen>
      ))}
    </>
  );
}
