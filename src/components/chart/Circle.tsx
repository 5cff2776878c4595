/*
 * Draws a circle as two half arcs, left to right and back, because an SVG arc whose ends coincide
 * draws nothing.
 */
import { Path, Shape } from './surface.tsx';

interface Props {
  cx: number;
  cy: number;
  r: number;
  stroke?: string;
  strokeWidth?: number;
  fill?: string;
}

export function Circle({ cx, cy, r, stroke = 'black', strokeWidth = 1, fill = 'black' }: Props) {
  const path = new Path()
    .moveTo([cx - r, cy])
    .arcTo([cx + r, cy], r)
    .arcTo([cx - r, cy], r)
    .close();
  return <Shape d={path} stroke={stroke} strokeWidth={strokeWidth} fill={fill} />;
}
