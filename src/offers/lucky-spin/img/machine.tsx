/*
 * Draws the parts of the slot machine that SlotMachine stacks and moves. Each picture has a fixed
 * size in points, and the positions there are tuned to the shapes here: the slot at the foot of
 * the frame, the two dividers of the glass at 81 and 162, and the arm of the handle. A change to
 * one of these needs the matching change in the styles.
 */
import { Circle, Path, Rect, Text } from 'react-native-svg';
import { picture } from '#img/picture.tsx';

export const Sign = picture(236, 66, () => (
  <>
    <Path d="M3 66V40C3 14 60 3 118 3s115 11 115 37v26z" fill="#4a2a8c" stroke="#ffc637" strokeWidth={5} />
    <Text x={118} y={49} fontSize={28} fontWeight="bold" fontFamily="sans-serif" textAnchor="middle" fill="#ffe27a">
      {'LUCKY SPIN'}
    </Text>
  </>
));

/** The cabinet, with the track of the bulbs, the marquee's display and the slot of the coupon paper. */
export const Frame = picture(330, 354, () => (
  <>
    <Rect y={250} width={330} height={104} rx={18} fill="#c81e5b" />
    <Path d="M42 0h246q28 0 29 28l13 216q1 28-26 28H26q-27 0-26-28L13 28Q14 0 42 0z" fill="#ff4f86" />
    <Path d="M52 36h226q10 0 11 10l9 178q0 11-10 11H42q-10 0-10-11l9-178q1-10 11-10z" fill="#ffd9e5" />
    <Rect x={52} y={45} width={226} height={26} rx={13} fill="#ffffff" />
    <Path d="M63 55h4l6-5v16l-6-5h-4z" fill="#ff4f86" />
    <Path d="M76 54q3 4 0 8" fill="none" stroke="#ff4f86" strokeWidth={1.5} strokeLinecap="round" />
    <Rect x={39} y={83} width={251} height={119} rx={8} fill="#4a2a8c" />
    <Path d="M135 218h60M110 218h10M210 218h10" stroke="#ff9dbc" strokeWidth={5} strokeLinecap="round" />
    <Rect x={35} y={342} width={260} height={7} rx={3.5} fill="#6d0c31" />
  </>
));

/** The glass over the three reels. */
export const ScrollBox = picture(243, 109, () => (
  <>
    <Path d="M0 0h243v9H0zM0 100h243v9H0z" fill="#4a2a8c" opacity={0.12} />
    <Path d="M26 0h22L14 109H0V84z" fill="#ffffff" opacity={0.18} />
    <Path d="M81 0v109M162 0v109" stroke="#4a2a8c" strokeWidth={3} />
  </>
));

/**
 * The edge is the same shape as the face, 5 points lower, which makes the button look raised.
 * Together they are 58 high.
 */
const button = (face: string, edge: string) => (
  <>
    <Rect y={5} width={184} height={53} rx={26.5} fill={edge} />
    <Rect width={184} height={53} rx={26.5} fill={face} />
  </>
);

export const StartButton = picture(184, 58, () => (
  <>
    {button('#ffc637', '#d97a00')}
    <Text x={92} y={36} fontSize={26} fontWeight="bold" fontFamily="sans-serif" textAnchor="middle" fill="#8a1240">
      {'START'}
    </Text>
  </>
));

/**
 * It has the size of the start button, so the countdown can take its place without a shift in the
 * layout.
 */
export const StartButtonBg = picture(184, 58, () => button('#8a1240', '#6d0c31'));

/**
 * The arm leaves the machine at the bottom left, bends and rises along x 14. The knob, 24 wide and
 * placed 2 from the left, has its centre there too.
 */
export const Handle = picture(24, 84, () => (
  <>
    <Path d="M0 76h8q6 0 6-6V0" fill="none" stroke="#d9dcf2" strokeWidth={6} />
  </>
));

export const HandleOval = picture(24, 24, () => (
  <>
    <Circle cx={12} cy={12} r={12} fill="#ffc637" />
    <Circle cx={8} cy={8} r={3.5} fill="#fff3cf" />
  </>
));

/**
 * The lower edge is torn into 20 teeth. Each goes 6 left and down, then 6 left and up, so 20 times
 * 12 leads back across the width of 240. The tips reach from 86 to 92, the height of the picture.
 */
export const CouponPaper = picture(240, 92, () => <Path d={`M0 0h240v86${'l-6 6-6-6'.repeat(20)}z`} fill="#fffaf0" />);

/**
 * A solid core in a faint halo. The halo's radius of 8 becomes 12 at the largest pulse of 1.5.
 */
const light = (color: string) =>
  picture(30, 30, () => (
    <>
      <Circle cx={15} cy={15} r={8} fill={color} opacity={0.35} />
      <Circle cx={15} cy={15} r={5} fill={color} />
    </>
  ));

export const YellowLight = light('#ffe14d');
export const WhiteLight = light('#ffffff');
