import { Animated as WebAnimated } from 'react-native-web';

/** react-native-web hands a native-driven loop to a driver that it lacks, and so plays it only once. */
const loop: typeof WebAnimated.loop = (animation, config) =>
  WebAnimated.loop({ ...animation, _isUsingNativeDriver: () => false } as typeof animation, config);

export const Animated = { ...WebAnimated, loop };
