/** The look that the buttons over a video share. */
export const DARK_GROUND = '#00000099';
export const HEIGHT = 26;
