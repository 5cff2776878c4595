import { Animated as WebAnimated } from 'react-native-web';
import { Image } from './Image.tsx';

/** The browser has no native driver: react-native-web would warn, and play a loop only once. */
const inScript =
  <Subject, Config extends { useNativeDriver: boolean }, Result>(run: (subject: Subject, config: Config) => Result) =>
  (subject: Subject, config?: Config): Result =>
    run(subject, { ...config, useNativeDriver: false } as Config);

export const Animated = {
  ...WebAnimated,
  timing: inScript(WebAnimated.timing),
  spring: inScript(WebAnimated.spring),
  decay: inScript(WebAnimated.decay),
  event: inScript(WebAnimated.event),
  Image: WebAnimated.createAnimatedComponent(Image),
};
