/*
 * Wraps named icons as picture components of fixed sizes and renders them turned and tinted. The
 * lookup tables are filled once at load, so a picture keeps its component identity between
 * renders. A size without a picture yields undefined, and the components then render nothing.
 */
import { Icon, type IconName } from '#components/Icon.tsx';
import type { Picture } from '#img/picture.tsx';

export const IconSizes = { P12: 12, P16: 16, P20: 20, P24: 24 } as const;
export const IconDire = { Up: 'up', Down: 'down', Left: 'left', Right: 'right' } as const;
export const IconFillStyles = { Line: 'line', Filled: 'filled' } as const;
/**
 * Clockwise angles from an icon that points up, so `left` is a quarter turn back.
 */
export const RotateDeg = { up: '0deg', right: '90deg', down: '180deg', left: '-90deg' } as const;

type Size = (typeof IconSizes)[keyof typeof IconSizes];
type FillStyle = (typeof IconFillStyles)[keyof typeof IconFillStyles];

/**
 * The size is fixed here; colour and style come from whoever renders the picture.
 */
const sized = (name: IconName, size: Size): Picture =>
  function SystemIcon({ color, style }) {
    return <Icon name={name} size={size} color={color} style={style} />;
  };

/** The icons point up, and callers rotate them. There is no 16-point chevron. */
export const ChevronSources = {
  [IconSizes.P12]: sized('chevron-up', 12),
  [IconSizes.P16]: undefined,
  [IconSizes.P20]: sized('chevron-up', 20),
  [IconSizes.P24]: sized('chevron-up', 24),
};
export const ArrowSources = { [IconSizes.P24]: sized('arrow-up', 24) };

/**
 * Sizes 12 and 16 have no entry, hence the `Partial`.
 */
const pencils = (name: IconName): Partial<Record<Size, Picture>> => ({ 20: sized(name, 20), 24: sized(name, 24) });
const PENCILS = { line: pencils('pencil'), filled: pencils('pencil-filled') };

/**
 * Any style other than `line` selects the filled pencil.
 */
export const getPencilSources = (size: Size, fillStyle: FillStyle = 'line'): Picture | undefined =>
  PENCILS[fillStyle === 'line' ? 'line' : 'filled'][size];

interface TurnedProps {
  direction?: keyof typeof RotateDeg;
  tintColor?: string;
}

/**
 * `Source` may be missing, as for a chevron of size 16, and then nothing is rendered.
 */
function Turned({ Source, direction = 'up', tintColor }: TurnedProps & { Source?: Picture }) {
  return Source ? <Source color={tintColor} style={{ transform: [{ rotate: RotateDeg[direction] }] }} /> : null;
}

export const ICChevron = ({ size = 24, ...props }: TurnedProps & { size?: Size }) => (
  <Turned {...props} Source={ChevronSources[size]} />
);

export const ICArrow = (props: TurnedProps) => <Turned {...props} Source={ArrowSources[24]} />;

export function ICPencil({ size, fillStyle, tintColor }: { size: Size; fillStyle?: FillStyle; tintColor?: string }) {
  const Source = getPencilSources(size, fillStyle);
  return Source ? <Source color={tintColor} /> : null;
}
