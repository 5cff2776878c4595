/*
 * Draws wide cover pictures that share one layout and differ in background, accent colour and
 * motif. `cover` fills the whole area first, then adds pale circles, and last a half-transparent
 * group of gifts and scattered motifs.
 */
import { Circle, G, Rect } from 'react-native-svg';
import { picture } from '#img/picture.tsx';
import { Gift, Motif, type MotifName } from './shapes.tsx';

/**
 * Each entry is x, y and scale. The x also serves as the React key, so no two entries may share
 * one.
 */
const SCATTER = [
  [78, 12, 0.6],
  [20, 78, 0.5],
  [318, 10, 0.7],
  [384, 84, 0.5],
  [204, 150, 0.6],
] as const;

const cover = (backgroundColor: string, accent: string, shape: MotifName) =>
  picture(414, 180, () => (
    <>
      <Rect width={414} height={180} fill={backgroundColor} />
      <Circle cx={10} cy={10} r={80} fill="white" opacity={0.45} />
      <Circle cx={400} cy={150} r={110} fill="white" opacity={0.35} />
      <G opacity={0.5}>
        <Gift x={14} y={20} scale={0.6} paper={accent} ribbon="white" />
        <Gift x={366} y={28} scale={0.5} paper={accent} ribbon="white" />
        {SCATTER.map(([x, y, scale]) => (
          <Motif key={x} shape={shape} x={x} y={y} scale={scale} fill={accent} />
        ))}
      </G>
    </>
  ));

export const CavelinCover = cover('#e4f6e0', '#7fd667', 'leaf');
export const TollanCover = cover('#fff3cf', '#ffc637', 'dot');
export const NivoCover = cover('#e7e8fa', '#8c99ff', 'star');
export const IloCover = cover('#ffe6e6', '#ff8f8f', 'heart');
