/*
 * Offers `Animated.Text` in four font faces.
 */
import { Animated } from 'react-native';
import type { FontFace } from '#components/base/fonts.ts';
import { styledText } from '#components/base/styledText.tsx';
import { faceStyles } from './Text.tsx';

/**
 * Called while the module loads, so each face is one lasting component; one made during a render
 * would remount its text every time.
 */
const animated = (face: FontFace) => styledText(Animated.Text, faceStyles(face), { textBreakStrategy: 'simple' });

/** These text components accept animated styles. */
export const AnimatedText = animated('regular');
export const AnimatedLightText = animated('light');
export const AnimatedSemiboldText = animated('semibold');
export const AnimatedBoldText = animated('bold');
