import { clamp } from '#utils/numbers.ts';
import type { Rectangle } from './Tooltip.ts';

const MARGIN = 10;

export interface Place {
  /** The bubble's left edge. */
  x: number;
  /** The line near the anchor's edge from which the bubble is offset. When it is above the anchor, so is the bubble. */
  y: number;
  width: number;
}

/** Centres the bubble on the anchor, as far as the screen allows, on the side with more room. */
export function place(anchor: Rectangle, window: { width: number; height: number }, width: number): Place {
  const centred = anchor.x + anchor.width / 2 - width / 2;
  const x = clamp(centred, MARGIN, window.width - width - MARGIN);
  const bottom = anchor.y + anchor.height;
  const isAbove = anchor.y > window.height - bottom;
  return { x, y: isAbove ? anchor.y - MARGIN : bottom + MARGIN, width };
}
