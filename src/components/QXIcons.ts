import type { IconName } from './Icon.tsx';

/** The common icons, for `Icon` and for any prop that takes a `PictureSource`. */
export const QXIcons = {
  Close: 'close',
  CloseCircle: 'close-circle',
  Refresh: 'refresh',
  ArrowLeft: 'arrow-left',
  Gift: 'gift',
  Gift2: 'gift2',
} as const satisfies Record<string, IconName>;
