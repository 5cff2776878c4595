import { Circle, G, Path, Rect } from 'react-native-svg';
import { picture } from '#img/picture.tsx';

/** Two photo prints, as a symbol of the photo network. */
export const SocialPhotos = picture(84, 72, () => (
  <>
    <Rect x={8} y={10} width={46} height={54} rx={6} fill="#bdc0ed" transform="rotate(-12 31 37)" />
    <G transform="rotate(8 51 36)">
      <Rect x={27} y={7} width={48} height={58} rx={6} fill="#5b62d2" />
      <Rect x={32} y={12} width={38} height={38} rx={3} fill="#e7e8fa" />
      <Circle cx={60} cy={22} r={4.5} fill="#ffc637" />
      <Path d="M32 44l12-14 11 13 5-5 10 9a3 3 0 0 1-3 3H35a3 3 0 0 1-3-3z" fill="#8fcfa5" />
      <Rect x={38} y={56} width={26} height={3} rx={1.5} fill="#ffffff" />
    </G>
  </>
));
