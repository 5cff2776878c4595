import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import Svg, { type NumberProp } from 'react-native-svg';
import { staticImage } from '#components/base/staticImage.ts';

interface Props {
  width?: NumberProp;
  height?: NumberProp;
  color?: string;
  /** "cover" fills a box of another shape by cropping. */
  resizeMode?: 'contain' | 'cover';
  style?: StyleProp<ViewStyle>;
}

export type Picture = (props: Props) => ReactNode;
export type SizedPicture = Picture & { size: { width: number; height: number } };

/**
 * Makes an SVG component with a natural size; `render` gets the colour of the parts that callers may tint. Keep one
 * image per file, so that a page loads only the ones that it uses.
 */
export function picture(
  width: number,
  height: number,
  render: (color: string) => ReactNode,
  defaultColor = '#000000',
): SizedPicture {
  const SvgPicture = staticImage(
    ({ width: shownWidth = width, height: shownHeight = height, color, resizeMode, style }: Props) => (
      <Svg
        width={shownWidth}
        height={shownHeight}
        viewBox={`0 0 ${width} ${height}`}
        preserveAspectRatio={resizeMode === 'cover' ? 'xMidYMid slice' : undefined}
        style={style}
      >
        {render(color ?? defaultColor)}
      </Svg>
    ),
  );
  return Object.assign(SvgPicture, { size: { width, height } });
}
