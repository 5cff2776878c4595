/**
 * One pink shared by the ambassador texts, bullets and drawn pictures.
 */
export const AMBASSADOR_PINK = '#ff3bd7';
