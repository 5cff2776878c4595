import { Path, Rect } from 'react-native-svg';
import { picture } from '#img/picture.tsx';

/** The word "NEW" on a red pill. */
export const NewTag = picture(38, 18, () => (
  <>
    <Rect width={38} height={18} rx={9} fill="#fd4343" />
    <Path
      d="M7.500 12.500v-7l5 7v-7M19.500 5.500h-4v7h4M15.500 9H19M22 5.500l2 7 2.300-6 2.300 6 2-7"
      fill="none"
      stroke="white"
      strokeWidth={1.4}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
  </>
));
