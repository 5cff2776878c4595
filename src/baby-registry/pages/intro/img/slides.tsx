/*
 * Draws the intro's pictures from shared vector shapes. `slide` supplies the canvas, the
 * background circle and the decoration, and each exported picture adds its own scene on top.
 * Scenes are laid out for a canvas 375 wide and 360 high. Within them, later shapes cover earlier
 * ones, so the order of elements matters.
 */
import type { ReactNode } from 'react';
import { Circle, G, Path, Rect } from 'react-native-svg';
import { Gift, ListSheet, Motif } from '#baby-registry/img/shapes.tsx';
import { picture } from '#img/picture.tsx';

/**
 * The shift centres the scene vertically when the canvas is not 360 high: a height of 386 moves it
 * down by 13, and 359 moves it up by half a unit.
 */
const slide = (height: number, backgroundColor: string, scene: () => ReactNode) =>
  picture(375, height, () => (
    <G transform={`translate(0 ${(height - 360) / 2})`}>
      <Circle cx={188} cy={180} r={160} fill={backgroundColor} />
      <Motif shape="star" x={30} y={48} fill="#ffc637" />
      <Motif shape="star" x={322} y={286} scale={0.8} fill="#ffc637" />
      <Motif shape="dot" x={316} y={44} scale={0.8} fill="#ff9dbd" />
      {scene()}
    </G>
  ));

/** A woman from the waist up, 150 high and centred on `x`. */
function Woman({ x, y, skin, hair, top }: { x: number; y: number; skin: string; hair: string; top: string }) {
  // Painted from back to front: the long hair, the body, the neck, the face, then the fringe and
  // the features over the face.
  return (
    <G transform={`translate(${x} ${y})`}>
      <Rect x={-36} width={72} height={92} rx={34} fill={hair} />
      <Path d="M-48 150c0-50 16-72 48-72s48 22 48 72z" fill={top} />
      <Rect x={-9} y={60} width={18} height={28} rx={9} fill={skin} />
      <Circle cy={42} r={27} fill={skin} />
      <Path d="M-29 38C-28 4 28 4 29 38 16 34 6 28 0 20c-6 8-16 14-29 18z" fill={hair} />
      <Path d="M-10 43v2M10 43v2M-8 54q8 7 16 0" fill="none" stroke="#4a3a3a" strokeWidth={3} strokeLinecap="round" />
    </G>
  );
}

/**
 * `accent` colours both the left woman's top and the ribbon, which ties the gift to her.
 */
const giving = (height: number, backgroundColor: string, accent: string) =>
  slide(height, backgroundColor, () => (
    <>
      <Woman x={104} y={112} skin="#f4c9a8" hair="#8a5a3b" top={accent} />
      <Woman x={272} y={112} skin="#b97f57" hair="#33303f" top="#73c1ee" />
      <Gift x={140} y={180} scale={1.6} paper="#ffd976" ribbon={accent} />
      <Motif shape="heart" x={164} y={84} scale={2} fill="#ff75a4" />
    </>
  ));

/**
 * The heights here must agree with the ratios in `introSlides`, where 1157 / 1125 is close to 386
 * / 375.
 */
export const OsmaGiftsSlide = giving(386, '#e7e8fa', '#7165e3');
export const TarvoGiftsSlide = giving(386, '#ffeef4', '#fd6b6b');
export const PelkGiftsSlide = giving(369, '#fff9e2', '#47c426');

/**
 * The largest gift comes after the other two, so it stands in front of them.
 */
export const ContestSlide = slide(360, '#fff3d6', () => (
  <>
    <Gift x={62} y={186} scale={1.3} paper="#8c99ff" ribbon="white" />
    <Gift x={236} y={192} scale={1.2} paper="#7ed6a5" ribbon="white" />
    <Gift x={122} y={130} scale={2.2} paper="#ff75a4" ribbon="#ffd976" />
    <Motif shape="star" x={166} y={62} scale={1.8} fill="#ffc637" />
  </>
));

/**
 * The two arrows start beside the outer lists and point inwards, at the large list in the middle.
 */
export const SyncSlide = slide(359, '#e4f6e0', () => (
  <>
    <ListSheet x={52} y={142} mark="#ff6b6b" />
    <ListSheet x={268} y={142} mark="#3dc5ff" />
    <ListSheet x={138} y={112} scale={1.8} mark="#47c426" />
    <Path
      d="M114 180h17l-7-7m7 7l-7 7M262 180h-17l7-7m-7 7l7 7"
      fill="none"
      stroke="#47c426"
      strokeWidth={3}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
  </>
));

/**
 * The middle woman is drawn last and 36 lower, so she stands in front. Each is 96 wide, so she
 * overlaps her neighbours by 12 on either side.
 */
export const MamasSlide = slide(386, '#ffeef4', () => (
  <>
    <Woman x={104} y={104} skin="#b97f57" hair="#33303f" top="#7ed6a5" />
    <Woman x={272} y={104} skin="#f8d9c0" hair="#d9963f" top="#8c99ff" />
    <Woman x={188} y={140} skin="#e8b48c" hair="#8a5a3b" top="#ff75a4" />
    <Motif shape="heart" x={170} y={70} scale={1.5} fill="#ff6b6b" />
  </>
));
