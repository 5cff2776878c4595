import { Easing } from 'react-native';

/** Fast at first, and long in coming to rest: for sheets, covers and the results of polls. */
export const easeToRest = Easing.bezier(0.2833, 0.99, 0.31833, 0.99);
