import { Path } from 'react-native-svg';
import { picture } from './picture.tsx';

/** What a round corner of radius 5 leaves of its square, at the top left. */
export const Corner5px = picture(5, 5, (color) => <Path d="M0 0h5A5 5 0 0 0 0 5z" fill={color} />, '#ffffff');
