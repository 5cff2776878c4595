import { Circle, Path, Rect } from 'react-native-svg';
import { picture } from '#img/picture.tsx';
import { Motif } from './shapes.tsx';

/** A baby monitor above a crib. */
export const AdPromoPicture = picture(320, 160, () => (
  <>
    <Rect width={320} height={160} fill="#dff1fb" />
    <Circle cx={160} cy={110} r={96} fill="white" opacity={0.5} />
    <Path d="M226 160V52c0-18-14-26-40-26" fill="none" stroke="#8c99ff" strokeWidth={6} />
    <Rect x={140} y={12} width={48} height={44} rx={16} fill="white" />
    <Circle cx={164} cy={34} r={13} fill="#454070" />
    <Circle cx={168} cy={30} r={4} fill="white" opacity={0.7} />
    <Path
      d="M96 88v72m112-72v72M96 100h112M96 146h112m-93-46v46m19-46v46m18-46v46m19-46v46m18-46v46"
      stroke="#ffc637"
      strokeWidth={6}
      strokeLinecap="round"
    />
    <Motif shape="star" x={44} y={36} fill="white" />
    <Motif shape="heart" x={260} y={62} scale={0.8} fill="#ff75a4" />
  </>
));
