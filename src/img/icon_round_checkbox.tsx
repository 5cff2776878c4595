/*
 * Draws the two states of a round checkbox.
 */
import { Circle, Path } from 'react-native-svg';
import { picture } from './picture.tsx';

export const IconRoundCheckbox = picture(
  24,
  24,
  (color) => <Circle cx={12} cy={12} r={8.25} fill="#ffffff" stroke={color} strokeWidth={1.5} />,
  '#b9bac4',
);

/**
 * Radius 9 equals the outer edge of the unchecked ring, 8.25 + 1.5 / 2, so toggling does not
 * change the size.
 */
export const IconRoundCheckboxChecked = picture(
  24,
  24,
  (color) => (
    <>
      <Circle cx={12} cy={12} r={9} fill={color} />
      <Path
        d="M8 12.3l2.8 2.8L16 9.5"
        fill="none"
        stroke="#ffffff"
        strokeWidth={2}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </>
  ),
  '#5b62d2',
);
