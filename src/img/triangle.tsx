/*
 * Draws a solid triangle that points right, black by default.
 */
import { Path } from 'react-native-svg';
import { picture } from './picture.tsx';

export const Triangle = picture(8, 10, (color) => <Path d="M0 0l8 5-8 5z" fill={color} />);
