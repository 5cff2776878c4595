/*
 * Draws two 24 by 24 icons, each a coloured disc with a white sign stroked over it: a plus and a
 * tick.
 */
import { Circle, Path } from 'react-native-svg';
import { picture } from '#img/picture.tsx';

const disc = (color: string, sign: string) =>
  picture(24, 24, () => (
    <>
      <Circle cx={12} cy={12} r={12} fill={color} />
      <Path d={sign} fill="none" stroke="#ffffff" strokeWidth={2} strokeLinecap="round" strokeLinejoin="round" />
    </>
  ));

export const BtnAddGreen = disc('#47c426', 'M12 7v10M7 12h10');
export const BtnGreyAdded = disc('#9197a3', 'M7 12.5l3.5 3.5 6.5-7');
