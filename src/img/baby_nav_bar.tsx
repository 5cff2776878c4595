import Svg, { Circle, G, Path } from 'react-native-svg';
import type { Picture } from './picture.tsx';

/** The toys in the upper right of the baby-care app's root navigation bar. */
export const BabyNavBar: Picture = ({ width, height, style }) => (
  <Svg width={width} height={height} viewBox="0 0 414 100" preserveAspectRatio="xMaxYMax slice" style={style}>
    <G fill="#ffffff" fillOpacity={0.25}>
      <Circle cx={372} cy={18} r={46} />
      <Path d="M196 100a34 34 0 0 1 24-32 42 42 0 0 1 76-8 36 36 0 0 1 40 40z" />
    </G>
    <G fill="#ffffff" fillOpacity={0.45}>
      <Path d="M138 22l3.500 7.500 8 1-6 5.500 1.600 8-7.100-4-7.100 4 1.600-8-6-5.500 8-1z" />
      <Path d="M290 14l2.600 5.500 6 .8-4.400 4.200 1.100 6-5.300-3-5.300 3 1.100-6-4.400-4.200 6-.8z" />
    </G>
  </Svg>
);
