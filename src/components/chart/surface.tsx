/*
 * Wraps react-native-svg for the charts: `Path` gathers drawing steps as SVG path text, `Shape`
 * paints it and `SvgText` places text by its top edge.
 */
import Svg, { Path as SvgPath, Text } from 'react-native-svg';
import { fontFace } from '#components/base/fonts.ts';

export const Surface = Svg;

export type Point = readonly [x: number, y: number];

export class Path {
  private steps = '';

  private add(step: string): this {
    this.steps += step;
    return this;
  }
  /**
   * The drawing steps are arrow functions so that callers can pass them around without losing
   * `this`.
   */
  moveTo = ([x, y]: Point) => this.add(`M${x} ${y}`);
  lineTo = ([x, y]: Point) => this.add(`L${x} ${y}`);
  /** Relative to the current point. */
  line = (dx: number, dy: number) => this.add(`l${dx} ${dy}`);
  /**
   * The flags ask for the smaller arc, drawn clockwise on screen.
   */
  arcTo = ([x, y]: Point, radius: number) => this.add(`A${radius} ${radius} 0 0 1 ${x} ${y}`);
  close = () => this.add('Z');
  toString = () => this.steps;
}

interface Paint {
  stroke?: string;
  strokeWidth?: number;
  fill?: string;
}

/**
 * SVG fills with black by default, so an unset fill becomes `none`.
 */
export const Shape = ({ d, fill = 'none', ...stroke }: Paint & { d: Path }) => (
  <SvgPath d={d.toString()} fill={fill} {...stroke} />
);

const ANCHORS = { left: 'start', center: 'middle', right: 'end' } as const;
export type Alignment = keyof typeof ANCHORS;

/** The share of the font size that lies above the baseline. */
const ASCENT = 0.8;

interface TextProps extends Paint {
  /** `y` is the text's top edge. */
  x: number;
  y: number;
  alignment: Alignment;
  fontSize: number;
  children: string;
}

/**
 * SVG places text by its baseline: a top edge at 100 with size 16 becomes 112.8.
 */
export function SvgText({ y, alignment, ...props }: TextProps) {
  const { fontFamily, fontWeight } = fontFace('semibold');
  return (
    <Text
      {...props}
      y={y + props.fontSize * ASCENT}
      textAnchor={ANCHORS[alignment]}
      fontFamily={fontFamily}
      fontWeight={fontWeight}
    />
  );
}
