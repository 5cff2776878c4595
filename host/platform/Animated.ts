import { Animated as WebAnimated } from 'react-native-web';
import { Image } from './Image.tsx';

/** react-native-web has no native driver, and so plays a native-driven loop only once. */
const loop: typeof WebAnimated.loop = (animation, config) =>
  WebAnimated.loop({ ...animation, _isUsingNativeDriver: () => false } as typeof animation, config);

export const Animated = { ...WebAnimated, loop, Image: WebAnimated.createAnimatedComponent(Image) };
