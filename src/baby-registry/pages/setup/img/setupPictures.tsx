/*
 * Draws the setup steps' illustrations as SVG on a 120 by 120 grid. Each passes a disc colour and
 * a render function to onDisc, which draws the disc first and the shapes over it. Later shapes
 * cover earlier ones, so their order is part of the drawing.
 */
import type { ReactNode } from 'react';
import { Circle, Path, Rect } from 'react-native-svg';
import { picture } from '#img/picture.tsx';

const [PURPLE, PINK, YELLOW] = ['#8c99ff', '#ff75a4', '#ffc637'];
/**
 * For stroked paths: SVG fills a path by default, which would turn these open lines into solid
 * shapes.
 */
const LINE = { fill: 'none', strokeLinecap: 'round', strokeLinejoin: 'round' } as const;

/** These images serve as the pages' headers and, scaled down, as the checklist's icons. */
const onDisc = (background: string, render: () => ReactNode) =>
  picture(120, 120, () => (
    <>
      <Circle cx={60} cy={60} r={60} fill={background} />
      {render()}
    </>
  ));

/**
 * The flap runs from x 32 over 60 to 88, which centres it on the disc.
 */
export const EmailPicture = onDisc('#e7e8fa', () => (
  <>
    <Rect x={24} y={36} width={72} height={50} rx={8} fill={PURPLE} />
    <Path d="M32 45l28 21 28-21" {...LINE} stroke="white" strokeWidth={5} />
    <Circle cx={93} cy={38} r={11} fill={PINK} />
  </>
));

/**
 * The shackle ends at y 56 and the body starts at y 52, so the body, drawn later, hides the open
 * ends.
 */
export const PasscodePicture = onDisc('#fff4d6', () => (
  <>
    <Path d="M44 56V43a16 16 0 0 1 32 0v13" {...LINE} stroke={PURPLE} strokeWidth={8} />
    <Rect x={32} y={52} width={56} height={42} rx={9} fill={YELLOW} />
    <Circle cx={60} cy={69} r={6} fill="white" />
    <Path d="M60 71v11" {...LINE} stroke="white" strokeWidth={5} />
  </>
));

/**
 * The load ends and the cab begins at x 72, so they touch. The wheels come last to overlap the
 * floor at y 80.
 */
export const ShippingPicture = onDisc('#e4f6e0', () => (
  <>
    <Rect x={20} y={36} width={52} height={44} rx={6} fill={YELLOW} />
    <Rect x={41} y={36} width={10} height={44} fill={PINK} />
    <Path d="M72 49h15l13 15v16H72z" fill={PURPLE} />
    <Path d="M78 55h7l7 9H78z" fill="white" />
    <Circle cx={36} cy={82} r={8} fill="#454070" />
    <Circle cx={85} cy={82} r={8} fill="#454070" />
  </>
));

/**
 * The heart's path starts and ends at its tip, 60,82.
 */
export const PreferencesPicture = onDisc('#ffeef4', () => (
  <>
    <Path d="M47 46v-7a13 13 0 0 1 26 0v7" {...LINE} stroke={PURPLE} strokeWidth={6} />
    <Rect x={32} y={43} width={56} height={51} rx={9} fill={PINK} />
    <Path d="M60 82c-14-9-16-14-16-18 0-8 11-9 16-2 5-7 16-6 16 2 0 4-2 9-16 18z" fill="white" />
  </>
));

/**
 * All three strings meet at 60,102. Their upper ends lie inside the balloons, which are drawn
 * afterwards and cover them.
 */
export const ShowerPicture = onDisc('#ffeef4', () => (
  <>
    <Path d="M40 70l20 32 20-32M60 62v40" {...LINE} stroke="#454070" strokeWidth={2} />
    <Circle cx={38} cy={56} r={17} fill={PURPLE} />
    <Circle cx={82} cy={56} r={17} fill={YELLOW} />
    <Circle cx={60} cy={42} r={21} fill={PINK} />
    <Path d="M48 39a12 12 0 0 1 9-9" {...LINE} stroke="white" strokeWidth={4} />
  </>
));

/**
 * Each arrowhead has its tip at the end of its shaft, at x 86 and x 34.
 */
export const TransferPicture = onDisc('#e7e8fa', () => (
  <>
    <Path d="M32 45h54M72 31l14 14-14 14" {...LINE} stroke={PURPLE} strokeWidth={9} />
    <Path d="M88 76H34M48 62L34 76l14 14" {...LINE} stroke={PINK} strokeWidth={9} />
  </>
));
