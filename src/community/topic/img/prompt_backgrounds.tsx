/*
 * Makes two wide background pictures by repeating one small shape, a thumb or a speech bubble, at
 * four fixed places.
 */
import { Path } from 'react-native-svg';
import { picture } from '#img/picture.tsx';

const THUMB = 'M0 12h5v14H0zM7 12l6-12c3 0 4 2 3 6l-1 4h8c2 0 3 2 2 4l-3 10c0 1-2 2-3 2H7z';
const BUBBLE = 'M4 0h24a4 4 0 0 1 4 4v14a4 4 0 0 1-4 4H15l-7 7v-7H4a4 4 0 0 1-4-4V4a4 4 0 0 1 4-4z';

/** The positions of the decorations, clear of the prompt's texts. */
const PLACES = [
  'translate(14 10) rotate(-14)',
  'translate(58 62) rotate(10) scale(0.7)',
  'translate(330 14) rotate(16) scale(0.8)',
  'translate(360 58) rotate(-8)',
];

/**
 * Each shape is scaled and turned about its own origin and then moved, so the translate numbers
 * are positions in the 404 by 100 picture.
 */
const scattered = (shape: string) =>
  picture(
    404,
    100,
    (color) => PLACES.map((place) => <Path key={place} d={shape} transform={place} fill={color} />),
    '#7f88ff',
  );

export const PromptThumbs = scattered(THUMB);
export const PromptComments = scattered(BUBBLE);
