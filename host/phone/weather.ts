import type { Fault } from '../../backend/index.ts';

/** How every endpoint behaves in each weather. Offline, images, videos, web pages and ads fail too. */
export const weathers = {
  fair: null,
  offline: 'offline',
  refused: { innerRc: 1, message: 'That is not possible right now.' },
  empty: 'empty',
} satisfies Record<string, Fault | null>;

export type Weather = keyof typeof weathers;
