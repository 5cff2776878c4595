import { BUILD_IN_COUPONS, type ReelCard } from './builtInCoupons.ts';

export const CARD = { width: 79, height: 109 };

/** Where the won card sits on each of the three strips, counted from 0. */
export const RESULT_POSITIONS = [12, 14, 21] as const;

/** A reel's cards from top to bottom. At rest it shows the first. */
export type Strip = ReelCard[];

const randomIndex = (cards: ReelCard[]) => Math.floor(Math.random() * cards.length);

/** Three different cards, one for each reel. */
export function firstStrips(): Strip[] {
  const unused = [...BUILD_IN_COUPONS];
  return RESULT_POSITIONS.map(() => unused.splice(randomIndex(unused), 1));
}

/** Strips that start and end with the cards now shown. A placeholder holds the position of the result. */
export const spinningStrips = (resting: Strip[]): Strip[] =>
  RESULT_POSITIONS.map((position, reel) => {
    const shown = resting[reel]?.slice(0, 1) ?? [];
    const fillers = Array.from({ length: position }, () => BUILD_IN_COUPONS[randomIndex(BUILD_IN_COUPONS)] as ReelCard);
    return [...shown, ...fillers, ...shown];
  });

export const withResult = (strips: Strip[], result: ReelCard): Strip[] =>
  strips.map((strip, reel) => strip.map((card, position) => (position === RESULT_POSITIONS[reel] ? result : card)));
