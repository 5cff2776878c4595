import { useState } from 'react';
import { Image, type ImageProps } from 'react-native';

interface Size {
  width?: number;
  height?: number;
}

interface Props extends Omit<ImageProps, 'source' | keyof Size>, Size {
  source: { uri: string };
  /** The size that is kept when both are given. */
  resizeBy?: keyof Size;
}

export function fittedSize(
  own: Required<Size>,
  { width = 0, height = 0, resizeBy }: Size & Pick<Props, 'resizeBy'>,
): Size {
  if (width > 0 && (height <= 0 || resizeBy === 'width')) return { width, height: (own.height / own.width) * width };
  if (height > 0 && (width <= 0 || resizeBy === 'height')) return { width: (own.width / own.height) * height, height };
  return width > 0 ? { width, height } : own;
}

/** An image that takes its missing size from its own aspect ratio once it has loaded. */
export function RImage({ width, height, resizeBy, style, onLoad, ...props }: Props) {
  const [own, setOwn] = useState<Required<Size>>();
  const keepSize = (width: number, height: number) => width > 0 && height > 0 && setOwn({ width, height });
  // A phone does not load an image that has no area.
  const unloaded = { width: width ?? 1, height: height ?? 1 };
  return (
    <Image
      {...props}
      style={[style, own ? fittedSize(own, { width, height, resizeBy }) : unloaded]}
      onLoad={(event) => {
        Image.getSize(props.source.uri, keepSize, () => {});
        onLoad?.(event);
      }}
    />
  );
}
