import { fontFace } from '#components/base/fonts.ts';

const familyOf = (face: 'regular' | 'light' | 'semibold' | 'bold') => fontFace(face).fontFamily;

/** Read these during render, because the families depend on the platform. */
export const FontFamily = {
  get regular() {
    return familyOf('regular');
  },
  get light() {
    return familyOf('light');
  },
  get semibold() {
    return familyOf('semibold');
  },
  /** On Android the weight comes from `FontStyles.boldFont`. */
  get bold() {
    return familyOf('bold');
  },
  pacifico_regular: 'Pacifico',
};
