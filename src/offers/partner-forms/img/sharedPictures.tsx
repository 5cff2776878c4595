/*
 * Draws the pictures that do not depend on a partner: the numbered step badges and the check mark
 * of the success page.
 */
import { Circle, Path, Text } from 'react-native-svg';
import { picture } from '#img/picture.tsx';

/**
 * Index 0 holds the badge for step 1; `Steps` pairs badges and lines by index, so keep them
 * ascending.
 */
export const STEP_PICTURES = [1, 2, 3, 4].map((step) =>
  picture(32, 32, () => (
    <>
      <Circle cx={16} cy={16} r={16} fill="#e5e0fe" />
      <Text x={16} y={21.5} fontSize={16} fontFamily="sans-serif" fontWeight="bold" textAnchor="middle" fill="#7165e3">
        {step}
      </Text>
    </>
  )),
);

export const OkPicture = picture(88, 88, () => (
  <>
    <Circle cx={44} cy={44} r={44} fill="#e3f6de" />
    <Circle cx={44} cy={44} r={32} fill="#47c426" />
    <Path
      d="M30 45l10 10 19-21"
      fill="none"
      stroke="white"
      strokeWidth={6}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
  </>
));
