import { Easing } from 'react-native';

/** An easing that starts fast and settles slowly, for sheets, covers and poll results. */
export const easeToRest = Easing.bezier(0.2833, 0.99, 0.31833, 0.99);
