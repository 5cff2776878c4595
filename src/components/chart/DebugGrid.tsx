/*
 * Draws the whole grid as one path, starting at the left and top edges.
 */
import { Path, Shape } from './surface.tsx';

interface Props {
  width: number;
  height: number;
  step?: number;
  lineWidth?: number;
  color?: string;
}

/** Thin grid lines that help to lay out a chart. */
export function DebugGrid({ width, height, step, lineWidth = 0.1, color = '#999999' }: Props) {
  // A step of zero or less would never end the loops, so it becomes 10.
  const gap = step && step > 0 ? step : 10;
  const path = new Path();
  for (let x = 0; x < width; x += gap) path.moveTo([x, 0]).lineTo([x, height]);
  for (let y = 0; y < height; y += gap) path.moveTo([0, y]).lineTo([width, y]);
  return <Shape d={path} stroke={color} strokeWidth={lineWidth} />;
}
