/*
 * Draws the whole scene from two lists of horizontal centres, one for the people and one for the
 * gifts between them. Later shapes cover earlier ones, so each face is painted over its larger
 * circle of hair. A caller's colour tints only the clothes.
 */
import { Circle, G, Path, Rect } from 'react-native-svg';
import { picture } from './picture.tsx';

/**
 * The centres lie 104 apart, which puts the gifts at 108 and 212 halfway between neighbours. `x`
 * is also the React key, so it must differ for each face.
 */
const FACES = [
  { x: 56, skin: '#ffdcc4', hair: '#59392a' },
  { x: 160, skin: '#a76a45', hair: '#2c1e1b' },
  { x: 264, skin: '#f2bd98', hair: '#c88c4e' },
];

/** Three people who hand gifts on, each to the next. */
export const GiftForwardPicture = picture(
  320,
  160,
  (color) => (
    <>
      <Rect width={320} height={160} fill="#fff5d6" />
      {FACES.map(({ x, skin, hair }) => (
        <G key={x}>
          <Path d={`M${x - 36} 160q0-44 36-44t36 44z`} fill={color} />
          <Circle cx={x} cy={78} r={32} fill={hair} />
          <Circle cx={x} cy={86} r={25} fill={skin} />
          <Circle cx={x - 9} cy={84} r={2.5} fill="#4a4458" />
          <Circle cx={x + 9} cy={84} r={2.5} fill="#4a4458" />
          <Path d={`M${x - 7} 94q7 7 14 0`} fill="none" stroke="#4a4458" strokeWidth={2.5} strokeLinecap="round" />
        </G>
      ))}
      {[108, 212].map((x) => (
        <G key={x}>
          <Rect x={x - 15} y={112} width={30} height={26} rx={3} fill="#ff75a4" />
          <Rect x={x - 3} y={112} width={6} height={26} fill="white" />
          <Path d={`M${x} 111c-3-10-14-10-13-4 1 4 7 4 13 4 6 0 12 0 13-4 1-6-10-6-13 4z`} fill="#ff75a4" />
          <Path
            d={`M${x - 22} 40q22-18 42-2m1-10l0 11-11 0`}
            fill="none"
            stroke="#ff9900"
            strokeWidth={4}
            strokeLinecap="round"
            strokeLinejoin="round"
          />
        </G>
      ))}
    </>
  ),
  '#8f9aff',
);
