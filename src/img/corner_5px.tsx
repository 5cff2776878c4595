import { Path } from 'react-native-svg';
import { picture } from './picture.tsx';

/** The area outside a top-left corner of radius 5. */
export const Corner5px = picture(5, 5, (color) => <Path d="M0 0h5A5 5 0 0 0 0 5z" fill={color} />, '#ffffff');
