/** The style that the buttons over a video share. */
export const DARK_BACKGROUND = '#00000099';
export const HEIGHT = 26;
