import { Animated } from 'react-native';
import type { FontFace } from '#components/base/fonts.ts';
import { styledText } from '#components/base/styledText.tsx';
import { look } from './Text.tsx';

const animated = (face: FontFace) => styledText(Animated.Text, look(face), { textBreakStrategy: 'simple' });

/** These take animated style values. */
export const AnimatedText = animated('regular');
export const AnimatedLightText = animated('light');
export const AnimatedSemiboldText = animated('semibold');
export const AnimatedBoldText = animated('bold');
