/*
 * Supplies the reusable drawings from which the registry's pictures are composed. Each shape is
 * drawn from its own origin at a fixed size, and `at` turns the caller's place into a transform
 * for it.
 */
import { G, Path, Rect } from 'react-native-svg';

interface Place {
  x: number;
  y: number;
  scale?: number;
}

/**
 * The scale acts first and the move second, so x and y stay in the parent's units. With x 82, y 22
 * and scale 0.6, the point 24,24 lands on 96.4,36.4.
 */
const at = ({ x, y, scale = 1 }: Place) => `translate(${x} ${y}) scale(${scale})`;

export type MotifName = keyof typeof MOTIFS;

/** The motifs that the registry's artwork repeats, each 24 by 24. */
const MOTIFS = {
  heart: 'M12 22C3 16 1 12 1 8c0-6 8-8 11-2 3-6 11-4 11 2 0 4-2 8-11 14z',
  star: 'M12 0c1 7 5 11 12 12-7 1-11 5-12 12-1-7-5-11-12-12 7-1 11-5 12-12z',
  leaf: 'M2 22C0 8 8 1 23 1c0 15-7 23-21 21z',
  dot: 'M12 4a8 8 0 1 0 .1 0z',
};

export function Motif({ shape, fill, ...place }: Place & { shape: MotifName; fill: string }) {
  return <Path d={MOTIFS[shape]} fill={fill} transform={at(place)} />;
}

/** A wrapped gift, 60 by 64. */
export function Gift({ paper, ribbon, ...place }: Place & { paper: string; ribbon: string }) {
  // The dark strip starts at y 30, just where the lid ends (16 + 14), and the ribbon comes later
  // to cross both.
  return (
    <G transform={at(place)}>
      <Rect x={4} y={26} width={52} height={38} rx={5} fill={paper} />
      <Rect y={16} width={60} height={14} rx={4} fill={paper} />
      <Rect x={4} y={30} width={52} height={3} fill="black" opacity={0.08} />
      <Rect x={25} y={16} width={10} height={48} fill={ribbon} />
      <Path
        d="M30 15C26 2 11 1 10 8c-1 6 10 7 20 7s21-1 20-7C49 1 34 2 30 15z"
        fill="none"
        stroke={ribbon}
        strokeWidth={4}
        strokeLinejoin="round"
      />
    </G>
  );
}

/** A sheet with a list, 56 by 76. */
export function ListSheet({ mark, ...place }: Place & { mark: string }) {
  // A heart at half scale is 12 high, so its middle is y + 6, the same as that of the bar.
  return (
    <G transform={at(place)}>
      <Rect width={56} height={76} rx={8} fill="white" />
      {[12, 32, 52].map((y) => (
        <G key={y}>
          <Motif shape="heart" x={8} y={y} scale={0.5} fill={mark} />
          <Rect x={25} y={y + 4} width={23} height={4} rx={2} fill="#e0e0e0" />
        </G>
      ))}
    </G>
  );
}
