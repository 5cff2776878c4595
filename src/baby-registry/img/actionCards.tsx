/*
 * Draws the illustrations for a set of action cards. Two builders, `shopping` and `lightBulb`,
 * take the colours that differ and yield two cards each, while the other two cards are composed
 * directly from the shared shapes. Later elements are painted over earlier ones, so the order
 * inside each fragment matters.
 */
import { Circle, Path, Rect } from 'react-native-svg';
import { picture } from '#img/picture.tsx';
import { Gift, ListSheet, Motif } from './shapes.tsx';

/**
 * One element shared by the cards, placed first in each so that it lies behind the rest.
 */
const halo = <Circle cx={58} cy={72} r={48} fill="white" opacity={0.2} />;

/**
 * The handle runs down to y 46 and the bag starts at 42, so the bag, painted later, covers the
 * handle's ends.
 */
const shopping = (bag: string, mark: string) =>
  picture(110, 110, () => (
    <>
      {halo}
      <Path d="M34 46V36a14 14 0 0 1 28 0v10" fill="none" stroke="white" strokeWidth={4} strokeLinecap="round" />
      <Path d="M20 42h56l5 68H15z" fill={bag} />
      <Motif shape="heart" x={32} y={62} fill={mark} />
      <Circle cx={78} cy={72} r={15} fill="white" fillOpacity={0.5} stroke="white" strokeWidth={5} />
      <Path d="m89 84 9 11" stroke="white" strokeWidth={7} strokeLinecap="round" />
      <Motif shape="star" x={82} y={22} scale={0.6} fill="white" />
    </>
  ));

/**
 * The heart is 24 wide, so x 44 centres it on 56, the axis of the bulb.
 */
const lightBulb = (mark: string) =>
  picture(100, 110, () => (
    <>
      {halo}
      <Path d="M56 26a28 28 0 0 0-15 51v11h30V77a28 28 0 0 0-15-51z" fill="#ffd976" />
      <Rect x={41} y={90} width={30} height={7} rx={3.5} fill="white" />
      <Rect x={46} y={99} width={20} height={7} rx={3.5} fill="white" />
      <Motif shape="heart" x={44} y={44} fill={mark} />
      <Path d="M56 8v9M24 22l6 6M88 22l-6 6" stroke="white" strokeWidth={4} strokeLinecap="round" />
    </>
  ));

export const AddProductsCard = shopping('#ffd976', '#ff6b6b');
export const SearchCard = shopping('#ffeef4', '#7165e3');
export const DiscoverIdeasCard = lightBulb('#8b80f8');
export const IdeasCard = lightBulb('#ff75a4');

/**
 * The back sheet is 56 × 0.7 = 39.2 wide and reaches x 51.2; the front one starts at 44 and
 * overlaps it.
 */
export const TransferRegistryCard = picture(110, 110, () => (
  <>
    {halo}
    <ListSheet x={12} y={22} scale={0.7} mark="#c7c7c7" />
    <ListSheet x={44} y={42} mark="#ff75a4" />
    <Path d="M60 22c12-6 22-1 24 12m-7-5 7 6 5-8" fill="none" stroke="#ffd976" strokeWidth={4} strokeLinecap="round" />
  </>
));

/**
 * Both gifts stand on the lower edge: 46 + 64 = 110, and 68 + 64 × 0.66 is about 110.
 */
export const GiftExchangeCard = picture(110, 110, () => (
  <>
    {halo}
    <Gift x={44} y={46} paper="#ffd976" ribbon="#ff75a4" />
    <Gift x={10} y={68} scale={0.66} paper="white" ribbon="#7165e3" />
    <Motif shape="heart" x={24} y={34} scale={0.8} fill="white" />
  </>
));
