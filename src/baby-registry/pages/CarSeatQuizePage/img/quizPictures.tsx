import { Circle, Path, Rect } from 'react-native-svg';
import { picture } from '#img/picture.tsx';

/** The word "nivo". */
export const NivoLogo = picture(74, 27, (color) => (
  <>
    <Path
      d="M3 24V9m0 6c0-8 13-8 13 0v9M25 9v15M33 9l6.500 15L46 9"
      fill="none"
      stroke={color}
      strokeWidth={4}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
    <Circle cx={25} cy={2.5} r={2.3} fill={color} />
    <Circle cx={61} cy={16.5} r={7.5} fill="none" stroke={color} strokeWidth={4} />
  </>
));

/** A purple sky over a hill. It is wider than any phone, and cut at the sides. */
export const ResultBackdrop = picture(640, 464, () => (
  <>
    <Rect width={640} height={464} fill="#7165E3" />
    <Circle cx={500} cy={40} r={110} fill="#8177E8" />
    <Circle cx={120} cy={300} r={90} fill="#7B70E6" />
    <Path d="M0 464V400q320-110 640 0v64z" fill="#E2DFFF" />
  </>
));
