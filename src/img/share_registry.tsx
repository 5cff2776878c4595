/*
 * Builds two share pictures from one drawing. `main` colours the ribbon, the bow and the heart in
 * the speech bubble, while a caller's colour tints the clip of the list and the marks in front of
 * its rows.
 */
import { Circle, G, Path, Rect } from 'react-native-svg';
import { picture } from './picture.tsx';

/** A wish list with a gift and friends. */
const sharedList = (background: string, main: string, mark: string) =>
  picture(
    320,
    160,
    (color) => (
      <>
        <Rect width={320} height={160} fill={background} />
        <Circle cx={52} cy={44} r={18} fill="white" opacity={0.6} />
        <Circle cx={280} cy={112} r={26} fill="white" opacity={0.6} />
        <Rect x={104} y={22} width={92} height={122} rx={10} fill="white" />
        <Rect x={132} y={14} width={36} height={16} rx={6} fill={color} />
        {[50, 78, 106].map((y) => (
          <G key={y}>
            <Path d={mark} fill={color} transform={`translate(116 ${y - 7})`} />
            <Rect x={140} y={y - 3} width={42} height={6} rx={3} fill="#e0e0e0" />
          </G>
        ))}
        <Rect x={180} y={92} width={62} height={48} rx={6} fill="#ffc637" />
        <Rect x={175} y={82} width={72} height={16} rx={5} fill="#ffd976" />
        <Rect x={206} y={82} width={10} height={58} fill={main} />
        <Path
          d="M211 81c-5-15-23-17-24-8-1 7 12 8 24 8 12 0 25-1 24-8-1-9-19-7-24 8z"
          fill="none"
          stroke={main}
          strokeWidth={5}
          strokeLinejoin="round"
        />
        <Path
          d="M226 20h50a10 10 0 0 1 10 10v20a10 10 0 0 1-10 10h-30l-12 11V60h-8a10 10 0 0 1-10-10V30a10 10 0 0 1 10-10z"
          fill="white"
        />
        <Path d="M251 52c-14-9-16-14-16-18 0-8 11-9 16-2 5-7 16-6 16 2 0 4-2 9-16 18z" fill={main} />
      </>
    ),
    '#8c99ff',
  );

/**
 * A mark is drawn in a field of 14 by 14, which `sharedList` centres on each row: for the row at
 * 50 it is moved to y 43 and reaches 57, around a bar from 47 to 53. A mark of another size would
 * sit off centre.
 */
export const ShareRegistryPicture = sharedList('#e7e8fa', '#ff75a4', 'M7 0a7 7 0 1 0 .1 0zM3 7l3 3 5-6-5 4z');
/**
 * The same scene with a star in front of each row.
 */
export const ShareWishlistPicture = sharedList('#ffeef4', '#7165e3', 'M7 0l2 5h5l-4 3 2 6-5-4-5 4 2-6-4-3h5z');
