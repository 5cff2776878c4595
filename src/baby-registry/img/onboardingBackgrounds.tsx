/*
 * Draws tall backgrounds from a base colour, an accent and a motif, all on one layout.
 */
import { Circle, Path, Rect } from 'react-native-svg';
import { picture } from '#img/picture.tsx';
import { Motif, type MotifName } from './shapes.tsx';

/**
 * Here y is the React key, so it must differ between entries.
 */
const SCATTER = [
  [352, 110, 1.2],
  [14, 250, 0.8],
  [380, 430, 0.7],
  [30, 720, 1.4],
  [330, 770, 1],
] as const;

/**
 * The wave meets the right edge at y 770, and `v126` takes it down to 896, the full height.
 */
const background = (backgroundColor: string, accent: string, shape: MotifName) =>
  picture(414, 896, () => (
    <>
      <Rect width={414} height={896} fill={backgroundColor} />
      <Circle cx={400} cy={40} r={150} fill="white" opacity={0.4} />
      <Path d="M0 800c120-60 260 50 414-30v126H0z" fill="white" opacity={0.5} />
      {SCATTER.map(([x, y, scale]) => (
        <Motif key={y} shape={shape} x={x} y={y} scale={scale} fill={accent} />
      ))}
    </>
  ));

export const LeafBackground = background('#e4f6e0', '#c6e8bf', 'leaf');
export const StarBackground = background('#f0f1f7', '#d5d8f7', 'star');
