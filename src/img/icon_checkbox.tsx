/*
 * Draws the two states of a square checkbox, each with its own default colour.
 */
import { Path, Rect } from 'react-native-svg';
import { picture } from './picture.tsx';

export const IconCheckbox = picture(
  24,
  24,
  (color) => <Rect x={3} y={3} width={18} height={18} rx={5} fill="#ffffff" stroke={color} strokeWidth={1.5} />,
  '#b9bac4',
);

/**
 * The square covers the outer edge of the unchecked outline: 3 - 1.5 / 2 = 2.25 and 18 + 1.5 =
 * 19.5, so the box keeps its size when toggled.
 */
export const IconCheckboxChecked = picture(
  24,
  24,
  (color) => (
    <>
      <Rect x={2.25} y={2.25} width={19.5} height={19.5} rx={5.75} fill={color} />
      <Path
        d="M7 12.4l3.4 3.4L17 9"
        fill="none"
        stroke="#ffffff"
        strokeWidth={2.2}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </>
  ),
  '#5b62d2',
);
