/*
 * Builds store icons by stroking a letter's path in white, so no font is involved.
 */
import { Circle, G, Path } from 'react-native-svg';
import { picture } from '#img/picture.tsx';

/** A store's initial on a disc of its colour. */
const initial = (backgroundColor: string, letter: string) =>
  picture(50, 50, () => (
    <G>
      <Circle cx={25} cy={25} r={25} fill={backgroundColor} />
      <Path d={letter} fill="none" stroke="white" strokeWidth={4} strokeLinecap="round" strokeLinejoin="round" />
    </G>
  ));

export const AmazonIcon = initial('#ff9900', 'm16 35 9-21 9 21M19 29h12');
/**
 * `h-8 7` returns to the stem and goes out again to x 26, which lets a single path form both
 * bowls.
 */
export const BuybuyBabyIcon = initial('#4697e8', 'M19 15v20h8a5 5 0 0 0 0-10h-8 7a5 5 0 0 0 0-10z');
export const TargetIcon = initial('#e32841', 'M16 16h18M25 16v20');
export const WalmartIcon = initial('#2a62c9', 'm13 17 6 18 6-15 6 15 6-18');
