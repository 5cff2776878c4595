import type { LucideIconData } from 'lucide-react-native';

type Outline = (shape: Record<string, number>) => string;

const outlines: Record<string, Outline> = {
  line: ({ x1, y1, x2, y2 }) => `M${x1} ${y1}L${x2} ${y2}`,
  circle: ({ cx, cy, r }) => `M${cx - r} ${cy}a${r} ${r} 0 1 1 ${2 * r} 0a${r} ${r} 0 1 1 ${-2 * r} 0z`,
  rect({ x, y, width, height, rx: r }) {
    const [across, down] = [width - 2 * r, height - 2 * r];
    const corner = (toX: number, toY: number) => `a${r} ${r} 0 0 1 ${toX} ${toY}`;
    const right = `h${across}${corner(r, r)}v${down}`;
    const left = `${corner(-r, r)}h${-across}${corner(-r, -r)}v${-down}${corner(r, -r)}z`;
    return `M${x + r} ${y}${right}${left}`;
  },
};

/** Joins an icon's shapes into one path, since each shape would cost a native view. */
export const iconPath = ({ node }: LucideIconData): string =>
  node
    .map(([shape, { d, ...sizes }]) => {
      // Many paths start with a relative move, so the position is reset first.
      if (shape === 'path') return `M0 0${d}`;
      return outlines[shape](Object.fromEntries(Object.entries(sizes).map(([name, size]) => [name, Number(size)])));
    })
    .join('');
