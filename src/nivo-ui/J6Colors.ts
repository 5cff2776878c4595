import { J6Colors as LibraryColors } from '#components/j6/J6Colors.ts';

const { white, nivoGreen, grey, grayBg, tooltipOrange, ...shared } = LibraryColors;

/** The kit's copy of the community library's colours: fewer of them, and a light grey of its own. */
export const J6Colors = { ...shared, lightGray: '#f9fafa' } as const;
