/*
 * Draws the ambassador pictures as SVG shapes in code, so their pink follows the shared constant.
 * A picture is made from a width, a height and a function that returns its shapes in those
 * coordinates. The crown and the tinted ground are plain functions that return elements, called
 * while a picture is drawn. Shapes that come later cover earlier ones, so the order inside a
 * picture matters.
 */
import { Circle, G, Path, Rect, Text } from 'react-native-svg';
import { picture } from '#img/picture.tsx';
import { AMBASSADOR_PINK as PINK } from '../ambassadorPink.ts';

const TINT = '#fff0fb';
const LINE = '#e7e8fa';

/** A crown 40 wide and 30 high. */
const crown = (transform: string, fill = '#ffffff') => (
  <Path transform={transform} d="M4 30L0 6l12 9 8-15 8 15 12-9-4 24z" fill={fill} />
);

const ground = (height: number) => <Rect width={340} height={height} rx={12} fill={TINT} />;

export const AmbaPrivilege = picture(130, 130, () => (
  <>
    <Path d="M42 80l-14 44 20-7 12 13 10-42zM88 80l14 44-20-7-12 13-10-42z" fill="#8c99ff" />
    <Circle cx={65} cy={54} r={46} fill="#ffc637" />
    <Circle cx={65} cy={54} r={37} fill={PINK} />
    {crown('translate(41 34) scale(1.2)')}
  </>
));

/**
 * The arrow is centred between the two avatars that are laid over this ground: it runs from x 156
 * to 184, around the middle at 170, and y 64 is half of the height of about 128.
 */
export const AmbaUserBg = picture(340, 340 / 2.658, () => (
  <>
    {ground(340 / 2.658)}
    <Path
      d="M156 64h28m-9-9l9 9-9 9"
      fill="none"
      stroke={PINK}
      strokeWidth={3}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
  </>
));

/**
 * At scale 0.4 the crown is 16 by 12, so moving it to 61, 62.5 centres it across the small disc at
 * x 69.
 */
export const AmbaBadge = picture(84, 84, () => (
  <>
    <Circle cx={42} cy={42} r={38} fill="none" stroke={PINK} strokeWidth={4} />
    <Circle cx={69} cy={69} r={13} fill={PINK} stroke="#ffffff" strokeWidth={2} />
    {crown('translate(61 62.500) scale(0.4)')}
  </>
));

/**
 * The white panel starts and ends at y 138, the lower edge of the picture, and its path is left
 * open, so no line is stroked along the bottom.
 */
export const AmbaFeatures = picture(340, 340 / 2.464, () => (
  <>
    {ground(340 / 2.464)}
    <Path d="M112 138V36q0-16 16-16h84q16 0 16 16v102" fill="#ffffff" stroke="#5b62d2" strokeWidth={4} />
    <Rect x={126} y={40} width={88} height={46} rx={6} fill={PINK} />
    <Path d="M170 48q2 13 15 15-13 2-15 15-2-13-15-15 13-2 15-15z" fill="#ffffff" />
    <Path d="M130 102h80M130 118h52" stroke={LINE} strokeWidth={8} strokeLinecap="round" />
    <Path
      d="M68 44q2 12 14 14-12 2-14 14-2-12-14-14 12-2 14-14zM272 72q2 10 12 12-10 2-12 12-2-10-12-12 10-2 12-12z"
      fill="#ffc637"
    />
  </>
));

/**
 * The middle card is taller and starts higher. The crown, 28 wide at scale 0.7, is centred on it
 * at x 170 and comes last, so it lies over the card's top edge at y 24.
 */
export const AmbaPromotion = picture(340, 340 / 2.481, () => (
  <>
    {ground(340 / 2.481)}
    {[36, 130, 224].map((x, place) => (
      <G key={x} transform={`translate(${x} ${place === 1 ? 24 : 32})`}>
        <Rect width={80} height={place === 1 ? 96 : 84} rx={8} fill="#ffffff" />
        <Circle cx={40} cy={32} r={19} fill={place === 1 ? PINK : '#bdc0ed'} />
        <Circle cx={40} cy={27} r={6} fill="#ffffff" />
        <Path d="M29 43q11-14 22 0z" fill="#ffffff" />
        <Path d="M18 66h44" stroke={LINE} strokeWidth={7} strokeLinecap="round" />
      </G>
    ))}
    {crown('translate(156 12) scale(0.7)', '#ffc637')}
  </>
));

/**
 * Returns a new component, so call it at module level as below: called during a render, it would
 * give React a different type each time and remount the picture. The text's y is its baseline,
 * which is why it lies below the centre at 11.
 */
const order = (number: number) =>
  picture(22, 22, () => (
    <>
      <Circle cx={11} cy={11} r={11} fill={PINK} />
      <Text x={11} y={16} fontSize={14} fontWeight="bold" fontFamily="sans-serif" textAnchor="middle" fill="#ffffff">
        {number}
      </Text>
    </>
  ));

export const AmbaOrder1 = order(1);
export const AmbaOrder2 = order(2);

/**
 * The ring has the disc's pink, so it looks cut out of the white shape.
 */
export const AmbaLogoIns = picture(56, 56, () => (
  <>
    <Circle cx={28} cy={28} r={28} fill={PINK} />
    <Path d="M16 20h6l2-4h8l2 4h6q3 0 3 3v14q0 3-3 3H16q-3 0-3-3V23q0-3 3-3z" fill="#ffffff" />
    <Circle cx={28} cy={29} r={5.5} fill="none" stroke={PINK} strokeWidth={2.5} />
  </>
));
