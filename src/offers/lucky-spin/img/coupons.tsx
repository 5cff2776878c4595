/*
 * Builds the pictures of the built-in coupons from four motifs. A motif is a function returning
 * shapes, so the same drawing can serve as an icon by itself and, shifted, as the middle of a reel
 * card. The kiss and the unicorn exist as cards only.
 */
import type { ReactNode } from 'react';
import { Circle, G, Path, Rect } from 'react-native-svg';
import { picture } from '#img/picture.tsx';

/** Motifs are 60 points square. */
const icon = (motif: () => ReactNode) => picture(60, 60, motif);

/**
 * The shift centres the motif: (79 - 60) / 2 is 9.5 and (109 - 60) / 2 is 24.5. A motif of another
 * size would sit off centre.
 */
const card = (backgroundColor: string, motif: () => ReactNode) =>
  picture(79, 109, () => (
    <>
      <Rect width={79} height={109} fill="#ffffff" />
      <Rect x={4} y={5} width={71} height={99} rx={10} fill={backgroundColor} />
      <G transform="translate(9.5 24.5)">{motif()}</G>
    </>
  ));

/**
 * An open arc, with the arrowhead painted over its upper end.
 */
const secondChance = () => (
  <>
    <Circle cx={30} cy={30} r={27} fill="#5b62d2" />
    <Path d="M43 33a13.500 13.500 0 1 1-5-13.500" fill="none" stroke="#ffffff" strokeWidth={5} strokeLinecap="round" />
    <Path d="M44 12l2 15-15-2z" fill="#ffffff" />
  </>
);

/**
 * The bow comes first, so the lid covers its lower edge. The ribbon comes last and crosses both
 * lid and box, centred on x 30.
 */
const gift = () => (
  <>
    <Path
      d="M30 17C24 2 10 9 18 15zM30 17C36 2 50 9 42 15z"
      fill="none"
      stroke="#ffab1a"
      strokeWidth={4}
      strokeLinejoin="round"
    />
    <Rect x={9} y={26} width={42} height={30} rx={3} fill="#f0336c" />
    <Rect x={5} y={17} width={50} height={12} rx={3} fill="#ff5c8a" />
    <Rect x={25} y={17} width={10} height={39} fill="#ffc637" />
  </>
);

const kiss = () => (
  <>
    <Path d="M2 30C12 20 20 10 30 19c10-9 18 1 28 11C48 44 40 47 30 47S12 44 2 30z" fill="#f0336c" />
    <Path d="M6 30c10 1 16-3 24 0 8-3 14 1 24 0-14 7-34 7-48 0z" fill="#a3123f" />
  </>
);

/**
 * Painted from back to front: the mane, the horn, the head over the foot of both, then the eye.
 */
const unicorn = () => (
  <>
    <Path d="M30 14c18-6 30 14 26 42H38z" fill="#ff8ad8" />
    <Path d="M19 21L11 1l17 15z" fill="#ffc637" />
    <Path d="M20 19l10-4 6-8 3 11c8 8 8 24 8 38H24l4-16-14 5C6 46 2 38 7 33z" fill="#ffffff" />
    <Circle cx={24} cy={27} r={2} fill="#4a2a8c" />
  </>
);

export const SecondChanceCard = card('#e7e8fa', secondChance);
export const SecondChanceIcon = icon(secondChance);
export const MysteryGiftCard = card('#fff3cf', gift);
export const MysteryGiftIcon = icon(gift);
export const KissCard = card('#ffe3ec', kiss);
export const UnicornCard = card('#b9c1ff', unicorn);
