/*
 * Draws a radar chart whose first axis points up, with the others following clockwise. `pointAt`
 * turns a share of the axis length and an angle into a point, and the grid, labels and data
 * polygons all go through it. Values become shares when they are divided by `maxVal`. Later
 * elements paint over earlier ones, so the order is grid, axis labels, percentages, datasets.
 */
import { Fragment, memo, useState } from 'react';
import { opacityColor } from '#utils/colors.ts';
import { Circle } from './Circle.tsx';
import { getRatioPolarCoordPoint, labelColors } from './coordinates.ts';
import { type Alignment, Path, type Point, Shape, Surface, SvgText } from './surface.tsx';

interface RadarDataset {
  label: string;
  color?: string;
  /** Item k of every set belongs to axis k; the first set names the axes. */
  data: { item: string; value?: number }[];
}

interface Props {
  width: number;
  height: number;
  datasets: RadarDataset[];
  /** The value that reaches the outer ring. */
  maxVal: number;
  /** The length of an axis, as a share of half the smaller side. */
  axisRatio?: number;
  coordColor?: string;
}

const RINGS = [1, 2, 3, 4, 5];
/** How far a label may reach beyond the chart; the surface would clip it. */
const OVERHANG = 16;

/**
 * Each set needs as many items as the first one, because items are matched to axes by index.
 */
function dataCheck([first, ...others]: RadarDataset[]): void {
  if (!first?.data.length) throw new Error('Invalid data for radar chart. Datasets can not be empty.');
  if (others.some(({ data }) => data.length !== first.data.length)) {
    throw new Error('Invalid data for radar chart. Data items lenth should be the same');
  }
}

/**
 * Text hangs from its top edge, so the top label is lifted by 20 to stay above the axis tip, while
 * the bottom one needs no shift. Labels on the right half start at their point and those on the
 * left end there: with four axes, the last one gives `right` and -10.
 */
function labelPlace(angle: number): [Alignment, dy: number] {
  if (angle === 0) return ['center', -20];
  if (angle === Math.PI) return ['center', 0];
  if (angle < Math.PI) return ['left', angle <= Math.PI / 2 ? -10 : 0];
  return ['right', angle < (3 * Math.PI) / 2 ? 0 : -10];
}

function addPolygon(path: Path, points: Point[]): Path {
  // `moveTo` and `lineTo` are called detached from `path`, which works because they are arrow
  // function fields.
  for (const [index, point] of points.entries()) (index === 0 ? path.moveTo : path.lineTo)(point);
  return path.close();
}

export const RadarChart = memo(function RadarChart({
  width,
  height,
  datasets,
  maxVal,
  axisRatio,
  coordColor = '#999999',
}: Props) {
  // Runs once per mounted chart. The turn of -π/2 puts angle 0 at the top, since SVG's y axis
  // points down. An `axisRatio` of 0 counts as missing and gives 0.7.
  const [pointAt] = useState(() => {
    dataCheck(datasets);
    const axisLength = (Math.min(width, height) / 2) * (axisRatio || 0.7);
    return getRatioPolarCoordPoint(width / 2, height / 2, axisLength, -Math.PI / 2);
  });
  const items = datasets[0]?.data ?? [];
  const itemGapRad = (2 * Math.PI) / items.length;
  const angles = items.map((_, k) => k * itemGapRad);

  const grid = new Path();
  for (const angle of angles) grid.moveTo(pointAt(0, 0)).lineTo(pointAt(1, angle));
  for (const ring of RINGS) {
    const corners = angles.map((angle) => pointAt(0.2 * ring, angle));
    addPolygon(grid, corners);
  }

  // A 364 by 264 chart gets a 396 by 296 surface; the negative margin gives the extra 32 back to
  // the layout, and the shifted viewBox keeps the chart's own coordinates.
  return (
    <Surface
      width={width + 2 * OVERHANG}
      height={height + 2 * OVERHANG}
      viewBox={`${-OVERHANG} ${-OVERHANG} ${width + 2 * OVERHANG} ${height + 2 * OVERHANG}`}
      style={{ margin: -OVERHANG }}
    >
      <Shape d={grid} stroke={coordColor} strokeWidth={0.5} />
      {angles.map((angle, k) => {
        const [x, y] = pointAt(1.05, angle);
        const [alignment, dy] = labelPlace(angle);
        return (
          <SvgText
            key={angle}
            x={x}
            y={y + dy}
            alignment={alignment}
            fontSize={16}
            fill="#666666"
            stroke="#333333"
            strokeWidth={0.1}
          >
            {items[k]?.item ?? ''}
          </SvgText>
        );
      })}
      {RINGS.map((ring) => {
        // Ring 3 sits at 0.6 of the top axis and reads 60%; the white box hides the grid behind
        // the number.
        const [x, y] = pointAt(0.2 * ring, 0);
        return (
          <Fragment key={ring}>
            <Shape
              d={new Path()
                .moveTo([x - 15, y])
                .line(30, 0)
                .line(0, 11)
                .line(-30, 0)
                .close()}
              fill="white"
            />
            <SvgText
              x={x}
              y={y - 5}
              alignment="center"
              fontSize={10}
              fill="#999999"
              strokeWidth={0.1}
            >{`${20 * ring}%`}</SvgText>
          </Fragment>
        );
      })}
      {datasets.map(({ color: own, data }, index) => {
        // The palette repeats, so a seventh set without a color gets the first one again.
        const color = own ?? labelColors[index % labelColors.length] ?? '';
        // A NaN in a path throws in Android's native code.
        const points = angles.map((angle, k) => pointAt(finite(Number(data[k]?.value) / maxVal), angle));
        return (
          // biome-ignore lint/suspicious/noArrayIndexKey: labels may be empty or repeat
          <Fragment key={index}>
            <Shape d={addPolygon(new Path(), points)} stroke={color} strokeWidth={2} fill={opacityColor(color, 0.3)} />
            {points.map(([cx, cy], k) => (
              <Circle key={angles[k]} cx={cx} cy={cy} r={4} fill={color} stroke="white" strokeWidth={2} />
            ))}
          </Fragment>
        );
      })}
    </Surface>
  );
});

/**
 * A missing value and a `maxVal` of 0 both end up at the center. Finite ratios above 1 pass
 * unchanged and reach beyond the outer ring.
 */
const finite = (ratio: number) => (Number.isFinite(ratio) ? ratio : 0);
