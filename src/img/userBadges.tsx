/*
 * Builds four pictures for each user role from its name, colour and sign. The render functions
 * take no colour, so a caller's `color` has no effect here.
 */
import { Circle, Path, Rect, Text } from 'react-native-svg';
import { type Picture, picture } from './picture.tsx';

interface UserBadges {
  /** Shown beside the name. */
  badge: Picture;
  /** Shown on the edge of an avatar. */
  badgeWithBorder: Picture;
  /** Shown under the name. */
  label: Picture;
  /** Shown behind an avatar, which covers all but its edge. */
  frame: Picture;
}

/**
 * An estimated average in the label's units, since the text is not measured; a larger font in the
 * label needs a larger value.
 */
const LETTER_WIDTH = 6;

/** `sign` is a filled shape on a field of 24 by 24. */
function badgesOf(role: string, color: string, sign: string): UserBadges {
  // Scales the sign and keeps its centre, 12, 12, on the badge's centre, 9.5, 10. At 0.6 the shift
  // is 2.3 and 2.8, and 2.3 + 12 * 0.6 = 9.5.
  const signed = (scale: number) => (
    <Path d={sign} transform={`translate(${9.5 - 12 * scale} ${10 - 12 * scale}) scale(${scale})`} fill="#ffffff" />
  );
  // Leaves about 8 on either side of the text: "Admin" gives 46 and "Ambassador" 76.
  const labelWidth = 16 + LETTER_WIDTH * role.length;
  return {
    badge: picture(19, 20, () => (
      <>
        <Circle cx={9.5} cy={10} r={9.5} fill={color} />
        {signed(0.6)}
      </>
    )),
    badgeWithBorder: picture(19, 20, () => (
      <>
        <Circle cx={9.5} cy={10} r={8.75} fill={color} stroke="#ffffff" strokeWidth={1.5} />
        {signed(0.5)}
      </>
    )),
    label: picture(labelWidth, 16, () => (
      <>
        <Rect width={labelWidth} height={16} rx={8} fill={color} />
        <Text
          x={labelWidth / 2}
          y={11.5}
          fontFamily="sans-serif"
          fontSize={10}
          fontWeight="bold"
          textAnchor="middle"
          fill="#ffffff"
        >
          {role}
        </Text>
      </>
    )),
    frame: picture(100, 100, () => (
      <>
        <Circle cx={50} cy={50} r={50} fill={color} />
        <Path d="M50 0a50 50 0 0 1 50 50H50zM50 100A50 50 0 0 1 0 50h50z" fill="#ffffff" opacity={0.35} />
      </>
    )),
  };
}

/**
 * A new role needs a sign that is centred on 12, 12 and reads as a filled shape, because it is
 * painted in white without a stroke.
 */
export const userBadges = {
  admin: badgesOf('Admin', '#5a62d2', 'M12 3l7 3v5c0 5-3 8-7 10-4-2-7-5-7-10V6z'),
  expert: badgesOf('Expert', '#00a6b4', 'M9.5 4.5h5v5h5v5h-5v5h-5v-5h-5v-5h5z'),
  staff: badgesOf(
    'Staff',
    '#fd6a8a',
    'M12 20C6 15.5 4 12.5 4 9.5 4 7 6 5 8.3 5c1.5 0 2.9.8 3.7 2 .8-1.2 2.2-2 3.7-2C18 5 20 7 20 9.5c0 3-2 6-8 10.5z',
  ),
  verified: badgesOf('Verified', '#2f9bff', 'M9.8 18.2L4 12.4l2.2-2.2 3.6 3.6 8-8L20 8z'),
  gifter: badgesOf(
    'Gifter',
    '#ff8b66',
    'M4 8h7v4H4zM13 8h7v4h-7zM5 13.5h6V20H5zM13 13.5h6V20h-6zM12 7L7.5 3.5v3.5zM12 7l4.5-3.5v3.5z',
  ),
  ambassador: badgesOf(
    'Ambassador',
    '#ff00c6',
    'M12 3l2.7 5.6 6.1.8-4.5 4.2 1.1 6.1L12 16.8l-5.4 2.9 1.1-6.1L3.2 9.4l6.1-.8z',
  ),
};
