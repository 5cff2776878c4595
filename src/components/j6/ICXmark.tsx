/*
 * Shows the x-mark picture made for the requested size, 24 by default; the `size` type admits just
 * the keys of `XmarkSources`.
 */
import { PictureView } from '#components/base/PictureView.tsx';
import { Xmark16, Xmark20, Xmark24 } from '#img/xmark.tsx';

/** The x-mark icons by size. */
export const XmarkSources = { 16: Xmark16, 20: Xmark20, 24: Xmark24 } as const;

interface Props {
  size?: keyof typeof XmarkSources;
  tintColor?: string;
}

export function ICXmark({ size = 24, tintColor }: Props) {
  return <PictureView source={XmarkSources[size]} style={{ tintColor }} />;
}
