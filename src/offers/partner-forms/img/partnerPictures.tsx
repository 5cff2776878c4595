/*
 * Draws the partner logos and illustrations as vector graphics. Each one goes through `picture`
 * with its width and height, which form the coordinate system of its shapes and give
 * `FullWidthPicture` its aspect ratio. Later shapes paint over earlier ones, so their order
 * matters.
 */
import { Circle, G, Path, Rect, Text } from 'react-native-svg';
import { picture } from '#img/picture.tsx';

const LETTERING = { fontFamily: 'sans-serif', fontWeight: 'bold' } as const;

/**
 * The first name ends at x 92 and the partner's starts at 125, with the cross between them. That
 * leaves 125 units for the partner's name, so a much longer one would be cut off.
 */
const coBrandedLogo = (partner: string, color: string) =>
  picture(250, 54, () => (
    <>
      <Text {...LETTERING} x={92} y={35} fontSize={22} textAnchor="end" fill="#5b62d2">
        Nivo
      </Text>
      <Path d="M104 23l9 9m0-9l-9 9" stroke="#b9bac4" strokeWidth={1.5} strokeLinecap="round" />
      <Text {...LETTERING} x={125} y={35} fontSize={22} fill={color}>
        {partner}
      </Text>
    </>
  ));

export const AeroflowLogo = coBrandedLogo('Aeroflow', '#2f8f83');
export const SimilacLogo = coBrandedLogo('Similac', '#2a5caa');

/**
 * Drawn 60 units wide from its own left edge, and moved only sideways: `bottle(124, …)` covers x
 * 124 to 184 and always stands on y 172.
 */
const bottle = (x: number, color: string) => (
  <G transform={`translate(${x} 0)`}>
    <Path d="M16 78q0-10 8-13v-8a6 6 0 0 1 12 0v8q8 3 8 13z" fill="#f6c9a0" />
    <Rect y={88} width={60} height={84} rx={16} fill="white" />
    <Rect x={6} y={76} width={48} height={16} rx={5} fill={color} />
    <Path d="M12 112h16m-16 16h10m-10 16h16" stroke={color} strokeWidth={3} strokeLinecap="round" />
  </G>
);

/**
 * The point given is the lower tip. The first curve ends 19 units above it, at the notch, and the
 * second returns to the tip.
 */
const heart = (x: number, y: number) => <Path d={`M${x} ${y}c-20-13-14-28 0-19c14-9 20 6 0 19z`} fill="#ff75a4" />;

export const AeroflowTopPicture = picture(414, 200, () => (
  <>
    <Rect width={414} height={200} fill="#ffe6ee" />
    <Circle cx={207} cy={112} r={84} fill="#ffd3e1" />
    <Path d="M176 84c40-30 76-20 84 36" fill="none" stroke="white" strokeWidth={4} />
    {bottle(124, '#7165e3')}
    <Rect x={216} y={116} width={88} height={56} rx={22} fill="#7165e3" />
    <Circle cx={260} cy={144} r={14} fill="#e5e0fe" />
    {heart(70, 80)}
    {heart(344, 66)}
  </>
));

export const SimilacTopPicture = picture(414, 200, () => (
  <>
    <Rect width={414} height={200} rx={14} fill="#dcebff" />
    <Circle cx={207} cy={104} r={84} fill="#c4dcff" />
    {bottle(122, '#2a5caa')}
    <Rect x={204} y={76} width={88} height={96} rx={8} fill="white" />
    <Rect x={199} y={64} width={98} height={18} rx={6} fill="#2a5caa" />
    {heart(248, 138)}
  </>
));

/**
 * The heart and the wheels come last because they overlap the van; drawn earlier, the white box
 * would cover the heart.
 */
export const DeliveryPicture = picture(175, 66, () => (
  <>
    <Rect width={175} height={66} rx={6} fill="#f3efff" />
    <Path d="M26 26h20m-28 9h28m-16 9h16" stroke="#aa8af9" strokeWidth={2} strokeLinecap="round" />
    <Rect x={54} y={13} width={54} height={38} rx={4} fill="white" />
    <Path d="M110 23h15l12 14v14h-27z" fill="#7165e3" />
    <Path d="M115 27h8l8 10h-16z" fill="#e5e0fe" />
    {heart(81, 41)}
    <Circle cx={68} cy={52} r={6} fill="#454070" />
    <Circle cx={123} cy={52} r={6} fill="#454070" />
  </>
));
