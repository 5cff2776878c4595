/*
 * Makes functions that map chart values to surface points, with the origin and scale fixed
 * beforehand.
 */
import type { Point } from './surface.tsx';

export const labelColors = ['#7165E3', '#1EC493', '#FFC723', '#FF7979', '#47C5FF', '#FF88C1'] as const;

/**
 * With center (182, 132), radius 100 and start -π/2, ratio 0.5 at angle 0 gives (182, 82).
 */
export const getRatioPolarCoordPoint =
  (cx: number, cy: number, radius: number, startAngle = 0) =>
  (ratio: number, angle: number): Point => [
    cx + ratio * Math.cos(angle + startAngle) * radius,
    cy + ratio * Math.sin(angle + startAngle) * radius,
  ];

export const getRatioRectCoordPoint =
  (x0: number, y0: number, scaleX: number, scaleY: number) =>
  (a: number, b: number): Point => [x0 + scaleX * a, y0 + scaleY * b];
